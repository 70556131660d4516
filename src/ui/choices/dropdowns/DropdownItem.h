#pragma once

#include "ui/choices/dropdowns/LocalizedDropdown.h"

namespace zorna {

/// An entry of an open list.
class DropdownItem : public Pressable {
    Q_OBJECT
    QML_NAMED_ELEMENT(DropdownItemBase)
    Q_PROPERTY(zorna::LocalizedDropdown* dropdown MEMBER m_dropdown)
    Q_PROPERTY(int entry MEMBER m_entry)
    Q_PROPERTY(bool selected READ IsSelected WRITE OnSelectionChanged)
    /// An item that lies under the entry while that is not chosen.
    Q_CLASSINFO("Optional", "gradient")
    Q_PROPERTY(QQuickItem* gradient MEMBER m_gradient)

public:
    explicit DropdownItem(QQuickItem* parent = nullptr)
        : Pressable(parent) {
        // The tab key passes the entries over, as the arrow keys lead through the list.
        setActiveFocusOnTab(false);
    }

    void OnSelectionChanged(bool isSelected);

protected:
    void OnCreated() override;
    void OnButtonClicked() override { m_dropdown->PickEntry(m_entry); }

private:
    bool IsSelected() const { return m_isSelected; }

    LocalizedDropdown* m_dropdown = nullptr;
    QQuickItem* m_gradient = nullptr;
    int m_entry = 0;
    bool m_isSelected = false;
};

}  // namespace zorna
