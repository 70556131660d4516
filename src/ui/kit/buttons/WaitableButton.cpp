#include "ui/kit/buttons/WaitableButton.h"

namespace zorna {

void WaitableButton::ResetButton() { ShowBusy(false); }

void WaitableButton::SetBusy() { ShowBusy(true); }

void WaitableButton::SetInteractable(bool isInteractable) {
    m_isInteractableWhenIdle = isInteractable;
    Pressable::SetInteractable(isInteractable && !m_isBusy);
}

void WaitableButton::Localize(Localizable text) {
    if (m_buttonText != nullptr) {
        m_buttonText->Localize(std::move(text));
    }
}

void WaitableButton::ShowBusy(bool isBusy) {
    m_isBusy = isBusy;
    SetInteractable(m_isInteractableWhenIdle);
    emit BusyChanged();
}

}  // namespace zorna

#include "moc_WaitableButton.cpp"
