#pragma once

#include <QAbstractListModel>

namespace zorna {

/// The rows of a list view that fill themselves by their position: `model: panel.rows`, `position: index`.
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
    int rowCount(const QModelIndex& parent = {}) const override { return parent.isValid() ? 0 : m_count; }
    QVariant data(const QModelIndex& /*index*/, int /*role*/) const override { return {}; }

signals:
    void CountChanged();

private:
    int m_count = 0;
};

}  // namespace zorna
