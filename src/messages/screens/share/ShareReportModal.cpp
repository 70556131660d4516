#include "messages/screens/share/ShareReportModal.h"

#include "alliance/controllers/AllianceController.h"
#include "alliance/models/AllianceModel.h"
#include "core/formatting/Markup.h"
#include "core/streams/Combine.h"
#include "core/streams/FirstOrNone.h"
#include "messages/controllers/MessageController.h"
#include "messages/controllers/MessageResponses.h"
#include "messages/screens/share/RecipientChoice.h"
#include "social/controllers/BuddiesController.h"
#include "social/models/BuddiesModel.h"
#include "ui/choices/dropdowns/Dropdown.h"
#include "ui/inputs/fields/PlainInput.h"
#include "ui/kit/buttons/BusyUntil.h"
#include "ui/kit/buttons/WaitableButton.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {

ShareReportModal& ShareReportModal::WithMessage(const Message& message, const OpenReport& report) {
    m_message = message;
    m_report = report;
    emit Changed();
    return *this;
}

void ShareReportModal::OnEnabled() {
    m_recipients->OnSelectionChanged()
        .Subscribe(
            [this](const Dropdown::Selection& selection) { m_sendButton->SetInteractable(selection.Index != 0); })
        .WhileEnabled(this);
    SubscribeEach(WhenAll(FirstOrNone(m_buddies->UpdateBuddies()), FirstOrNone(m_alliance->UpdateRanks())),
        [this](const auto& buddies, const auto& ranks) {
            ShowFailure(buddies);
            ShowFailure(ranks);
            m_isLoaded = IsSuccess(buddies) && IsSuccess(ranks);
            emit Changed();
        })
        .WhileEnabled(this);
    SubscribeEach(WhenAll<ValueList<Buddy>, RankResults>(m_buddyList->Buddies(), m_allianceModel->Ranks()),
        [this](const auto&, const auto&) { FillRecipients(); })
        .WhileEnabled(this);
}

template <class R>
void ShareReportModal::ShowFailure(const std::optional<R>& result) {
    if (result && !result->IsSuccess()) {
        m_toasts->ShowError(*result);
    }
}

bool ShareReportModal::IsAlone() const { return m_isLoaded && m_recipients->OptionsCount() == 0; }

void ShareReportModal::FillRecipients() {
    const Recipients chosen = ChosenRecipients(*m_recipients);
    m_recipients->SetMultiSelectKeys(
        "ShareReport.Recipient.None", "ShareReport.Recipient.All", "ShareReport.Recipient.Various");
    m_recipients->Clear();
    for (const Buddy& buddy : m_buddyList->Buddies().Value()) {
        m_recipients->Add(buddy.Name, {}, Recipient{Recipient::Types::Player, buddy.Id});
    }
    for (const RankResult& rank : m_allianceModel->Ranks().Value()) {
        m_recipients->AddKey(
            "ShareReport.Recipients.RankOnly", {rank.Name}, {}, Recipient{Recipient::Types::AllianceRank, rank.Id});
    }
    ChooseAgain(*m_recipients, chosen);
    m_sendButton->SetInteractable(!ChosenRecipients(*m_recipients).empty());
    emit Changed();
}

void ShareReportModal::Send() {
    BusyUntil(*m_sendButton, m_messages->ShareMessage(m_message, m_comment->Value(), ChosenRecipients(*m_recipients)),
        [this](const ShareMessageResponse& response) {
            if (response.IsSuccess()) {
                m_toasts->ShowInfoForKey("ShareReport.Success");
                Close();
            } else {
                m_toasts->ShowError(response);
            }
        })
        .WhileEnabled(this);
}

}  // namespace zorna

#include "moc_ShareReportModal.cpp"
