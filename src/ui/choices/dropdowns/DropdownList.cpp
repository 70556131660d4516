#include "ui/choices/dropdowns/DropdownList.h"

#include "ui/scrolling/ScrollRectExtensions.h"

namespace zorna {

void DropdownList::OnCreated() {
    const auto show = [this] { ScrollRectExtensions::FocusOnRow(*m_scrollRect, m_dropdown->Marked()); };
    connect(m_dropdown, &LocalizedDropdown::MarkedChanged, this, show);
    show();
}

}  // namespace zorna

#include "moc_DropdownList.cpp"
