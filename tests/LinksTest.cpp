#include <QDesktopServices>
#include <QUrl>
#include <thread>

#include "app/links/DeepLinkWatcher.h"
#include "core/enums/App.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/panels/AlliancePanels.h"
#include "core/enums/panels/ShopPanels.h"
#include "core/time/FrameLoop.h"
#include "tests/LobbyVisitor.h"
#include "ui/frame/panels/GameScenePanelControl.h"
#include "ui/navigation/notices/maintenance/MaintenancePanel.h"

namespace zorna {
namespace {

using testing::Contains;
using testing::Not;

/// A player whom the device remembers, and who opens the app by a link.
struct LinksTest : LobbyVisitor {
    LinksTest() {
        Start();
        SignIn();
    }
    void OpenBy(const std::string& link) {
        Open();
        Client->Services().Get<DeepLinkWatcher>().Set(link);
    }
    void AwaitInFront(PanelEnum panel) {
        AwaitScene(Scene::GameScene);
        AwaitGame();
        Await(ToEnumMemberString(panel), [&] { return Frame().PanelInFront().Value() == panel; });
    }
    GameScenePanelControl& Frame() { return Get<GameScenePanelControl>(); }
    void AwaitLobby() {
        Await("the overview", [this] { return FindLabel(kSelectUniverse) != nullptr; });
        EXPECT_FALSE(Client->Services().Get<DeepLinkWatcher>().HasLink());
    }
};

TEST_F(LinksTest, OpenTheirScreenAndBackLeadsHome) {
    OpenBy("zrk://game?view=Game_HomePlanet_Overview_Officers");
    AwaitInFront(Game_HomePlanet_Overview_Officers);
    Screen::Draw(Client->Window(), "link-officers");
    Frame().GoBack();
    EXPECT_EQ(Frame().PanelInFront().Value(), PanelEnum::Game_HomePlanet_Overview_HomeWorld);
    // The player presses a link within the game.
    QDesktopServices::openUrl(QUrl("zrk://game?view=Game_Alliance"));
    AwaitInFront(Game_Alliance);
    // Android brings another one on a thread of its own, to a client that rests.
    Await("the end of all frames", [] { return !FrameLoop::Current().IsWaiting(); });
    std::thread([] { QDesktopServices::openUrl(QUrl("zrk://game?view=Game_HomePlanet_Overview_Officers")); }).join();
    AwaitInFront(Game_HomePlanet_Overview_Officers);
}

TEST_F(LinksTest, BrokenOnesLeaveThePlayerWhereTheSceneBegins) {
    for (const char* link : {"zrk://game?view=Game_Nowhere", "zrk://game?view=Welcome", "zrk://game?demolish=1"}) {
        SCOPED_TRACE(link);
        OpenBy(link);
        AwaitInFront(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
        Frame().GoBack();
        EXPECT_TRUE(Frame().CurrentSubPanelType()->Contains(PanelEnum::Game_HomePlanet_Overview_HomeWorld));
    }
    for (const char* link :
        {"zrk://game", "zrk://shop?view=Game_Alliance", "zrk://lobby?view=A=B", "zrk://lobby?createAccount=nowhere"}) {
        SCOPED_TRACE(link);
        OpenBy(link);
        AwaitLobby();
    }
}

TEST_F(LinksTest, AGameThatLetsNobodyInIsTriedOnce) {
    Server.Disturb({.Path = "account/{}/sessions", .Status = 409, .ErrorTypes = {"SERVER_MAINTENANCE"}});
    OpenBy("zrk://game?view=Game_Alliance");
    AwaitScene(Scene::GameScene);
    AwaitScene(Scene::MainScene);
    AwaitLobby();
    EXPECT_THAT(Sent(), Not(Contains("GET version")));

    QDesktopServices::openUrl(QUrl("zrk://game?view=Game_Alliance"));
    AwaitInFront(Game_Alliance);
}

TEST_F(LinksTest, JoinAServer) {
    Server.Visit([](practice::World& world) {
        world.Lobby.Servers.push_back({"draco", "Draco", "en-GB", 3, 2210, 6, true, true, "swift"});
        world.Lobby.Servers.push_back({"lyra", "Lyra", "en-GB", 3, 2210, 6, true, true, "swift"});
    });
    for (const char* link : {"zrk://lobby?createAccount=draco", "zrk://game?createAccount=lyra"}) {
        OpenBy(link);
        Await("a new account", [this] { return std::ranges::count(Sent(), "POST user/me/accounts") > 0; });
        AwaitScene(Scene::GameScene);
    }
}

TEST_F(LinksTest, WhoWaitsForTheLobbyHasAGameWhoseBestScoreStays) {
    const auto play = [this]() -> MiniGame& {
        Server.Disturb({.Path = "user/me", .Status = 503});
        Open();
        AwaitText({"Maintenance.Title"});
        auto& panel = Find<MaintenancePanel>();
        const auto* planet = panel.property("secretButton").value<Pressable*>();
        for (int tap = 0; tap < 5; ++tap) {
            QTest::mouseClick(
                &Client->Window(), Qt::LeftButton, {}, planet->mapToScene(planet->boundingRect().center()).toPoint());
        }
        auto* game = panel.findChild<MiniGame*>();
        Await("the game", [game] { return game->isVisible(); });
        return *game;
    };
    auto& game = play();
    for (int saved = 0; saved < 3; ++saved) {
        const auto missiles = ShownBelow<Missile>(game);
        ASSERT_FALSE(missiles.empty());
        missiles.back()->Click();
    }
    EXPECT_EQ(play().property("highscore").value<LocalizedTextField*>()->Text(), "3");
}

}  // namespace
}  // namespace zorna
