#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <nlohmann/json.hpp>

#include "account/controllers/SettingsController.h"
#include "account/models/SettingsModel.h"
#include "alliance/controllers/AllianceController.h"
#include "core/enums/Resources.h"
#include "events/controllers/EventsController.h"
#include "events/models/EventsModel.h"
#include "fleet/models/FleetModel.h"
#include "fleet/models/JumpGateModel.h"
#include "galaxy/controllers/GalaxyController.h"
#include "galaxy/models/GalaxyModel.h"
#include "planet/controllers/PlanetController.h"
#include "social/controllers/BuddiesController.h"
#include "social/controllers/IgnoredPlayersController.h"
#include "social/models/BuddiesModel.h"
#include "tests/orders/Game.h"
#include "tests/orders/Orders.h"
#include "tests/orders/Realm.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using practice::World;
using Json = nlohmann::json;

template <class T>
Json Form(const T& record) {
    return Json::parse(ToJson(record).value_or("null"));
}

/// What many screens show without looking it up.
Json Seen(Game& game) {
    game.Get<ResourceManager>().ProcessResources();
    Json seen;
    seen["player"] = Form(game.Get<PlayerModel>().Player()->value());
    seen["planet"] = Form(game.Get<PlanetModel>().CurrentSpaceObject()->value());
    seen["planet"].erase("resources");
    for (const BuildListEntry* entry : game.Get<PlanetModel>().BuildList->value().All()) {
        seen["queues"].push_back(Form(*entry));
    }
    for (const PlanetTechnologyPtr& each : game.Get<TechnologyModel>().Technologies().Value()) {
        seen["technologies"][std::to_string(each->TechnologyId())] = {each->Level, each->Amount, each->RequirementsMet};
    }
    for (const FleetOperation& leg : game.Get<FleetModel>().FleetOperations().Value()) {
        seen["fleets"].push_back(Form(leg));
    }
    for (const auto& resource : game.Get<ResourcesModel>().Resources()) {
        if (resource.Value()) {
            seen["resources"].push_back(Form(*resource.Value()));
        }
    }
    seen["money"] = game.Get<ResourcesModel>().GetDarkMatterAmount();
    return seen;
}

/// What a player sees otherwise than somebody who has just come.
std::string Difference(Realm& realm, Game& game) {
    Game fresh(realm);
    fresh.Load(realm);
    const Json seen = Seen(game);
    std::string old;
    for (const Json& change : Json::diff(seen, Seen(fresh))) {
        const auto path = change.at("path").get<std::string>();
        const Json was = seen.value(Json::json_pointer(path), Json());
        const Json is = change.value("value", Json());
        // Both sides have counted this on from answers of different seconds.
        const bool hasGrown = path.starts_with("/resources/") && path.ends_with("/amount") &&
                              std::abs(is.get<double>() - was.get<double>()) < 1e-3 * is.get<double>();
        old += hasGrown ? "" : path + ": " + was.dump() + " is " + is.dump() + "\n";
    }
    return old;
}

using Preparation = std::function<void(World&)>;

/// Something that is being built, half a minute before its end.
Preparation Build(const char* queue, int technology, std::int64_t amount) {
    return [=](World& world) {
        world.Planets.QueueOf(world.Planets.Find(1), queue) = {{.Id = 77,
            .Technology = technology,
            .Mode = "build",
            .PlanetId = 1,
            .Work = {.Amount = amount, .Duration = 30s},
            .Start = world.Now(),
            .End = world.Now() + 30s}};
    };
}

template <class T>
Json FormOf(const T& response) {
    return response && response->IsSuccess() ? Form(response->Success()) : Json();
}

template <class List, class Id>
Json IdsOf(const List& list, Id idOf) {
    Json ids = Json::array();
    for (const auto& each : list) {
        ids.push_back(std::invoke(idOf, each));
    }
    return ids;
}

Json MoneyOf(ResourcesModel& resources) { return resources.GetDarkMatterAmount(); }

bool IsReserved(const SystemObject& position) { return position.Relocation.has_value(); }

struct UpToDateTest : testing::Test {
    void Begin(const Preparation& prepare) {
        In.Reset();
        In.Server.Visit([&](World& world) {
            for (practice::Planet& planet : world.Planets.All) {
                planet.Queues.clear();
            }
            world.Planets.Research.clear();
            if (prepare) {
                prepare(world);
            }
        });
        Device = std::make_unique<Game>(In);
        Device->Load(In);
    }
    void AwaitEnd(const Observable<Unit>& operation) {
        bool hasEnded = false;
        const auto following = operation.OnEnd([&] { hasEnded = true; });
        In.Run(*Device, [&] { return hasEnded; });
    }

    Realm In;
    std::unique_ptr<Game> Device;
};

TEST_F(UpToDateTest, WhatAnOrderHasChangedIsSeenAtOnce) {
    for (const Order& order : Orders()) {
        if (std::string_view(order.Deed).find("player/me/settings") != std::string_view::npos) {
            // The game's background tasks follow the settings.
            continue;
        }
        Begin(order.Prepare);
        if (order.Look) {
            AwaitEnd(order.Look(*Device));
        }
        AwaitEnd(order.Give(*Device).AsUnit());
        In.Pass(*Device, 1s);
        EXPECT_EQ(Difference(In, *Device), "") << "after: " << order.Name;
    }
}

TEST_F(UpToDateTest, WhatEndsByItselfIsSeenWithinTwoSeconds) {
    const struct {
        const char* Name;
        Preparation Prepare;
    } events[] = {
        {"a mine", Build("construction", 1, 25)},
        {"a research", Build("research", 124, 12)},
        {"ships", Build("production", 204, 5)},
        {"an item's effect", [](World& world) { world.Planets.Find(1).Buffs = {{"metal-30", world.Now() + 30s}}; }},
        {"wrecks that nobody repairs",
            [](World& world) {
                auto& wrecks = world.Planets.Find(1).WreckField;
                wrecks = world.Planets.Find(6).WreckField;
                wrecks["endTime"] = practice::UnixTime(world.Now() + 30s);
            }},
    };
    for (const auto& event : events) {
        Begin(event.Prepare);
        In.Pass(*Device, 32s);
        EXPECT_EQ(Difference(In, *Device), "") << event.Name;
    }
}

TEST_F(UpToDateTest, WhatAnotherDeviceHasChangedIsReadWithTheNextRefresh) {
    for (const std::string_view name : {"vacation", "end of the account", "lifeform"}) {
        const Order& order = OrderCalled(name);
        Begin(order.Prepare);
        AwaitEnd(Device->Get<SettingsController>().UpdateGameSettings().AsUnit());
        Game other(In);
        other.Load(In);
        const auto giving = order.Give(other).Subscribe([](const Told&) {});
        In.Pass(other, 1s);
        // The settings come up to date also when they can't be read at first.
        In.Server.Disturb({.Method = "GET", .Path = "player/me/settings", .Status = 500});
        AwaitEnd(Device->Get<PlanetController>().RefreshPlanetAndTechnologyData().AsUnit());
        In.Pass(*Device, 3s);
        EXPECT_EQ(Difference(In, *Device), "") << name;
        In.Server.Visit([&](const World& world) {
            const auto& stored = world.Settings.Record;
            EXPECT_EQ(Device->Get<SettingsModel>().Vacation()->value().Enabled, stored.at("vacation").at("enabled"))
                << name;
            EXPECT_EQ(Device->Get<SettingsModel>().Deletion()->value().Enabled, stored.at("deletion").at("enabled"))
                << name;
        });
    }
}

TEST_F(UpToDateTest, AGateThatAnotherDeviceHasUsedIsHot) {
    const Order& jump = OrderCalled("jump");
    Begin(jump.Prepare);
    AwaitEnd(jump.Look(*Device));
    Game other(In);
    other.Load(In);
    const auto jumping = jump.Give(other).Subscribe([](const Told&) {});
    In.Pass(other, 1s);
    EXPECT_EQ(Device->Get<JumpGateModel>().JumpGate->Status, JumpGateStatus::Available);
    AwaitEnd(Device->Get<PlanetController>().RefreshPlanetAndTechnologyData().AsUnit());
    In.Pass(*Device, 1s);
    EXPECT_EQ(Device->Get<JumpGateModel>().JumpGate->Status, JumpGateStatus::Cooldown);
}

TEST_F(UpToDateTest, NobodyBuildsTwiceBecauseHeHasTwoDevices) {
    const Order& mine = OrderCalled("mine");
    Begin(mine.Prepare);
    Game other(In);
    other.Load(In);
    AwaitEnd(mine.Give(*Device).AsUnit());
    const auto second = mine.Give(other).Subscribe([](const Told&) {});
    In.Pass(other, 2s);
    EXPECT_EQ(other.Get<PlanetModel>().Construction()->size(), 1U);
}

TEST_F(UpToDateTest, WhatAnotherDeviceWasFasterWithIsOfferedNoMore) {
    const struct {
        std::string_view Order;
        Step<Json> Shown;
    } cases[] = {
        {"recall", [](FleetModel& fleets) { return ToEnumMemberString(fleets.FleetOperations()->front().Operation); }},
        {"union", [](FleetModel& fleets) { return fleets.FleetOperations()->front().Union.has_value(); }},
        {"cancellation", [](PlanetModel& planet) { return planet.Construction()->size(); }},
        {"relocation cancelled",
            [](GalaxyModel& galaxy) { return IdsOf(galaxy.Galaxy()->value().Positions, IsReserved); }},
        {"planet given up", [](PlayerModel& player) { return player.PlanetCount().Value(); }},
        {"reward of a tier",
            [](EventsModel& events) { return FormOf(events.RecurringRewardProgressResponse.Value()); }},
        {"gift of a day", [](EventsModel& events) { return FormOf(events.OnboardingRewardsResponse.Value()); }},
        {"applicant taken in", [](AllianceModel& alliance) { return FormOf(alliance.Applications.Value()); }},
        {"member expelled", [](AllianceModel& alliance) { return FormOf(alliance.Members.Value()); }},
        {"rank deleted", [](AllianceModel& alliance) { return FormOf(alliance.RanksResponse.Value()); }},
        {"alliance left", [](PlayerModel& player) { return player.Alliance()->has_value(); }},
        {"request accepted",
            [](BuddiesModel& buddies) { return IdsOf(buddies.BuddyRequestsReceived().Value(), &BuddyRequest::Id); }},
        {"buddy request",
            [](BuddiesModel& buddies) { return IdsOf(buddies.BuddyRequestsSent().Value(), &BuddyRequest::Id); }},
        {"buddy removed", [](BuddiesModel& buddies) { return IdsOf(buddies.Buddies().Value(), &Buddy::Id); }},
        {"ignored", [](PlayerModel& player) { return Form(player.IgnoredPlayers().Value()); }},
        {"ignored no more", [](PlayerModel& player) { return Form(player.IgnoredPlayers().Value()); }},
        // These orders were paid for on the other device, so the money shows them.
        {"trader called", MoneyOf},
        {"new rates", MoneyOf},
        {"freight swapped", MoneyOf},
        {"class", MoneyOf},
    };
    for (const auto& [name, shown] : cases) {
        const Order& order = OrderCalled(name);
        Begin(order.Prepare);
        const auto look = [&](Game& game) {
            game.Get<EventsController>().UpdateEvents();
            game.Get<EventsController>().GetOnboardingRewards();
            game.Get<AllianceController>().UpdateApplications();
            game.Get<AllianceController>().UpdateMembers();
            game.Get<AllianceController>().UpdateRanks();
            game.Get<BuddiesController>().UpdateBuddyRequests(BuddyRequestType::All);
            game.Get<BuddiesController>().UpdateBuddies(true);
            game.Get<IgnoredPlayersController>().UpdateIgnoredPlayers(true);
            game.Get<GalaxyController>().UpdateGalaxyView({4, 223, 7});
            const auto looking = order.Look ? order.Look(game).Subscribe([](Unit) {}) : Subscription();
            In.Pass(game, 1s);
        };
        look(*Device);
        Game other(In);
        other.Load(In);
        look(other);
        const auto faster = order.Give(other).Subscribe([](const Told&) {});
        In.Pass(other, 1s);
        Device->RenewToken(In);
        AwaitEnd(order.Give(*Device).AsUnit());
        In.Pass(*Device, 1s);
        look(other);
        EXPECT_EQ(shown(*Device), shown(other)) << name;
    }
}

}  // namespace
}  // namespace zorna
