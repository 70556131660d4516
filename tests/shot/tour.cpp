// A short tour through the game in pictures, with a practice server's data: tour FOLDER. ./run calls it where there is
// no display.
#include <QDir>
#include <QGuiApplication>
#include <QQuickWindow>
#include <QTemporaryDir>
#include <chrono>
#include <cstdio>

#include "core/enums/App.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/panels/AlliancePanels.h"
#include "core/enums/panels/LifeformsPanels.h"
#include "core/enums/panels/MerchantsPanels.h"
#include "core/enums/panels/MessagesPanels.h"
#include "core/enums/panels/PlanetPanels.h"
#include "core/enums/panels/PlayerPanels.h"
#include "tests/PracticeClient.h"
#include "tests/shot/Settle.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

struct Stop {
    PanelEnum screen;
    const char* name;
};

constexpr Stop kGame[] = {
    {PanelEnum::Game_HomePlanet_Overview_HomeWorld, "planet"},
    {Game_HomePlanet_Overview_ResourceConstruction, "resources"},
    {Game_HomePlanet_Overview_Research, "research"},
    {PanelEnum::Game_HomePlanet_Overview_SendFleet, "fleets"},
    {PanelEnum::Game_GalaxyOverview_Overview, "galaxy"},
    {Game_HomePlanet_Overview_Lifeforms_Techtree, "evolution"},
    {Game_Messages_Overview, "messages"},
    {Game_Alliance, "alliance"},
    {Game_HomePlanet_Overview_Highscore, "highscore"},
    {Game_Player_Profile, "profile"},
    {Game_HomePlanet_Overview_Merchant, "merchants"},
};

class Tour {
public:
    Tour(PracticeClient& client, const QString& folder)
        : m_client(client)
        , m_folder(folder) {}

    void Take(const char* name) {
        Settle(m_client, 400ms);
        const QString path =
            m_folder.absoluteFilePath(QString("%1-%2.png").arg(++m_number, 2, 10, QChar('0')).arg(name));
        m_isWhole = m_client.Client->Window().grabWindow().save(path) && m_isWhole;
        std::puts(qPrintable(path));
    }
    bool IsWhole() const { return m_isWhole; }

private:
    PracticeClient& m_client;
    QDir m_folder;
    int m_number = 0;
    bool m_isWhole = true;
};

int Main(const QString& folder) {
    QDir().mkpath(folder);
    const QTemporaryDir device;
    PracticeClient client(device.path().toStdString());
    client.Open();
    client.AwaitScene(Scene::MainScene);
    Tour tour(client, folder);
    tour.Take("welcome");
    client.SignIn();
    client.Play();
    client.AwaitGame();
    for (const Stop& stop : kGame) {
        client.Get<IPanelControl>().GoTo(stop.screen);
        tour.Take(stop.name);
    }
    return tour.IsWhole() ? 0 : 1;
}

}  // namespace
}  // namespace zorna

int main(int argc, char** argv) {
    QGuiApplication::setApplicationName("zorna");
    QGuiApplication::setApplicationVersion("1.2.3");
    const QGuiApplication qt(argc, argv);
    return zorna::Main(qt.arguments().value(1, "."));
}
