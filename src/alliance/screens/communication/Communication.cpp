#include "alliance/screens/communication/Communication.h"

#include "alliance/controllers/AllianceController.h"
#include "alliance/models/AllianceModel.h"
#include "alliance/records/AllianceBroadcastMessage.h"
#include "core/streams/Combine.h"
#include "messages/screens/share/RecipientChoice.h"
#include "ui/choices/dropdowns/DropdownPanel.h"
#include "ui/inputs/fields/PlainInput.h"
#include "ui/kit/buttons/BusyUntil.h"
#include "ui/kit/buttons/WaitableButton.h"
#include "ui/kit/components/TransformExtensions.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {

bool Communication::IsActivatable() const {
    return m_model->HasAlliance.Value() && m_model->HasPermission(RankResult::Options::WriteBroadcastMessage);
}

void Communication::OnCreated() {
    m_recipients->SetMultiSelectKeys(
        "ShareReport.Recipient.None", "ShareReport.Recipient.All", "ShareReport.Recipient.Various");
    WhenAny(m_recipients->OnSelectionChanged(), m_text->Field()->OnValueChanged())
        .Subscribe([this](Unit) { Judge(); })
        .AddTo(m_lifetime);
}

void Communication::OnEnabled() {
    m_model->Ranks().Subscribe([this](const RankResults&) { FillRecipients(); }).WhileEnabled(this);
    if (m_model->Ranks()->empty()) {
        m_alliances->UpdateRanks().OnEnd({}).WhileEnabled(this);
    }
}

void Communication::FillRecipients() {
    const Recipients chosen = ChosenRecipients(*m_recipients);
    m_recipients->Clear();
    for (const RankResult& rank : m_model->Ranks().Value()) {
        m_recipients->AddKey(
            "ShareReport.Recipients.RankOnly", {rank.Name}, {}, Recipient{Recipient::Types::AllianceRank, rank.Id});
    }
    ChooseAgain(*m_recipients, chosen);
    Judge();
}

void Communication::Judge() {
    const bool hasRecipient = !m_recipients->SelectedOptions().empty();
    m_sendButton->SetReason({hasRecipient ? "Reason.WriteFirst" : "Reason.ChooseRecipients"});
    m_sendButton->SetInteractable(hasRecipient && !m_text->Value().empty());
}

void Communication::OnSendClicked() {
    const AllianceBroadcastMessage broadcast{.Text = m_text->Value(), .Recipients = ChosenRecipients(*m_recipients)};
    const auto sending = m_alliances->SendAllianceBroadcast(broadcast);
    // The player is told that his broadcast was sent even if he looks at something else meanwhile, so that he does not
    // write it again.
    BusyUntil(*m_sendButton, sending, [this, text = broadcast.Text](const AllianceBroadcastResponse& result) {
        if (!result.IsSuccess()) {
            m_toasts->ShowError(result);
            return;
        }
        m_toasts->ShowInfoForKey("Alliance.Communication.Broadcast.Success");
        // What was typed while the broadcast was on its way is not sent yet, and stays.
        if (m_text->Value() == text) {
            Finish();
        }
    }).AddTo(m_lifetime);
}

void Communication::Finish() {
    m_text->ResetValue();
    m_recipients->SetMultiSelectionRawValue(0);
    auto* sections = TransformExtensions::GetComponentInRealParent<DropdownPanel>(*this);
    if (sections != nullptr && IsEnabledInHierarchy()) {
        sections->Activate(0);
    }
}

}  // namespace zorna

#include "moc_Communication.cpp"
