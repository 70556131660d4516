#include "ui/cells/lists/Pager.h"

#include <algorithm>

namespace zorna {

void Pager::OnCreated() {
    m_number->TextValue()
        .OnDeselect()
        .Subscribe([this](const std::string&) { Choose(std::max(1, static_cast<int>(m_number->Value()))); })
        .AddTo(m_lifetime);
    ShowPage();
}

void Pager::SetPage(int page) {
    m_page = page;
    ShowPage();
}

void Pager::SetPages(int pages) {
    m_pages = pages;
    ShowPage();
}

void Pager::ShowPage() {
    if (m_number != nullptr) {
        m_number->SetMax(m_pages);
        if (!m_number->TextValue().IsFocused()) {
            m_number->SetValue(m_page);
        }
    }
    emit PageChanged();
}

void Pager::Choose(int page) {
    if (page >= 1 && page <= m_pages && page != m_page) {
        m_choices.OnNext(page);
    }
    ShowPage();
}

}  // namespace zorna

#include "moc_Pager.cpp"
