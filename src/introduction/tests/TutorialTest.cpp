#include <fmt/format.h>

#include "account/tests/GameAccountTest.h"
#include "account/tests/LobbyTest.h"
#include "core/enums/Missions.h"
#include "core/enums/Technologies.h"
#include "core/logging/Logger.h"
#include "core/storage/DiskCache.h"
#include "core/time/ServerDateTime.h"
#include "fleet/models/FleetModel.h"
#include "galaxy/models/GalaxyModel.h"
#include "introduction/controllers/TutorialController.h"
#include "introduction/models/FirstThings.h"
#include "introduction/models/TutorialModel.h"
#include "lifeforms/models/LifeformsModel.h"
#include "planet/controllers/PlanetController.h"
#include "planet/tests/PlanetModels.h"
#include "player/controllers/CheckpointController.h"
#include "player/controllers/PlayerController.h"
#include "shop/controllers/Gains.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using practice::World;
using testing::Contains;
using testing::IsEmpty;
using enum TaskCompletionStateType;

/// The introduction against the practice server.
struct TutorialTest : GameAccountTest, PlanetModels {
    TutorialTest() {
        Rules.Settings = StaticSettings{.Features = {.IsImmersivePlayerIntroductionActive = true}};
        Server.Visit(practice::BeginIntroduction);
        PlanetModels::Player.PlayerResponse = zorna::Player{.Id = 1, .PlatformAccountId = "1"};
        Model.SetStaticChapters(Await(Api.GetStaticDataAsync("immersivePlayerIntroduction/chapters", "en-GB", {}))
                ->GetOrThrow<StaticPlayerIntroductionChapters>());
    }
    const ImiAction& Action(std::size_t chapter, std::size_t task, std::size_t action) {
        return Model.StaticChapters().Value()->at(chapter).Tasks.at(task).Actions.at(action);
    }

    TestTexts Texts;
    TestNetwork Connection;
    TestQuestions Questions;
    TestNavigation Navigation;
    UserModel Users{Configuration, Texts};
    PlayerController Players{Tokens, Api, Api, Api, *Requests, Connection, Texts, Users, PlanetModels::Player,
        Features.Alliance, Resources, Features.Achievements, Features.Items, SettingsOperations, Questions, Navigation};
    FleetModel Fleets{Signals};
    PlanetController Planets{
        Tokens, Connection, Users, Api, Api, Api, Api, Players, Technologies, Planet, Resources, Fleets, *Requests};
    DiskCache Cache{Folder.Path.string()};
    Logger Log;
    CheckpointController Visits{PlanetModels::Player, Cache, Log};
    Gains Gained{Planets, Players};
    TutorialModel Model{Rules};
    TutorialController Guide{Tokens, Client, Api, *Requests, Model, Visits, Gained};
};

TEST(ActiveChapterTest, IsTheTrackedThenTheClaimableThenTheNextOne) {
    const auto active = [](Chapters chapters) { return TutorialController::GetActiveChapterId(chapters); };
    EXPECT_EQ(active({{1, NotDone, 0, false}, {2, Done, 2, false}, {3, NotDone, 0, true}}), 3);
    EXPECT_EQ(active({{1, NotDone, 0, false}, {2, Done, 2, false}}), 2);
    EXPECT_EQ(active({{1, NotDone, 0, false}, {2, Claimable, 0, false}}), 2);
    EXPECT_EQ(active({{1, Done, 0, false}, {2, NotDone, 0, false}}), 2);
    EXPECT_EQ(active({{1, Done, 0, false}}), std::nullopt);
}

TEST_F(TutorialTest, EachDeedLeadsToTheNextTask) {
    EXPECT_TRUE(Result(Guide.TrackAction(Action(0, 2, 0), true)).IsSuccess());
    ASSERT_TRUE(Model.TrackedChapterAction().Value());
    EXPECT_EQ(Model.TrackedChapterAction().Value()->StaticData->Name, "Give your planet a name");
    Sent();
    Await(Api.PatchPlayerMeSpaceObjectCurrent(JsonObject{{"name", "Aurora"}}, {}));
    Collect(
        Model.TrackedChapterAction().Filter([](const auto& tracked) { return tracked && tracked->Id == 132; }).Take(1));
    EXPECT_THAT(Sent(), Contains("GET player/me/immersivePlayerIntroduction/chapters").Times(1));
}

/// Nobody is led to what he cannot do yet, and to nothing while he can only wait.
TEST_F(TutorialTest, WhatIsMissingComesFirst) {
    using enum ImmersivePlayerIntroduction::ActionType;
    constexpr std::int64_t kDrive = 117;
    constexpr std::int64_t kColonyShip = 208;
    constexpr std::int64_t kHomes = 11101;
    constexpr std::int64_t kFarm = 11102;
    constexpr std::int64_t kTechnicsHall = 11103;
    Know({kDrive, kTechnicsHall});
    auto known = Catalogue.StaticTechnologies.Value();
    for (const std::int64_t id : {kHomes, kFarm}) {
        known.push_back(std::make_shared<Static::Technology>(
            Static::Technology{.Id = id, .BuildType = {BuildTypes::LifeformBuilding}}));
    }
    known.push_back(std::make_shared<Static::Technology>(
        Static::Technology{.Id = kColonyShip, .Prerequisites = {{1, {{.Level = 3, .TechnologyId = kDrive}}}}}));
    Catalogue.StaticTechnologies = known;
    LookAt(R"({"id": 7, "lifeform": {"id": 1}})");
    PlanetModels::Player.PlayerResponse = zorna::Player{.Id = 1,
        .HomePlanetId = 7,
        .CurrentPlanetId = 7,
        .BuildListSlots = 2,
        .SpaceObjects = {Read<zorna::Player::SpaceObject>(R"({"id": 7, "type": "planet"})")}};
    const LifeformsModel lifeforms(Catalogue);
    GalaxyModel galaxy(Preferences);
    FirstThings first(PlanetModels::Player, Technologies, Planet, Resources, Fleets, lifeforms, galaxy);
    const auto next = [&](const ImiAction& asked) -> std::int64_t {
        const auto step = first.StepFor(std::make_shared<const ImiAction>(asked));
        return step == nullptr ? 0 : step->Type == BuildTechnology ? step->TechnologyDetails->Id : -1;
    };
    const ImiAction forColony{.Type = RenameSpaceObject, .SpaceObjectTarget = SpaceObjectTargetTypes::Colony};
    Has(kColonyShip, 0, 7, R"("amount": 0)");
    EXPECT_EQ(next(forColony), kDrive);
    Planet.BuildList =
        BuildList{.Research = BuildListEntries{{.Technology = Technologies.GetStaticTechnology(kDrive)}}};
    EXPECT_EQ(next(forColony), 0) << "it is being studied";
    Has(kDrive, 3);
    EXPECT_EQ(next(forColony), kColonyShip);
    Has(kColonyShip, 0, 7, R"("amount": 1)");
    EXPECT_EQ(next(forColony), -1) << "off he goes";

    const ImiAction study{.Type = UnlockLifeformResearchSlot, .Slot = 1};
    EXPECT_EQ(next(study), kTechnicsHall);
    Has(kTechnicsHall, 0, 7, R"("upgrade": {"level": 1, "costs": [{"resource": "population", "amount": 2000}]})");
    const auto live = [&](int people, int homes, int fed) {
        Resources.SetResources(Read<std::vector<Resource>>(fmt::format(
            R"([{{"resource": "population", "amount": {}, "storageCapacity": {},
                "growth": {{"rate": 0.5, "consumes": [{{"resource": "food", "sustainableAmount": {}}}]}}}}])",
            people, homes, fed)));
    };
    live(100, 1000, 1000);
    EXPECT_EQ(next(study), kHomes);
    const BuildListEntry farm{.Technology = Technologies.GetStaticTechnology(kFarm)};
    Planet.BuildList = BuildList{.LifeformBuilding = {farm}};
    EXPECT_EQ(next(study), kHomes);
    Planet.BuildList = BuildList{.LifeformBuilding = {farm, farm}};
    EXPECT_EQ(next(study), 0) << "the queue has no room";
    Planet.BuildList = BuildList();
    // The server tells the number of people only of the technology in sight, and leaves it out when it tells of all.
    Has(kTechnicsHall, 0);
    live(100, 2000, 1000);
    EXPECT_EQ(next(study), kFarm);
    live(100, 2000, 2000);
    EXPECT_EQ(next(study), 0) << "they are being born";
    live(2000, 2000, 2000);
    EXPECT_EQ(next(study), kTechnicsHall);

    const ImiAction search{.Type = MissionResult,
        .Mission = std::make_shared<const Static::Mission>(
            Static::Mission{.Id = static_cast<std::int64_t>(MissionTypes::LifeformDiscovery)})};
    Resources.SetResources(
        Read<std::vector<Resource>>(R"([{"resource": "deuterium", "amount": 100, "production": 3600}])"));
    EXPECT_EQ(next(search), -1) << "who has not been there yet learns what it costs";
    galaxy.GalaxyResponse = Read<GalaxyView>(R"({"positions": [{"position": 1, "actions": [
        {"type": "Discover", "costs": [{"resource": "deuterium", "amount": 500}]}]}]})");
    EXPECT_EQ(next(search), 0);
}

TEST_F(TutorialTest, AfterTheLastClaimNothingWaitsAnyMore) {
    Server.Visit([](World& world) {
        for (int chapter = 1; chapter <= 6; ++chapter) {
            world.Introduction.ClaimedChapters.insert(chapter);
            for (int task = 1; task <= 4; ++task) {
                world.Introduction.ClaimedTasks.insert(10 * chapter + task);
            }
        }
        world.Introduction.ClaimedTasks.erase(62);
        world.Introduction.DoneActions = {621};
    });
    Result(Guide.UpdateChapters());
    EXPECT_EQ(Model.ClaimableTasksCount().Value(), 1);
    EXPECT_TRUE(Result(Guide.ClaimTaskRewards(Model.ActiveChapterTasks().Value()->Tasks.at(1))).IsSuccess());
    EXPECT_EQ(Model.ClaimableTasksCount().Value(), 0);
    EXPECT_EQ(Model.ActiveChapterTasks().Value()->Tasks.at(1).StateType(), Done);
}

TEST_F(TutorialTest, APageIsMarkedOnceAndAgainAfterAFailure) {
    const std::string done = "PATCH player/me/immersivePlayerIntroduction/chapters/1/tasks/11/actions/111/done";
    Result(Guide.UpdateChapters());
    Server.Disturb({.Method = "PATCH", .Status = 404, .ErrorTypes = {"RESOURCE_NOT_FOUND"}});
    for (const int times : {1, 1, 0}) {
        Sent();
        Guide.MarkTaskOverviewOpenAsDone();
        Guide.MarkTaskOverviewOpenAsDone();
        Result(Guide.TrackAction(Action(0, 1, 0), false));
        EXPECT_THAT(Sent(), Contains(done).Times(times));
    }
}

}  // namespace
}  // namespace zorna
