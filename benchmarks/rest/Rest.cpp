// Measures what the game costs while the player only looks at it: frames and processor time in a second.
#include <qpa/qwindowsysteminterface.h>
#include <QGuiApplication>
#include <QQmlComponent>
#include <QQmlEngine>
#include <QQuickItem>
#include <QQuickWindow>
#include <QTemporaryDir>
#include <cstdio>
#include <ctime>

#include "benchmarks/Measure.h"
#include "core/enums/App.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/panels/TechnologiesPanels.h"
#include "core/time/Clock.h"
#include "practice/Http2Proxy.h"
#include "practice/game/Fleets.h"
#include "tests/PracticeClient.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace {

using namespace std::chrono_literals;
using zorna::PanelEnum;

/// Until motions have ended and what calls the player has been noticed.
constexpr auto kUntilItRests = 10s;
constexpr auto kRest = 5s;

struct Case {
    const char* Name;
    PanelEnum Screen = PanelEnum::Game_HomePlanet_Overview_HomeWorld;
    /// "own" or "hostile"; none flies without one.
    const char* Fleet = "";
    bool HasLessMotion = false;
    /// Another app covers it.
    bool IsHidden = false;
    /// With her face, the next task and the events in sight.
    bool IsNewcomer = false;
};
constexpr Case kCases[] = {
    {"nothing under way", zorna::Game_HomePlanet_Technology_Overview},
    {"countdowns", PanelEnum::Game_HomePlanet_Overview_SendFleet, "own"},
    {"an attack alarm", PanelEnum::Game_HomePlanet_Overview_HomeWorld, "hostile"},
    {"the same, less motion", PanelEnum::Game_HomePlanet_Overview_HomeWorld, "hostile", true},
    {"the same, in the background", PanelEnum::Game_HomePlanet_Overview_HomeWorld, "hostile", false, true},
    {"a newcomer's home", PanelEnum::Game_HomePlanet_Overview_HomeWorld, "", false, false, true},
    {"the same, less motion", PanelEnum::Game_HomePlanet_Overview_HomeWorld, "", true, false, true},
};

/// Also of the thread that draws.
double MillisecondsOfAllThreads() { return 1000.0 * static_cast<double>(std::clock()) / CLOCKS_PER_SEC; }

void SetLessMotion(QQmlEngine& engine, bool isWanted) {
    QQmlComponent access(&engine);
    access.setData("import QtQml\nimport Zorna.Kit\nQtObject { property QtObject theme: Theme }", {});
    const std::unique_ptr<QObject> made(access.create());
    made->property("theme").value<QObject*>()->setProperty("lessMotion", isWanted);
}

/// As phones do it.
void Hide(QQuickWindow& window) {
    QWindowSystemInterface::handleApplicationStateChanged(Qt::ApplicationSuspended);
    QWindowSystemInterface::handleExposeEvent(&window, QRegion());
    QWindowSystemInterface::flushWindowSystemEvents();
}

}  // namespace

int main(int argc, char** argv) {
    QGuiApplication::setApplicationName("zorna");
    QGuiApplication::setApplicationVersion("1.2.3");
    const QGuiApplication qt(argc, argv);
    std::printf("%-36s%14s%20s\n", "at rest, in a second", "frames", "processor, ms");
    for (const Case& with : kCases) {
        const QTemporaryDir device;
        zorna::PracticeClient client(device.path().toStdString());
        // The server runs in here too, and looks after each open connection all the time. The proxy closes them.
        const zorna::practice::Http2Proxy proxy(client.Server);
        client.Connect(proxy.At());
        QWindowSystemInterface::handleApplicationStateChanged(Qt::ApplicationActive);
        QWindowSystemInterface::flushWindowSystemEvents();
        client.Open();
        client.AwaitScene(zorna::Scene::MainScene);
        if (*with.Fleet != 0) {
            client.Server.Visit([&](zorna::practice::World& world) { OrderFleets(world, {.Side = with.Fleet}); });
        }
        if (with.IsNewcomer) {
            client.PlayAnew();
        } else {
            client.SignIn();
            client.Play();
        }
        client.AwaitGame();
        // Who he wants to be, and the narrator's welcome
        for (int greetings = 0; with.IsNewcomer && greetings < 2; ++greetings) {
            Wait(2s);
            client.Get<zorna::ModalFactory>().CloseAll();
        }
        if (!with.IsHidden) {
            client.StopRefreshing();
        }
        QQuickWindow& window = client.Client->Window();
        SetLessMotion(*qmlEngine(window.contentItem()->childItems().constLast()), with.HasLessMotion);
        client.Get<zorna::IPanelControl>().GoTo(with.Screen);
        if (with.IsHidden) {
            Hide(window);
        }
        Wait(kUntilItRests);
        const auto frames = std::make_shared<int>(0);
        QObject::connect(&window, &QQuickWindow::frameSwapped, &window, [frames] { ++*frames; });
        const double before = MillisecondsOfAllThreads();
        Wait(kRest);
        const double seconds = std::chrono::duration<double>(kRest).count();
        std::printf(
            "%-36s%14.1f%20.1f\n", with.Name, *frames / seconds, (MillisecondsOfAllThreads() - before) / seconds);
        std::fflush(stdout);
    }
}
