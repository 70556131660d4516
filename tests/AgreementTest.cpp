#include "api/requests/RequestCollection.h"
#include "api/staticdata/records/Technology.h"
#include "core/time/ApplicationEvent.h"
#include "core/time/ManualClock.h"
#include "planet/controllers/BuildListController.h"
#include "planet/controllers/BuildListsResponse.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/ResourcesModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"
#include "player/models/PlayerModel.h"
#include "shell/platform/QtClock.h"
#include "tests/ClientTest.h"

namespace zorna {
namespace {

using testing::Contains;
using testing::Not;
using namespace std::chrono_literals;

/// Stands still until the test lets the time pass. Timers of less than a second run by themselves.
struct StillClock final : Clock {
    StillClock(Clock& real, ManualClock& held)
        : Real(real)
        , Held(held) {}
    TimePoint UtcNow() const override { return Held.UtcNow(); }
    Subscription After(Milliseconds delay, std::function<void()> action) override {
        return delay < 1s ? Real.After(delay, std::move(action)) : Held.After(delay, std::move(action));
    }
    Clock& Real;
    ManualClock& Held;
};

/// Whatever gets lost between the two, what the player sees is what the server has.
struct AgreementTest : ClientTest {
    AgreementTest() {
        Open();
        Still = std::make_unique<StillClock>(Client->Services().Get<QtClock>(), Time);
        AwaitScene(Scene::MainScene);
        SignIn();
        Server.StopClock();
        Play();
        AwaitGame();
        Settle();
        Sent();
    }
    void Settle() {
        Await("the last answers", [this] { return Get<RequestCollection>().Count() == 0; });
    }
    void SetFocus(bool hasFocus) { Client->Services().Get<ApplicationEvent>().SetFocus(hasFocus); }
    std::int64_t CurrentOnServer() {
        std::int64_t id = 0;
        Server.Visit([&](practice::World& world) { id = world.Player.Record.at("currentSpaceObjectId"); });
        return id;
    }
    /// All models speak of the planet that the server calls the current one.
    void ExpectOnePlanet() {
        const std::int64_t id = CurrentOnServer();
        Await("the planet", [&] { return Get<PlanetModel>().CurrentSpaceObjectId() == id; });
        Await("the end of the switch", [this] { return !Get<PlanetModel>().IsSwitchingPlanets.Value(); });
        Settle();
        EXPECT_EQ(Get<PlayerModel>().CurrentSpaceObjectId().Value(), id);
        EXPECT_FALSE(Get<TechnologyModel>().Technologies()->empty());
        std::set<std::int64_t> queued;
        Server.Visit([&](practice::World& world) {
            for (const practice::Order& order : world.Planets.Find(id).Queues["construction"]) {
                queued.insert(order.Id);
            }
        });
        std::set<std::int64_t> shown;
        for (const BuildListEntry& entry : Get<PlanetModel>().Construction().Value()) {
            shown.insert(entry.ListId);
        }
        EXPECT_EQ(shown, queued);
    }
    template <class T>
    std::optional<T> Result(const Observable<T>& operation) {
        std::optional<T> result;
        bool hasEnded = false;
        const auto following = operation.Subscribe([&](const T& value) { result = value; }, [&] { hasEnded = true; });
        Await("the end of the operation", [&] { return hasEnded; });
        return result;
    }
    Observable<BuildListsResponse> Upgrade(std::int64_t building) {
        return Get<BuildListController>().BuildConstructionOrResearch(
            *Get<TechnologyModel>().GetStaticTechnology(building), 0, BuildListAction::Upgrade);
    }

    ManualClock Time{std::chrono::floor<std::chrono::seconds>(std::chrono::system_clock::now())};
    std::unique_ptr<Clock> Still;
};

constexpr const char* kOrders = "player/me/spaceObject/current/buildLists";

TEST_F(AgreementTest, ASwitchWithoutAnAnswerIsFoundOut) {
    auto& planets = Get<PlanetController>();
    LookAwayDuring("player/me", [&] { planets.ChangeToPlanet(3); });
    // At once, before the server has told where the player is.
    const auto order = Result(Upgrade(4));
    ASSERT_TRUE(order);
    EXPECT_EQ(order->LocalizedError().Key, "CLIENT_OTHER_PLANET");
    ExpectOnePlanet();
    EXPECT_EQ(CurrentOnServer(), 3);

    const int silent = Server.Disturb({.Method = "PATCH", .Path = "player/me", .Hold = true});
    Sent();
    const auto switching = planets.ChangeToPlanet(7);
    AwaitRequest("PATCH player/me");
    Result(Get<PlanetController>().UpdateFleetOperations());
    Time.Advance(30s);
    EXPECT_FALSE(Result(switching)->IsSuccess());
    ExpectOnePlanet();
    EXPECT_EQ(CurrentOnServer(), 7);
    Server.Release(silent);
    EXPECT_TRUE(Result(Upgrade(1))->IsSuccess());
}

TEST_F(AgreementTest, APauseInTheMiddleOfASwitchMixesNothing) {
    for (const char* path :
        {"player/me/spaceObject/current", "player/me", "player/me/spaceObject/{}/technologies/minimal"}) {
        const std::int64_t next = CurrentOnServer() == 3 ? 5 : 3;
        const int held = Server.Disturb({.Method = "GET", .Path = path, .Times = 2, .Hold = true});
        Sent();
        Get<PlanetController>().ChangeToPlanet(next);
        AwaitRequest("PATCH player/me");
        AwaitRequest("GET player/me/fleetOperations");
        SetFocus(false);
        Server.Release(held);
        SetFocus(true);
        ExpectOnePlanet();
        EXPECT_EQ(CurrentOnServer(), next) << path;
    }
}

TEST_F(AgreementTest, ASwitchOnAnotherDeviceIsFollowed) {
    const auto leaveFor = [this](int planet) {
        Server.Visit([=](practice::World& world) { world.Player.Record["currentSpaceObjectId"] = planet; });
    };
    leaveFor(7);
    EXPECT_TRUE(Result(Upgrade(1))->IsSuccess());
    ExpectOnePlanet();
    leaveFor(9);
    EXPECT_FALSE(Result(Upgrade(1))->IsSuccess());
    ExpectOnePlanet();
}

TEST_F(AgreementTest, AnOrderWithoutAnAnswerIsShownAndNotGivenTwice) {
    Result(Get<PlanetController>().ChangeToPlanet(7));
    LookAwayDuring(kOrders, [&] { Upgrade(1); });
    const auto again = Result(Upgrade(1));
    ASSERT_TRUE(again);
    EXPECT_EQ(again->LocalizedError().Key, "CLIENT_ANSWER_LOST");
    ExpectOnePlanet();
    EXPECT_EQ(Get<PlanetModel>().Construction()->size(), 1U);

    Server.Disturb({.Method = "POST", .Path = kOrders, .Body = "", .Cut = true});
    Result(Upgrade(2));
    Await("the second order", [this] { return Get<PlanetModel>().Construction()->size() == 2; });
}

TEST_F(AgreementTest, WhatTheHeaderCountsIsWhatTheServerSays) {
    const auto amounts = [this] {
        std::vector<std::int64_t> all;
        for (const auto& resource : Get<ResourcesModel>().Resources()) {
            all.push_back(resource.Value() ? static_cast<std::int64_t>(std::floor(resource.Value()->Amount)) : -1);
        }
        return all;
    };
    // Its people eat up what is left.
    Server.Visit([](practice::World& world) { world.Planets.Find(8).Stock["food"] = 30; });
    std::chrono::seconds passed{0};
    for (const std::int64_t planet : {8, 1, 2, 3, 5, 6, 7}) {
        SCOPED_TRACE(planet);
        Result(Get<PlanetController>().ChangeToPlanet(planet));
        for (int minute = 0; minute < 3; ++minute) {
            Result(Get<PlanetController>().UpdateCurrentPlanet());
            const auto before = amounts();
            for (int tick = 0; tick < 11; ++tick) {
                passed += 5s;
                Server.SetClockOffset(passed);
                Time.Advance(5s);
                Settle();
            }
            const auto counted = amounts();
            Result(Get<PlanetController>().UpdateCurrentPlanet());
            EXPECT_EQ(counted, amounts()) << testing::PrintToString(before);
        }
    }
}

}  // namespace
}  // namespace zorna
