#include <QClipboard>
#include <QGuiApplication>
#include <QQmlEngine>
#include <QTest>

#include "account/models/UserModel.h"
#include "account/session/AccountSettingsProvider.h"
#include "core/enums/App.h"
#include "core/formatting/Dates.h"
#include "core/storage/IGameInstallationProvider.h"
#include "shell/scenes/SceneManager.h"
#include "tests/LobbyVisitor.h"
#include "ui/choices/dropdowns/LocalizedDropdown.h"
#include "ui/kit/buttons/ButtonSimple.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/panels/ShownBelow.h"
#include "ui/navigation/tests/Browser.h"
#include "ui/navigation/tests/Screen.h"

namespace zorna {
namespace {

using practice::LobbyState;
using testing::AllOf;
using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::Not;

constexpr const char* kAddUniverse = "AccountOverview.AddUniverse";
constexpr const char* kNovasSession = "POST account/daa66d2c-7ddf-443f-8df7-a66d2c7ddf74/sessions";

struct UniversesTest : LobbyVisitor {
    void OpenUniverses() {
        PressButton(kSelectUniverse);
        PressButton(kAddUniverse);
        AwaitText({"UniverseOverview.Header"});
    }
    /// The universes of a list, from top to bottom.
    std::vector<std::string> Listed() {
        std::vector<std::string> names;
        for (const std::string& text : Texts()) {
            if (std::set<std::string>{"Perseus", "Kassiopeia", "Draco", "Lyra", "Hydra"}.contains(text)) {
                names.push_back(text);
            }
        }
        return names;
    }
    void Choose(std::size_t filter, const char* option) {
        ShownBelow<LocalizedDropdown>(*Client->Window().contentItem()).at(filter)->OpenList();
        PressText(option);
    }
};

TEST_F(UniversesTest, ANewcomerIsThreePressesFromTheFirstPlanet) {
    Start();
    const auto draw = [this](const char* name) { Screen::Draw(Client->Window(), name); };
    draw("journey-1-welcome");
    Press({"SignInOptions.PlayNow"});
    AwaitText({"OverviewPanel.FirstGreeting"});
    draw("journey-2-overview");
    Sent();
    PressButton(kSelectUniverse);
    draw("journey-3-universes");
    PressText("Perseus");
    AwaitScene(Scene::GameScene);
    AwaitGame();
    draw("journey-4-game");
    EXPECT_THAT(Sent(), Contains("POST user/me/accounts").Times(1));
}

TEST_F(UniversesTest, OnePressLeadsIntoTheLastUniverse) {
    EnterLobby();
    const ButtonSimple& play = Button(kPlay);
    EXPECT_THAT(play.LocalizedText()->Text(), AllOf(testing::HasSubstr("Perseus"), testing::HasSubstr("212")));
    const int held = Server.Disturb({.Path = "account/{}/sessions", .Hold = true});
    PressButton(kPlay);
    EXPECT_TRUE(play.IsBusy());
    // While the player enters a universe, there is neither a second way in nor a step back.
    PressButton(kDiscover);
    Get<IPanelControl>().GoBack();
    EXPECT_TRUE(play.IsBusy());
    Server.Release(held);
    AwaitScene(Scene::GameScene);
    EXPECT_THAT(Sent(), AllOf(Contains(kNovasSession).Times(1), Not(Contains("POST user/me/accounts"))));
}

TEST_F(UniversesTest, ThePlayerChoosesAUniverseAndJoinsIt) {
    EnterLobby();
    OpenUniverses();
    EXPECT_THAT(Listed(), ElementsAre("Draco", "Hydra"));
    Choose(0, "All");
    EXPECT_THAT(Listed(), ElementsAre("Draco", "Hydra", "Lyra"));
    Choose(1, "Swift");
    EXPECT_THAT(Listed(), ElementsAre("Draco"));
    // No French universe is swift: the second filter is left out, not the universes.
    Choose(0, "French");
    EXPECT_THAT(Listed(), ElementsAre("Lyra"));
    PressText("Lyra");
    AwaitScene(Scene::GameScene);
    EXPECT_THAT(Sent(), Contains("POST user/me/accounts"));
    EXPECT_EQ(Get<UserModel>().SelectedAccount().Value()->AccountGroup, "lyra");
}

TEST_F(UniversesTest, ANewUniverseIsJoinedAfterAYesOnly) {
    EnterLobby();
    Get<AccountSettingsProvider>().SetJoinUniverseConfirmationEnabled(true);
    for (const auto* const way : {"overview", "list"}) {
        SCOPED_TRACE(way);
        const auto join = [&] { way == std::string("list") ? PressText("Hydra") : PressButton(kDiscover); };
        join();
        AwaitText({"Login.ConfirmationPromptJoinNewUniverse"});
        Press({"Generic.No"});
        EXPECT_THAT(Sent(), Not(Contains("POST user/me/accounts")));
        join();
        AwaitText({"Login.ConfirmationPromptJoinNewUniverse"});
        Server.Disturb({.Path = "user/me/accounts", .Status = 409});
        Press({"Generic.Yes"});
        Await("the request", [&] { return std::ranges::count(Sent(), "POST user/me/accounts") == 1; });
        AwaitText({"General.CouldNotCreateGameSession"});
        if (way == std::string("overview")) {
            EXPECT_FALSE(Button(kDiscover).IsBusy());
            OpenUniverses();
        }
    }
}

TEST_F(UniversesTest, WhoIsNotLetInLearnsWhyAndCanTryAgain) {
    EnterLobby();
    struct Refusal {
        int Status;
        const char* ErrorType;
        const char* Message;
    };
    for (const auto& [status, errorType, message] : {Refusal{409, "SERVER_MAINTENANCE", "General.MaintenanceNotice"},
             Refusal{404, "RESOURCE_NOT_FOUND", "RESOURCE_NOT_FOUND"}}) {
        SCOPED_TRACE(errorType);
        Server.Disturb({.Path = "account/{}/sessions", .Status = status, .ErrorTypes = {errorType}});
        PressButton(kPlay);
        AwaitText({message});
        EXPECT_FALSE(Button(kPlay).IsBusy());
        if (Sees({"Generic.Ok"})) {
            Press({"Generic.Ok"});
        }
    }
    PressButton(kSelectUniverse);
    Server.Disturb({.Path = "account/{}/sessions", .Status = 404});
    PressText("Kassiopeia");
    AwaitText({"General.CouldNotCreateGameSession"});
    PressText("Kassiopeia");
    AwaitScene(Scene::GameScene);
}

TEST_F(UniversesTest, WhileTheLobbyListsNoUniverseThePlayerEntersHisOwn) {
    EnterLobby([](LobbyState& lobby) { lobby.Servers.clear(); });
    PressButton(kPlay);
    AwaitScene(Scene::GameScene);
    AwaitGame();
    EXPECT_EQ(Get<UserModel>().SelectedAccount().Value()->AccountGroup, "practice");
}

TEST_F(UniversesTest, WhoLeavesAJoinHalfwayEntersTheNextOne) {
    EnterLobby();
    OpenUniverses();
    const int held = Server.Disturb({.Method = "POST", .Path = "user/me/accounts", .Hold = true});
    PressText("Draco");
    AwaitRequest("POST user/me/accounts");
    Get<IPanelControl>().GoBack();
    Get<IPanelControl>().GoBack();
    const ButtonSimple& play = Button(kPlay);
    PressButton(kPlay);
    EXPECT_TRUE(play.IsBusy());
    Server.Release(held);
    AwaitScene(Scene::GameScene);
    AwaitGame();
    EXPECT_EQ(Get<UserModel>().SelectedAccount().Value()->AccountGroup, "practice");
    const auto sent = Sent();
    EXPECT_THAT(sent, Contains("POST user/me/accounts").Times(1));
    EXPECT_THAT(sent, Contains(testing::EndsWith("/sessions")).Times(1));
}

TEST_F(UniversesTest, ANewcomerWhoComesBackToAJoinHasOneAccount) {
    Start();
    Press({"SignInOptions.PlayNow"});
    AwaitText({"OverviewPanel.FirstGreeting"});
    Sent();
    const int held = Server.Disturb({.Method = "POST", .Path = "user/me/accounts", .Hold = true});
    PressButton(kSelectUniverse);
    PressText("Perseus");
    AwaitRequest("POST user/me/accounts");
    Get<IPanelControl>().GoBack();
    PressButton(kSelectUniverse);
    PressText("Perseus");
    Server.Release(held);
    AwaitScene(Scene::GameScene);
    AwaitGame();
    EXPECT_THAT(Sent(), Contains("POST user/me/accounts").Times(1));
}

TEST_F(UniversesTest, ABannedPlayerReadsUntilWhenAndWhy) {
    EnterLobby([](LobbyState& lobby) {
        lobby.FindByEmail("nova@example.org")->Accounts[0].BannedUntil = "2036-05-01T12:00:00Z";
    });
    const Localizable ban(
        "BannedModal.AccountBanned", {ToLongDateTimeStringWithCulture(GetDateTime(2093256000)), "Pushing"});
    PressButton(kPlay);
    AwaitText(ban);
    Press({"Generic.Ok"});
    PressButton(kSelectUniverse);
    Press({"BannedButton.AccountBanned"});
    AwaitText(ban);
    EXPECT_THAT(Sent(), Not(Contains(kNovasSession)));
    Press({"Generic.Ok"});
    // Only in the list of all universes can a banned player begin anew.
    PressButton(kAddUniverse);
    EXPECT_THAT(Listed(), Contains("Perseus"));
}

TEST_F(UniversesTest, WithoutTheLobbysDataThereIsOneWayLeft) {
    EnterLobby();
    for (const char* missing : {"user/me/accounts", "user/me/accountGroups"}) {
        Server.Disturb({.Path = missing, .Status = 404});
        Open();
        AwaitText({"OverviewPanel.NoAccess.Title"});
        EXPECT_EQ(FindLabel(kPlay), nullptr);
        EXPECT_TRUE(Sees({"Maintenance.Quit"}));
    }
    // To pass the time: five quick taps on the cloud.
    const QPoint title = Screen::Find(Client->Window(), "The lobby is out of reach");
    for (int tap = 0; tap < 5; ++tap) {
        QTest::mouseClick(&Client->Window(), Qt::LeftButton, {}, title - QPoint(0, 40));
    }
    Await("the game", [&] { return !Sees({"Maintenance.Quit"}); });
    Return();
    EXPECT_FALSE(Sees({"OverviewPanel.NoAccess.Title"}));
}

TEST_F(UniversesTest, NewsStandAsTheyCameAndLeadToWebPagesOnly) {
    Browser browser;
    const auto show = [](const char* link) {
        return [link](LobbyState& lobby) {
            lobby.Promotions = practice::Json::array();
            lobby.Promote(1, "News", "Later", "Text");
            lobby.Promote(7, "News", "<b>Now</b>", "5 < 7 & <color=red>so on</color>");
            lobby.Promote(9, "News", "No picture", "Text");
            lobby.Promote(9, "News", "An old form", "Text");
            lobby.Promotions[1]["properties"]["link"] = link;
            lobby.Promotions[2]["properties"]["image"] = "";
            lobby.Promotions[3]["type"] = "image";
        };
    };
    EnterLobby(show("https://example.org/now"));
    AwaitText({"<b>Now</b>"});
    EXPECT_THAT(Texts(), AllOf(Contains("5 < 7 & <color=red>so on</color>"), Contains("Later"),
                             Not(Contains("No picture")), Not(Contains("An old form"))));
    PressText("<b>Now</b>");
    EXPECT_THAT(browser.Opened, ElementsAre("https://example.org/now"));
    browser.Opened.clear();

    for (const char* link : {"file:///etc/passwd", "zrk://open", "javascript:alert(1)"}) {
        Server.Visit([&](practice::World& world) { show(link)(world.Lobby); });
        Return();
        AwaitText({"<b>Now</b>"});
        PressText("<b>Now</b>");
        EXPECT_THAT(browser.Opened, IsEmpty()) << link;
    }
}

TEST_F(UniversesTest, TheLobbyEntersTheUniverseThatWasChosenInTheGame) {
    EnterLobby();
    PressButton(kPlay);
    AwaitScene(Scene::GameScene);
    auto& user = Get<UserModel>();
    user.AutoLoginTargetAccount = *user.GetGameAccount(1);
    Get<SceneManager>().LoadScene(Scene::MainScene);
    AwaitScene(Scene::MainScene);
    AwaitScene(Scene::GameScene);
    EXPECT_EQ(user.SelectedAccount().Value(), *user.GetGameAccount(1));
    EXPECT_FALSE(user.IsAutoLoginEnabled());

    // The universe is closed. A player who plays elsewhere because of that is not taken there later.
    user.AutoLoginTargetAccount = *user.GetGameAccount(0);
    Server.Disturb({.Path = "account/{}/sessions", .Status = 404});
    Get<SceneManager>().LoadScene(Scene::MainScene);
    AwaitScene(Scene::MainScene);
    AwaitText({"General.CouldNotCreateGameSession"});
    EXPECT_TRUE(user.IsAutoLoginEnabled());
    PressButton(kPlay);
    AwaitScene(Scene::GameScene);
    EXPECT_FALSE(user.IsAutoLoginEnabled());

    // A notice or a screen of its own tells of other failures, and what they offer leads back to the lobby.
    for (const auto& [status, text] : {std::pair(500, "Error.ServiceError"), std::pair(503, "Maintenance.Title")}) {
        user.AutoLoginTargetAccount = *user.GetGameAccount(0);
        Server.Disturb({.Path = "account/{}/sessions", .Status = status});
        Get<SceneManager>().LoadScene(Scene::MainScene);
        AwaitText({text});
        EXPECT_FALSE(user.IsAutoLoginEnabled()) << status << " would be told again and again";
    }
}

TEST_F(UniversesTest, TheMenuAtTheSideClosesBeforeAStepBack) {
    Browser browser;
    EnterLobby();
    PressButton(kSelectUniverse);
    Get<IPanelControl>().GoBack();
    AwaitText({"Zorna"});
    Screen::StandStill(*qmlEngine(Client->Window().contentItem()->childItems().constFirst()));
    const QPoint menuButton(34, 30);
    QTest::mouseClick(&Client->Window(), Qt::LeftButton, {}, menuButton);
    Press({"LobbyMenu.Forums"});
    EXPECT_EQ(browser.Opened.size(), 1U);
    QTest::keyClick(&Client->Window(), Qt::Key_Escape);
    EXPECT_FALSE(Sees({"LobbyMenu.Forums"}));
    EXPECT_NE(FindLabel(kSelectUniverse), nullptr);

    QTest::mouseClick(&Client->Window(), Qt::LeftButton, {}, menuButton);
    Press({"LobbyMenu.CopyInstallationId"});
    EXPECT_EQ(QGuiApplication::clipboard()->text().toStdString(), Get<IGameInstallationProvider>().InstallationId());
    AwaitText({"General.GIID.Copied"});
    QTest::mouseClick(&Client->Window(), Qt::LeftButton, {}, menuButton);
    Press({"PlanetOverview.SideBar.License"});
    EXPECT_EQ(FindLabel(kSelectUniverse), nullptr);
    EXPECT_THAT(Texts(), Contains(testing::HasSubstr("SIL Open Font License")));
}

}  // namespace
}  // namespace zorna
