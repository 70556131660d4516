#include "ui/kit/buttons/WaitableButton.h"

namespace zorna {

void WaitableButton::ResetButton() { ShowBusy(false); }

void WaitableButton::SetBusy() { ShowBusy(true); }

void WaitableButton::SetInteractable(bool isInteractable) {
    m_isInteractableWhenIdle = isInteractable;
    Pressable::SetInteractable(isInteractable && !m_isBusy);
}

void WaitableButton::SetEnabled() {
    SetInteractable();
    ShowFace(true);
}

void WaitableButton::SetDisabled() {
    SetInteractable(false);
    ShowFace(false);
}

void WaitableButton::Localize(Localizable text) {
    if (m_buttonText != nullptr) {
        m_buttonText->Localize(std::move(text));
    }
}

void WaitableButton::ShowBusy(bool isBusy) {
    m_isBusy = isBusy;
    for (Pressable* button : m_buttonsToDisableOnBusy) {
        button->SetInteractable(!isBusy);
    }
    SetInteractable(m_isInteractableWhenIdle);
    emit BusyChanged();
}

void WaitableButton::ShowFace(bool looksEnabled) {
    m_looksEnabled = looksEnabled;
    emit FaceChanged();
}

}  // namespace zorna

#include "core/enums/EnumTexts.h"
#include "moc_WaitableButton.cpp"
