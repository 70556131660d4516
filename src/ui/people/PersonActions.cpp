#include "ui/people/PersonActions.h"

#include <algorithm>

#include "alliance/models/AllianceModel.h"
#include "core/streams/Combine.h"
#include "player/models/PlayerModel.h"
#include "social/models/BuddiesModel.h"
#include "ui/people/PeopleActions.h"
#include "ui/people/Strangers.h"

namespace zorna {
namespace {

// Letters of the icon font
constexpr const char* kChat = "\uf075";
constexpr const char* kAddPerson = "\uf234";
constexpr const char* kCheck = "\uf00c";
constexpr const char* kIgnore = "\uf070";
constexpr const char* kHear = "\uf06e";
constexpr const char* kApply = "\uf1d8";

}  // namespace

void PersonActions::OnEnabled() {
    WhenAny(m_strangers->OnKnown(), m_alliance->HasAlliance, m_alliance->PendingApplication)
        .Subscribe([this](Unit) { Refresh(); })
        .WhileEnabled(this);
}

void PersonActions::SetOffer(const OfferedActions& offer) {
    m_offer = offer;
    if (m_player != nullptr) {
        Refresh();
    }
}

bool PersonActions::IsIgnored() const { return m_player->IsIgnored(m_offer.Id); }

bool PersonActions::IsAsked() const {
    return std::ranges::any_of(
        m_buddies->BuddyRequestsSent().Value(), [this](const auto& asked) { return asked.Player.Id == m_offer.Id; });
}

void PersonActions::Add(ActionType action, const char* glyph, const char* nameKey, bool isEnabled) {
    m_buttons.append(QVariantMap{{"action", static_cast<int>(action)}, {"glyph", glyph}, {"nameKey", nameKey},
        {"enabled", isEnabled && !m_busy.Contains(m_offer.Id)},
        // A button that is off for good gives its own name as the reason, as the name says that it is done.
        {"reasonKey", isEnabled ? "Generic.OneMoment" : nameKey}, {"isAlone", action == ActionType::Apply},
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
    if (offers(BuddyRequest) && m_strangers->Contains(m_offer.Id)) {
        Add(BuddyRequest, kAddPerson, "Galaxy.AddBuddy");
    } else if (offers(BuddyRequest) && IsAsked() && !IsIgnored()) {
        Add(BuddyRequest, kCheck, "Buddy.Overview.Request.Success", false);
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
            return m_busy.Await(id, m_people->StopIgnoring(id));
        default:
            return m_busy.Await(id, m_people->Ignore(id));
    }
}

}  // namespace zorna

#include "moc_PersonActions.cpp"
