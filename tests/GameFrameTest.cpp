#include <QQmlEngine>
#include <QQuickWindow>

#include "account/models/IUiSettings.h"
#include "core/localization/WordTables.h"
#include "shell/platform/QtClock.h"
#include "tests/ClientTest.h"
#include "ui/frame/header/GameHeader.h"
#include "ui/frame/menu/RadialPopoutButton.h"
#include "ui/frame/menu/radial/RadialFooterButton.h"
#include "ui/frame/panels/GameScenePanelControl.h"
#include "ui/navigation/tests/Screen.h"

namespace zorna {
namespace {

struct Device {
    const char* Name;
    QSize Size;
};
constexpr Device kDevices[] = {{"small", {320, 568}}, {"usual", {390, 844}}, {"large", {820, 1180}}};

/// The game as the player has it in the hand.
struct GameFrameTest : ClientTest {
    GameFrameTest() {
        Server.Visit([](practice::World& world) {
            world.Fleets.Send(1, "friendly");
            world.Fleets.Send(3, "friendly");
        });
        Open();
        AwaitScene(Scene::MainScene);
        SignIn();
        Play();
        AwaitGame();
    }
    GameScenePanelControl& Frame() { return Get<GameScenePanelControl>(); }
    Footer& Sheet() { return *Frame().findChild<Footer*>(); }
};

TEST_F(GameFrameTest, LooksGoodOnEveryDevice) {
    Screen::StandStill(*qmlEngine(&Frame()));
    auto& window = Client->Window();
    for (const char* language : {"en-GB", "de-DE"}) {
        WordTables::SelectLanguage(language);
        for (const auto& [device, size] : kDevices) {
            window.resize(size);
            const auto draw = [&](const char* name) {
                Screen::Draw(window, std::string("frame-") + name + "-" + device + "-" + language);
            };
            Get<IUiSettings>().ShowLinearMenu() = true;
            draw("linear");
            Get<IUiSettings>().ShowLinearMenu() = false;
            draw("home");
            auto* build = Frame().findChildren<RadialFooterButton*>().front();
            build->OpenRadialMenu();
            draw("fan");
            build->CloseRadialMenu();
            Sheet().State = ContainerState::Half;
            draw("half");
            Sheet().State = ContainerState::Open;
            draw("open");
            Sheet().State = ContainerState::Closed;
            Frame().findChild<RadialPopoutButton*>()->Show();
            draw("side");
            Frame().findChild<RadialPopoutButton*>()->Hide();
            Frame().GoTo(PanelEnum::Game_GalaxyOverview_Overview);
            draw("galaxy");
            Frame().GoBack();
        }
    }
}

}  // namespace
}  // namespace zorna
