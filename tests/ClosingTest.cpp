#include <QGuiApplication>

#include "core/enums/App.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/panels/PlanetPanels.h"
#include "core/storage/DiskCache.h"
#include "core/storage/FilePreferences.h"
#include "core/storage/ReadFile.h"
#include "planet/controllers/PlanetController.h"
#include "shell/lifecycle/GameManager.h"
#include "shell/platform/DataFolder.h"
#include "tests/LobbyVisitor.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/GenericBackModal.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {
namespace {

using ClosingTest = LobbyVisitor;

/// A component that is destroyed while it is shown complains, and that fails the test.
TEST_F(ClosingTest, TheWindowCanBeClosedWhereverThePlayerIs) {
    int held = 0;
    const auto hold = [&](const char* path) { held = Server.Disturb({.Path = path, .Times = 9, .Hold = true}); };
    const auto enter = [this] {
        AwaitScene(Scene::MainScene);
        SignIn();
        Play();
        AwaitGame();
    };
    const std::function<void()> places[] = {
        // The splash
        [] {},
        // The lobby
        [this] { AwaitText({"WelcomePanel.Headline"}); },
        [&] {
            AwaitText({"WelcomePanel.Headline"});
            hold("sessions");
            Press({"SignInOptions.PlayNow"});
            AwaitRequest("sessions");
        },
        // The game, while it loads and later
        [&] {
            hold("player/me");
            AwaitScene(Scene::MainScene);
            SignIn();
            Play();
            AwaitRequest("player/me");
        },
        [&] { enter(); },
        [&] {
            enter();
            Get<IPanelControl>().GoTo(Game_HomePlanet_Overview_Research);
            Get<ModalFactory>().Create<GenericBackModal>()->SetCloseButtonLoca("Generic.Ok").Show([](auto&, auto&) {});
        },
        [&] {
            enter();
            hold("player/me/spaceObject/current");
            Get<PlanetController>().RenamePlanet("Vega");
            AwaitRequest("player/me/spaceObject/current");
        },
        // The way back to the lobby
        [&] {
            enter();
            Get<GameManager>().SignOutOfGame();
        },
    };
    for (const auto& lead : places) {
        Sent();
        Open();
        lead();
        Client->Leave();
        Close();
        Server.Release(held);
    }
}

TEST_F(ClosingTest, APhoneCanEndTheAppBehindAnotherOneWithoutAWord) {
    Open();
    Client->Services().Get<IPreferences>().Set("chosen", 1);
    emit qGuiApp->applicationStateChanged(Qt::ApplicationInactive);
    EXPECT_TRUE(FilePreferences(InDataFolder("preferences")).Has("chosen"));

    const std::string draft(1 << 26, 'x');
    DiskCache::Current().WriteToCache("Drafts", "long", draft);
    emit qGuiApp->applicationStateChanged(Qt::ApplicationSuspended);
    EXPECT_EQ(ReadFile(InDataFolder("cache/Drafts/long")).value_or("").size(), draft.size());
}

}  // namespace
}  // namespace zorna
