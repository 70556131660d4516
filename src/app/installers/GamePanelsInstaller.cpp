#include "app/installers/Installers.h"
#include "forthcoming/HomeHub.h"
#include "shell/scenes/SceneManager.h"
#include "ui/frame/panels/GameScenePanelControl.h"
#include "ui/navigation/control/PanelConfiguration.h"
#include "ui/navigation/scenes/SceneContent.h"

namespace zorna {
namespace {

PanelList s_panels{{
    {PanelEnum::Game_HomePlanet_Overview_HomeWorld, "FirstPanelView"},
}};

}  // namespace

void InstallGamePanels(Container& services, QQuickItem& scene) {
    BindFromScene<GameScenePanelControl>(services, scene).As<IPanelControl, INavigation>();
    services.BindInstance(s_panels);
    services.Bind<HomeHub>().NonLazy();
}

}  // namespace zorna
