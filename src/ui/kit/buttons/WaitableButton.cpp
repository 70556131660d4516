#include "ui/kit/buttons/WaitableButton.h"

namespace zorna {

void WaitableButton::Localize(Localizable text) {
    if (m_buttonText != nullptr) {
        m_buttonText->Localize(std::move(text));
    }
}

}  // namespace zorna

#include "moc_WaitableButton.cpp"
