#include "account/models/UserModel.h"
#include "api/records/PlayerName.h"
#include "core/enums/App.h"
#include "core/enums/IGameFacts.h"
#include "core/enums/Missions.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/Units.h"
#include "core/formatting/Markup.h"
#include "tests/ClientTest.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/scenes/SceneFader.h"
#include "ui/navigation/tests/Screen.h"

namespace zorna {
namespace {

using practice::Disturbance;
using testing::AnyOf;
using testing::Contains;
using testing::ElementsAre;
using testing::Not;
using testing::UnorderedElementsAreArray;
using namespace std::chrono_literals;

/// The parts of a list that begin at the given places, one after the other.
std::vector<std::vector<std::string>> InGroups(const std::vector<std::string>& lines, std::vector<std::size_t> sizes) {
    std::vector<std::vector<std::string>> groups;
    auto next = lines.begin();
    for (const std::size_t size : sizes) {
        const auto end = next + std::min<std::ptrdiff_t>(size, lines.end() - next);
        groups.emplace_back(next, end);
        next = end;
    }
    groups.emplace_back(next, lines.end());
    return groups;
}

struct StartUpTest : ClientTest {
    StartUpTest() {
        Server.Visit([](practice::World& world) {
            world.StaticData.Settings["features"]["immersivePlayerIntroduction"] = true;
            world.StaticData.Settings["features"]["allianceClass"] = true;
        });
        Start();
        SignIn();
        Sent();
    }
};

TEST_F(StartUpTest, AsksForOneThingAfterTheOther) {
    // A ship that is finished meanwhile would let its planet be read again.
    Server.StopClock();
    const int held = Server.Disturb({.Path = "player/me", .Hold = true});
    Play();
    Screen::Draw(Client->Window(), "loading");
    Server.Release(held);
    AwaitGame();
    Screen::Draw(Client->Window(), "game");
    const auto groups = InGroups(Sent(), {5, 12, 2, 6});
    EXPECT_THAT(groups[0], ElementsAre("POST account/daa66d2c-7ddf-443f-8df7-a66d2c7ddf74/sessions", "GET version",
                               "GET token", "GET static/settings", "GET player/me/settings"));
    EXPECT_THAT(groups[1],
        UnorderedElementsAreArray({"GET static/missions", "GET static/officers", "GET static/onboardingRewards",
            "GET static/resources", "GET static/technologies", "GET static/npcs", "GET static/messageCategories",
            "GET static/itemCategories", "GET static/items", "GET static/lifeforms", "GET static/characterClasses",
            "GET static/allianceClasses"}));
    EXPECT_THAT(groups[2], ElementsAre("GET static/immersivePlayerIntroduction/chapters", "GET player/me"));
    EXPECT_THAT(groups[3],
        UnorderedElementsAreArray({"GET player/me/spaceObject/current/buildLists", "GET player/me/spaceObject/current",
            "GET player/me/spaceObject/1/technologies/minimal", "GET player/me/fleetOperations",
            "GET player/me/messageCategories", "GET player/me/conversations/stats"}));
}

TEST_F(StartUpTest, WhoWaitsTooLongForTheGameCanLeave) {
    const int held = Server.Disturb({.Path = "player/me", .Times = 99, .Hold = true});
    Play();
    AwaitText({"NetworkError.RetryButton"});
    Screen::Draw(Client->Window(), "late");
    Press({"NetworkError.RetryButton"});
    AwaitScene(Scene::MainScene);
    Server.Release(held);
    AwaitText({"OverviewPanel.SelectUniverse"});
}

TEST_F(StartUpTest, TheGameKnowsItsServersNamesAndItsPlayersClass) {
    Play();
    AwaitGame();
    EXPECT_EQ(GetStaticTechnologyName(ShipTypes::Pathfinder), "Pathfinder");
    EXPECT_EQ(GetLocaKeyWithIcon(MissionTypes::Recycle), "Harvest debris");
    EXPECT_TRUE(CanBeBuilt(ShipTypes::Crawler));
    EXPECT_FALSE(CanBeBuilt(ShipTypes::Reaper));
    EXPECT_EQ(PlayerName("Lyra", "de").ToString(), NameInText("Lyra") + "\u00A0<sprite name=DE>");
}

TEST_F(StartUpTest, JoinsTheLastServerByItselfOrGoesBack) {
    const auto enter = [this] { Get<SceneFader>().LoadScene(Scene::GameScene, false); };
    // A player who has an account does not get another one elsewhere.
    Server.Disturb({.Path = "account/{}/sessions", .Status = 409, .ErrorTypes = {"SERVER_MAINTENANCE"}});
    enter();
    AwaitScene(Scene::GameScene);
    AwaitScene(Scene::MainScene);
    EXPECT_THAT(Sent(), Not(AnyOf(Contains("GET version"), Contains("POST user/me/accounts"))));
    AwaitText({"OverviewPanel.SelectUniverse"});
    Get<UserModel>().SelectedGameAccountId = "";
    enter();
    AwaitScene(Scene::GameScene);
    AwaitGame();
}

TEST_F(StartUpTest, TheGameLoadsAgainInItsPlace) {
    Play();
    AwaitGame();
    Sent();
    const auto& first = Get<GameManager>();
    Get<SceneFader>().LoadScene(Scene::GameScene, false);
    Await("the new scene", [&] { return &Get<GameManager>() != &first; });
    AwaitGame();
    EXPECT_THAT(Sent(), Contains("GET player/me").Times(1));
}

TEST_F(StartUpTest, ASessionOutlivesTheAppUntilTheServerEndsIt) {
    const auto opens = [this](PanelEnum panel) {
        Open();
        AwaitScene(Scene::MainScene);
        const auto& current = Get<IPanelControl>().CurrentSubPanelType();
        Await("the first panel", [&] { return !current->IsEmpty(); });
        return current->Contains(panel);
    };
    EXPECT_TRUE(opens(PanelEnum::Lobby_Overview));
    Get<SceneFader>().LoadScene(Scene::GameScene, false);
    AwaitScene(Scene::GameScene);
    AwaitGame();
    EXPECT_EQ(Get<UserModel>().SelectedAccount().Value()->AccountGroup, "practice") << "played last";

    Server.Visit([](practice::World& world) { world.Lobby.Sessions.clear(); });
    EXPECT_TRUE(opens(PanelEnum::Welcome));
}

struct Failure {
    const char* Path;
    int Status;
    const char* ErrorType;
    Localizable Message;
};

TEST_F(StartUpTest, EachFailedStepSaysSoAndLeadsToTheLobby) {
    const auto code = [](const char* value) { return Localizable("Generic.InternalErrorWithErrorCode", {value}); };
    // The failures stand in the order of the steps, as what a step has read once is kept on the device.
    const Failure failures[] = {
        {"version", 400, "INPUT_VALIDATION_FAILURE", code("E_CODE_GAME_VERSION_DATA_LOAD")},
        {"token", 404, "RESOURCE_NOT_FOUND", {"General.MaintenanceNotice"}},
        {"token", 403, "NOT_AUTHORIZED", {"General.CouldNotCreateGameSession"}},
        {"static/settings", 400, "INPUT_VALIDATION_FAILURE", code("E_CODE_INITIAL_DATA_LOAD")},
        {"static/missions", 404, "RESOURCE_NOT_FOUND", code("E_CODE_STATIC_DATA_LOAD")},
        {"static/immersivePlayerIntroduction/chapters", 404, "RESOURCE_NOT_FOUND", code("E_CODE_STATIC_DATA_LOAD")},
        {"player/me", 404, "RESOURCE_NOT_FOUND", code("E_CODE_DYNAMIC_DATA_LOAD")},
        {"player/me/fleetOperations", 404, "RESOURCE_NOT_FOUND", code("E_CODE_DYNAMIC_DATA_LOAD")},
        {"player/me", 429, "TOO_MANY_REQUESTS", {"RateLimitedAppError.ErrorWithoutTime"}},
        // Other failures of the server have messages of their own, and no second one comes on top.
        {"player/me", 500, "SERVICE_ERROR", {"Error.ServiceError"}},
    };
    for (const auto& [path, status, errorType, message] : failures) {
        SCOPED_TRACE(path);
        Server.Disturb({.Path = path, .Status = status, .ErrorTypes = {errorType}});
        Play();
        AwaitText(message);
        Press({Sees({"Generic.Ok"}) ? "Generic.Ok" : "NetworkError.RetryButton"});
        AwaitScene(Scene::MainScene);
        AwaitText({"OverviewPanel.SelectUniverse"});
        ASSERT_FALSE(HasFailure());
    }
    // The game begins without the player's settings.
    Server.Disturb({.Path = "player/me/settings", .Status = 400, .ErrorTypes = {"INPUT_VALIDATION_FAILURE"}});
    Play();
    AwaitGame();
}

}  // namespace
}  // namespace zorna
