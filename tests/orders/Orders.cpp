#include "tests/orders/Orders.h"

#include <algorithm>

#include "account/records/SettingTypes.h"
#include "account/records/SettingsUpdateResponse.h"
#include "alliance/records/AllianceBroadcastMessage.h"
#include "alliance/records/AllianceChange.h"
#include "core/enums/Messages.h"
#include "core/enums/Resources.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/Units.h"
#include "fleet/controllers/FleetResponses.h"
#include "fleet/controllers/JumpGateResponse.h"
#include "fleet/controllers/UnionResponses.h"
#include "fleet/controllers/WreckFieldResponse.h"
#include "galaxy/controllers/GalaxyResponses.h"
#include "lifeforms/records/LifeformResponses.h"
#include "messages/controllers/MessageResponses.h"
#include "planet/controllers/BuildListsResponse.h"
#include "planet/controllers/PlanetResponses.h"
#include "player/controllers/PlayerUpdateResponse.h"
#include "practice/World.h"
#include "practice/game/galaxy/Scans.h"
#include "shop/controllers/ShopResponses.h"
#include "shop/records/ResourcePackages.h"
#include "social/controllers/ConversationResponses.h"
#include "social/records/BuddyResponses.h"
#include "tests/orders/Bridge.h"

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

template <class R>
Observable<Told> Tell(const Observable<R>& operation) {
    return operation.Map([](const R& result) { return result.IsSuccess() ? Told() : result.LocalizedError().Key; });
}

void StayAt(World& world, std::int64_t planet) { world.Player.Record["currentSpaceObjectId"] = planet; }

Observable<Told> Transport(const Bridge& game) {
    game.Fleet.Reset();
    game.Fleet.ToLocation = kKestrel;
    game.Fleet.ToLocationType = SpaceObjectType::Planet;
    game.Fleet.MissionType = MissionTypes::Transport;
    game.Fleet.ShipsOnMission.Set(ShipTypes::SmallCargoShip, 10);
    game.Fleet.CheckTargetResponse = std::make_shared<const CheckTargetResponse>(FromJson<FleetCheckResult>(
        R"({"availableMissions": [{"missionId": 3, "speeds": [{"speed": 100, "flightDuration": 60}]}]})")
            .value());
    return Tell(game.FleetOrders.SendFleet(game.Fleet));
}

void SendFleetBefore(World& world, int mission) {
    practice::OrderFleets(world, {.Way = 20min});
    world.Fleets.Flights.back().Mission = mission;
}
std::int64_t FleetId(const Bridge& game) {
    return game.Fleets.Grouped()->empty() ? 0 : game.Fleets.Grouped()->front().FleetId();
}

constexpr std::int64_t kUnion = 21;
void AttackTogether(World& world) {
    SendFleetBefore(world, practice::kUnionAttack);
    auto& fleet = world.Fleets.Flights.back();
    fleet.UnionId = kUnion;
    world.Fleets.Unions.push_back(
        {kUnion, practice::kFirstPlayer, "Strike", {practice::kFirstPlayer, kPauline}, fleet.To, fleet.Arrival});
}
void LeadWarriors(World& world) { world.Player.Record["alliance"]["classId"] = practice::kWarriors; }

/// A dock that has finished half of its ships.
void RepairBefore(World& world) {
    StayAt(world, 6);
    const auto at = [&](std::chrono::minutes fromNow) { return practice::UnixTime(world.Planets.Now + fromNow); };
    world.Planets.Find(6).RepairOrder = {{"actions", practice::Json::array()},
        {"timeToClaim", {{"minimumClaimEndTime", at(-1min)}, {"automaticClaimEndTime", at(72h)}}},
        {"repairStartTime", at(-60min)}, {"remainingRepairEndTime", at(60min)},
        {"technologies", {{{"technologyId", 204}, {"amountReadyToClaim", 0}, {"amount", 24}, {"claimed", 0}}}}};
}

/// A planet waits for its move.
void MoveBefore(World& world) {
    world.Planets.Find(7).Relocation = {{"state", "pending"},
        {"executionTime", practice::UnixTime(world.Planets.Now + 24h)},
        {"targetCoordinates", practice::Place{kFree.Galaxy, kFree.System, kFree.Position}},
        {"executionBlockingReasons", practice::Json::array()}, {"spaceObjectId", 7}};
}

const BuildListEntry& Running(const Bridge& game) { return game.Planet.Construction()->at(0); }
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

std::int64_t RequestFrom(const Bridge& game) {
    const auto& received = game.BuddyLists.BuddyRequestsReceived().Value();
    return received.empty() ? 0 : received.front().Id;
}
Observable<Unit> LookForRequests(const Bridge& game) {
    return game.Buddies.UpdateBuddyRequests(BuddyRequestType::All).AsUnit();
}

FleetTemplate Preset() { return {.Name = "Traders", .Ships = {{202, 10}}, .Type = FleetPresetType::Standard}; }

Message Letter(const Bridge& game) { return game.Mail.GetMessages(MessageCategoryType::OwnExpeditionReports).at(0); }
Observable<Unit> LookForMail(const Bridge& game) {
    return game.Messages.GetPlayerMessages(MessageCategoryType::OwnExpeditionReports, 10, 1).AsUnit();
}
Message TrashedLetter(const Bridge& game) {
    const auto& letters = game.Mail.PageOf(MessageCategoryType::OwnExpeditionReports)->Results;
    return *std::ranges::find_if(letters, &Message::IsTrashed);
}
Observable<Unit> LookIntoTrash(const Bridge& game) {
    return game.Messages.GetPlayerMessagesTrashed(MessageCategoryType::OwnExpeditionReports, 10, 1).AsUnit();
}

Observable<Unit> LookAtTree(const Bridge& game) { return game.Lifeforms.GetLifeFormResearchTiers().AsUnit(); }
Observable<Unit> LookAtShop(const Bridge& game) { return game.Shop.UpdateShopItems().AsUnit(); }
Observable<Unit> LookForOfficers(const Bridge& game) { return game.Shop.UpdateOfficerOffers().AsUnit(); }
constexpr std::int64_t kAlliance = 7;
constexpr std::int64_t kHalo = 8;
constexpr std::int64_t kNavigators = 4;

/// Nothing has to be there, but it spoils other orders. Journeys leave out whatever has to be prepared.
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
Observable<Unit> LookForTrader(const Bridge& game) { return game.Merchants.GetExchangeOffers().AsUnit(); }
ResourceExchangeOffer Trader(const Bridge& game) { return game.Offers.ExchangeOffer.Value()->Success(); }
Observable<Unit> LookForFreight(const Bridge& game) { return game.Merchants.GetImportExportMerchant().AsUnit(); }
MerchantImportExportOffer Freight(const Bridge& game) { return game.Offers.ImportExport().Value().value(); }
/// Of five small cargo ships.
ScrapMerchantOffer PriceOfScrap() {
    return {.Percentage = 35,
        .Resources = {{ResourceType::Crystal, 3150}, {ResourceType::Metal, 3850}},
        .BargainPrice = {{ResourceType::DarkMatter, 2000}}};
}

Observable<Unit> LookAtProfile(const Bridge& game) {
    return game.Profiles.UpdatePlayerProfile(ProfileVisibilityType::Local).AsUnit();
}
PlayerProfile WithoutLastFigure(const Bridge& game) {
    PlayerProfile profile = *game.OwnProfile.Profile.Value();
    profile.DashboardEntries.back() = {DashboardTypes::Empty};
    return profile;
}

/// What every player is told of it.
template <class T>
std::shared_ptr<const T> WithRewards() {
    T told;
    told.Rewards = {{RewardType::Resources}, {RewardType::Technology}};
    return std::make_shared<const T>(told);
}

Observable<Unit> LookAtGate(const Bridge& game) { return game.Gates.RefreshJumpGateStatus().AsUnit(); }

}  // namespace

const std::vector<Order>& Orders() {
    static const std::vector<Order> orders{
        // Fleets
        {"fleet", "POST player/me/fleets", Transport},
        {"missiles", "POST player/me/fleets",
            [](const Bridge& game) {
                return Tell(
                    game.FleetOrders.IpmNukePlanet({4, 221, 9}, SpaceObjectType::Planet, DefenseTypes::Unknown, 2));
            }},
        {"spying", "POST player/me/fleets",
            [](const Bridge& game) {
                return Tell(game.FleetOrders.SendDefaultEspionageMission({4, 221, 9}, SpaceObjectType::Planet));
            }},
        {"spying on a system", "POST player/me/fleets",
            [](const Bridge& game) { return Tell(game.FleetOrders.SpySystem({4, 221})); }, LeadWarriors},
        {"search for life", "POST player/me/fleets",
            [](const Bridge& game) { return Tell(game.FleetOrders.DiscoverSystem({4, 222})); }},
        {"recall", "POST player/me/fleet/{}/recall",
            [](const Bridge& game) { return Tell(game.FleetOrders.Recall(FleetId(game))); },
            [](World& world) { SendFleetBefore(world, practice::kTransport); }},
        {"union", "POST player/me/fleet/{}/union",
            [](const Bridge& game) { return Tell(game.UnionOrders.CreateUnion(FleetId(game), "Strike", {kPauline})); },
            [](World& world) { SendFleetBefore(world, practice::kAttack); }},
        {"union changed", "PATCH player/me/unionFleet/{}",
            [](const Bridge& game) {
                return Tell(game.UnionOrders.ModifyUnion(kUnion, "Strike", {kPauline, kLinnea}));
            },
            AttackTogether},
        {"preset", "POST player/me/fleetTemplates/{}",
            [](const Bridge& game) { return Tell(game.FleetOrders.PostFleetTemplate(Preset())); }},
        {"preset deleted", "DELETE player/me/fleetTemplates/{}/{}",
            [](const Bridge& game) {
                return Tell(game.FleetOrders.DeleteFleetTemplate({.Id = 31, .Type = FleetPresetType::Standard}));
            }},
        {"retreat", "PATCH player/me/fleets/tacticalRetreat",
            [](const Bridge& game) { return Tell(game.FleetOrders.SetTacticalRetreat(3)); }, {}, {}, Harmless},
        {"jump", "POST player/me/spaceObject/current/technology/{}/jumpGate",
            [](const Bridge& game) { return Tell(game.Gates.Jump(4, {{202, 5}})); },
            [](World& world) { StayAt(world, 2); }, LookAtGate},
        {"repair", "POST player/me/spaceObject/current/wreckfield/repair",
            [](const Bridge& game) { return Tell(game.Wrecks.Repair()); }, [](World& world) { StayAt(world, 6); }},
        {"wrecks given up", "DELETE player/me/spaceObject/current/wreckfield",
            [](const Bridge& game) { return Tell(game.Wrecks.Delete()); }, [](World& world) { StayAt(world, 6); }},
        {"ships claimed", "POST player/me/spaceObject/current/technology/{}/repairedTechnologies/claim",
            [](const Bridge& game) { return Tell(game.Wrecks.Claim()); }, RepairBefore},
        // Planets
        {"mine", "POST player/me/spaceObject/current/buildLists",
            [](const Bridge& game) {
                return Tell(game.BuildLists.BuildConstructionOrResearch(
                    {.Id = 1, .BuildType = {BuildTypes::Building}}, 0, BuildListAction::Upgrade));
            },
            FreeQueues},
        {"ships", "POST player/me/spaceObject/current/buildLists",
            [](const Bridge& game) {
                return Tell(game.BuildLists.BuildProductionItem({.Id = 202, .BuildType = {BuildTypes::Ship}}, 5, 0));
            },
            FreeQueues},
        {"cancellation", "DELETE player/me/spaceObject/current/buildList/{}/{}",
            [](const Bridge& game) {
                return Tell(game.BuildLists.DeleteBuildListEntry(BuildListType::Construction, Running(game)));
            },
            Build},
        {"finish now", "POST player/me/spaceObject/current/buildList/{}/current/accelerate",
            [](const Bridge& game) {
                return Tell(game.BuildLists.AccelerateBuildListEntry(BuildListType::Construction));
            },
            Build},
        {"workload", "PATCH player/me/spaceObject/current/technology/{}/workload",
            [](const Bridge& game) {
                return Tell(game.WorkOrders.Choose(
                    {.Technology = std::make_shared<const Static::Technology>(Static::Technology{.Id = 1}),
                        .PlanetId = 1},
                    80));
            },
            {}, {}, Harmless},
        {"missiles destroyed", "POST player/me/spaceObject/current/technology/44/missiles/demolish",
            [](const Bridge& game) { return Tell(game.BuildLists.DestroyRockets(2, 1)); }},
        {"relocation", "POST player/me/spaceObject/current/relocation",
            [](const Bridge& game) { return Tell(game.Galaxy.RelocateCurrentPlanet(kFree, [] { return true; })); },
            [](World& world) {
                FreeQueues(world);
                StayAt(world, 7);
            }},
        {"relocation cancelled", "DELETE player/me/spaceObject/{}/relocation",
            [](const Bridge& game) { return Tell(game.Galaxy.CancelPlanetRelocation(7, kFree)); }, MoveBefore},
        {"scan", "POST galaxy/{}/system/{}/position/{}/spaceObject/{}/phalanx",
            [](const Bridge& game) { return Tell(game.Galaxy.FetchPlanetPhalanx({4, 221, 9})); },
            [](World& world) {
                StayAt(world, 2);
                world.Planets.Find(2).Stock["deuterium"] = 50'000;
            },
            {}, None},
        {"another planet", "PATCH player/me", [](const Bridge& game) { return Tell(game.Planets.ChangeToPlanet(3)); },
            {}, {}, Harmless},
        {"planet's name", "PATCH player/me/spaceObject/current",
            [](const Bridge& game) { return Tell(game.Planets.RenamePlanet("Vega")); }},
        {"planet given up", "DELETE player/me/spaceObject/{}",
            [](const Bridge& game) { return Tell(game.Planets.DeletePlanet(7)); }},
        // The life on a planet
        {"lifeform", "PATCH player/me/spaceObject/current/lifeform",
            [](const Bridge& game) { return Tell(game.Lifeforms.ToggleLifeFormActivation(LifeformTypes::Humans)); },
            [](World& world) { StayAt(world, 7); }},
        {"slot", "POST player/me/spaceObject/current/lifeform/research/tier/{}/slot/{}",
            [](const Bridge& game) {
                return Tell(game.Lifeforms.SetTechTreeSlot(
                    LifeformTierTypes::TierTwo, 3, LifeformTechtreeSlotSelectionOptionTypes::Guaranteed));
            }},
        {"tier given up", "DELETE player/me/spaceObject/current/lifeform/research/tier/{}",
            [](const Bridge& game) { return Tell(game.Lifeforms.ResetTechTree(LifeformTierTypes::TierTwo, 6000)); },
            [](World& world) { world.Planets.Find(1).Tree.Tiers[2].FreeFrom = world.Planets.Now + 24h; }, LookAtTree},
        {"tier restored", "POST player/me/spaceObject/current/lifeform/research/tier/{}/restore",
            [](const Bridge& game) { return Tell(game.Lifeforms.RestoreTechtree(LifeformTierTypes::TierTwo)); },
            [](World& world) {
                auto& tier = world.Planets.Find(1).Tree.Tiers[2];
                tier.Before = std::exchange(tier.Chosen, {});
                tier.RestorableUntil = world.Planets.Now + 1h;
            }},
        // People
        {"buddy request", "POST player/me/buddyRequests",
            [](const Bridge& game) { return Tell(game.Buddies.SendBuddyRequest(kRedJack, "Hello")); }},
        {"request accepted", "POST player/me/buddyRequest/{}/accept",
            [](const Bridge& game) { return Tell(game.Buddies.AcceptRequest(RequestFrom(game))); }, {},
            LookForRequests},
        {"request declined", "POST player/me/buddyRequest/{}/reject",
            [](const Bridge& game) { return Tell(game.Buddies.DeclineRequest(RequestFrom(game))); }, {},
            LookForRequests},
        {"request withdrawn", "DELETE player/me/buddyRequest/{}",
            [](const Bridge& game) { return Tell(game.Buddies.WithdrawRequest(12)); }},
        {"request reported", "POST player/me/buddyRequest/{}/report",
            [](const Bridge& game) { return Tell(game.Buddies.ReportRequest(RequestFrom(game))); }, {}, LookForRequests,
            None},
        {"buddy removed", "DELETE player/me/buddy/{}",
            [](const Bridge& game) { return Tell(game.Buddies.RemoveBuddy(kPauline)); }},
        {"ignored", "POST player/me/ignored/players",
            [](const Bridge& game) { return Tell(game.Ignored.IgnorePlayer(kLinnea)); }},
        {"ignored no more", "DELETE player/me/ignored/players/{}",
            [](const Bridge& game) { return Tell(game.Ignored.RemoveIgnoredPlayer(kTeodora)); }},
        {"message", "POST player/me/conversations/{}/{}/messages",
            [](const Bridge& game) {
                return Tell(game.Conversations.SendDirectConversationMessage(
                    {ConversationType::Direct, kPauline}, "Did this come?", {1, 103}));
            }},
        // The alliance
        {"alliance founded", "POST alliances",
            [](const Bridge& game) { return Tell(game.Alliances.CreateAlliance("Concord", "CONC")); }, BeAlone},
        {"application", "POST alliance/{}/applications",
            [](const Bridge& game) { return Tell(game.Alliances.ApplyToAlliance(kHalo, "Hello")); }, BeAlone},
        {"application withdrawn", "DELETE player/me/allianceApplication",
            [](const Bridge& game) { return Tell(game.Alliances.CancelApplication()); }, ApplyBefore},
        {"alliance left", "POST player/me/alliance/leave",
            [](const Bridge& game) { return Tell(game.Alliances.LeaveAlliance()); }, OnItsOwn},
        {"alliance dissolved", "DELETE player/me/alliance",
            [](const Bridge& game) { return Tell(game.Alliances.DeleteAlliance()); }, Lead},
        {"alliance handed over", "POST player/me/alliance/founderTransfer",
            [](const Bridge& game) { return Tell(game.Alliances.HandoverAlliance(kPauline)); }, Lead},
        {"alliance's name", "PATCH player/me/alliance",
            [](const Bridge& game) {
                return Tell(game.Alliances.UpdateAllianceInformation(AllianceChange::Name("Southern Light")));
            }},
        {"alliance's class", "PATCH player/me/alliance/class",
            [](const Bridge& game) {
                return Tell(game.Alliances.ActivateClass(game.Alliance.Classes.Value()->Success().at(0)));
            },
            {}, [](const Bridge& game) { return game.Alliances.UpdateAllianceClasses().AsUnit(); }},
        {"rank", "POST player/me/alliance/ranks",
            [](const Bridge& game) { return Tell(game.Alliances.AddAllianceRank({.Name = "Herald"})); }},
        {"rank's name", "PATCH player/me/alliance/rank/{}",
            [](const Bridge& game) {
                return Tell(game.Alliances.UpdateAllianceRank({.Id = kNavigators, .Name = "Pilot"}));
            }},
        {"rank deleted", "DELETE player/me/alliance/rank/{}",
            [](const Bridge& game) { return Tell(game.Alliances.DeleteAllianceRank(kNavigators)); }, OnItsOwn},
        {"member's rank", "PATCH player/me/alliance/member/{}/rank",
            [](const Bridge& game) { return Tell(game.Alliances.ChangeMemberRank(kPauline, kNavigators)); }, OnItsOwn},
        {"member expelled", "POST player/me/alliance/member/{}/kick",
            [](const Bridge& game) { return Tell(game.Alliances.KickMember(kPauline, "Farewell")); }, OnItsOwn},
        {"applicant taken in", "POST player/me/alliance/application/{}/{}",
            [](const Bridge& game) { return Tell(game.Alliances.ProcessApplication(11, ApplicationAction::Accept)); }},
        {"broadcast", "POST player/me/alliance/messages",
            [](const Bridge& game) {
                return Tell(game.Alliances.SendAllianceBroadcast(
                    {"Tonight at nine", {{Recipient::Types::AllianceRank, kNavigators}}}));
            },
            {}, {}, None},
        // Messages and notes
        {"trash", "PATCH player/me/messages/trashed",
            [](const Bridge& game) {
                return Tell(game.Messages.TrashMessage(Letter(game), MessageActionTypes::Trash));
            },
            {}, LookForMail},
        {"message restored", "PATCH player/me/messages/trashed",
            [](const Bridge& game) {
                return Tell(game.Messages.TrashMessage(TrashedLetter(game), MessageActionTypes::Restore));
            },
            {}, LookIntoTrash},
        {"message deleted", "DELETE player/me/messages/delete",
            [](const Bridge& game) {
                return Tell(game.Messages.TrashMessage(TrashedLetter(game), MessageActionTypes::Delete));
            },
            {}, LookIntoTrash},
        {"trash emptied", "DELETE player/me/messages/delete",
            [](const Bridge& game) {
                return Tell(game.Messages.EmptyTrash(MessageCategoryType::OwnExpeditionReports));
            },
            OnItsOwn},
        {"message shared", "POST player/me/messages/{}/share",
            [](const Bridge& game) {
                return Tell(game.Messages.ShareMessage(Letter(game), "Look", {{Recipient::Types::Player, kPauline}}));
            },
            {}, LookForMail, None},
        {"favourite", "PATCH player/me/messages/{}/favourite",
            [](const Bridge& game) { return Tell(game.Messages.FavoriteMessage(Letter(game), true)); }, {}, LookForMail,
            Harmless},
        {"note", "POST player/me/notes",
            [](const Bridge& game) {
                return Tell(game.Notes.AddNote({.Subject = "Vega", .Text = "Bring deuterium"}));
            }},
        {"note changed", "PATCH player/me/notes/{}",
            [](const Bridge& game) { return Tell(game.Notes.UpdateNote({.NoteId = 2, .Subject = "Vega"})); }, {}, {},
            Harmless},
        {"notes deleted", "DELETE player/me/notes/{}",
            [](const Bridge& game) { return Tell(game.Notes.RemoveNotes({2})); }},
        // The shop
        {"item bought", "POST player/me/shop/item/{}/buy",
            [](const Bridge& game) {
                return Tell(game.Shop.BuyItem(*GetById(game.Items.ShopItems().Value(), "metal-10"), 2));
            },
            {}, LookAtShop},
        {"item used", "POST player/me/inventory/item/{}/activate",
            [](const Bridge& game) { return Tell(game.Shop.BuyAndUseItem("metal-30", false)); }, {}, LookAtShop},
        {"item bought and used", "POST player/me/inventory/item/{}/activate",
            [](const Bridge& game) {
                return Tell(game.Shop.BuyAndUseItem(*GetById(game.Items.ShopItems().Value(), "metal-10")));
            },
            {}, LookAtShop},
        {"officer", "POST player/me/shop/officer/{}/buy",
            [](const Bridge& game) {
                return Tell(game.Shop.BuyOfficer(
                    game.Officers.OfficerOfferResponse.Value()->Success().at(2), ItemDuration::OneWeek));
            },
            {}, LookForOfficers},
        {"resources", "POST player/me/shop/resource/package/{}/buy",
            [](const Bridge& game) {
                return Tell(
                    game.Shop.BuyResources(BoughtResourceType::Metal, {{{BoughtResourceType::Metal, 100'000}}, 150}));
            }},
        // What the player shows of himself
        {"profile", "POST player/me/userprofile",
            [](const Bridge& game) { return Tell(game.Profiles.SavePlayerProfile(WithoutLastFigure(game))); }, {},
            LookAtProfile, Harmless},
        {"player's name", "PATCH player/me",
            [](const Bridge& game) { return Tell(game.Profiles.UpdatePlayerName("Commander Lyra")); }, {}, {},
            Harmless},
        {"title", "POST player/me/userprofile/title",
            [](const Bridge& game) { return Tell(game.Profiles.SaveTitle({"3-1", "Night Watch"})); }, {}, {}, Harmless},
        {"planet's look", "PATCH player/me/spaceObject/{}",
            [](const Bridge& game) { return Tell(game.Profiles.SavePlanetSkin(3, "ice-4712")); }, {}, {}, Harmless},
        // Merchants
        {"trader called", "POST player/me/spaceObject/current/resources/exchange/call",
            [](const Bridge& game) {
                return Tell(game.Merchants.CallExchangeMerchant(ResourceType::Metal, Trader(game)));
            },
            {}, LookForTrader},
        {"new rates", "POST player/me/spaceObject/current/resources/exchange/reroll",
            [](const Bridge& game) { return Tell(game.Merchants.RerollExchangeOffer(Trader(game))); }, CallTrader,
            LookForTrader},
        {"resources exchanged", "POST player/me/spaceObject/current/resources/exchange/trade",
            [](const Bridge& game) {
                return Tell(game.Merchants.ExchangeResources({{ResourceType::Crystal, 2000}}, Trader(game)));
            },
            CallTrader, LookForTrader},
        {.Name = "bargain for scrap",
            .Deed = "POST player/me/spaceObject/current/scrapMerchant",
            .Give = [](const Bridge& game) { return Tell(game.Merchants.Bargain({{202, 5}}, 202, PriceOfScrap())); },
            .With = "\"bargain\":true"},
        {"ships scrapped", "POST player/me/spaceObject/current/scrapMerchant/use",
            [](const Bridge& game) { return Tell(game.Merchants.ScrapTechnologies({{202, 5}}, 202, PriceOfScrap())); }},
        {"freight bought", "POST player/me/importExport/item/buy",
            [](const Bridge& game) {
                const ImportExportMerchantSettlement payment{
                    {{ResourceSettlementType::SpaceObjectResource, ResourceType::Metal, 40'000, 1}}};
                return Tell(game.Merchants.BuyImportExportMerchantItem(payment, Freight(game)));
            },
            {}, LookForFreight},
        {"freight swapped", "POST player/me/importExport/item/bargain",
            [](const Bridge& game) { return Tell(game.Merchants.BargainImportExportMerchantItem(Freight(game))); },
            PayFreight, LookForFreight},
        {"freight claimed", "POST player/me/importExport/item/claim",
            [](const Bridge& game) { return Tell(game.Merchants.ClaimImportExportMerchantItem()); }, PayFreight},
        // The account
        {"vacation", "PATCH player/me/settings/vacation",
            [](const Bridge& game) { return Tell(game.SettingsOperations.SetVacationMode(true)); },
            [](World& world) {
                FreeQueues(world);
                world.Fleets.Flights.clear();
            }},
        {"settings", "PATCH player/me/settings",
            [](const Bridge& game) {
                using enum SettingTypes;
                game.Settings.ChangedPendingSettings.Values = {{EspionageProbeAmount, 9}, {TutorialMode, 0},
                    {HighlightMode, 0}, {EspionageProbeSystemPlayerStatus, static_cast<int>(ActivityState::Both)}};
                game.Settings.ChangedSettingTypes =
                    std::set{EspionageProbeAmount, TutorialMode, HighlightMode, EspionageProbeSystemPlayerStatus};
                return Tell(game.SettingsOperations.SavePendingSettings());
            },
            {}, {}, Harmless, "espionageProbe"},
        {"experience", "PATCH player/me/settings",
            [](const Bridge& game) {
                return Tell(game.SettingsOperations.SaveExperienceLevel(ExperienceLevel::Beginner));
            },
            {}, {}, Harmless, "experienceLevel"},
        {"end of the account", "POST player/me/settings/deletion",
            [](const Bridge& game) { return Tell(game.SettingsOperations.EnableAccountDeletion()); }},
        {"account kept", "DELETE player/me/settings/deletion",
            [](const Bridge& game) { return Tell(game.SettingsOperations.DisableAccountDeletion()); },
            [](World& world) {
                world.Settings.Record["deletion"] = {
                    {"enabled", true}, {"time", practice::UnixTime(world.Now() + 24h)}};
            }},
        {"class", "PATCH player/me/characterClass",
            [](const Bridge& game) {
                return Tell(game.Classes.ActivateClass(game.ClassModel.ClassActivations.Value()->Success().at(1)));
            },
            {}, [](const Bridge& game) { return game.Classes.UpdateClassActivationMethods().AsUnit(); }},
        // The introduction
        {"guidance", "PATCH player/me/immersivePlayerIntroduction/chapters/{}/tasks/{}/actions/{}/track",
            [](const Bridge& game) {
                return Tell(game.Guide.TrackAction({.Id = 131, .TaskId = 13, .ChapterId = 1}, true));
            },
            practice::BeginIntroduction, {}, Harmless},
        {"reward of a task", "POST player/me/immersivePlayerIntroduction/chapters/{}/tasks/{}/rewards/claim",
            [](const Bridge& game) {
                return Tell(
                    game.Guide.ClaimTaskRewards({.Id = 11, .ChapterId = 1, .StaticData = WithRewards<ImiTask>()}));
            },
            [](World& world) {
                practice::BeginIntroduction(world);
                world.Introduction.DoneActions = {111};
            }},
        {"reward of a chapter", "POST player/me/immersivePlayerIntroduction/chapters/{}/rewards/claim",
            [](const Bridge& game) {
                return Tell(game.Guide.ClaimChapterRewards(
                    {.ChapterId = 1, .StaticData = WithRewards<StaticPlayerIntroductionChapter>()}));
            },
            [](World& world) {
                practice::BeginIntroduction(world);
                world.Introduction.ClaimedTasks = {11, 12, 13};
            }},
        // The events
        {"reward of a tier", "POST player/me/rewards/recurring/tier/{}/reward/{}/claim",
            [](const Bridge& game) { return Tell(game.Events.PostClaimRecurringReward({.Id = 1, .Tier = 1})); }},
        {"gift of a day", "POST player/me/rewards/onboarding/{}/claim",
            [](const Bridge& game) {
                return Tell(game.Events.ClaimOnboardingReward(OnboardingRewardType::RewardDay1));
            }},
        {"report", "POST player/me/conversations/{}/{}/messages/{}/report",
            [](const Bridge& game) {
                return Tell(game.Conversations.ReportDirectMessages({ConversationType::Direct, kPauline}, {103}));
            },
            {}, {}, None},
    };
    return orders;
}

const Order& OrderCalled(std::string_view name) { return *std::ranges::find(Orders(), name, &Order::Name); }

}  // namespace zorna
