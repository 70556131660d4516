#pragma once

#include <QVariant>

#include "ui/scrolling/ListRows.h"

namespace zorna {

/// Rows that each have a value for their look: `model: panel.rows`, `ChatOverviewEntry { chat: entry }`.
class FaceRows : public ListRows {
public:
    /// What makes a row the same one as before: its kind and its number.
    using Id = std::pair<int, std::int64_t>;

    using ListRows::ListRows;

    /// Rows of what is still there are kept.
    void Show(std::vector<Id> ids, QVariantList faces) {
        m_faces = std::move(faces);
        const auto before = std::exchange(m_ids, std::move(ids));
        Change(before, m_ids);
        if (!m_ids.empty()) {
            emit dataChanged(index(0), index(rowCount() - 1));
        }
    }
    const Id& IdOf(int row) const { return m_ids.at(static_cast<std::size_t>(row)); }

    QHash<int, QByteArray> roleNames() const override { return {{Qt::UserRole, "entry"}}; }
    QVariant data(const QModelIndex& row, int /*role*/) const override { return m_faces.value(row.row()); }

private:
    std::vector<Id> m_ids;
    QVariantList m_faces;
};

}  // namespace zorna
