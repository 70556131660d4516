#include "ui/cells/forms/Form.h"

#include <algorithm>

#include "ui/cells/forms/EditDraft.h"
#include "ui/inputs/fields/FormInput.h"
#include "ui/kit/buttons/BusyUntil.h"
#include "ui/kit/buttons/ButtonSimple.h"

namespace zorna {

void Form::OnCreated() {
    m_button->OnClickAsObservable().Subscribe([this](Unit) { Send(); }).AddTo(m_lifetime);
    for (const auto* input : findChildren<FormInput*>()) {
        // The return key in the last field is a press of the button.
        connect(input, &FormInput::Submitted, m_button, &Pressable::Click);
        input->Field()->OnValueChanged().Subscribe([this](const QString&) { Judge(); }).AddTo(m_lifetime);
    }
    Judge();
}

FormInput& Form::Input() const { return *findChild<FormInput*>(); }

void Form::Send() {
    if (!m_send) {
        return;
    }
    Input().ResetError();
    // This may tidy up what was typed, so the text that is sent is read only after it.
    const Observable<Unit> sending = m_send();
    m_sent = Input().GetValue();
    BusyUntil(*m_button, sending, [this](Unit) { Accept(); }).AddTo(m_lifetime);
}

void Form::Judge() {
    m_button->SetInteractable(std::ranges::all_of(findChildren<FormInput*>(), &FormInput::IsValidInputLength));
}

void Form::Accept() {
    // The field is emptied only if the player has typed nothing else meanwhile.
    if (m_clears && Input().GetValue() == m_sent) {
        Input().ResetValue();
    }
    m_accepted.OnNext(m_sent);
}

bool Form::ShowRefusal(const Localizable& reason) { return Input().ShowRefusal(m_sent, reason); }

Subscription Form::Edit(Draft<std::string>& draft) {
    const auto following = {EditDraft(Input(), draft),
        draft.IsModified().Subscribe([this](bool isModified) { m_button->ToggleVisibility(isModified); }),
        m_accepted.Subscribe([&draft](const std::string& text) { draft.Save(text); })};
    return Subscription(MakeLink([all = std::vector<Subscription>(following)] {
        for (const Subscription& each : all) {
            each.Dispose();
        }
    }));
}

}  // namespace zorna

#include "moc_Form.cpp"
