#pragma once

#include <QAbstractListModel>
#include <algorithm>
#include <set>
#include <vector>

namespace zorna {

/// The rows of a list view that fill themselves by their position: `model: panel.rows`, `position: index`. The view
/// uses a row again for another position when it has left the sight, so whatever a row shows follows its position.
class ListRows : public QAbstractListModel {
    Q_OBJECT

public:
    using QAbstractListModel::QAbstractListModel;

    /// Makes all rows anew.
    void Generate(std::size_t count) {
        beginResetModel();
        m_count = static_cast<int>(count);
        endResetModel();
        emit CountChanged();
    }
    /// Adds rows, the first of them at this position. What the player sees stays where it is, also when they come above
    /// it: older messages, for example.
    void Insert(std::size_t position, std::size_t count) {
        if (count > 0) {
            beginInsertRows({}, static_cast<int>(position), static_cast<int>(position + count) - 1);
            m_count += static_cast<int>(count);
            endInsertRows();
            emit CountChanged();
        }
    }
    void Remove(std::size_t position, std::size_t count) {
        if (count > 0) {
            beginRemoveRows({}, static_cast<int>(position), static_cast<int>(position + count) - 1);
            m_count -= static_cast<int>(count);
            endRemoveRows();
            emit CountChanged();
        }
    }
    /// Follows a list whose elements had these ids and have those now. Rows of what stays are kept. A view at its start
    /// stays there, so that the player sees what is new.
    template <class Id>
    void Change(std::vector<Id> before, const std::vector<Id>& now) {
        if (before == now) {
            return;
        }
        m_isChanging = true;
        const std::set<Id> old(before.begin(), before.end());
        const std::set<Id> staying(now.begin(), now.end());
        const auto remove = [&](auto id) {
            const auto place = static_cast<std::size_t>(id - before.begin());
            before.erase(id);
            Remove(place, 1);
        };
        // Neighbours that go or come together do so in one step, as each step costs the view some time.
        for (std::size_t end = before.size(); end > 0; --end) {
            std::size_t first = end;
            while (first > 0 && !staying.contains(before[first - 1])) {
                --first;
            }
            before.erase(
                before.begin() + static_cast<std::ptrdiff_t>(first), before.begin() + static_cast<std::ptrdiff_t>(end));
            Remove(first, end - first);
            end = std::max<std::size_t>(first, 1);
        }
        for (std::size_t place = 0; place < now.size(); ++place) {
            const auto here = before.begin() + static_cast<std::ptrdiff_t>(place);
            if (here != before.end() && *here == now[place]) {
                continue;
            }
            std::size_t end = place + 1;
            const auto elsewhere = old.contains(now[place]) ? std::find(here, before.end(), now[place]) : before.end();
            if (elsewhere != before.end()) {
                remove(elsewhere);
            } else {
                while (end < now.size() && !old.contains(now[end])) {
                    ++end;
                }
            }
            before.insert(before.begin() + static_cast<std::ptrdiff_t>(place),
                now.begin() + static_cast<std::ptrdiff_t>(place), now.begin() + static_cast<std::ptrdiff_t>(end));
            Insert(place, end - place);
            place = end - 1;
        }
        // Removes what is left: records that share their id with another one.
        Remove(now.size(), before.size() - now.size());
        m_isChanging = false;
    }
    bool IsChanging() const { return m_isChanging; }
    int rowCount(const QModelIndex& parent = {}) const override { return parent.isValid() ? 0 : m_count; }
    QVariant data(const QModelIndex& /*index*/, int /*role*/) const override { return {}; }

signals:
    void CountChanged();

private:
    int m_count = 0;
    bool m_isChanging = false;
};

}  // namespace zorna
