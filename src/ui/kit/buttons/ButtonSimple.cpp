#include "ui/kit/buttons/ButtonSimple.h"

namespace zorna {

void ButtonSimple::Localize(Localizable text) {
    if (m_buttonText != nullptr) {
        m_buttonText->Localize(std::move(text));
    }
}

void ButtonSimple::SetButtonStyle(ButtonStyle newStyle) {
    if (m_buttonStyle != newStyle) {
        m_buttonStyle = newStyle;
        emit StyleChanged();
    }
}

void ButtonSimple::OnButtonClicked() {
    if (m_typeId != ButtonType::ANY_NONOTIFY && m_signalBus != nullptr) {
        m_signalBus->Fire(SimpleButtonPressed{m_typeId});
    }
}

}  // namespace zorna

#include "moc_ButtonSimple.cpp"
