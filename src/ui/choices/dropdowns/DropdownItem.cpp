#include "ui/choices/dropdowns/DropdownItem.h"

namespace zorna {

void DropdownItem::OnCreated() {
    OnSelectionChanged(m_isSelected);
    m_dropdown->AnnounceEntry(*this, m_entry);
}

void DropdownItem::OnSelectionChanged(bool isSelected) {
    m_isSelected = isSelected;
    if (m_gradient != nullptr) {
        m_gradient->setVisible(!isSelected);
    }
}

}  // namespace zorna

#include "moc_DropdownItem.cpp"
