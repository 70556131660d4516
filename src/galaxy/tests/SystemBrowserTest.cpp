#include "galaxy/controllers/SystemBrowser.h"

#include "galaxy/tests/GalaxyTest.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using testing::ElementsAre;
using testing::IsEmpty;

struct SystemBrowserTest : GalaxyTest {
    SystemBrowserTest() { Sent(); }

    std::int64_t Shown() const { return Browser.Shown().Value() ? Browser.Shown().Value()->System : 0; }
    /// Lets answers come until the player is where he wants to be.
    void ArriveThere() {
        while (!Browser.HasArrived()) {
            QEventLoop loop;
            QTimer::singleShot(1, &loop, &QEventLoop::quit);
            loop.exec();
        }
    }
    static std::string Request(int system) { return "POST galaxy/4/system/" + std::to_string(system); }

    SystemBrowser Browser{Galaxy, Model, Place, Player, Planet, Technologies, Fleets, Settings};
};

TEST_F(SystemBrowserTest, ShowsTheSystemThatWasAskedForLast) {
    const Subscription visit = Browser.Open();
    ArriveThere();
    EXPECT_EQ(Shown(), 221);
    EXPECT_THAT(Sent(), ElementsAre(Request(221)));

    const int held = Server.Disturb({.Path = kSystem, .Hold = true});
    Browser.GoTo({4, 222});
    EXPECT_TRUE(WaitForRequests(1));
    EXPECT_EQ(Shown(), 221);
    EXPECT_FALSE(Browser.HasArrived());
    for (const int passed : {223, 224, 225}) {
        Browser.GoTo({4, passed});
    }
    Server.Release(held);
    ArriveThere();
    EXPECT_THAT(Sent(), ElementsAre(Request(222), Request(225)));
    EXPECT_EQ(Shown(), 225);

    for (const int seen : {221, 222}) {
        Browser.GoTo({4, seen});
        EXPECT_EQ(Shown(), seen) << "it was there a moment ago, if only in passing";
    }
}

TEST_F(SystemBrowserTest, AnAnswerThatTellsNothingNewIsOne) {
    const Subscription visit = Browser.Open();
    ArriveThere();
    Result(Galaxy.UpdateGalaxyView({4, 222}));
    Time.Advance(10min);
    Browser.GoTo({4, 222});
    EXPECT_FALSE(Browser.HasArrived());
    ArriveThere();
}

TEST_F(SystemBrowserTest, AFailureLeadsBack) {
    Subscription visit = Browser.Open();
    ArriveThere();
    std::vector<std::string> failures;
    const auto following =
        Browser.Failed().Subscribe([&](const General::Error& error) { failures.push_back(error.Message()); });
    Answer(kSystem, R"({"errorTypes": ["MISSING_RESOURCES"]})", 409);
    Browser.GoTo({4, 300});
    ArriveThere();
    EXPECT_EQ(Browser.Place().Value(), (Coordinate{4, 221}));
    EXPECT_THAT(failures, ElementsAre("MISSING_RESOURCES"));

    visit.Dispose();
    Sent();
    Browser.GoTo({4, 222});
    Browser.Refresh();
    Time.Advance(1min);
    EXPECT_THAT(Sent(), IsEmpty()) << "nobody looks";
    visit = Browser.Open();
    ArriveThere();
    EXPECT_EQ(Shown(), 222);
    Planet.IsSwitchingPlanets = true;
    Planet.IsSwitchingPlanets = false;
    ArriveThere();
    EXPECT_EQ(Shown(), 221);
}

TEST_F(SystemBrowserTest, AMemoryIsNoWayIn) {
    Server.Visit([](practice::World& world) { world.Player.Record["discoveryMissionsLimit"] = 0; });
    const auto obstacles = [this] { return Browser.Shown().Value()->NotPossibleReasons.DiscoverSystem.size(); };
    Subscription visit = Browser.Open();
    ArriveThere();
    Browser.GoTo({4, 222});
    ArriveThere();
    std::vector<bool> failures;
    const auto following =
        Browser.Failed().Subscribe([&](const General::Error&) { failures.push_back(Browser.HasArrived()); });
    Answer(kSystem, R"({"errorTypes": ["MISSING_RESOURCES"]})", 409);
    Browser.GoTo({4, 221});
    EXPECT_TRUE(Browser.HasArrived());
    Result(Browser.Refresh());
    EXPECT_THAT(failures, ElementsAre(false)) << "the player reads why he is not let in";
    EXPECT_EQ(Browser.Place().Value(), (Coordinate{4, 222}));
    EXPECT_EQ(Shown(), 222);

    Result(Browser.Refresh());
    EXPECT_EQ(obstacles(), 1U);
    Sent();
    const auto sendFleet = [this](std::int64_t id) {
        Fleets.FleetOperationsResponse =
            FleetOperations{{.FleetId = id, .OperationCompletionTime = ServerDateTime::UtcNow() + 1h}};
        Time.Advance(1s);
    };
    sendFleet(1);
    EXPECT_THAT(Sent(), IsEmpty()) << "a look there has its price";
    EXPECT_TRUE(Browser.OldSince().Value()) << "the player reads how old it is";
    EXPECT_EQ(obstacles(), 1U);
    Fleets.FleetOperationsResponse = FleetOperations();
    Time.Advance(1s);
    EXPECT_EQ(obstacles(), 0U) << "a fleet has come home since";
    Browser.GoHome();
    Result(Browser.Refresh());
    EXPECT_FALSE(Browser.OldSince().Value());
    Sent();
    sendFleet(2);
    EXPECT_TRUE(WaitForRequests(1));
    Result(Browser.Refresh());
    visit.Dispose();
    Time.Advance(2h);
    visit = Browser.Open();
    EXPECT_FALSE(Browser.HasArrived()) << "what was true hours ago";
    ArriveThere();
}

TEST_F(SystemBrowserTest, WhatWasPaidForIsStillThereForWhoCannotPayAgain) {
    Subscription visit = Browser.Open();
    ArriveThere();
    Browser.GoTo({4, 222});
    ArriveThere();
    Time.Advance(2min);
    for (const int status : {409, 500}) {
        visit.Dispose();
        Answer(kSystem, R"({"errorTypes": ["MISSING_RESOURCES"]})", status);
        visit = Browser.Open();
        EXPECT_FALSE(Result(Browser.Refresh()).IsSuccess());
        EXPECT_EQ(Shown(), 222);
        EXPECT_TRUE(Browser.OldSince().Value());
    }
}

TEST_F(SystemBrowserTest, WhoseFirstLookFailsIsNotLedAstray) {
    Subscription visit = Browser.Open();
    ArriveThere();
    Time.Advance(1h);
    for (const auto& [answer, place] : {std::pair("{}", 300), {R"({"errorTypes": ["MISSING_RESOURCES"]})", 221}}) {
        visit.Dispose();
        // The player follows a link in a message to another system.
        Browser.GoTo({4, 300});
        Answer(kSystem, answer, place == 300 ? 500 : 409);
        visit = Browser.Open();
        EXPECT_FALSE(Result(Browser.Refresh()).IsSuccess());
        EXPECT_EQ(Browser.Place()->System, place);
        EXPECT_EQ(Browser.OldSince().Value().has_value(), Browser.HasArrived()) << "the player reads how old it is";
    }
}

TEST_F(SystemBrowserTest, DuringAVacationThereIsNothingToSee) {
    Server.Visit([](practice::World& world) { world.Settings.Record["vacation"]["enabled"] = true; });
    Result(SettingsOperations.UpdateGameSettings());
    Sent();
    const Subscription visit = Browser.Open();
    EXPECT_THAT(Collect(Browser.Refresh()), IsEmpty());
    EXPECT_THAT(Sent(), IsEmpty());
}

}  // namespace
}  // namespace zorna
