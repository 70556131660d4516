#include "account/tests/GameAccountTest.h"
#include "account/tests/LobbyTest.h"
#include "core/logging/Logger.h"
#include "core/storage/DiskCache.h"
#include "fleet/models/FleetModel.h"
#include "introduction/controllers/TutorialController.h"
#include "introduction/models/TutorialModel.h"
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
