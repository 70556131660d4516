#include "ui/people/PeopleActions.h"

#include <fmt/format.h>

#include <QPointer>

#include "alliance/controllers/AllianceController.h"
#include "core/formatting/Markup.h"
#include "player/models/TextDrafts.h"
#include "social/controllers/BuddiesController.h"
#include "social/controllers/ConversationController.h"
#include "social/controllers/IgnoredPlayersController.h"
#include "ui/navigation/modals/GenericInputTextModal.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {

Observable<Unit> PeopleActions::Write(std::int64_t playerId, const std::string& name) {
    return m_conversations.ShowConversation(playerId, name);
}

template <class F>
void PeopleActions::Ask(const Letter& letter, F send) {
    auto* modal = m_modals.Create<GenericInputTextModal>();
    if (modal == nullptr) {
        return;
    }
    modal->SetHeaderText(letter.Header)
        .SetContentLocaKey("General.SendTo", {NameInText(letter.To)})
        .SetYesButtonText("General.Send")
        .SetNoButtonText("Generic.Cancel")
        .ObserveInputLength(letter.Shortest, letter.Longest)
        .KeepIn(m_drafts, fmt::format("{}/{}", letter.Header, letter.Id))
        .Ask([this, modal = QPointer(modal), sent = letter.Sent, send](const std::string& text) {
            return Tell(send(text), {sent}, [modal](const Localizable&) {
                // The letter closes also when the server has refused, and a toast says why. Its text is kept.
                if (modal != nullptr) {
                    modal->Close();
                }
                return false;
            });
        });
}

void PeopleActions::AskToBeBuddies(std::int64_t playerId, const std::string& name) {
    Ask({"LOCA_NETWORK_BUDDY_REQUEST", name, playerId, 0, 5000, "Buddy.Overview.Request.Success"},
        [this, playerId](const std::string& text) { return m_buddies.SendBuddyRequest(playerId, text); });
}

Observable<Unit> PeopleActions::SendBuddyRequest(std::int64_t playerId, const std::string& text) {
    return Tell(m_buddies.SendBuddyRequest(playerId, text), {"Buddy.Overview.Request.Success"});
}

void PeopleActions::Apply(std::int64_t allianceId, const std::string& name) {
    Ask({"Alliance.Application.Apply.Header", name, allianceId, 1, 2000, "Alliance.Application.Apply.Success"},
        [this, allianceId](const std::string& text) { return m_alliances.ApplyToAlliance(allianceId, text); });
}

Observable<Unit> PeopleActions::Accept(std::int64_t requestId, const std::string& name) {
    return Tell(m_buddies.AcceptRequest(requestId),
        [this, name](const auto&) { m_toasts.Say({"Buddy.Message.RequestAccepted.Content", {NameInText(name)}}); });
}
Observable<Unit> PeopleActions::Decline(std::int64_t requestId) { return Tell(m_buddies.DeclineRequest(requestId)); }
Observable<Unit> PeopleActions::Withdraw(std::int64_t requestId) { return Tell(m_buddies.WithdrawRequest(requestId)); }
Observable<Unit> PeopleActions::ReportRequest(std::int64_t requestId) {
    return Tell(m_buddies.ReportRequest(requestId), {"LOCA_FEEDBACK_SENT"});
}

void PeopleActions::RemoveBuddy(std::int64_t playerId, const std::string& name) {
    if (auto* question = m_modals.Create<GenericYesNoModal>()) {
        question->SetContentLocaKey("Buddy.RemoveBuddy.Confirm", {NameInText(name)}).Ask([this, playerId] {
            return Tell(m_buddies.RemoveBuddy(playerId));
        });
    }
}

Observable<Unit> PeopleActions::Report(const ConversationKey& conversation, const std::vector<std::int64_t>& messages) {
    return Tell(m_conversations.ReportDirectMessages(conversation, messages), {"LOCA_FEEDBACK_SENT"});
}

Observable<Unit> PeopleActions::Ignore(std::int64_t playerId) {
    return Tell(m_ignored.IgnorePlayer(playerId), {"Generic.PlayerIgnored"});
}

Observable<Unit> PeopleActions::StopIgnoring(std::int64_t playerId) {
    return Tell(m_ignored.RemoveIgnoredPlayer(playerId), {"Generic.PlayerUnIgnored"});
}

Observable<Unit> PeopleActions::StopIgnoringSilently(std::int64_t playerId) {
    return Tell(m_ignored.RemoveIgnoredPlayer(playerId));
}

}  // namespace zorna
