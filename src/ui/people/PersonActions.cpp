#include "ui/people/PersonActions.h"

#include <algorithm>

#include "alliance/models/AllianceModel.h"
#include "core/enums/Players.h"
#include "core/streams/Combine.h"
#include "player/models/PlayerModel.h"
#include "ui/people/PeopleActions.h"

namespace zorna {
namespace {

// Letters of the icon font
constexpr const char* kChat = "\uf075";
constexpr const char* kAddPerson = "\uf234";
constexpr const char* kIgnore = "\uf070";
constexpr const char* kHear = "\uf06e";
constexpr const char* kApply = "\uf1d8";

}  // namespace

void PersonActions::OnCreated() {
    // Also while they are hidden, as a row opens only as far as its actions are wide.
    WhenAny(m_player->IgnoredPlayers(), m_alliance->HasAlliance, m_alliance->PendingApplication)
        .Subscribe([this](Unit) { Refresh(); })
        .AddTo(m_lifetime);
}

/// Nobody tells whom the player has ignored elsewhere.
void PersonActions::OnEnabled() { Refresh(); }

void PersonActions::SetOffer(const OfferedActions& offer) {
    m_offer = offer;
    if (m_player != nullptr) {
        Refresh();
    }
}

bool PersonActions::IsIgnored() const { return m_player->IsIgnored(m_offer.Id); }

void PersonActions::Add(ActionType action, const char* glyph, const char* nameKey) {
    m_buttons.append(QVariantMap{{"action", static_cast<int>(action)}, {"glyph", glyph}, {"nameKey", nameKey},
        {"enabled", !m_busy.Contains(m_offer.Id)}, {"isAlone", action == ActionType::Apply},
        {"does", action == ActionType::Apply          ? "join_alliance"
                 : action == ActionType::BuddyRequest ? "send_buddy_request"
                                                      : ""}});
}

void PersonActions::Refresh() {
    using enum ActionType;
    const auto offers = [this](ActionType action) {
        return std::ranges::find(m_offer.Actions, action) != m_offer.Actions.end();
    };
    m_buttons.clear();
    if (offers(BuddyRequest)) {
        Add(BuddyRequest, kAddPerson, "Galaxy.AddBuddy");
    }
    if (offers(Ignore) || offers(Unignore)) {
        IsIgnored() ? Add(Unignore, kHear, "GalaxyOverview.UnIgnore") : Add(Ignore, kIgnore, "GalaxyOverview.Ignore");
    }
    if (offers(Message)) {
        Add(Message, kChat, "Galaxy.WriteMessage");
    }
    // A player who has an alliance, or waits for the answer of one, cannot apply to another.
    if (offers(Apply) && !m_alliance->HasAlliance.Value() && !m_alliance->PendingApplication.Value()) {
        Add(Apply, kApply, "Search.Apply");
    }
    emit Changed();
}

void PersonActions::AwaitIgnoring(std::int64_t id, const Observable<Unit>& operation) {
    m_busy.Await(id, operation);
    operation
        .OnEnd([this, id] {
            if (id == m_offer.Id) {
                emit ignoringEnded();
            }
        })
        .WhileEnabled(this);
}

void PersonActions::Run(int action) {
    using enum ActionType;
    const std::int64_t id = m_offer.Id;
    switch (static_cast<ActionType>(action)) {
        case Message:
            return m_busy.Await(id, m_people->Write(id, m_offer.Name));
        case BuddyRequest:
            return m_people->AskToBeBuddies(id, m_offer.Name);
        case Apply:
            return m_people->Apply(id, m_offer.Name);
        case Unignore:
            return AwaitIgnoring(id, m_people->StopIgnoring(id));
        default:
            return AwaitIgnoring(id, m_people->Ignore(id));
    }
}

}  // namespace zorna

#include "moc_PersonActions.cpp"
