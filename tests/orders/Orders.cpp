#include "tests/orders/Orders.h"

#include "account/records/SettingsUpdateResponse.h"
#include "fleet/controllers/FleetResponses.h"
#include "fleet/controllers/JumpGateResponse.h"
#include "fleet/controllers/UnionResponses.h"
#include "fleet/controllers/WreckFieldResponse.h"
#include "galaxy/controllers/GalaxyResponses.h"
#include "messages/controllers/MessageResponses.h"
#include "planet/controllers/BuildListsResponse.h"
#include "planet/controllers/PlanetResponses.h"
#include "player/controllers/PlayerUpdateResponse.h"
#include "practice/World.h"
#include "social/controllers/ConversationResponses.h"
#include "social/records/BuddyResponses.h"
#include "tests/orders/Game.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using practice::World;
using enum Order::Trace;

constexpr Coordinate kKestrel{4, 221, 4};
constexpr Coordinate kFree{4, 223, 7};
constexpr std::int64_t kPauline = 102;
constexpr std::int64_t kRedJack = 114;
constexpr std::int64_t kLinnea = 108;

template <class R>
Observable<Told> Tell(const Observable<R>& operation) {
    return operation.Map([](const R& result) { return result.IsSuccess() ? Told() : result.LocalizedError().Key; });
}

void StayAt(World& world, std::int64_t planet) { world.Player.Record["currentSpaceObjectId"] = planet; }

Observable<Told> Transport(Game& game) {
    game.Fleet.Reset();
    game.Fleet.ToLocation = kKestrel;
    game.Fleet.ToLocationType = SpaceObjectType::Planet;
    game.Fleet.MissionType = MissionTypes::Transport;
    game.Fleet.ShipsOnMission.Set(ShipTypes::SmallCargoShip, 10);
    game.Fleet.CheckTargetResponse = std::make_shared<const CheckTargetResponse>(PlanetModels::Read<FleetCheckResult>(
        R"({"availableMissions": [{"missionId": 3, "speeds": [{"speed": 100, "flightDuration": 60}]}]})"));
    return Tell(game.FleetOrders.SendFleet(game.Fleet));
}

void SendFleetBefore(World& world, int mission) {
    practice::OrderFleets(world, {.Way = 20min});
    world.Fleets.Flights.back().Mission = mission;
}
std::int64_t FleetId(Game& game) {
    return game.Fleets.Grouped()->empty() ? 0 : game.Fleets.Grouped()->front().FleetId();
}

const BuildListEntry& Running(Game& game) { return game.Planet.Construction()->at(0); }
/// A mine that takes an hour.
void Build(World& world) {
    auto& planet = world.Planets.Find(1);
    planet.Queues["construction"] = {{.Id = 77,
        .Technology = 1,
        .Mode = "build",
        .PlanetId = 1,
        .Work = {.Amount = 25, .Duration = 1h},
        .Start = world.Planets.Now,
        .End = world.Planets.Now + 1h}};
}
void FreeQueues(World& world) {
    for (practice::Planet& planet : world.Planets.All) {
        planet.Queues.clear();
    }
}

std::int64_t RequestFrom(Game& game) {
    const auto& received = game.BuddyLists.BuddyRequestsReceived().Value();
    return received.empty() ? 0 : received.front().Id;
}
Observable<Unit> LookForRequests(Game& game) {
    return game.Buddies.UpdateBuddyRequests(BuddyRequestType::All).AsUnit();
}

FleetTemplate Preset() { return {.Name = "Traders", .Ships = {{202, 10}}, .Type = FleetPresetType::Standard}; }

Message Letter(Game& game) { return game.Mail.GetMessages(MessageCategoryType::OwnExpeditionReports).at(0); }
Observable<Unit> LookForMail(Game& game) {
    return game.Messages.GetPlayerMessages(MessageCategoryType::OwnExpeditionReports, 10, 1).AsUnit();
}

Observable<Unit> LookAtGate(Game& game) { return game.Gates.RefreshJumpGateStatus().AsUnit(); }

}  // namespace

const std::vector<Order>& Orders() {
    static const std::vector<Order> orders{
        // Fleets
        {"fleet", "POST player/me/fleets", Transport},
        {"missiles", "POST player/me/fleets",
            [](Game& game) {
                return Tell(
                    game.FleetOrders.IpmNukePlanet({4, 221, 9}, SpaceObjectType::Planet, DefenseTypes::Unknown, 2));
            }},
        {"spying", "POST player/me/fleets",
            [](Game& game) {
                return Tell(game.FleetOrders.SendDefaultEspionageMission({4, 221, 9}, SpaceObjectType::Planet));
            }},
        {"recall", "POST player/me/fleet/{}/recall",
            [](Game& game) { return Tell(game.FleetOrders.Recall(FleetId(game))); },
            [](World& world) { SendFleetBefore(world, practice::kTransport); }},
        {"union", "POST player/me/fleet/{}/union",
            [](Game& game) { return Tell(game.UnionOrders.CreateUnion(FleetId(game), "Strike", {kPauline})); },
            [](World& world) { SendFleetBefore(world, practice::kAttack); }},
        {"preset", "POST player/me/fleetTemplates/{}",
            [](Game& game) { return Tell(game.FleetOrders.PostFleetTemplate(Preset())); }},
        {"retreat", "PATCH player/me/fleets/tacticalRetreat",
            [](Game& game) { return Tell(game.FleetOrders.SetTacticalRetreat(3)); }, {}, {}, Harmless},
        {"jump", "POST player/me/spaceObject/current/technology/{}/jumpGate",
            [](Game& game) {
                return Tell(game.Gates.Jump(4, {{202, 5}}));
            },
            [](World& world) { StayAt(world, 2); }, LookAtGate},
        {"repair", "POST player/me/spaceObject/current/wreckfield/repair",
            [](Game& game) { return Tell(game.Wrecks.Repair()); }, [](World& world) { StayAt(world, 6); }},
        {"wrecks given up", "DELETE player/me/spaceObject/current/wreckfield",
            [](Game& game) { return Tell(game.Wrecks.Delete()); }, [](World& world) { StayAt(world, 6); }},
        // Planets
        {"mine", "POST player/me/spaceObject/current/buildLists",
            [](Game& game) {
                return Tell(game.BuildLists.BuildConstructionOrResearch(
                    {.Id = 1, .BuildType = {BuildTypes::Building}}, 0, BuildListAction::Upgrade));
            },
            FreeQueues},
        {"ships", "POST player/me/spaceObject/current/buildLists",
            [](Game& game) {
                return Tell(game.BuildLists.BuildProductionItem({.Id = 202, .BuildType = {BuildTypes::Ship}}, 5, 0));
            },
            FreeQueues},
        {"cancellation", "DELETE player/me/spaceObject/current/buildList/{}/{}",
            [](Game& game) {
                return Tell(game.BuildLists.DeleteBuildListEntry(BuildListType::Construction, Running(game)));
            },
            Build},
        {"finish now", "POST player/me/spaceObject/current/buildList/{}/current/accelerate",
            [](Game& game) { return Tell(game.BuildLists.AccelerateBuildListEntry(BuildListType::Construction)); },
            Build},
        {"missiles destroyed", "POST player/me/spaceObject/current/technology/44/missiles/demolish",
            [](Game& game) { return Tell(game.BuildLists.DestroyRockets(2, 1)); }},
        {"relocation", "POST player/me/spaceObject/current/relocation",
            [](Game& game) { return Tell(game.Galaxy.RelocateCurrentPlanet(kFree)); },
            [](World& world) {
                FreeQueues(world);
                StayAt(world, 7);
            }},
        {"another planet", "PATCH player/me", [](Game& game) { return Tell(game.Planets.ChangeToPlanet(3)); }, {}, {},
            Harmless},
        {"planet's name", "PATCH player/me/spaceObject/current",
            [](Game& game) { return Tell(game.Planets.RenamePlanet("Vega")); }},
        {"planet given up", "DELETE player/me/spaceObject/{}",
            [](Game& game) { return Tell(game.Planets.DeletePlanet(7)); }},
        // People
        {"buddy request", "POST player/me/buddyRequests",
            [](Game& game) { return Tell(game.Buddies.SendBuddyRequest(kRedJack, "Hello")); }},
        {"request accepted", "POST player/me/buddyRequest/{}/accept",
            [](Game& game) { return Tell(game.Buddies.AcceptRequest(RequestFrom(game))); }, {}, LookForRequests},
        {"request declined", "POST player/me/buddyRequest/{}/reject",
            [](Game& game) { return Tell(game.Buddies.DeclineRequest(RequestFrom(game))); }, {}, LookForRequests},
        {"buddy removed", "DELETE player/me/buddy/{}",
            [](Game& game) { return Tell(game.Buddies.RemoveBuddy(kPauline)); }},
        {"ignored", "POST player/me/ignored/players",
            [](Game& game) { return Tell(game.Ignored.IgnorePlayer(kLinnea)); }},
        {"message", "POST player/me/conversations/{}/{}/messages",
            [](Game& game) {
                return Tell(game.Conversations.SendDirectConversationMessage(
                    {ConversationType::Direct, kPauline}, "Did this come?", {1, 0}));
            }},
        // Messages and notes
        {"trash", "PATCH player/me/messages/trashed",
            [](Game& game) { return Tell(game.Messages.TrashMessage(Letter(game), MessageActionTypes::Trash)); }, {},
            LookForMail},
        {"favourite", "PATCH player/me/messages/{}/favourite",
            [](Game& game) { return Tell(game.Messages.FavoriteMessage(Letter(game), true)); }, {}, LookForMail,
            Harmless},
        {"note", "POST player/me/notes",
            [](Game& game) { return Tell(game.Notes.AddNote({.Subject = "Vega", .Text = "Bring deuterium"})); }},
        // The account
        {"vacation", "PATCH player/me/settings/vacation",
            [](Game& game) { return Tell(game.SettingsOperations.SetVacationMode(true)); },
            [](World& world) {
                FreeQueues(world);
                world.Fleets.Flights.clear();
            }},
        {"end of the account", "POST player/me/settings/deletion",
            [](Game& game) { return Tell(game.SettingsOperations.EnableAccountDeletion()); }},
        {"class", "PATCH player/me/characterClass",
            [](Game& game) { return Tell(game.Classes.ActivateClass(PlayerClassTypes::General)); }},
        // The introduction
        {"guidance", "PATCH player/me/immersivePlayerIntroduction/chapters/{}/tasks/{}/actions/{}/track",
            [](Game& game) { return Tell(game.Guide.TrackAction({.Id = 131, .TaskId = 13, .ChapterId = 1}, true)); },
            practice::BeginIntroduction, {}, Harmless},
        {"reward of a task", "POST player/me/immersivePlayerIntroduction/chapters/{}/tasks/{}/rewards/claim",
            [](Game& game) { return Tell(game.Guide.ClaimTaskRewards({.Id = 11, .ChapterId = 1})); },
            [](World& world) {
                practice::BeginIntroduction(world);
                world.Introduction.DoneActions = {111};
            }},
        {"reward of a chapter", "POST player/me/immersivePlayerIntroduction/chapters/{}/rewards/claim",
            [](Game& game) { return Tell(game.Guide.ClaimChapterRewards({.ChapterId = 1})); },
            [](World& world) {
                practice::BeginIntroduction(world);
                world.Introduction.ClaimedTasks = {11, 12, 13};
            }},
        {"report", "POST player/me/conversations/{}/{}/messages/{}/report",
            [](Game& game) {
                return Tell(game.Conversations.ReportDirectMessages({ConversationType::Direct, kPauline}, {103}));
            },
            {}, {}, None},
    };
    return orders;
}

}  // namespace zorna
