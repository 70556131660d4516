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
    int rowCount(const QModelIndex& parent = {}) const override { return parent.isValid() ? 0 : m_count; }
    QVariant data(const QModelIndex& /*index*/, int /*role*/) const override { return {}; }

signals:
    void CountChanged();

private:
    int m_count = 0;
};

}  // namespace zorna
