#include "app/features/Features.h"

#include "api/requests/RequestCollection.h"
#include "api/transport/Clients.h"
#include "app/connections/PlanetQuestions.h"
#include "core/container/Container.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/panels/PlanetPanels.h"
#include "core/enums/panels/TechnologiesPanels.h"
#include "core/signals/SignalBus.h"
#include "planet/controllers/BuildListController.h"
#include "planet/controllers/CatchUp.h"
#include "planet/controllers/PlanetController.h"
#include "planet/controllers/ResourceController.h"
#include "planet/controllers/Workloads.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/ResourceManager.h"
#include "planet/models/ResourcesModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/screens/construction/ConstructionManager.h"
#include "planet/screens/construction/actions/BuildDecisions.h"
#include "planet/screens/home/drawer/FeedbackDialog.h"
#include "planet/screens/home/widgets/PlanetWidgets.h"
#include "player/controllers/PlayerController.h"
#include "player/models/PlayerModel.h"
#include "player/models/TextDrafts.h"
#include "shell/connectivity/INetworkProvider.h"
#include "shell/dialogs/IQuestions.h"
#include "ui/navigation/toasts/ToolTipController.h"
#include "ui/widgets/WidgetController.h"

namespace zorna {
namespace {

void Bind(Container& services) {
    services.Bind<TechnologyModel>();
    services.Bind<PlanetModel>();
    services.Bind<ResourcesModel>();
    services.Bind<ResourceManager>();
    services.Bind<PlanetController>();
    services
        .Bind<CatchUp>(
            [](GameClient& client, SignalBus& signalBus, INetworkProvider& network, PlayerController& players,
                PlanetController& planets, const PlayerModel& player, const PlanetModel& planet) {
                auto catchUp = std::make_shared<CatchUp>(signalBus, network, players, planets, player, planet);
                client.Follow(catchUp);
                return catchUp;
            })
        .NonLazy();
    services.Bind<ResourceController>();
    services.Bind<Workloads>();
    services.Bind<BuildListController>().NonLazy();
    services.Bind<ConstructionManager>();
    services.Bind<PlanetQuestions>().NonLazy();
    services.Bind<FeedbackDialog>();
    services.Bind<WidgetController>();
    services.Bind<BuildDecisions>();
}

std::vector<WidgetData> AllWidgets() {
    return {
        {WidgetId::Diameter, "fields", "Widget.Diameter.Name", "Widget.Diameter.Description",
            MakeWidget<Widgets::Diameter>},
        {WidgetId::Position, "location", "Widget.Position.Name", "Widget.Position.Description",
            MakeWidget<Widgets::Position>},
        {WidgetId::Temperature, "temperature", "Widget.Temperature.Name", "Widget.Temperature.Description",
            MakeWidget<Widgets::Temperature>},
        {WidgetId::TotalShips, "fleet", "Widget.TotalShips.Name", "Widget.TotalShips.Description",
            MakeWidget<Widgets::Ships>},
        {WidgetId::TotalPlanets, "planet", "Widget.TotalPlanets.Name", "Widget.TotalPlanets.Description",
            MakeWidget<Widgets::TotalPlanets>, "TotalPlanetsConfigView"},
        {WidgetId::ActiveItems, "items", "Widget.ActiveItems.Name", "Widget.ActiveItems.Description",
            MakeWidget<Widgets::ActiveItems>},
    };
}

}  // namespace

Feature PlanetFeature() {
    using enum PanelEnum;
    Feature feature{.Bind = Bind,
        .Panels = {
            {Game_HomePlanet_Overview_HomeWorld, "HomeWorldView", {"home", "BottomPanel.Home", ButtonType::MENU_HOME},
                DisplayOption::Development},
            {Game_HomePlanet_Overview_ResourceConstruction, "ResourceConstructionView",
                {"building.metalMine", "BottomPanel.Resources", ButtonType::MENU_RESOURCES},
                DisplayOption::Development},
            {Game_HomePlanet_Overview_FacilityConstruction, "ResourceConstructionView",
                {"facilities", "BottomPanel.Facilities", ButtonType::MENU_FACILITIES}, DisplayOption::Development},
            {Game_HomePlanet_Overview_Research, "ResourceConstructionView",
                {"research", "BottomPanel.Research", ButtonType::MENU_RESEARCH}, DisplayOption::Development},
            {Game_HomePlanet_Overview_Shipyard, "ResourceConstructionView",
                {"building.shipyard", "BottomPanel.Shipyard", ButtonType::MENU_SHIPYARD}, DisplayOption::Development},
            {Game_HomePlanet_Overview_Defenses, "ResourceConstructionView",
                {"defense.rocketLauncher", "BottomPanel.Defense", ButtonType::MENU_DEFENSE},
                DisplayOption::Development},
            {Game_HomePlanet_Overview_Lifeforms_ResourceConstruction, "ResourceConstructionView",
                {"lifeforms", "BottomPanel.Lifeforms", ButtonType::MENU_LIFEFORMS}, DisplayOption::Development},
            {Game_HomePlanet_Technology_Overview, "TechnologyBookOverviewView",
                {"techtree", "PlanetOverview.SideBar.Technology", ButtonType::SIDE_TECHNOLOGY}},
            {Game_HomePlanet_Technology_Group, "TechnologyBookGroupView"},
            {Game_HomePlanet_Technology_Detail, "TechnologyBookDetailView"},
            {Game_Planets, "PlanetsView", {"planet", "Planets.Title"}, DisplayOption::Base},
        }};
    feature.Widgets = AllWidgets();
    return feature;
}

}  // namespace zorna
