#include "core/enums/BuildingTypes.h"
#include "core/enums/Resources.h"
#include "core/formatting/Dates.h"
#include "core/formatting/Markup.h"
#include "core/streams/Combine.h"
#include "core/streams/EnableTrigger.h"
#include "core/time/ServerDateTime.h"
#include "planet/controllers/BuildDecisions.h"
#include "planet/controllers/BuildListController.h"
#include "planet/controllers/BuildListUpdater.h"
#include "planet/controllers/BuildListsResponse.h"
#include "planet/controllers/ConstructionManager.h"
#include "planet/controllers/IConstructionDialogs.h"
#include "planet/controllers/PlanetResponses.h"
#include "planet/controllers/TechnologyUpdater.h"
#include "planet/records/TechLevelItems.h"
#include "planet/records/TechnologyBonus.h"
#include "planet/tests/PlanetControllerTest.h"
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

/// Keeps what was asked, and "closed" when there was nothing left to ask about.
struct TestDialogs final : IConstructionDialogs {
    void AskBefore(const Question& question, Command, std::function<void()>) override {
        Asking =
            question.Subscribe([this](const auto& now) { Asked.push_back(now ? now->Text : Localizable("closed")); });
    }
    void AskBeforeTearingDown(const std::string& building, const Demolition& option, Command) override {
        Asking = option.Subscribe([this, building](const auto& now) {
            Asked.push_back(now ? Localizable(building, {now->Duration}) : Localizable("closed"));
        });
    }
    void Tell(const Localizable& message) override { Asked.push_back(message); }
    void ShowInfoToast(const Localizable& message) override { Asked.push_back(message); }
    /// And takes no more of it.
    std::vector<Localizable> TakeAsked() {
        Asking.Dispose();
        return std::exchange(Asked, {});
    }
    std::vector<Localizable> Asked;
    Subscription Asking;
};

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
    } cases[] = {{{.Status = 409}, false}, {{.Status = 500}, false}, {{.Hold = true}, true}, {{.Cut = true}, true}};
    std::int64_t here = 1;
    for (const auto& [trouble, isDone] : cases) {
        const int disturbed = Server.Disturb(trouble);
        const std::int64_t there = here == 1 ? 3 : 1;
        const auto switching = Planets.ChangeToPlanet(there);
        if (trouble.Hold) {
            EXPECT_TRUE(WaitForRequests(1));
            // A pause
            std::exchange(Tokens.Source, std::stop_source()).request_stop();
            Server.Release(disturbed);
        }
        EXPECT_EQ(Result(switching).IsSuccess(), isDone);
        here = isDone ? there : here;
        EXPECT_FALSE(Planet.IsSwitchingPlanets.Value());
        EXPECT_EQ(Planet.TargetSpaceObjectId(), here);
        EXPECT_EQ(Planet.CurrentSpaceObjectId(), here);
        Settle();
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
    Answer(kCurrent, R"({"id": 1, "wreckfield": {"endTime": )" + In(10min) + R"(}, "buffs": [{"effectEndTime": )" +
                         In(-5min) + R"(}, {"effectEndTime": )" + In(5min) + R"(}, {}]})");
    EXPECT_TRUE(Result(Planets.UpdateCurrentPlanet()).IsSuccess());
    Sent();
    Time.Advance(5min - 1s);
    EXPECT_EQ(Requests->Count(), 0U);
    Time.Advance(3s);
    EXPECT_EQ(Requests->Count(), 3U);
    Settle();
    EXPECT_THAT(Sent(), testing::UnorderedElementsAre("GET player/me/spaceObject/current", "GET player/me",
                            "GET player/me/spaceObject/1/technologies/minimal"));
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
        // A new level can help everything.
        {R"({"research": [{"listId": 3, "type": "research"}]})", "technologies/minimal"},
    };
    for (const auto& [left, asked] : cases) {
        const auto before = Planet.BuildList.Value();
        Answer(kBuildLists, left);
        const int held = Server.Disturb({.Path = "player/me/spaceObject/{}/technologies/minimal", .Hold = true});
        const auto update = Planets.UpdateBuildList();
        EXPECT_TRUE(WaitForRequests(4));
        EXPECT_EQ(Planet.BuildList.Value(), before);
        Server.Release(held);
        EXPECT_EQ(Collect(update), std::vector{SuccessOrError<>(true)});
        EXPECT_NE(Planet.BuildList.Value(), before);
        EXPECT_THAT(SentWithQueries(), Contains(testing::EndsWith(asked)));
    }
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
    EXPECT_EQ(Resources.GetDarkMatterAmount(), 1);
    EXPECT_THAT(Events.Fired, ElementsAre(TrackableEventType::AstrophysicsLvl3));

    Signals.Fire(SigningOut());
    Answer("player/me/spaceObject/current/buildList/{}/{}", R"({"currentSpaceObject": {"buildLists": {}}})");
    EXPECT_TRUE(Result(BuildLists.DeleteBuildListEntry(BuildListType::Research, {.ListId = 9})).IsSuccess());
    EXPECT_THAT(Planet.Research().Value(), SizeIs(1));
}

TEST_F(BuildListControllerTest, AnAcceptedOrderCountsWhateverHappensToThePlayersRefresh) {
    Server.Disturb({.Path = kBuildLists, .Times = 2, .Status = 201, .Body = kUpgraded});
    const int lost = Server.Disturb({.Path = "player/me", .Cut = true});
    EXPECT_TRUE(Result(BuildLists.BuildProductionItem(Known(202, BuildTypes::Ship), 5, 0)).IsSuccess());
    Server.Release(lost);
    EXPECT_THAT(Planet.Research().Value(), SizeIs(1));

    EXPECT_TRUE(Result(BuildLists.BuildProductionItem(Known(202, BuildTypes::Ship), 5, 0)).IsSuccess());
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

    // Another device has cancelled what is shown here.
    Planet.BuildList = Read<BuildList>(
        R"({"construction": [{"listId": 7, "type": "building", "state": "in-progress", "endTime": 4000000000}]})");
    Sent();
    EXPECT_EQ(Result(BuildLists.AccelerateBuildListEntry(BuildListType::Construction)).LocalizedError().Key,
        "Error.BuildList.BuildListEntry");
    EXPECT_THAT(Sent(), Not(Contains(HasSubstr("POST"))));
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
    // The server's clock is known in whole seconds.
    ServerTime.SetServerTime(std::chrono::floor<std::chrono::seconds>(ServerDateTime::UtcNow()));
    const std::string running = lists(90s);
    const int disturbed = Server.Disturb({.Path = kBuildLists, .Times = 100, .Body = running});
    Planet.BuildList = Read<BuildList>(running);
    for (const Milliseconds wait : {90s, 1s, 2s, 4s, 8s, 16s, 32s, 60s, 60s}) {
        EXPECT_TRUE(waitsUntilARequest(wait)) << wait.count();
    }
    Server.Release(disturbed);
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

class ConstructionManagerTest : public BuildListControllerTest {
protected:
    void Hold(const char* resources) { Resources.SetResources(Read<std::vector<Resource>>(resources)); }
    std::string Availability(const char* costs) {
        return Manager.CalculateAvailabilityTime(
            Read<PlanetTechnology>(std::string(R"({"upgrade": {"costs": [)") + costs + "]}}"));
    }
    std::int64_t Most(std::int64_t id, const char* costs) {
        auto unit = Read<PlanetTechnology>(std::string(R"({"build": {"costs": [)") + costs + "]}}");
        unit.Technology = std::make_shared<Static::Technology>(Static::Technology{.Id = id});
        return Manager.CalculateMaxBuildAmount(unit);
    }
    TestDialogs Dialogs;
    ConstructionManager Manager{BuildLists, Planet, Resources, Technologies, Player, Texts, Dialogs, Questions};
};

TEST_F(ConstructionManagerTest, TellsWhenAnUpgradeCanBePaid) {
    Hold(R"([{"resource": "metal", "amount": 400, "production": 3600, "storageCapacity": 10000},
        {"resource": "crystal", "amount": 0, "storageCapacity": 10000},
        {"resource": "deuterium", "amount": 0, "production": 9000, "consumption": 5400, "storageCapacity": 10000}])");
    EXPECT_EQ(Availability(R"({"resource": "metal", "amount": 1000, "missing": 600})"), FormatTimeSpan(10min));
    EXPECT_EQ(Availability(R"({"resource": "metal", "amount": 500, "missing": 100},
        {"resource": "deuterium", "amount": 250, "missing": 250})"),
        FormatTimeSpan(250s));
    EXPECT_EQ(Availability(R"({"resource": "crystal", "amount": 500})"), "");
    for (const char* never : {R"({"resource": "metal", "amount": 10001, "missing": 9601})",
             R"({"resource": "crystal", "amount": 1, "missing": 1})"}) {
        EXPECT_EQ(Availability(never), "UpgradeAvailable.Unknown");
    }

    // The harvest feeds 2000 people.
    LookAt(R"({"id": 1, "type": "planet", "lifeform": {"id": 1}})");
    Hold(R"([{"resource": "population", "amount": 1000, "storageCapacity": 5000,
        "growth": {"rate": 10, "consumes": [{"resource": "food", "perUnitConsumption": 0.01}]}},
        {"resource": "food", "storageCapacity": 200, "production": 72000}])");
    EXPECT_EQ(Availability(R"({"resource": "population", "amount": 1600, "missing": 600})"), FormatTimeSpan(1min));
    EXPECT_EQ(
        Availability(R"({"resource": "population", "amount": 2001, "missing": 1001})"), "UpgradeAvailable.Unknown");
}

TEST_F(ConstructionManagerTest, OffersNoMoreThanTheServerTakes) {
    Hold(R"([{"resource": "metal", "amount": 10000}, {"resource": "crystal", "amount": 1200}])");
    const char* const some = R"({"resource": "metal", "amount": 2000}, {"resource": "crystal", "amount": 500})";
    EXPECT_EQ(Most(202, some), 2);
    EXPECT_EQ(Most(202, R"({"resource": "metal", "amount": 0})"), ConstructionManager::MaxBuildableAmount);
    EXPECT_EQ(Most(407, some), 1);
    EXPECT_EQ(Most(408, R"({"resource": "metal", "amount": 20000})"), 0);
    EXPECT_EQ(Manager.CalculateMaxBuildAmount({}), 0);

    const struct {
        int silo;
        int interceptors;
        int interplanetary;
        std::int64_t mostInterceptors;
        std::int64_t mostInterplanetary;
    } silos[] = {{2, 0, 0, 0, 0}, {3, 25, 0, 5, 0}, {4, 0, 0, 40, 20}, {4, 25, 5, 5, 2}, {4, 50, 0, 0, 0}};
    for (const auto& [silo, interceptors, interplanetary, most, mostInterplanetary] : silos) {
        Has(44, silo, 1);
        Has(502, 0, 1, R"("type": "missile", "amount": )" + std::to_string(interceptors));
        Has(503, 0, 1, R"("type": "missile", "amount": )" + std::to_string(interplanetary));
        EXPECT_EQ(Most(502, R"({"resource": "metal", "amount": 1})"), most) << silo;
        EXPECT_EQ(Most(503, R"({"resource": "metal", "amount": 1})"), mostInterplanetary) << silo;
    }
}

TEST_F(ConstructionManagerTest, OnlyBuildingsNeedAField) {
    LookAt(R"({"id": 1, "fields": {"used": 163, "total": 163}})");
    const auto hasSpace = [this](const char* type) {
        return Manager.HasSpaceForTechnology(Read<PlanetTechnology>(std::string(R"({"type": ")") + type + "\"}"));
    };
    EXPECT_FALSE(hasSpace("building"));
    EXPECT_FALSE(hasSpace("odd"));
    EXPECT_TRUE(hasSpace("lfbuilding"));
    LookAt(R"({"id": 1, "fields": {"used": 162, "total": 163}})");
    EXPECT_TRUE(hasSpace("building"));
}

TEST_F(ConstructionManagerTest, AsksOnlyAboutWhatIsThere) {
    const auto research = std::make_shared<Static::Technology>(
        Static::Technology{.Id = 124, .BuildType = {BuildTypes::Research}, .Name = "Astro<b>"});
    const PlanetTechnology technology{.Technology = research};
    Planet.BuildList = std::nullopt;
    const auto accelerate = [&] { Manager.ShowAccelerateDialog(technology, BuildPage::Research, true); };
    accelerate();
    Manager.ShowCancelBuildListEntryDialog(technology, BuildPage::Research);
    EXPECT_THAT(Dialogs.TakeAsked(), IsEmpty());

    auto lists = Read<BuildList>(R"({"research": [{"type": "research", "state": "in-progress", "level": 3,
        "spaceObjectId": 1, "accelerate": {"darkMatterCost": 750}}]})");
    BuildListEntry& entry = lists.Research[0];
    entry.Technology = research;
    entry.StartTime = ServerDateTime::UtcNow();
    entry.EndTime = *entry.StartTime + 2h;
    Planet.BuildList = lists;
    const auto question = [](std::int64_t price) {
        return Localizable(
            "AccelerateBuildListEntryModal.MessageResearch", {std::int64_t{50}, FormatTimeSpan(1h), price});
    };
    accelerate();
    entry.Accelerate->DarkMatterCost = 800;
    Planet.BuildList = lists;
    Time.Advance(2h);
    EXPECT_THAT(Dialogs.TakeAsked(), ElementsAre(question(750), question(800), Localizable("closed")))
        << "the research is done";

    entry.EndTime = ServerDateTime::UtcNow() + 2h;
    Planet.BuildList = lists;
    auto player = *Player.Player().Value();
    player.SpaceObjects[0].Name = "New name";
    Player.PlayerResponse = player;
    Manager.ShowCancelBuildListEntryDialog(technology, BuildPage::Research);
    Planet.BuildList = BuildList();
    EXPECT_THAT(Dialogs.TakeAsked(),
        ElementsAre(Localizable("DeleteBuildListEntryModal.MessageResearch",
                        {EscapeMarkup(research->Name), std::int64_t{3}, "New name [4:221:7]"}),
            Localizable("closed")));
}

TEST_F(ConstructionManagerTest, WhatIsBoughtOrTornDownIsWhatThePlayerHasSeen) {
    const auto ofMine = [this](int level, const char* more) {
        Has(1, level, 1, std::string(R"("type": "building", )") + more);
        return *Technologies.GetPlanetaryTechnology(1);
    };
    const auto buy = [](std::int64_t price) { return Localizable("PurchaseBuildListEntryModal.Message", {"", price}); };
    Manager.ShowPurchaseTechnologyDialog(
        {.Possible = true, .DarkMatterCost = 90}, ofMine(5, R"("upgrade": {"darkMatterCost": 95})"));
    ofMine(5, R"("requirementsMet": true)");
    ofMine(5, R"("upgrade": {"darkMatterCost": 80})");
    ofMine(6, R"("upgrade": {"darkMatterCost": 200})");
    EXPECT_THAT(Dialogs.TakeAsked(), ElementsAre(buy(90), buy(90), buy(80), Localizable("closed")));

    // The way to more Dide Zizara begins with the question, too.
    const PlanetTechnology mine = ofMine(6, R"("upgrade": {"darkMatterCost": 90})");
    for (const std::int64_t price : {0, 9'000'000}) {
        Manager.ShowPurchaseTechnologyDialog({.Possible = false, .DarkMatterCost = price}, mine);
    }
    EXPECT_THAT(Dialogs.TakeAsked(), ElementsAre(Localizable("Technology.Purchase.Impossible", {""}), buy(9'000'000)));

    Manager.ShowDemolishBuildingDialog(ofMine(6, R"("demolish": {"duration": 60})"));
    ofMine(6, R"("requirementsMet": true)");
    ofMine(6, R"("demolish": {"duration": 90})");
    LookAt(R"({"id": 2})");
    const auto demolition = [](std::int64_t duration) { return Localizable("", {duration}); };
    EXPECT_THAT(
        Dialogs.TakeAsked(), ElementsAre(demolition(60), demolition(60), demolition(90), Localizable("closed")));
}

TEST_F(BuildListControllerTest, DetailsAreFetchedOnceASecond) {
    EnableTrigger screen;
    TechnologyUpdater updater(Planets, Planet, screen);
    int ended = 0;
    const auto fetch = [&](std::int64_t id) {
        updater.FetchTechnologyUpdate(Known(id, BuildTypes::Building), {.OnCompleted = [&] { ++ended; }});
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
    EXPECT_EQ(ended, 3);

    int polls = 0;
    updater.SetBuildableTechnologyPolling([&] { ++polls; });
    Time.Advance(7s);
    updater.Terminate();
    Time.Advance(7s);
    EXPECT_EQ(polls, 2);
    EXPECT_TRUE(TechnologyUpdater::ShouldFetch({}));
    EXPECT_FALSE(TechnologyUpdater::ShouldFetch(Read<PlanetTechnology>(R"({"upgrade": {}})")));
}

struct BuildDecisionsTest : ConstructionManagerTest {
    BuildDecisionsTest() {
        Know({4, 14, 21, 31, 33, 109});
        Player.PlayerResponse = zorna::Player{.Id = 1, .CurrentPlanetId = 1, .BuildListSlots = 2};
        Planet.CurrentPlanetResponse = Read<SpaceObject>(R"({"id": 1, "fields": {"used": 1, "total": 9}})");
        Hold(R"([{"resource": "metal", "amount": 100, "storageCapacity": 1000}])");
        Technologies.CurrentBuildPage = BuildPage::Facilities;
        Build({});
    }
    PlanetTechnology Technology(std::int64_t id, const std::string& json) {
        auto technology = Read<PlanetTechnology>(json);
        technology.Technology = Technologies.GetStaticTechnology(id);
        return technology;
    }
    /// Orders in the queue of buildings, the first one running for that much longer.
    void Build(std::initializer_list<std::int64_t> ids, Milliseconds remaining = 0s) {
        BuildList lists;
        for (const std::int64_t id : ids) {
            lists.Construction.push_back({.BuildType = {BuildTypes::Building},
                .Technology = std::make_shared<Static::Technology>(Static::Technology{
                    .Id = id, .QualifiedName = ToEnumMemberString(static_cast<BuildingTypes>(id))})});
        }
        if (!lists.Construction.empty()) {
            BuildListEntry& first = lists.Construction.front();
            first.State = BuildListState::InProgress;
            first.EndTime = ServerDateTime::UtcNow() + remaining;
            first.StartTime = *first.EndTime - 1000s;
            first.Accelerate = Accelerate();
        }
        Planet.BuildList = lists;
    }
    BuildDecisions Decisions{Player, Planet, Technologies, Resources, Rules, Manager};
};

TEST_F(BuildDecisionsTest, AnUpgradeIsOfferedOrSaysWhatIsInItsWay) {
    using enum BuildButtonState;
    const struct {
        const char* Upgrade;
        BuildButtonState State;
    } cases[] = {
        {R"("possible": true)", UpgradeEnabled},
        {R"("notPossibleReasons": [{"reason": "MissingPrerequisites"}])", ShowTechTree},
        {R"("costs": [{"resource": "metal", "amount": 101}])", MissingResources},
        {R"("costs": [{"resource": "metal", "amount": 101}], "purchasable": true, "darkMatterCost": 1)",
            BuyWithDarkMatter},
        {R"("costs": [{"resource": "metal", "amount": 1001}], "purchasable": true, "darkMatterCost": 1)",
            MissingResources},
        {R"("costs": [{"resource": "metal", "amount": 100}])", UpgradeDisabled},
    };
    for (const auto& [upgrade, state] : cases) {
        const auto mine = Technology(4, std::string(R"({"type": "building", "upgrade": {)") + upgrade + "}}");
        EXPECT_EQ(Decisions.Build(mine), BuildDecisions::Offer{state}) << upgrade;
    }
    // Answers for a whole planet tell no more.
    EXPECT_EQ(Decisions.Build(Technology(4, R"({"type": "building"})")), BuildDecisions::Offer{ShowTechTree});
    EXPECT_EQ(Decisions.Build(Technology(4, R"({"type": "building", "requirementsMet": true})")),
        BuildDecisions::Offer{UpgradeEnabled});
}

TEST_F(BuildDecisionsTest, WhatIsUnderWayDecides) {
    using enum BuildButtonState;
    const auto plant = Technology(4, R"({"type": "building", "level": 3, "upgrade": {"possible": true}})");
    Build({4}, 700s);
    EXPECT_EQ(Decisions.Build(plant), (BuildDecisions::Offer{AccelerateHalveTime, UpgradeEnabled}));
    EXPECT_EQ(Decisions.TearDown(plant), Cancel);
    EXPECT_EQ(Decisions.TearDown(Technology(4, R"({"type": "ship"})")), Hide);
    Build({4}, 400s);
    EXPECT_EQ(Decisions.Build(plant), (BuildDecisions::Offer{AccelerateFinish, UpgradeEnabled}));

    Build({31, 14}, 700s);
    EXPECT_EQ(Decisions.Build(Technology(109, R"({"type": "research", "upgrade": {"possible": true}})")),
        BuildDecisions::Offer{ResearchUpgradeProgress});
    EXPECT_EQ(
        Decisions.Build(Technology(4, R"({"type": "building", "upgrade": {}})")), BuildDecisions::Offer{HireCommander});
    EXPECT_EQ(Decisions.TearDown(plant), TearDownDisabled);
    EXPECT_EQ(Decisions.TearDown(Technology(33, R"({"type": "building", "level": 3})")), Hide);
    Planet.CurrentPlanetResponse = Read<SpaceObject>(R"({"id": 1, "type": "moon", "fields": {"used": 9, "total": 9}})");
    EXPECT_EQ(Decisions.Build(plant), BuildDecisions::Offer{MoonFull});
}

}  // namespace
}  // namespace zorna
