#pragma once

#include <QAbstractListModel>

namespace zorna {

class LocalizedDropdown;

/// The entries of an open list, for its look.
class DropdownEntries : public QAbstractListModel {
    Q_OBJECT

public:
    enum Role { Text = Qt::UserRole, Image, Background, Font, Chosen };

    explicit DropdownEntries(LocalizedDropdown& dropdown);

    int rowCount(const QModelIndex& parent = {}) const override;
    QVariant data(const QModelIndex& index, int role) const override;
    QHash<int, QByteArray> roleNames() const override;
    void Reset();
    /// Called when another option has been chosen.
    void Refresh();

private:
    LocalizedDropdown& m_dropdown;
};

}  // namespace zorna
