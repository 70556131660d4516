#include "ui/navigation/panels/BaseHeader.h"

namespace zorna {

void BaseHeader::ToggleBackground(bool isShown) {
    if (m_background != nullptr) {
        m_background->setVisible(isShown);
    }
}

void BaseHeader::GiveTo(const QQuickItem& screen) {
    if (std::exchange(m_screen, &screen) == &screen) {
        return;
    }
    for (LocalizedTextField* text : {m_titleText, m_detailText}) {
        if (text != nullptr) {
            text->SetText("");
        }
    }
}

void BaseHeader::ShowTitle(const Localizable& title) {
    ToggleTitle(true);
    TitleTextField()->Localize(title);
    ToggleBackButton(true);
}

}  // namespace zorna

#include "moc_BaseHeader.cpp"
