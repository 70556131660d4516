#include "ui/cells/lists/Pagination.h"

#include <algorithm>

namespace zorna {

void Pagination::OnCreated() {
    m_number->TextValue()
        .OnDeselect()
        .Subscribe([this](const std::string&) { Choose(std::max(1, static_cast<int>(m_number->Value()))); })
        .AddTo(m_lifetime);
    ShowPage();
}

void Pagination::SetPage(int page) {
    m_page = page;
    ShowPage();
}

void Pagination::SetPages(int pages) {
    m_pages = pages;
    ShowPage();
}

void Pagination::ShowPage() {
    if (m_number != nullptr) {
        m_number->SetMax(m_pages);
        if (!m_number->TextValue().IsFocused()) {
            m_number->SetValue(m_page);
        }
    }
    emit PageChanged();
}

void Pagination::Choose(int page) {
    const std::int64_t shown = m_number->Value();
    if (page >= 1 && page <= m_pages && page != m_page) {
        m_choices.OnNext(page);
    }
    ShowPage();
    m_number->SayUnless(shown);
}

}  // namespace zorna

#include "moc_Pagination.cpp"
