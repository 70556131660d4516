#include "ui/navigation/modals/GenericInputTextModal.h"

#include "ui/kit/buttons/BusyUntil.h"

namespace zorna {

void GenericInputTextModal::OnCreated() {
    connect(m_inputField, &zorna::InputField::TextChanged, this, [this, canClose = CloseOnBackground()] {
        if (m_keep) {
            m_keep(Text());
        }
        // Once something is written, a tap beside the field may only be meant to hide the keyboard, so it does not
        // close the modal.
        SetCloseOnBackground(canClose && m_inputField->Text().isEmpty());
    });
}

GenericInputTextModal& GenericInputTextModal::SetHeaderText(const std::string& key, const TextParameters& parameters) {
    return SetTitle(key, parameters);
}

GenericInputTextModal& GenericInputTextModal::SetYesButtonText(
    const std::string& key, const TextParameters& parameters) {
    m_yesButton->Localize({key, parameters});
    return *this;
}

GenericInputTextModal& GenericInputTextModal::SetNoButtonText(
    const std::string& key, const TextParameters& parameters) {
    m_noButton->Localize({key, parameters});
    return *this;
}

GenericInputTextModal& GenericInputTextModal::SetContentLocaKey(
    const std::string& locaKey, const TextParameters& parameters) {
    m_descriptionText->Localize({locaKey, parameters});
    m_descriptionText->setVisible(true);
    return *this;
}

GenericInputTextModal& GenericInputTextModal::ObserveInputLength(int minLength, int maxLength) {
    const auto check = [this, minLength, maxLength] {
        const auto length = m_inputField->Text().size();
        m_yesButton->SetInteractable(minLength <= length && length <= maxLength);
    };
    m_yesButton->SetReason({"Reason.TextLength", {std::int64_t{minLength}, std::int64_t{maxLength}}});
    check();
    m_needsText = minLength > 0;
    emit NeedsTextChanged();
    connect(m_inputField, &zorna::InputField::TextChanged, this, check);
    return *this;
}

void GenericInputTextModal::Ask(std::function<Observable<Unit>(const std::string& text)> yes) {
    m_noButton->OnClickAsObservable()
        .Subscribe([this](Unit) {
            if (m_keep) {
                m_keep({});
            }
            Close();
        })
        .AddTo(Lasting());
    m_yesButton->OnClickAsObservable()
        .Subscribe([this, yes = std::move(yes)](Unit) {
            const Observable<Unit> answer = yes(Text());
            if (m_send) {
                m_send(answer);
            }
            BusyUntil(*this, answer, [this](Unit) { Close(); }).WhileEnabled(this);
        })
        .AddTo(Lasting());
    Show();
}

void GenericInputTextModal::Show() {
    m_inputField->SetCaretPosition(m_inputField->Editor()->property("length").toInt());
    BaseModalWindow::Show();
    m_inputField->Activate();
}

void GenericInputTextModal::SetBusy() {
    m_yesButton->SetBusy();
    m_noButton->SetInteractable(false);
    m_inputField->Editor()->setProperty("readOnly", true);
    ShowBusy();
}

void GenericInputTextModal::ResetButton() {
    ShowBusy(false);
    m_inputField->Editor()->setProperty("readOnly", false);
    m_noButton->SetInteractable(true);
    m_yesButton->ResetButton();
}

}  // namespace zorna

#include "moc_GenericInputTextModal.cpp"
