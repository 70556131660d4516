#pragma once

#include <QVariant>
#include <functional>

#include "ui/scrolling/ListRows.h"

namespace zorna {

/// Rows that keep the records that they show. The look takes its row's record by its position, or as a value:
/// `model: panel.rows`, `ChatOverviewEntry { chat: entry }`. That is the record itself, or what is made of it.
template <class Record, class Id = std::int64_t>
class RecordRows : public ListRows {
public:
    /// `idOf` gives the id of a record. Without it, rows stay in their places and take other records.
    explicit RecordRows(
        std::function<Id(const Record&)> idOf = {},
        std::function<QVariant(const Record&)> faceOf =
            [](const Record& record) { return QVariant::fromValue(record); })
        : m_idOf(std::move(idOf))
        , m_faceOf(std::move(faceOf)) {}

    const std::vector<Record>& Records() const { return m_records; }
    /// Calls `use` with the record that a row shows. A row that has just gone can still be pressed until the next
    /// frame: then nothing is done.
    template <std::invocable<const Record&> Use>
    void With(int row, Use use) const {
        if (const Record* record = Find(row)) {
            // The record is copied, as `use` may fill the rows anew.
            use(Record(*record));
        }
    }
    /// Shows these records. The rows of records that were there before are kept.
    void Show(std::vector<Record> records) {
        const std::vector<Id> before = Ids();
        m_records = std::move(records);
        Change(before, Ids());
        if (!m_records.empty()) {
            emit dataChanged(index(0), index(rowCount() - 1));
        }
    }

    QHash<int, QByteArray> roleNames() const override { return {{Qt::UserRole, "entry"}}; }
    QVariant data(const QModelIndex& row, int /*role*/) const override {
        const Record* record = Find(row.row());
        return record != nullptr ? m_faceOf(*record) : QVariant();
    }

private:
    const Record* Find(int row) const {
        return row >= 0 && std::cmp_less(row, m_records.size()) ? &m_records[static_cast<std::size_t>(row)] : nullptr;
    }
    std::vector<Id> Ids() const {
        std::vector<Id> ids;
        for (const Record& record : m_records) {
            if constexpr (std::integral<Id>) {
                if (!m_idOf) {
                    ids.push_back(static_cast<Id>(ids.size()));
                    continue;
                }
            }
            ids.push_back(m_idOf(record));
        }
        return ids;
    }

    std::function<Id(const Record&)> m_idOf;
    std::function<QVariant(const Record&)> m_faceOf;
    std::vector<Record> m_records;
};

}  // namespace zorna
