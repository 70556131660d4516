#include "tests/orders/Orders.h"

#include <algorithm>

#include "account/controllers/SettingsController.h"
#include "account/models/SettingsModel.h"
#include "account/records/SettingTypes.h"
#include "account/records/SettingsUpdateResponse.h"
#include "alliance/controllers/AllianceController.h"
#include "alliance/models/AllianceModel.h"
#include "alliance/records/AllianceBroadcastMessage.h"
#include "alliance/records/AllianceChange.h"
#include "core/enums/Messages.h"
#include "core/enums/Resources.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/Units.h"
#include "events/controllers/EventsController.h"
#include "fleet/controllers/FleetController.h"
#include "fleet/controllers/FleetResponses.h"
#include "fleet/controllers/JumpGateController.h"
#include "fleet/controllers/JumpGateResponse.h"
#include "fleet/controllers/UnionController.h"
#include "fleet/controllers/UnionResponses.h"
#include "fleet/controllers/WreckFieldController.h"
#include "fleet/controllers/WreckFieldResponse.h"
#include "fleet/models/FleetModel.h"
#include "fleet/models/SendFleetViewModel.h"
#include "galaxy/controllers/GalaxyController.h"
#include "galaxy/controllers/GalaxyResponses.h"
#include "introduction/controllers/TutorialController.h"
#include "lifeforms/controllers/LifeformController.h"
#include "lifeforms/records/LifeformResponses.h"
#include "merchants/controllers/MerchantController.h"
#include "merchants/models/MerchantModel.h"
#include "messages/controllers/MessageController.h"
#include "messages/controllers/MessageResponses.h"
#include "messages/models/MessageModel.h"
#include "planet/controllers/BuildListController.h"
#include "planet/controllers/BuildListsResponse.h"
#include "planet/controllers/PlanetController.h"
#include "planet/controllers/PlanetResponses.h"
#include "planet/controllers/Workloads.h"
#include "planet/models/PlanetModel.h"
#include "player/controllers/ClassController.h"
#include "player/controllers/NotesController.h"
#include "player/controllers/PlayerProfileController.h"
#include "player/controllers/PlayerUpdateResponse.h"
#include "player/models/CharacterClassModel.h"
#include "player/models/PlayerProfileModel.h"
#include "practice/World.h"
#include "practice/game/Perks.h"
#include "shop/controllers/ShopController.h"
#include "shop/controllers/ShopResponses.h"
#include "shop/models/ItemModel.h"
#include "shop/models/OfficersModel.h"
#include "shop/records/ResourcePackages.h"
#include "social/controllers/BuddiesController.h"
#include "social/controllers/ConversationController.h"
#include "social/controllers/ConversationResponses.h"
#include "social/controllers/IgnoredPlayersController.h"
#include "social/models/BuddiesModel.h"
#include "social/records/BuddyResponses.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using practice::World;
using enum Order::Trace;

constexpr Coordinate kKestrel{4, 221, 4};
constexpr Coordinate kFree{4, 223, 7};
constexpr std::int64_t kPauline = 102;
constexpr std::int64_t kTeodora = 105;
constexpr std::int64_t kRedJack = 114;
constexpr std::int64_t kLinnea = 108;

void StayAt(World& world, std::int64_t planet) { world.Player.Record["currentSpaceObjectId"] = planet; }

auto Transport(SendFleetViewModel& draft, FleetController& fleets) {
    draft.Reset();
    draft.ToLocation = kKestrel;
    draft.ToLocationType = SpaceObjectType::Planet;
    draft.MissionType = MissionTypes::Transport;
    draft.ShipsOnMission.Set(ShipTypes::SmallCargoShip, 10);
    draft.CheckTargetResponse = std::make_shared<const CheckTargetResponse>(FromJson<FleetCheckResult>(
        R"({"availableMissions": [{"missionId": 3, "speeds": [{"speed": 100, "flightDuration": 60}]}]})")
            .value());
    return fleets.SendFleet(draft);
}

void SendFleetBefore(World& world, int mission) {
    practice::OrderFleets(world, {.Way = 20min});
    practice::Flight& flight = world.Fleets.Flights.back();
    flight.Mission = mission;
    // The way back is as long, so a recalled fleet is not home at once.
    flight.Schedule(world.Planets.Now - 1min, 20min);
}
std::int64_t FleetId(FleetModel& flying) { return flying.Grouped()->empty() ? 0 : flying.Grouped()->front().FleetId(); }

constexpr std::int64_t kUnion = 21;
void AttackTogether(World& world) {
    SendFleetBefore(world, practice::kUnionAttack);
    auto& fleet = world.Fleets.Flights.back();
    fleet.UnionId = kUnion;
    world.Fleets.Unions.push_back(
        {kUnion, practice::kFirstPlayer, "Strike", {practice::kFirstPlayer, kPauline}, fleet.To, fleet.Arrival});
}
void LeadWarriors(World& world) { world.Player.Record["alliance"]["classId"] = practice::kWarriors; }

void GoToPhalanx(World& world) {
    LeadWarriors(world);
    StayAt(world, 2);
    world.Planets.Find(2).Stock["deuterium"] = 50'000;
}

/// Puts ships into a dock that has finished half of them.
void RepairBefore(World& world) {
    StayAt(world, 6);
    const auto at = [&](std::chrono::minutes fromNow) { return practice::UnixTime(world.Planets.Now + fromNow); };
    world.Planets.Find(6).RepairOrder = {{"actions", practice::Json::array()},
        {"timeToClaim", {{"minimumClaimEndTime", at(-1min)}, {"automaticClaimEndTime", at(72h)}}},
        {"repairStartTime", at(-60min)}, {"remainingRepairEndTime", at(60min)},
        {"technologies", {{{"technologyId", 204}, {"amountReadyToClaim", 0}, {"amount", 24}, {"claimed", 0}}}}};
}

/// Lets a planet wait for its move.
void MoveBefore(World& world) {
    world.Planets.Find(7).Relocation = {{"state", "pending"},
        {"executionTime", practice::UnixTime(world.Planets.Now + 24h)},
        {"targetCoordinates", practice::Place{kFree.Galaxy, kFree.System, kFree.Position}},
        {"executionBlockingReasons", practice::Json::array()}, {"spaceObjectId", 7}};
}

const BuildListEntry& Running(PlanetModel& planet) { return planet.Construction()->at(0); }
/// Begins to build a mine, which takes an hour.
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

std::int64_t RequestFrom(BuddiesModel& lists) {
    const auto& received = lists.BuddyRequestsReceived().Value();
    return received.empty() ? 0 : received.front().Id;
}
auto LookForRequests(BuddiesController& buddies) { return buddies.UpdateBuddyRequests(BuddyRequestType::All); }

FleetTemplate Preset() { return {.Name = "Traders", .Ships = {{202, 10}}, .Type = FleetPresetType::Standard}; }

Message Letter(MessageModel& mail) { return mail.GetMessages(MessageCategoryType::OwnExpeditionReports).at(0); }
auto LookForMail(MessageController& messages) {
    return messages.GetPlayerMessages(MessageCategoryType::OwnExpeditionReports, 10, 1);
}
Message TrashedLetter(MessageModel& mail) {
    const auto& letters = mail.PageOf(MessageCategoryType::OwnExpeditionReports)->Results;
    return *std::ranges::find_if(letters, &Message::IsTrashed);
}
auto LookIntoTrash(MessageController& messages) {
    return messages.GetPlayerMessagesTrashed(MessageCategoryType::OwnExpeditionReports, 10, 1);
}

auto LookAtTree(LifeformController& life) { return life.GetLifeFormResearchTiers(); }
auto LookAtShop(ShopController& shop) { return shop.UpdateShopItems(); }
auto LookForOfficers(ShopController& shop) { return shop.UpdateOfficerOffers(); }
constexpr std::int64_t kAlliance = 7;
constexpr std::int64_t kHalo = 8;
constexpr std::int64_t kNavigators = 4;

/// Nothing has to be there before these orders, but they spoil others. Journeys leave out whatever has to be prepared.
void OnItsOwn(World& /*world*/) {}
void BeAlone(World& world) { practice::MoveTo(world, practice::kFirstPlayer, 0); }
void Lead(World& world) {
    auto& house = practice::HouseOf(world, kAlliance);
    std::swap(house.RankOf[practice::kFirstPlayer], house.RankOf[practice::kFriend]);
}
void ApplyBefore(World& world) {
    BeAlone(world);
    practice::ApplyTo(world, kHalo, practice::kFirstPlayer, "Hello");
    world.Player.Record["allianceApplication"] = {
        {"creationDate", 0}, {"text", "Hello"}, {"alliance", {{"id", kHalo}, {"name", "Halo"}, {"tag", "HALO"}}}};
}

void CallTrader(World& world) { world.Merchants.Traders[1] = {"metal"}; }
void PayFreight(World& world) { world.Merchants.Import.IsPaid = true; }
auto LookForTrader(MerchantController& merchants) { return merchants.GetExchangeOffers(); }
ResourceExchangeOffer Trader(MerchantModel& offers) { return offers.ExchangeOffer.Value()->Success(); }
auto LookForFreight(MerchantController& merchants) { return merchants.GetImportExportMerchant(); }
MerchantImportExportOffer Freight(MerchantModel& offers) { return offers.ImportExport().Value().value(); }
/// What the scrap merchant pays for five small cargo ships.
ScrapMerchantOffer PriceOfScrap() {
    return {.Percentage = 35,
        .Resources = {{ResourceType::Metal, 3850}, {ResourceType::Crystal, 3150}},
        .BargainPrice = {{ResourceType::DarkMatter, 2000}}};
}

auto LookAtProfile(PlayerProfileController& profiles) {
    return profiles.UpdatePlayerProfile(ProfileVisibilityType::Local);
}
PlayerProfile WithoutLastFigure(PlayerProfileModel& own) {
    PlayerProfile profile = *own.Profile.Value();
    profile.DashboardEntries.back() = {DashboardTypes::Empty};
    return profile;
}

/// The event with the rewards that every player is told of.
template <class T>
std::shared_ptr<const T> WithRewards() {
    T told;
    told.Rewards = {{RewardType::Resources}, {RewardType::Technology}};
    return std::make_shared<const T>(told);
}

auto LookAtGate(JumpGateController& gates) { return gates.RefreshJumpGateStatus(); }

}  // namespace

const std::vector<Order>& Orders() {
    static const std::vector<Order> orders{
        // Fleets
        {"fleet", "POST player/me/fleets", Transport},
        {"missiles", "POST player/me/fleets",
            [](FleetController& fleets) {
                return fleets.IpmNukePlanet({4, 221, 9}, SpaceObjectType::Planet, DefenseTypes::Unknown, 2);
            }},
        {"spying", "POST player/me/fleets",
            [](FleetController& fleets) {
                return fleets.SendDefaultEspionageMission({4, 221, 9}, SpaceObjectType::Planet);
            }},
        {"spying on a system", "POST player/me/fleets",
            [](FleetController& fleets) { return fleets.SpySystem({4, 221}); }, LeadWarriors},
        {"search for life", "POST player/me/fleets",
            [](FleetController& fleets) { return fleets.DiscoverSystem({4, 222}); }},
        {"recall", "POST player/me/fleet/{}/recall",
            [](FleetController& fleets, FleetModel& flying) { return fleets.Recall(FleetId(flying)); },
            [](World& world) { SendFleetBefore(world, practice::kTransport); }},
        {"union", "POST player/me/fleet/{}/union",
            [](UnionController& unions, FleetModel& flying) {
                return unions.CreateUnion(FleetId(flying), "Strike", {kPauline});
            },
            [](World& world) { SendFleetBefore(world, practice::kAttack); }},
        {"union changed", "PATCH player/me/unionFleet/{}",
            [](UnionController& unions) { return unions.ModifyUnion(kUnion, "Strike", {kPauline, kLinnea}); },
            AttackTogether},
        {"preset", "POST player/me/fleetTemplates/{}",
            [](FleetController& fleets) { return fleets.PostFleetTemplate(Preset()); }},
        {"preset deleted", "DELETE player/me/fleetTemplates/{}/{}",
            [](FleetController& fleets) {
                return fleets.DeleteFleetTemplate({.Id = 31, .Type = FleetPresetType::Standard});
            }},
        {"retreat", "PATCH player/me/fleets/tacticalRetreat",
            [](FleetController& fleets) { return fleets.SetTacticalRetreat(3); }, {}, {}, Harmless},
        {"jump", "POST player/me/spaceObject/current/technology/{}/jumpGate",
            [](JumpGateController& gates) { return gates.Jump(4, {{202, 5}}); }, [](World& world) { StayAt(world, 2); },
            LookAtGate},
        {"repair", "POST player/me/spaceObject/current/wreckfield/repair",
            [](WreckFieldController& wrecks) { return wrecks.Repair(); }, [](World& world) { StayAt(world, 6); }},
        {"wrecks given up", "DELETE player/me/spaceObject/current/wreckfield",
            [](WreckFieldController& wrecks) { return wrecks.Delete(); }, [](World& world) { StayAt(world, 6); }},
        {"ships claimed", "POST player/me/spaceObject/current/technology/{}/repairedTechnologies/claim",
            [](WreckFieldController& wrecks) { return wrecks.Claim(); }, RepairBefore},
        // Planets
        {"mine", "POST player/me/spaceObject/current/buildLists",
            [](BuildListController& queues) {
                return queues.BuildConstructionOrResearch(
                    {.Id = 1, .BuildType = {BuildTypes::Building}}, 0, BuildListAction::Upgrade);
            },
            FreeQueues},
        {"ships", "POST player/me/spaceObject/current/buildLists",
            [](BuildListController& queues) {
                return queues.BuildProductionItem({.Id = 202, .BuildType = {BuildTypes::Ship}}, 5, 0, {});
            },
            FreeQueues},
        {"cancellation", "DELETE player/me/spaceObject/current/buildList/{}/{}",
            [](BuildListController& queues, PlanetModel& planet) {
                return queues.DeleteBuildListEntry(BuildListType::Construction, Running(planet));
            },
            Build},
        {"finish now", "POST player/me/spaceObject/current/buildList/{}/current/accelerate",
            [](BuildListController& queues) { return queues.AccelerateBuildListEntry(BuildListType::Construction); },
            Build},
        {"workload", "PATCH player/me/spaceObject/current/technology/{}/workload",
            [](Workloads& workloads) {
                return workloads.Choose(
                    {.Technology = std::make_shared<const Static::Technology>(Static::Technology{.Id = 1}),
                        .PlanetId = 1},
                    80);
            },
            {}, {}, Harmless},
        {"missiles destroyed", "POST player/me/spaceObject/current/technology/44/missiles/demolish",
            [](BuildListController& queues) { return queues.DestroyRockets(2, 1); }},
        {"relocation", "POST player/me/spaceObject/current/relocation",
            [](GalaxyController& galaxy) {
                return galaxy.RelocateCurrentPlanet(kFree, [](const auto&) { return true; });
            },
            [](World& world) {
                FreeQueues(world);
                StayAt(world, 7);
            }},
        {"relocation cancelled", "DELETE player/me/spaceObject/{}/relocation",
            [](GalaxyController& galaxy) { return galaxy.CancelPlanetRelocation(7, kFree); }, MoveBefore},
        {"scan", "POST galaxy/{}/system/{}/position/{}/spaceObject/{}/phalanx",
            [](GalaxyController& galaxy) { return galaxy.FetchPlanetPhalanx({4, 221, 9}); }, GoToPhalanx, {}, None},
        {"scan of a system", "POST galaxy/{}/system/{}/phalanx",
            [](GalaxyController& galaxy) { return galaxy.FetchSystemPhalanx({4, 221}); }, GoToPhalanx, {}, None},
        {"another planet", "PATCH player/me", [](PlanetController& planets) { return planets.ChangeToPlanet(3); }, {},
            {}, Harmless},
        {"planet's name", "PATCH player/me/spaceObject/current",
            [](PlanetController& planets) { return planets.RenamePlanet("Vega"); }},
        {"planet given up", "DELETE player/me/spaceObject/{}",
            [](PlanetController& planets) { return planets.DeletePlanet(7); }},
        // The life on a planet
        {"lifeform", "PATCH player/me/spaceObject/current/lifeform",
            [](LifeformController& life) { return life.ToggleLifeFormActivation(LifeformTypes::Humans); },
            [](World& world) { StayAt(world, 7); }},
        {"slot", "POST player/me/spaceObject/current/lifeform/research/tier/{}/slot/{}",
            [](LifeformController& life) {
                return life.SetTechTreeSlot(
                    LifeformTierTypes::TierTwo, 3, LifeformTechtreeSlotSelectionOptionTypes::Guaranteed);
            }},
        {"tier given up", "DELETE player/me/spaceObject/current/lifeform/research/tier/{}",
            [](LifeformController& life) { return life.ResetTechTree(LifeformTierTypes::TierTwo, 6000); }, {},
            LookAtTree},
        {"tier restored", "POST player/me/spaceObject/current/lifeform/research/tier/{}/restore",
            [](LifeformController& life) { return life.RestoreTechtree(LifeformTierTypes::TierTwo); },
            [](World& world) {
                auto& tier = world.Planets.Find(1).Tree.Tiers[2];
                tier.Before = std::exchange(tier.Chosen, {});
                tier.RestorableUntil = world.Planets.Now + 1h;
            }},
        // People
        {"buddy request", "POST player/me/buddyRequests",
            [](BuddiesController& buddies) { return buddies.SendBuddyRequest(kRedJack, "Hello"); }},
        {"request accepted", "POST player/me/buddyRequest/{}/accept",
            [](BuddiesController& buddies, BuddiesModel& lists) { return buddies.AcceptRequest(RequestFrom(lists)); },
            {}, LookForRequests},
        {"request declined", "POST player/me/buddyRequest/{}/reject",
            [](BuddiesController& buddies, BuddiesModel& lists) { return buddies.DeclineRequest(RequestFrom(lists)); },
            {}, LookForRequests},
        {"request withdrawn", "DELETE player/me/buddyRequest/{}",
            [](BuddiesController& buddies) { return buddies.WithdrawRequest(12); }},
        {"request reported", "POST player/me/buddyRequest/{}/report",
            [](BuddiesController& buddies, BuddiesModel& lists) { return buddies.ReportRequest(RequestFrom(lists)); },
            {}, LookForRequests, None},
        {"buddy removed", "DELETE player/me/buddy/{}",
            [](BuddiesController& buddies) { return buddies.RemoveBuddy(kPauline); }},
        {"ignored", "POST player/me/ignored/players",
            [](IgnoredPlayersController& ignored) { return ignored.IgnorePlayer(kLinnea); }},
        {"ignored no more", "DELETE player/me/ignored/players/{}",
            [](IgnoredPlayersController& ignored) { return ignored.RemoveIgnoredPlayer(kTeodora); }},
        {"message", "POST player/me/conversations/{}/{}/messages",
            [](ConversationController& conversations) {
                return conversations.SendDirectConversationMessage(
                    {ConversationType::Direct, kPauline}, "Did this come?", {1, 103});
            }},
        // The alliance
        {"alliance founded", "POST alliances",
            [](AllianceController& alliances) { return alliances.CreateAlliance("Concord", "CONC"); }, BeAlone},
        {"application", "POST alliance/{}/applications",
            [](AllianceController& alliances) { return alliances.ApplyToAlliance(kHalo, "Hello"); }, BeAlone},
        {"application withdrawn", "DELETE player/me/allianceApplication",
            [](AllianceController& alliances) { return alliances.CancelApplication(); }, ApplyBefore},
        {"alliance left", "POST player/me/alliance/leave",
            [](AllianceController& alliances) { return alliances.LeaveAlliance(); }, OnItsOwn},
        {"alliance dissolved", "DELETE player/me/alliance",
            [](AllianceController& alliances) { return alliances.DeleteAlliance(); }, Lead},
        {"alliance handed over", "POST player/me/alliance/founderTransfer",
            [](AllianceController& alliances) { return alliances.HandoverAlliance(kPauline); }, Lead,
            [](AllianceController& alliances) { return alliances.UpdatePlayerRank(); }},
        {"alliance's name", "PATCH player/me/alliance",
            [](AllianceController& alliances) {
                return alliances.UpdateAllianceInformation(AllianceChange::Name("Southern Light"));
            }},
        {"alliance's class", "PATCH player/me/alliance/class",
            [](AllianceController& alliances, AllianceModel& alliance) {
                return alliances.ActivateClass(alliance.Classes.Value()->Success().at(0));
            },
            {}, [](AllianceController& alliances) { return alliances.UpdateAllianceClasses(); }},
        {"rank", "POST player/me/alliance/ranks",
            [](AllianceController& alliances) { return alliances.AddAllianceRank({.Name = "Herald"}); }},
        {"rank's name", "PATCH player/me/alliance/rank/{}",
            [](AllianceController& alliances) {
                return alliances.UpdateAllianceRank({.Id = kNavigators, .Name = "Pilot"});
            }},
        {"rank deleted", "DELETE player/me/alliance/rank/{}",
            [](AllianceController& alliances) { return alliances.DeleteAllianceRank(kNavigators); }, OnItsOwn},
        {"member's rank", "PATCH player/me/alliance/member/{}/rank",
            [](AllianceController& alliances) { return alliances.ChangeMemberRank(kPauline, kNavigators); }, OnItsOwn},
        {"member expelled", "POST player/me/alliance/member/{}/kick",
            [](AllianceController& alliances) { return alliances.KickMember(kPauline, "Farewell"); }, OnItsOwn},
        {"applicant taken in", "POST player/me/alliance/application/{}/{}",
            [](AllianceController& alliances) { return alliances.ProcessApplication(11, ApplicationAction::Accept); }},
        {"broadcast", "POST player/me/alliance/messages",
            [](AllianceController& alliances) {
                return alliances.SendAllianceBroadcast(
                    {"Tonight at nine", {{Recipient::Types::AllianceRank, kNavigators}}});
            },
            {}, {}, None},
        // Messages and notes
        {"trash", "PATCH player/me/messages/trashed",
            [](MessageController& messages, MessageModel& mail) {
                return messages.TrashMessage(Letter(mail), MessageActionTypes::Trash);
            },
            {}, LookForMail},
        {"message restored", "PATCH player/me/messages/trashed",
            [](MessageController& messages, MessageModel& mail) {
                return messages.TrashMessage(TrashedLetter(mail), MessageActionTypes::Restore);
            },
            {}, LookIntoTrash},
        {"message deleted", "DELETE player/me/messages/delete",
            [](MessageController& messages, MessageModel& mail) {
                return messages.TrashMessage(TrashedLetter(mail), MessageActionTypes::Delete);
            },
            {}, LookIntoTrash},
        {"trash emptied", "DELETE player/me/messages/delete",
            [](MessageController& messages) { return messages.EmptyTrash(MessageCategoryType::OwnExpeditionReports); },
            OnItsOwn},
        {"message shared", "POST player/me/messages/{}/share",
            [](MessageController& messages, MessageModel& mail) {
                return messages.ShareMessage(Letter(mail), "Look", {{Recipient::Types::Player, kPauline}});
            },
            {}, LookForMail, None},
        {"favourite", "PATCH player/me/messages/{}/favourite",
            [](MessageController& messages, MessageModel& mail) {
                return messages.FavoriteMessage(Letter(mail), true);
            },
            {}, LookForMail, Harmless},
        {"note", "POST player/me/notes",
            [](NotesController& notes) { return notes.AddNote({.Subject = "Vega", .Text = "Bring deuterium"}); }},
        {"note changed", "PATCH player/me/notes/{}",
            [](NotesController& notes) { return notes.UpdateNote({.NoteId = 2, .Subject = "Vega"}); }, {}, {},
            Harmless},
        {"notes deleted", "DELETE player/me/notes/{}", [](NotesController& notes) { return notes.RemoveNotes({2}); }},
        // The shop
        {"item bought", "POST player/me/shop/item/{}/buy",
            [](ShopController& shop, ItemModel& items) {
                return shop.BuyItem(*GetById(items.ShopItems().Value(), "metal-10"), 2);
            },
            {}, LookAtShop},
        {"item used", "POST player/me/inventory/item/{}/activate",
            [](ShopController& shop) { return shop.BuyAndUseItem("metal-30", false); }, {}, LookAtShop},
        {"item bought and used", "POST player/me/inventory/item/{}/activate",
            [](ShopController& shop, ItemModel& items) {
                return shop.BuyAndUseItem(*GetById(items.ShopItems().Value(), "metal-10"));
            },
            {}, LookAtShop},
        {"officer", "POST player/me/shop/officer/{}/buy",
            [](ShopController& shop, OfficersModel& officers) {
                return shop.BuyOfficer(officers.OfficerOfferResponse.Value()->Success().at(2), ItemDuration::OneWeek);
            },
            {}, LookForOfficers},
        {"resources", "POST player/me/shop/resource/package/{}/buy",
            [](ShopController& shop) {
                return shop.BuyResources(BoughtResourceType::Metal, {{{BoughtResourceType::Metal, 100'000}}, 150});
            }},
        // What the player shows of himself
        {"profile", "POST player/me/userprofile",
            [](PlayerProfileController& profiles, PlayerProfileModel& own) {
                return profiles.SavePlayerProfile(WithoutLastFigure(own));
            },
            {}, LookAtProfile, Harmless},
        {"player's name", "PATCH player/me",
            [](PlayerProfileController& profiles) { return profiles.UpdatePlayerName("Commander Lyra"); }, {}, {},
            Harmless},
        {"title", "POST player/me/userprofile/title",
            [](PlayerProfileController& profiles) { return profiles.SaveTitle({"3-1", "Night Watch"}); }, {}, {},
            Harmless},
        {"planet's look", "PATCH player/me/spaceObject/{}",
            [](PlayerProfileController& profiles) { return profiles.SavePlanetSkin(3, "ice-4712"); }, {}, {}, Harmless},
        // Merchants
        {"trader called", "POST player/me/spaceObject/current/resources/exchange/call",
            [](MerchantController& merchants, MerchantModel& offers) {
                return merchants.CallExchangeMerchant(ResourceType::Metal, Trader(offers));
            },
            {}, LookForTrader},
        {"new rates", "POST player/me/spaceObject/current/resources/exchange/reroll",
            [](MerchantController& merchants, MerchantModel& offers) {
                return merchants.RerollExchangeOffer(Trader(offers));
            },
            CallTrader, LookForTrader},
        {"resources exchanged", "POST player/me/spaceObject/current/resources/exchange/trade",
            [](MerchantController& merchants, MerchantModel& offers) {
                return merchants.ExchangeResources({{ResourceType::Crystal, 2000}}, Trader(offers));
            },
            CallTrader, LookForTrader},
        {.Name = "bargain for scrap",
            .Deed = "POST player/me/spaceObject/current/scrapMerchant",
            .Give = [](MerchantController& merchants) { return merchants.Bargain({{202, 5}}, 202, PriceOfScrap()); },
            .With = "\"bargain\":true"},
        {"ships scrapped", "POST player/me/spaceObject/current/scrapMerchant/use",
            [](MerchantController& merchants) { return merchants.ScrapTechnologies({{202, 5}}, 202, PriceOfScrap()); }},
        {"freight bought", "POST player/me/importExport/item/buy",
            [](MerchantController& merchants, MerchantModel& offers) {
                const ImportExportMerchantSettlement payment{
                    {{ResourceSettlementType::SpaceObjectResource, ResourceType::Metal, 40'000, 1}}};
                return merchants.BuyImportExportMerchantItem(payment, Freight(offers));
            },
            {}, LookForFreight},
        {"freight swapped", "POST player/me/importExport/item/bargain",
            [](MerchantController& merchants, MerchantModel& offers) {
                return merchants.BargainImportExportMerchantItem(Freight(offers));
            },
            PayFreight, LookForFreight},
        {"freight claimed", "POST player/me/importExport/item/claim",
            [](MerchantController& merchants, MerchantModel& offers) {
                return merchants.ClaimImportExportMerchantItem(Freight(offers));
            },
            PayFreight, LookForFreight},
        // The account
        {"vacation", "PATCH player/me/settings/vacation",
            [](SettingsController& operations) { return operations.SetVacationMode(true); },
            [](World& world) {
                FreeQueues(world);
                world.Fleets.Flights.clear();
            }},
        {"settings", "PATCH player/me/settings",
            [](SettingsModel& settings, SettingsController& operations) {
                using enum SettingTypes;
                settings.ChangedPendingSettings.Values = {{EspionageProbeAmount, 9}, {TutorialMode, 0},
                    {HighlightMode, 0}, {EspionageProbeSystemPlayerStatus, static_cast<int>(ActivityState::Both)}};
                settings.ChangedSettingTypes =
                    std::set{EspionageProbeAmount, TutorialMode, HighlightMode, EspionageProbeSystemPlayerStatus};
                return operations.SavePendingSettings();
            },
            {}, {}, Harmless, "espionageProbe"},
        {"end of the account", "POST player/me/settings/deletion",
            [](SettingsController& operations) { return operations.EnableAccountDeletion(); }},
        {"account kept", "DELETE player/me/settings/deletion",
            [](SettingsController& operations) { return operations.DisableAccountDeletion(); },
            [](World& world) {
                world.Settings.Record["deletion"] = {
                    {"enabled", true}, {"time", practice::UnixTime(world.Now() + 24h)}};
            }},
        {"class", "PATCH player/me/characterClass",
            [](ClassController& classes, CharacterClassModel& known) {
                return classes.ActivateClass(known.ClassActivations.Value()->Success().at(1));
            },
            {}, [](ClassController& classes) { return classes.UpdateClassActivationMethods(); }},
        // The introduction
        {"guidance", "PATCH player/me/immersivePlayerIntroduction/chapters/{}/tasks/{}/actions/{}/track",
            [](TutorialController& guide) {
                return guide.TrackAction({.Id = 131, .TaskId = 13, .ChapterId = 1}, true);
            },
            practice::BeginIntroduction, {}, Harmless},
        {"reward of a task", "POST player/me/immersivePlayerIntroduction/chapters/{}/tasks/{}/rewards/claim",
            [](TutorialController& guide) {
                return guide.ClaimTaskRewards({.Id = 11, .ChapterId = 1, .StaticData = WithRewards<ImiTask>()});
            },
            [](World& world) {
                practice::BeginIntroduction(world);
                world.Introduction.DoneActions = {111};
            }},
        {"reward of a chapter", "POST player/me/immersivePlayerIntroduction/chapters/{}/rewards/claim",
            [](TutorialController& guide) {
                return guide.ClaimChapterRewards(
                    {.ChapterId = 1, .StaticData = WithRewards<StaticPlayerIntroductionChapter>()});
            },
            [](World& world) {
                practice::BeginIntroduction(world);
                world.Introduction.ClaimedTasks = {11, 12, 13};
            }},
        // The events
        {"reward of a tier", "POST player/me/rewards/recurring/tier/{}/reward/{}/claim",
            [](EventsController& events) { return events.PostClaimRecurringReward({.Id = 1, .Tier = 1}); }},
        {"gift of a day", "POST player/me/rewards/onboarding/{}/claim",
            [](EventsController& events) { return events.ClaimOnboardingReward(OnboardingRewardType::RewardDay1); }},
        {"report", "POST player/me/conversations/{}/{}/messages/{}/report",
            [](ConversationController& conversations) {
                return conversations.ReportDirectMessages({ConversationType::Direct, kPauline}, {103});
            },
            {}, {}, None},
    };
    return orders;
}

const Order& OrderCalled(std::string_view name) { return *std::ranges::find(Orders(), name, &Order::Name); }

}  // namespace zorna
