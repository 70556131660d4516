#include "account/controllers/UserController.h"
#include "app/links/DeepLinkWatcher.h"
#include "core/enums/App.h"
#include "core/enums/PanelEnum.h"
#include "core/platform/INetworkReachability.h"
#include "core/time/ApplicationEvent.h"
#include "tests/LobbyVisitor.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {
namespace {

using practice::kContentFilePath;
using testing::Contains;
using testing::EndsWith;
using testing::Not;
using namespace std::chrono_literals;

struct Connection final : INetworkReachability {
    NetworkReachability State() const override {
        return IsThere ? NetworkReachability::ReachableThroughLocalAreaNetwork : NetworkReachability::NotReachable;
    }
    Observable<Unit> OnChanged() const override { return Changes; }
    bool IsThere = true;
    Subject<Unit> Changes;
};

/// The way from the splash into the game, whatever comes in between.
struct EntranceTest : LobbyVisitor {
    void AwaitOverview() {
        AwaitScene(Scene::MainScene);
        Await("the way into the game", [this] { return FindLabel(kPlay) != nullptr; });
    }
    Connection Connected;
};

TEST_F(EntranceTest, APauseAtAnyStepCostsNothing) {
    EnterLobby();
    for (const char* step : {"zorna_zrk_assets/live/shared/{}/catalog_5.0.json", "user/me", "user/me/accounts",
             "user/me/accountGroups", "user/me/promotions"}) {
        SCOPED_TRACE(step);
        LookAwayDuring(step, [this] { Open(); });
        AwaitOverview();
        EXPECT_THAT(Sent(), Not(Contains(testing::StartsWith("POST"))));
    }
    // Once the game has begun to load, the way leads back to the lobby.
    for (const char* step : {"version", "player/me"}) {
        SCOPED_TRACE(step);
        LookAwayDuring(step, [this] { PressButton(kPlay); });
        AwaitOverview();
        EXPECT_THAT(Sent(), Contains(testing::StartsWith("POST")).Times(1));
    }
    LookAwayDuring("account/{}/sessions", [this] { PressButton(kPlay); });
    AwaitScene(Scene::GameScene);
    AwaitGame();
    EXPECT_THAT(Sent(), Contains(EndsWith("/sessions")).Times(1));
}

TEST_F(EntranceTest, ANewcomerWhoLooksAwayIsOneGuestWithOneAccount) {
    Start();
    Sent();
    LookAwayDuring("sessions", [this] { Press({"SignInOptions.PlayNow"}); });
    AwaitText({"OverviewPanel.FirstGreeting"});
    EXPECT_THAT(Sent(), Contains("POST sessions").Times(1));
    LookAwayDuring("user/me/accounts", [this] {
        PressButton(kSelectUniverse);
        PressText("Perseus");
    });
    AwaitScene(Scene::GameScene);
    AwaitGame();
    EXPECT_THAT(Sent(), Contains("POST user/me/accounts").Times(1));
}

TEST_F(EntranceTest, ANewcomerWhoComesByALinkHasOneAccountAlsoWhenTheAnswerIsLost) {
    Start();
    Press({"SignInOptions.PlayNow"});
    AwaitText({"OverviewPanel.FirstGreeting"});
    Sent();
    Server.Disturb({.Method = "POST", .Path = "user/me/accounts", .Cut = true});
    Open();
    Client->Services().Get<DeepLinkWatcher>().Set("zrk://game?view=Game_Alliance");
    AwaitScene(Scene::GameScene);
    AwaitGame();
    EXPECT_THAT(Sent(), Contains("POST user/me/accounts").Times(1));
}

TEST_F(EntranceTest, ALobbyThatAsksForAPauseSignsNobodyOut) {
    EnterLobby();
    Server.Disturb({.Path = "user/me", .Status = 429, .ErrorTypes = {"TOO_MANY_REQUESTS"}});
    Open();
    AwaitText({"RateLimitedAppError.ErrorWithoutTime"});
    Press({"Generic.Ok"});
    AwaitText({"SignInOptions.PlayNow"});
    Press({"SignInOptions.PlayNow"});
    AwaitOverview();
    EXPECT_THAT(Sent(), Not(Contains("POST sessions")));
    Server.Disturb({.Path = "user/me/accounts", .Status = 429, .ErrorTypes = {"TOO_MANY_REQUESTS"}});
    Open();
    AwaitText({"OverviewPanel.NoAccess.Title"});
    Client->Services().Get<ApplicationEvent>().SetFocus(false);
    Client->Services().Get<ApplicationEvent>().SetFocus(true);
    AwaitOverview();
    // A gateway that answers in its place refuses nobody.
    for (const auto& [status, body, reason] : {std::tuple(404, R"({"message": "no route"})", "Something went wrong"),
             std::tuple(504, "no upstream", "Gateway Timeout")}) {
        Server.Disturb({.Path = "user/me", .Times = 2, .Status = status, .Body = body});
        Open();
        AwaitText({"SignInOptions.PlayNow"});
        Press({"SignInOptions.PlayNow"});
        AwaitWord(reason);
        Press({"SignInOptions.PlayNow"});
        AwaitOverview();
    }
    EXPECT_THAT(Sent(), Not(Contains("POST sessions")));
    // A player whom the lobby refuses gets in as a guest.
    Server.Disturb({.Path = "user/me", .Times = 2, .Status = 404, .ErrorTypes = {"RESOURCE_NOT_FOUND"}});
    Open();
    AwaitText({"SignInOptions.PlayNow"});
    Press({"SignInOptions.PlayNow"});
    AwaitText({"OverviewPanel.FirstGreeting"});
}

TEST_F(EntranceTest, ALobbyThatFailsIsAskedAgainAndTakesNobodyForAStranger) {
    EnterLobby();
    Server.Disturb({.Path = "user/me", .Status = 500});
    Open();
    AwaitText({"Error.ServiceError"});
    EXPECT_FALSE(Sees({"SignInOptions.PlayNow"}));
    Screen::Draw(Client->Window(), "lobby-fails");
    Press({"Generic.Retry"});
    AwaitOverview();
    Server.Disturb({.Path = "user/me", .Times = 9, .Cut = true});
    Open();
    AwaitText({"CLIENT_CONNECTION_ERROR"});
}

TEST_F(EntranceTest, WhoseSessionHasEndedLearnsItAndBecomesNoGuestByIt) {
    EnterLobby();
    const auto endSessions = [this] { Server.Visit([](practice::World& world) { world.Lobby.Sessions.clear(); }); };
    endSessions();
    PressButton(kPlay);
    AwaitText({"INVALID_SESSION"});
    SignIn();
    endSessions();
    Open();
    AwaitText({"INVALID_SESSION"});
    EXPECT_THAT(Sent(), Contains("POST sessions").Times(1)) << "the player's own";
    Press({"SignInOptions.PlayNow"});
    AwaitText({"OverviewPanel.FirstGreeting"});
}

TEST_F(EntranceTest, NewsThatDoNotComeKeepNobodyOut) {
    EnterLobby();
    const std::string news = "user/me/promotions";
    for (const int status : {500, 503}) {
        Server.Disturb({.Path = news, .Status = status, .ErrorTypes = {"SERVICE_ERROR"}});
        Open();
        AwaitOverview();
        // The lobby is asked one thing after the other: when this has an answer, the news have failed.
        Results(Get<UserController>().UpdateLobbyServer());
        EXPECT_FALSE(Sees({"Error.ServiceError"}) || Sees({"General.MaintenanceNotice"})) << status;
    }
    Sent();
    Server.Disturb({.Path = news, .Times = 2, .Hold = true});
    Open();
    AwaitOverview();
    AwaitRequest(news);
    Sent();
    Client->Services().Get<ApplicationEvent>().SetFocus(false);
    Client->Services().Get<ApplicationEvent>().SetFocus(true);
    AwaitRequest(news);
    PressButton(kPlay);
    AwaitScene(Scene::GameScene);
    EXPECT_THAT(Sent(), Contains("GET " + news).Times(1)) << "nobody waits until it is sent again";
}

TEST_F(EntranceTest, WhoLooksInAgainLaterFindsTheLobbyAsItIsThen) {
    EnterLobby();
    auto later = 0min;
    const auto lookInAgain = [&] {
        later += 2min;
        LetPass(later);
        Client->Services().Get<ApplicationEvent>().SetFocus(false);
        Client->Services().Get<ApplicationEvent>().SetFocus(true);
    };
    Server.Visit([](practice::World& world) { world.Lobby.Servers[0].Online = 4321; });
    lookInAgain();
    Await("the players of today",
        [this] { return Button(kPlay).LocalizedText()->Text().find("4,321") != std::string::npos; });

    Sent();
    Server.Disturb({.Path = "user/me", .Status = 503});
    lookInAgain();
    AwaitRequest("GET user/me");
    Await("the end of the reading", [this] { return !Get<UserController>().IsRefreshing(); });
    EXPECT_TRUE(Sees({kSelectUniverse})) << "what fails changes nothing";

    Get<IPanelControl>().GoTo(PanelEnum::General_Maintenance);
    AwaitText({"Maintenance.Title"});
    lookInAgain();
    AwaitOverview();

    Sent();
    Server.Disturb({.Path = "user/me", .Hold = true});
    lookInAgain();
    AwaitRequest("GET user/me");
    PressButton(kPlay);
    AwaitScene(Scene::GameScene);
}

TEST_F(EntranceTest, TheFirstScreenWaitsForAConnection) {
    Network = &Connected;
    Connected.IsThere = false;
    Open();
    AwaitText({"NetworkError.Title"});
    EXPECT_FALSE(Sees({"SignInOptions.PlayNow"}));
    Connected.IsThere = true;
    Connected.Changes.OnNext({});
    AwaitText({"SignInOptions.PlayNow"});
    Press({"SignInOptions.PlayNow"});
    AwaitText({"OverviewPanel.FirstGreeting"});
}

TEST_F(EntranceTest, WhoIsRememberedReadsThatHeIsOfflineAndGoesOnOnceHeIsNot) {
    EnterLobby();
    Network = &Connected;
    Connected.IsThere = false;
    Open();
    AwaitText({"NetworkError.Title"});
    EXPECT_FALSE(Sees({"SignInOptions.PlayNow"}));
    Connected.IsThere = true;
    Connected.Changes.OnNext({});
    AwaitOverview();
}

TEST_F(EntranceTest, AFailedDownloadKeepsNobodyOut) {
    const auto offer = [this](const std::string& words) {
        Server.Visit([&](practice::World& world) {
            world.Content.Files["words/en-GB.txt"] = "WelcomePanel.Explanation = " + words + "\n";
        });
    };
    offer("The old words");
    Start();
    offer("The new words");
    Server.Disturb({.Path = std::string(kContentFilePath), .Times = 99, .Status = 404});
    Open();
    AwaitText({"Splash.PlayOn"});
    Screen::Draw(Client->Window(), "play-on");
    Press({"Splash.PlayOn"});
    AwaitText({"WelcomePanel.Headline"});
    EXPECT_TRUE(Screen::IsInSight(Client->Window(), "The old words"));
}

TEST_F(EntranceTest, ADeviceThatIsWeeksBehindHidesNoUniverse) {
    constexpr int kDaysBehind = 41;
    Server.SetClockOffset(std::chrono::days(kDaysBehind));
    Server.Visit([](practice::World& world) {
        for (auto& server : world.Lobby.Servers) {
            server.AgeInDays = 1 - kDaysBehind;
        }
    });
    Start();
    Press({"SignInOptions.PlayNow"});
    AwaitText({"OverviewPanel.FirstGreeting"});
    PressButton(kSelectUniverse);
    EXPECT_THAT(Texts(), Contains("Perseus"));
}

}  // namespace
}  // namespace zorna
