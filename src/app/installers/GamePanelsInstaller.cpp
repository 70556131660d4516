#include "app/connections/GameExit.h"
#include "app/connections/GameNews.h"
#include "app/installers/Installers.h"
#include "core/signals/SignalBus.h"
#include "shell/lifecycle/GameManager.h"
#include "shell/scenes/SceneManager.h"
#include "ui/frame/panels/GameScenePanelControl.h"
#include "ui/navigation/control/PanelConfiguration.h"
#include "ui/navigation/scenes/SceneContent.h"

namespace zorna {
namespace {

using enum PanelEnum;

constexpr const char* kForthcoming = "ForthcomingView";

PanelList s_panels{{
    {Game_HomePlanet_Overview_HomeWorld, "HomeWorldView", DisplayOption::Development},
    {Game_HomePlanet_Overview_ResourceConstruction, kForthcoming, DisplayOption::Development},
    {Game_HomePlanet_Overview_FacilityConstruction, kForthcoming, DisplayOption::Development},
    {Game_HomePlanet_Overview_Research, kForthcoming, DisplayOption::Development},
    {Game_HomePlanet_Overview_Shipyard, kForthcoming, DisplayOption::Development},
    {Game_HomePlanet_Overview_Defenses, kForthcoming, DisplayOption::Development},
    {Game_HomePlanet_Overview_Lifeforms, kForthcoming, DisplayOption::Development},
    {Game_HomePlanet_Overview_Lifeforms_ResourceConstruction, kForthcoming, DisplayOption::Development},
    {Game_HomePlanet_Overview_Lifeforms_Techtree, kForthcoming, DisplayOption::Development},

    {Game_HomePlanet_Overview_SendFleet, kForthcoming, DisplayOption::Base},

    {Game_GalaxyOverview_Overview, kForthcoming},
    {Game_Alliance, kForthcoming},
    {Game_Chat_Overview, kForthcoming},
    {Game_HomePlanet_Overview_Officers, kForthcoming},
    {Game_HomePlanet_Overview_Merchant, kForthcoming},
    {Game_HomePlanet_Overview_DarkMatterShop, kForthcoming},
    {Game_HomePlanet_Overview_DarkMatterStore, kForthcoming},
    {Game_HomePlanet_Overview_Rewards, kForthcoming},
    {Game_Messages_Overview, kForthcoming},
    {Game_Player_Profile, kForthcoming},
    {Game_HomePlanet_Overview_Highscore, kForthcoming},
    {Game_HomePlanet_Overview_Inventory, kForthcoming},
    {Game_HomePlanet_Technology_Overview, kForthcoming},
    {Game_Settings, kForthcoming},
}};

}  // namespace

void InstallGamePanels(Container& services, QQuickItem& scene) {
    BindFromScene<GameScenePanelControl>(services, scene).As<IPanelControl, INavigation>();
    services.BindInstance(s_panels);
    services.Bind<GameNews>().As<IGameNews>();
    services.Bind<GameExit>().NonLazy();
}

}  // namespace zorna
