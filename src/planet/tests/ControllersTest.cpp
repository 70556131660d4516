#include "core/enums/BuildingTypes.h"
#include "core/enums/Resources.h"
#include "core/formatting/Dates.h"
#include "core/formatting/Markup.h"
#include "core/streams/Combine.h"
#include "core/streams/EnableTrigger.h"
#include "core/time/ApplicationEvent.h"
#include "core/time/ServerDateTime.h"
#include "planet/controllers/BuildListController.h"
#include "planet/controllers/BuildListUpdater.h"
#include "planet/controllers/BuildListsResponse.h"
#include "planet/controllers/PlanetResponses.h"
#include "planet/controllers/TechnologyUpdater.h"
#include "planet/records/TechLevelItems.h"
#include "planet/records/TechnologyBonus.h"
#include "planet/tests/PlanetControllerTest.h"
#include "practice/tests/TimeLapse.h"
#include "shell/analytics/TrackableEventType.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;
using testing::SizeIs;

constexpr const char* kQueue = R"({"construction": [{"listId": 9001}]})";
constexpr const char* kCurrent = "player/me/spaceObject/current";
constexpr const char* kBuildLists = "player/me/spaceObject/current/buildLists";

TEST_F(PlanetControllerTest, ASwitchBringsAllOfTheOtherPlanet) {
    Arrive();
    Planet.BuildList = Read<BuildList>(kQueue);
    const auto switching = Planets.ChangeToPlanet(3);
    EXPECT_EQ(Planet.TargetSpaceObjectId(), 3);
    EXPECT_FALSE(Result(Planets.ChangeToPlanet(1)).IsSuccess());
    EXPECT_EQ(Collect(switching), std::vector{SuccessOrError<>(true)});

    EXPECT_EQ(Planet.CurrentSpaceObjectId(), 3);
    EXPECT_EQ(Player.CurrentSpaceObjectId().Value(), 3);
    EXPECT_EQ(Planet.PlanetSwitchState.CurrentPlanetId, 3);
    EXPECT_FALSE(Planet.IsSwitchingPlanets.Value());
    EXPECT_FALSE(IsQueueOfBefore());
    EXPECT_THAT(Sent(), Contains("GET player/me/spaceObject/3/technologies/minimal"));
}

TEST_F(PlanetControllerTest, HoweverASwitchEndsTheNextOneMayBegin) {
    Arrive();
    const struct {
        practice::Disturbance trouble;
        bool isDone;
    } cases[] = {{{.Status = 409}, false}, {{.Status = 500}, true}, {{.Hold = true}, true}, {{.Cut = true}, true}};
    std::int64_t here = 1;
    for (const auto& [trouble, isDone] : cases) {
        const int disturbed = Server.Disturb(trouble);
        const std::int64_t there = here == 1 ? 3 : 1;
        const auto switching = Planets.ChangeToPlanet(there);
        if (trouble.Hold) {
            EXPECT_TRUE(WaitForRequests(1));
            // The app is paused here, which cancels its requests.
            std::exchange(Tokens.Source, std::stop_source()).request_stop();
            Server.Release(disturbed);
        }
        EXPECT_EQ(Result(switching).IsSuccess(), isDone);
        here = isDone ? there : here;
        EXPECT_FALSE(Planet.IsSwitchingPlanets.Value());
        EXPECT_EQ(Planet.TargetSpaceObjectId(), here);
        EXPECT_EQ(Planet.CurrentSpaceObjectId(), here);
        Settle();
        EXPECT_EQ(Planet.ActiveRequests().Value(), RefreshStates());
        Sent();
    }
}

TEST_F(PlanetControllerTest, APlanetThatIsGoneIsOfferedNoMore) {
    Arrive();
    Sent();
    Server.Disturb({.Method = "PATCH", .Path = "player/me", .Status = 404});
    EXPECT_FALSE(Result(Planets.ChangeToPlanet(3)).IsSuccess());
    Settle();
    EXPECT_THAT(Sent(), Contains("GET player/me"));
}

TEST_F(PlanetControllerTest, ASlowAnswerOfThePlanetBeforeIsTooLate) {
    Arrive();
    const int held[] = {Server.Disturb({.Path = kCurrent, .Hold = true}),
        Server.Disturb({.Path = kBuildLists, .Body = kQueue, .Hold = true})};
    const auto planet = Planets.UpdateCurrentPlanet();
    const auto lists = Planets.UpdateBuildList();
    EXPECT_TRUE(WaitForRequests(2));
    EXPECT_TRUE(Result(Planets.ChangeToPlanet(3)).IsSuccess());
    for (const int disturbance : held) {
        Server.Release(disturbance);
    }
    Collect(WhenAll(planet, lists));
    EXPECT_EQ(Planet.CurrentSpaceObjectId(), 3);
    EXPECT_FALSE(IsQueueOfBefore());
}

TEST_F(PlanetControllerTest, APlanetLeftElsewhereTakesItsQueuesAlong) {
    Arrive();
    Planet.BuildList = Read<BuildList>(kQueue);
    Server.Visit([](practice::World& world) { world.Player.Record["currentSpaceObjectId"] = 3; });
    EXPECT_TRUE(Result(Planets.UpdateCurrentPlanet()).IsSuccess());
    EXPECT_FALSE(IsQueueOfBefore());
    Settle();
    EXPECT_EQ(Player.CurrentSpaceObjectId().Value(), 3);
}

TEST_F(PlanetControllerTest, AFailedFetchLeavesItsErrorInTheModel) {
    Answer(kCurrent, R"({"errorTypes": ["E_BROKEN"]})", 500);
    EXPECT_EQ(Result(Planets.UpdateTechnologies()).Error(), General::Error());
    EXPECT_EQ(Planet.CurrentPlanetResponse.Value()->Error().Message(), "E_BROKEN");
    Answer(kCurrent, R"({"id": null})");
    EXPECT_FALSE(Result(Planets.UpdateCurrentPlanet()).IsSuccess());
    EXPECT_EQ(Planet.CurrentPlanetResponse.Value()->Error().Message(), "E_NO_SPACEOBJECT");
    Answer("player/me/fleetOperations", "5");
    EXPECT_FALSE(Result(Planets.UpdateFleetOperations()).IsSuccess());
    EXPECT_EQ(Fleets.FleetOperationsResponse->Error().Message(), "E_FLEET_CONVERSION_ERROR");
    Users.SelectedGameAccountId = "";
    EXPECT_EQ(Result(Planets.UpdateTechnologies()).Error().Message(), "E_NO_GAMEACCOUNT");
}

TEST_F(PlanetControllerTest, WhereTheLookLacksEverythingNobodyKnowsWhatHasBecomeOfAnOrder) {
    Arrive();
    Server.Disturb({.Method = "PATCH", .Path = kCurrent, .Status = 504, .Does = true});
    Server.Disturb({.Method = "GET", .Path = kCurrent, .Times = 99, .Body = "{}"});
    const practice::TimeLapse lapse(Time, Server, [this] { return Transport.IsBusy(); });
    EXPECT_EQ(Result(Planets.RenamePlanet("Vega")).Error().Message(), "CLIENT_ANSWER_LOST");
}

TEST_F(PlanetControllerTest, WhatWasLostOnTheWayDoesNotReplaceWhatWasChosenSince) {
    Arrive();
    Server.Disturb({.Method = "PATCH", .With = "80", .Status = 500, .Body = "x", .Cut = true});
    const auto first = Players.UpdateResourceSettings(1, 80);
    const auto last = Players.UpdateResourceSettings(1, 90);
    const practice::TimeLapse lapse(Time, Server, [this] { return Transport.IsBusy(); });
    EXPECT_TRUE(Result(last).IsSuccess());
    EXPECT_EQ(Result(first).Error().Message(), "CLIENT_ANSWER_LOST");
    Server.Visit([](practice::World& world) { EXPECT_EQ(world.Planets.Find(1).Workloads[1], 90); });
}

TEST_F(PlanetControllerTest, FleetsThatWereReadCanBeReadAlsoWhileTheyAreReadAgain) {
    Arrive();
    const int held = Server.Disturb({.Method = "GET", .Path = "player/me/fleetOperations", .Hold = true});
    const auto first = Planets.UpdateFleetOperations();
    EXPECT_TRUE(WaitForRequests(1));
    // An order is given in between, so that the first answer does not count any more.
    Requests->Invalidate();
    const int next = Server.Disturb({.Method = "GET", .Path = "player/me/fleetOperations", .Hold = true});
    const auto second = Planets.UpdateFleetOperations();
    EXPECT_TRUE(WaitForRequests(2));
    bool hasFailed = false;
    const auto following = Fleets.FleetOperationsResponse.Subscribe(
        [&](const auto& response) { hasFailed = hasFailed || !response.IsSuccess(); });
    Server.Release(held);
    EXPECT_TRUE(Result(first).IsSuccess());
    Server.Release(next);
    EXPECT_TRUE(Result(second).IsSuccess());
    EXPECT_FALSE(hasFailed);
}

TEST_F(PlanetControllerTest, AnOddClockHidesAFleetOnlyUntilTheNextAnswer) {
    Server.Visit([](practice::World& world) {
        world.Fleets.Flights.clear();
        practice::OrderFleets(world, {.Side = "hostile", .PlanetId = 1, .Way = 20min});
    });
    EXPECT_TRUE(Result(Planets.UpdateFleetOperations()).IsSuccess());
    EXPECT_THAT(Fleets.FleetOperations().Value(), SizeIs(1));
    ServerTime.SetServerTime(ServerDateTime::UtcNow() + 1h);
    Time.Advance(1s);
    EXPECT_THAT(Fleets.FleetOperations().Value(), IsEmpty());
    EXPECT_TRUE(Result(Planets.UpdateFleetOperations()).IsSuccess());
    EXPECT_THAT(Fleets.FleetOperations().Value(), SizeIs(1));
}

TEST_F(PlanetControllerTest, WithoutAConnectionNothingIsSent) {
    Connection.IsOnline = false;
    EXPECT_THAT(Collect(Planets.RefreshPlanetAndTechnologyData()), IsEmpty());
    EXPECT_THAT(Collect(Planets.RefreshPlanetData()), SizeIs(1));
    EXPECT_THAT(Collect(Planets.UpdateTechnologies(BuildPage::Unknown)), IsEmpty());
    EXPECT_THAT(Sent(), IsEmpty());
}

TEST_F(PlanetControllerTest, WhatEndsOnThePlanetIsReadAgain) {
    Server.StopClock();
    EXPECT_TRUE(Result(Planets.UpdateCurrentPlanet()).IsSuccess());
    Answer(kCurrent,
        R"({"id": 1, "lifeform": {"id": 3}, "wreckfield": {"endTime": )" + In(10min) +
            R"(}, "buffs": [{"effectEndTime": )" + In(-5min) + R"(}, {"effectEndTime": )" + In(5min) + R"(}, {}]})");
    EXPECT_TRUE(Result(Planets.UpdateCurrentPlanet()).IsSuccess());
    Sent();
    Time.Advance(5min - 1s);
    EXPECT_EQ(Requests->Count(), 0U);
    Time.Advance(3s);
    EXPECT_EQ(Requests->Count(), 2U);
    Settle();
    EXPECT_THAT(Sent(), testing::UnorderedElementsAre("GET player/me/spaceObject/current", "GET player/me"));
    Time.Advance(10min);
    EXPECT_EQ(Requests->Count(), 0U);
}

TEST_F(PlanetControllerTest, WhatIsFinishedIsReadBeforeTheQueuesShowIt) {
    Arrive();
    Planet.BuildList = Read<BuildList>(R"({"production": [{"listId": 1, "type": "ship"}],
        "construction": [{"listId": 2, "type": "building"}], "research": [{"listId": 3, "type": "research"}]})");
    const std::pair<const char*, const char*> cases[] = {
        {R"({"construction": [{"listId": 2, "type": "building"}], "research": [{"listId": 3, "type": "research"}]})",
            "technologies/minimal?type=ship"},
        // A new level can change every other technology, so all of them are read.
        {R"({"research": [{"listId": 3, "type": "research"}]})", "technologies/minimal"},
    };
    for (const auto& [left, asked] : cases) {
        const auto before = Planet.BuildList.Value();
        Answer(kBuildLists, left);
        const int held = Server.Disturb({.Path = "player/me/spaceObject/{}/technologies/minimal", .Hold = true});
        const auto update = Planets.UpdateBuildList();
        EXPECT_TRUE(WaitForRequests(4));
        EXPECT_TRUE(Planet.ActiveRequests()->BuildList);
        EXPECT_EQ(Planet.BuildList.Value(), before);
        Server.Release(held);
        EXPECT_EQ(Collect(update), std::vector{SuccessOrError<>(true)});
        EXPECT_NE(Planet.BuildList.Value(), before);
        EXPECT_THAT(SentWithQueries(), Contains(testing::EndsWith(asked)));
    }
}

TEST_F(PlanetControllerTest, WhoAsksAfterAPauseHearsNothingFromBeforeIt) {
    ApplicationEvent device;
    Arrive();
    const auto research = [this](int level) {
        Server.Visit([level](practice::World& world) { world.Planets.Researches[124] = level; });
    };
    research(12);
    const int held = Server.Disturb({.Path = kCurrent, .Hold = true});
    Planets.UpdateTechnologies();
    Collect(Technologies.Technologies()
            .Filter([this](const auto&) { return Technologies.CurrentTechLevelForPlanet(124) == 12; })
            .Take(1));
    device.SetFocus(false);
    std::exchange(Tokens.Source, std::stop_source()).request_stop();
    Server.Release(held);
    research(13);
    device.SetFocus(true);
    EXPECT_TRUE(Result(Planets.UpdateTechnologies()).IsSuccess());
    EXPECT_EQ(Technologies.CurrentTechLevelForPlanet(124), 13);
}

TEST_F(PlanetControllerTest, AMoonKnowsTheResearchAndTheDockOfItsPlanet) {
    Server.Visit([](practice::World& world) { world.Player.Record["currentSpaceObjectId"] = 2; });
    Arrive();
    EXPECT_EQ(Technologies.CurrentTechLevelForPlanet(124), 11);
    EXPECT_TRUE(Technologies.HasRepairDock(*Planet.CurrentSpaceObject().Value()));
    Result(Planets.UpdateTechnologies());
    EXPECT_THAT(Sent(), Not(Contains(HasSubstr("spaceObject/1/"))));

    Server.Visit([](practice::World& world) { world.Planets.Researches[124] = 12; });
    Planet.BuildList = Read<BuildList>(R"({"research": [{"listId": 9001, "type": "research"}]})");
    Result(Planets.UpdateBuildList());
    EXPECT_EQ(Technologies.CurrentTechLevelForPlanet(124), 12);
}

TEST_F(PlanetControllerTest, DetailsOfATechnologyComeIntoTheModel) {
    Arrive();
    Has(1, 5, 1);
    const Static::Technology mine{.Id = 1, .BuildType = {BuildTypes::Building}};
    Answer("player/me/spaceObject/current/technology/{}/levels", R"({"levels": [{"level": 2}]})");
    Planets.UpdateTechnologyLevels(mine);
    Planets.UpdateTechnologyLevels({.Id = 99999});
    Collect(Technologies.TechLevels().Filter([](const auto& tables) { return !tables.empty(); }).Take(1));
    EXPECT_EQ(Technologies.TechLevels()->at(1).Success().CurrentLevel, 2);
    EXPECT_THAT(SentWithQueries(), ElementsAre(HasSubstr("technology/1/levels?limit=10&offset=2")));

    Server.Disturb({.Status = 403});
    EXPECT_FALSE(Result(Planets.UpdateTechnologyBonuses(202)).IsSuccess());

    Answer("player/me/spaceObject/{}/technology/{}", R"({"id": 1, "type": "building", "level": 6})");
    EXPECT_TRUE(Result(Planets.GetCurrentSpaceObjectTechnology(1)).IsSuccess());
    EXPECT_EQ(Technologies.CurrentTechLevelForPlanet(1), 6);
}

class BuildListControllerTest : public PlanetControllerTest {
protected:
    BuildListControllerTest() { Arrive(); }
    const Static::Technology& Known(std::int64_t id, BuildTypes type) {
        m_known = {.Id = id, .BuildType = {type}};
        return m_known;
    }
    TestEvents Events;
    BuildListController BuildLists{Tokens, Api, Players, Planets, Technologies, Planet, Signals, Events, Preferences};

private:
    Static::Technology m_known;
};

constexpr const char* kUpgraded = R"({"currentSpaceObject": {"fields": {"used": 13, "total": 163},
    "resources": [{"resource": "metal", "amount": 5}], "technologies": [{"id": 124, "level": 2}],
    "buildLists": {"research": [{"listId": 9001, "type": "research"}]}},
    "player": {"resources": [{"resource": "darkMatter", "bought": 1}]}})";

TEST_F(BuildListControllerTest, ACommandChangesAllModelsBeforeItsResult) {
    Answer(kBuildLists, kUpgraded, 201);
    const auto upgrade =
        BuildLists.BuildConstructionOrResearch(Known(124, BuildTypes::Research), 0, BuildListAction::Upgrade);
    EXPECT_TRUE(Result(upgrade).IsSuccess());
    EXPECT_THAT(Sent(), ElementsAre("POST player/me/spaceObject/current/buildLists", "GET player/me"));
    EXPECT_EQ(Planet.CurrentSpaceObject().Value()->Fields->Used, 13);
    EXPECT_EQ(Technologies.CurrentTechLevelForPlanet(124), 2);
    EXPECT_THAT(Planet.Research().Value(), SizeIs(1));
    EXPECT_EQ(Resources.GetResourceAmount(ResourceType::Metal), 5);
    EXPECT_THAT(Events.Fired, ElementsAre(TrackableEventType::AstrophysicsLvl3));

    Signals.Fire(SigningOut());
    Answer("player/me/spaceObject/current/buildList/{}/{}", R"({"currentSpaceObject": {"buildLists": {}}})");
    EXPECT_TRUE(Result(BuildLists.DeleteBuildListEntry(BuildListType::Research, {.ListId = 9})).IsSuccess());
    EXPECT_THAT(Planet.Research().Value(), SizeIs(1));
}

TEST_F(BuildListControllerTest, AnAcceptedOrderCountsWhateverHappensToThePlayersRefresh) {
    Server.Disturb({.Path = kBuildLists, .Times = 2, .Status = 201, .Body = kUpgraded});
    const int lost = Server.Disturb({.Path = "player/me", .Cut = true});
    EXPECT_TRUE(Result(BuildLists.BuildProductionItem(Known(202, BuildTypes::Ship), 5, 0, {})).IsSuccess());
    Server.Release(lost);
    EXPECT_THAT(Planet.Research().Value(), SizeIs(1));

    const int slow = Server.Disturb({.Path = "player/me", .Hold = true});
    Sent();
    const auto order = BuildLists.BuildProductionItem(Known(202, BuildTypes::Ship), 5, 0, {});
    EXPECT_TRUE(WaitForRequests(2));
    EXPECT_EQ(Resources.GetDarkMatterAmount(), 1);
    Result(Planets.UpdateBuildList());
    Server.Release(slow);
    EXPECT_TRUE(Result(order).IsSuccess());
    EXPECT_FALSE(IsQueueOfBefore()) << "the queue was read after the order";
    EXPECT_THAT(Events.Fired, ElementsAre(TrackableEventType::ShipSmallCargo));
}

TEST_F(BuildListControllerTest, ACommandForThePlanetBeforeChangesNothingOfThisOne) {
    Answer(kBuildLists, kUpgraded, 201);
    const int held = Server.Disturb({.Method = "GET", .Path = "player/me", .Hold = true});
    const auto upgrade =
        BuildLists.BuildConstructionOrResearch(Known(124, BuildTypes::Research), 0, BuildListAction::Upgrade);
    EXPECT_TRUE(WaitForRequests(2));
    EXPECT_TRUE(Result(Planets.ChangeToPlanet(3)).IsSuccess());
    Server.Release(held);
    EXPECT_TRUE(Result(upgrade).IsSuccess());
    EXPECT_FALSE(IsQueueOfBefore());
    EXPECT_NE(Resources.GetResourceAmount(ResourceType::Metal), 5);
}

TEST_F(BuildListControllerTest, NobodyPaysForWhatMovesUpMeanwhile) {
    const int held = Server.Disturb({.Method = "DELETE", .Hold = true});
    const auto cancelling = BuildLists.DeleteBuildListEntry(BuildListType::Construction, {.ListId = 7});
    EXPECT_EQ(Result(BuildLists.AccelerateBuildListEntry(BuildListType::Construction)).LocalizedError().Key,
        "CLIENT_ORDER_UNDER_WAY");
    Server.Release(held);
    Result(cancelling);
    EXPECT_TRUE(Result(BuildLists.AccelerateBuildListEntry(BuildListType::Construction)).IsSuccess());

    // Another device has cancelled what is shown here, or it will be done before the order arrives.
    for (const bool isThere : {false, true}) {
        const TimePoint end = ServerDateTime::UtcNow() + (isThere ? 3s : 3h);
        const std::string queue =
            R"({"construction": [{"listId": 7, "type": "building", "state": "in-progress", "endTime": )" +
            std::to_string(std::chrono::duration_cast<std::chrono::seconds>(end.time_since_epoch()).count()) + "}]}";
        Planet.BuildList = Read<BuildList>(queue);
        if (isThere) {
            Answer(kBuildLists, queue);
        }
        Sent();
        EXPECT_EQ(Result(BuildLists.AccelerateBuildListEntry(BuildListType::Construction)).LocalizedError().Key,
            isThere ? "Reason.NotNow" : "Error.BuildList.BuildListEntry");
        EXPECT_THAT(Sent(), Not(Contains(HasSubstr("POST"))));
    }
}

TEST_F(BuildListControllerTest, ARefusalTellsWhy) {
    Answer(kBuildLists, R"({"errorTypes": ["PRICE_CHANGED"]})", 409);
    const auto purchase =
        BuildLists.BuildConstructionOrResearch(Known(1, BuildTypes::Building), 750, BuildListAction::Upgrade);
    EXPECT_EQ(Result(purchase).LocalizedError().Key, "Error.BuildList.PriceChanged");
    EXPECT_THAT(SentWithQueries(), Contains(HasSubstr("technologies/minimal?type=building")));

    Server.Disturb({.Method = "POST", .Status = 404, .Body = R"({"resourceType": "buildListEntry"})"});
    EXPECT_EQ(Result(BuildLists.AccelerateBuildListEntry(BuildListType::Research)).LocalizedError().Key,
        "Error.BuildList.BuildListEntry");
    EXPECT_THAT(Sent(), SizeIs(2)) << "the queue is looked at before";
}

TEST_F(BuildListControllerTest, QueuesAreReadAgainUntilTheyChange) {
    Signals.Fire(StaticDataLoaded());
    const auto waitsUntilARequest = [this](Milliseconds wait) {
        Time.Advance(wait - 1ms);
        const bool wasQuiet = Requests->Count() == 0;
        Time.Advance(1ms);
        const bool hasAsked = Requests->Count() == 1;
        Settle();
        return wasQuiet && hasAsked;
    };
    const auto lists = [](Milliseconds left) {
        return R"({"research": [{"listId": 3, "endTime": )" + In(left) + "}]}";
    };
    // The server tells its time in whole seconds only.
    ServerTime.SetServerTime(std::chrono::floor<std::chrono::seconds>(ServerDateTime::UtcNow()));
    const std::string running = lists(90s);
    const int disturbed = Server.Disturb({.Path = kBuildLists, .Times = 100, .Body = running});
    Planet.BuildList = Read<BuildList>(running);
    for (const Milliseconds wait : {90s, 1s, 2s, 4s, 8s, 16s, 32s, 60s, 60s}) {
        EXPECT_TRUE(waitsUntilARequest(wait)) << wait.count();
    }
    Server.Release(disturbed);
    // What waits has no end yet, and with each answer the price for hastening what is under way has fallen.
    const auto waiting = [](int price) {
        return R"({"research": [{"accelerate": {"darkMatterCost": )" + std::to_string(price) + "}}]}";
    };
    Planet.BuildList = Read<BuildList>(waiting(9000));
    Sent();
    for (const Milliseconds wait : {500ms, 1000ms, 2000ms}) {
        Answer(kBuildLists, waiting(9000 - static_cast<int>(wait.count())));
        EXPECT_TRUE(waitsUntilARequest(wait)) << wait.count();
    }
    EXPECT_THAT(Sent(), SizeIs(3)) << "nothing was finished";
    ServerTime.SetServerTime(ServerDateTime::UtcNow() + 10s);
    const std::string another = R"({"research": [{"listId": 2}]})";
    Planet.BuildList = Read<BuildList>(another);
    Answer(kBuildLists, another);
    EXPECT_TRUE(waitsUntilARequest(500ms)) << "its end may be known by now";
    Answer(kBuildLists, "{}");

    Signals.Fire(ApplicationHaltSignal());
    Time.Advance(10min);
    EXPECT_EQ(Requests->Count(), 0U);
    Signals.Fire(ApplicationResumedSignal());
    EXPECT_TRUE(waitsUntilARequest(500ms));
    EXPECT_THAT(Planet.Research().Value(), IsEmpty());
    Time.Advance(10min);
    EXPECT_EQ(Requests->Count(), 0U);
}

TEST_F(BuildListControllerTest, QueuesThatCouldNotBeReadAreAskedForAgain) {
    Signals.Fire(StaticDataLoaded());
    Server.Disturb({.Path = kBuildLists, .Status = 500});
    EXPECT_TRUE(Result(Planets.ChangeToPlanet(3)).IsSuccess());
    EXPECT_FALSE(Planet.BuildList.Value());
    Time.Advance(1s);
    Settle();
    EXPECT_TRUE(Planet.BuildList.Value());
}

TEST_F(BuildListControllerTest, DetailsAreFetchedOnceASecond) {
    EnableTrigger screen;
    TechnologyUpdater updater(Planets, Planet, screen);
    int fetched = 0;
    const auto fetch = [&](std::int64_t id) {
        updater.FetchTechnologyUpdate(Known(id, BuildTypes::Building), [&] { ++fetched; });
        const auto fetches = Requests->Count();
        Settle();
        return fetches;
    };
    EXPECT_EQ(fetch(1), 1U);
    EXPECT_EQ(fetch(1), 0U);
    EXPECT_EQ(fetch(202), 1U);
    Time.Advance(1s);
    EXPECT_EQ(fetch(202), 1U);
    Planet.IsSwitchingPlanets = true;
    EXPECT_EQ(fetch(1), 0U);
    EXPECT_EQ(fetched, 3);

    int polls = 0;
    updater.SetBuildableTechnologyPolling([&] { ++polls; });
    Time.Advance(7s);
    updater.Terminate();
    Time.Advance(7s);
    EXPECT_EQ(polls, 2);
    EXPECT_TRUE(TechnologyUpdater::ShouldFetch({}));
    EXPECT_FALSE(TechnologyUpdater::ShouldFetch(Read<PlanetTechnology>(R"({"upgrade": {}})")));
}

}  // namespace
}  // namespace zorna
