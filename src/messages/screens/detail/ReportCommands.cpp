#include "messages/screens/detail/ReportCommands.h"

#include <algorithm>

#include "core/enums/Messages.h"
#include "core/enums/Missions.h"
#include "core/enums/panels/MessagesPanels.h"
#include "fleet/models/ISendFleetViewModel.h"
#include "messages/records/CombatResult.h"
#include "messages/records/Message.h"
#include "messages/records/MessageBody.h"
#include "messages/reports/MessageKind.h"
#include "messages/screens/actions/MessageActions.h"
#include "player/models/PlayerModel.h"
#include "social/controllers/BuddiesController.h"
#include "social/models/BuddiesModel.h"
#include "ui/cells/gifts/IDailyGifts.h"
#include "ui/cells/people/IPeopleWindow.h"
#include "ui/kit/texts/FontAwesomeHelper.h"
#include "ui/people/PeopleActions.h"

namespace zorna {
namespace {

AchievementType KindOfAchievement(const MessageBody& body) {
    return body.Type == MessageType::AchievementItemReceived ? KindBy(body.ItemType) : KindBy(body.AchievementType);
}

}  // namespace

ReportButtonFace::ReportButtonFace(const ReportCommand& command, std::int64_t message, bool isLocked, bool isBusy)
    : TextKey(QString::fromStdString(command.TextKey))
    , IsLocked(isLocked)
    , IsBusy(isBusy)
    , Job(TextKey + QString::number(message)) {
    (FontAwesomeHelper::IsLetter(command.Sign) ? Glyph : Sprite) = QString::fromStdString(command.Sign);
}

ReportCommands::ReportCommands(MessageActions& actions, PeopleActions& people, BuddiesController& buddies,
    const BuddiesModel& buddyList, IDailyGifts& gifts, const PlayerModel& player)
    : m_actions(actions)
    , m_people(people)
    , m_buddies(buddies)
    , m_buddyList(buddyList)
    , m_gifts(gifts)
    , m_player(player) {}

void ReportCommands::Prepare(const Message& message) {
    if (message.Type() == MessageType::BuddyRequestNew) {
        m_buddies.UpdateBuddyRequests(BuddyRequestType::Received);
    }
}

Observable<Unit> ReportCommands::Changes() const { return m_buddyList.BuddyRequestsReceived().AsUnit(); }

std::vector<ReportCommand> ReportCommands::AnswersTo(const Message& request) {
    for (const BuddyRequest& received : m_buddyList.BuddyRequestsReceived().Value()) {
        if (request.Body->Player && received.Player.Id == request.Body->Player->Id) {
            constexpr const char* kLock = "answer";
            return {{"Report.Decline", "", [this, id = received.Id] { return m_people.Decline(id); }, kLock},
                {"Report.Accept", "",
                    [this, id = received.Id, name = received.Player.ToString()] { return m_people.Accept(id, name); },
                    kLock}};
        }
    }
    return {};
}

ReportCommand ReportCommands::Attack(const ResultSpaceObject& target, PanelEnum backTarget) {
    return {"Report.Attack", "", [=, this] { return m_actions.Attack(target, backTarget); }};
}

ReportCommand ReportCommands::Spy(const ResultSpaceObject& target) {
    return {"Galaxy.Spy", "espio-icon_flat", [=, this] { return m_actions.Spy(target); }};
}

ReportCommand ReportCommands::Write(const SpaceObjectOwner& owner) {
    return {"Galaxy.WriteMessage", "\uF0E0",
        [this, id = owner.Id, name = owner.Name] { return m_actions.Write(id, name); }};
}

std::vector<ReportCommand> ReportCommands::Of(const Message& message) {
    const MessageKind& kind = MessageKind::Of(message);
    switch (kind.Look) {
        case MessageKind::Looks::Combat:
            return OfCombat(message);
        case MessageKind::Looks::Espionage:
            return OfSpies(message);
        case MessageKind::Looks::Plain:
            return OfPage(message, kind.Page(message));
        default:
            return {};
    }
}

/// The first attacker is the one to answer; where the player or the friend who shares the report attacked, alone or
/// with others, he goes on at the same place.
std::vector<ReportCommand> ReportCommands::OfCombat(const Message& message) {
    const MessageBody& body = *message.Body;
    const auto isOnPlayersSide = [this, &sharer = message.Header.SharedBy](const BodyFleet& fleet) {
        return fleet.Side == CombatSide::Attacker && fleet.Player &&
               (fleet.Player->Id == m_player.PlayerId().Value() || (sharer && fleet.Player->Id == sharer->Id));
    };
    std::optional<ResultSpaceObject> target;
    if (std::ranges::any_of(body.Fleets, isOnPlayersSide)) {
        target = body.SpaceObject;
    } else if (const auto attacker = std::ranges::find(body.Fleets, CombatSide::Attacker, &BodyFleet::Side);
        attacker != body.Fleets.end()) {
        target = attacker->SpaceObject;
    }
    std::vector<ReportCommand> commands;
    // Nobody is left to be attacked where an expedition has fought.
    if (target && target->Coordinates && *target->Coordinates != ExpeditionTarget(*target->Coordinates)) {
        commands.push_back(Attack(*target, Game_Messages_Overview_Detail));
    }
    const auto result = body.CombatResult();
    if (result && result->HasDebris() && body.SpaceObject && body.SpaceObject->Coordinates) {
        commands.push_back(
            {"Report.Harvest", "", [this, place = *body.SpaceObject, ships = result->Debris.RequiredShips] {
                 return m_actions.Harvest(place, ships);
             }});
    }
    return commands;
}

std::vector<ReportCommand> ReportCommands::OfSpies(const Message& message) {
    const auto& place = message.Body->SpaceObject;
    if (!place || !place->Owner) {
        return {};
    }
    std::vector<ReportCommand> commands;
    if (place->Owner->Type == PlayerType::Player && place->Owner->Id != m_player.PlayerId().Value()) {
        commands.push_back(Write(*place->Owner));
    }
    if (place->Owner->Id != m_player.PlayerId().Value() && place->Coordinates) {
        commands.push_back(Spy(*place));
        commands.push_back(Attack(*place, Game_Messages_Overview_MessageList));
    }
    return commands;
}

std::vector<ReportCommand> ReportCommands::OfPage(const Message& message, const ReportPage& page) {
    std::vector<ReportCommand> commands;
    for (const ReportAction action : page.Actions) {
        switch (action) {
            case ReportAction::Attack:
                commands.push_back(Attack(*page.Target, Game_Messages_Overview_Detail));
                break;
            case ReportAction::Spy:
                commands.push_back(Spy(*page.Target));
                break;
            case ReportAction::Write:
                commands.push_back(Write(*page.Target->Owner));
                break;
            case ReportAction::AnswerBuddy:
                return AnswersTo(message);
            case ReportAction::ShowRewards:
                commands.push_back({"Report.ShowRewards", "", [this] { return m_gifts.Show(); }});
                break;
            case ReportAction::ShowAchievements:
                commands.push_back({"Report.ShowAchievements", "", [kind = KindOfAchievement(*message.Body)] {
                                        IPeopleWindow::Current().ShowOwnAchievements(kind);
                                        return Observable<Unit>();
                                    }});
                break;
        }
    }
    return commands;
}

}  // namespace zorna

#include "moc_ReportCommands.cpp"
