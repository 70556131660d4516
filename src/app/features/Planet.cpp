#include "app/features/Features.h"

#include "core/container/Container.h"
#include "forthcoming/Controllers.h"
#include "forthcoming/Models.h"
#include "forthcoming/ResourceManager.h"

namespace zorna {
namespace {

void Bind(Container& services) {
    services.Bind<ResourcesModel>().As<IResourcesModel>();
    services.Bind<PlanetController>();
    services.Bind<ResourceManager>();
}

}  // namespace

Feature PlanetFeature() {
    using enum PanelEnum;
    return {.Bind = Bind,
        .Panels = {
            {Game_HomePlanet_Overview_HomeWorld, "HomeWorldView", {"home", "BottomPanel.Home", ButtonType::MENU_HOME},
                DisplayOption::Development},
            {Game_HomePlanet_Overview_ResourceConstruction, "ForthcomingView",
                {"building.metalMine", "BottomPanel.Resources", ButtonType::MENU_RESOURCES},
                DisplayOption::Development},
            {Game_HomePlanet_Overview_FacilityConstruction, "ForthcomingView",
                {"facilities", "BottomPanel.Facilities", ButtonType::MENU_FACILITIES}, DisplayOption::Development},
            {Game_HomePlanet_Overview_Research, "ForthcomingView",
                {"research", "BottomPanel.Research", ButtonType::MENU_RESEARCH}, DisplayOption::Development},
            {Game_HomePlanet_Overview_Shipyard, "ForthcomingView",
                {"building.shipyard", "BottomPanel.Shipyard", ButtonType::MENU_SHIPYARD}, DisplayOption::Development},
            {Game_HomePlanet_Overview_Defenses, "ForthcomingView",
                {"defense.rocketLauncher", "BottomPanel.Defense", ButtonType::MENU_DEFENSE},
                DisplayOption::Development},
            {Game_HomePlanet_Overview_Lifeforms, "ForthcomingView", {"lifeforms", "BottomPanel.Lifeforms"},
                DisplayOption::Development},
            {Game_HomePlanet_Overview_Lifeforms_ResourceConstruction, "ForthcomingView",
                {"lifeforms", "BottomPanel.Lifeforms", ButtonType::MENU_LIFEFORMS}, DisplayOption::Development},
            {Game_HomePlanet_Overview_Lifeforms_Techtree, "ForthcomingView",
                {"lifeform_discovery_flat", "BottomPanel.LifeformResearch", ButtonType::MENU_LF_RESEARCH},
                DisplayOption::Development},
            {Game_HomePlanet_Technology_Overview, "ForthcomingView",
                {"techtree", "PlanetOverview.SideBar.Technology", ButtonType::SIDE_TECHNOLOGY}},
        }};
}

}  // namespace zorna
