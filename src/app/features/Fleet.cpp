#include "app/features/Features.h"

#include "core/container/Container.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/panels/FleetPanels.h"
#include "fleet/controllers/FleetController.h"
#include "fleet/controllers/JumpGateController.h"
#include "fleet/controllers/UnionController.h"
#include "fleet/controllers/WreckFieldController.h"
#include "fleet/models/FleetModel.h"
#include "fleet/models/FleetPresetsModel.h"
#include "fleet/models/JumpGateModel.h"
#include "fleet/models/SendFleetViewModel.h"
#include "fleet/models/UnionModel.h"
#include "fleet/screens/movements/FleetActions.h"
#include "fleet/screens/widgets/FleetWidgets.h"
#include "planet/controllers/PlanetController.h"
#include "player/controllers/PlayerController.h"
#include "player/models/PlayerModel.h"
#include "shell/dialogs/INavigation.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {
namespace {

void Bind(Container& services) {
    services.Bind<FleetController>();
    services.Bind<FleetModel>();
    services.Bind<FleetPresetsModel>();
    services.Bind<SendFleetViewModel>();
    services.Bind<UnionModel>();
    services.Bind<UnionController>().NonLazy();
    services.Bind<WreckFieldController>();
    services.Bind<JumpGateModel>();
    services.Bind<JumpGateController>().NonLazy();
    services.Bind<FleetActions>();
    services.Bind<OneTapFleets>();
    services.Bind<FleetWidget::Services>();
}

std::vector<WidgetData> AllWidgets() {
    return {
        {WidgetId::ActiveFleets, "active_fleets", "Widget.ActiveFleets.Name", "Widget.ActiveFleets.Description",
            MakeWidget<Widgets::ActiveFleets>},
        {WidgetId::FleetSave, "recall_fleet", "Widget.FleetSave.Name", "Widget.FleetSave.Description",
            MakeWidget<Widgets::FleetSave>, "FleetSaveConfigView"},
        {WidgetId::SendExpedition, "expedition_flat", "Widget.SendExpedition.Name", "Widget.SendExpedition.Description",
            MakeWidget<Widgets::SendExpedition>, "SendExpeditionConfigView", StaticOfficerType::Admiral},
    };
}

}  // namespace

Feature FleetFeature() {
    using enum PanelEnum;
    return {.Bind = Bind,
        .Panels =
            {
                {Game_HomePlanet_Overview_SendFleet, "FleetOverviewView",
                    {"fleet", "BottomPanel.Fleet", ButtonType::MENU_FLEET}, DisplayOption::Base},
                {Game_HomePlanet_SendFleet_ShipSelection, "SendFleetView"},
                {Game_HomePlanet_SendFleet_FleetPresets, "FleetPresetsView"},
                {Game_HomePlanet_SendFleet_FleetPresetsEdit, "FleetPresetsEditView"},
                {Game_JumpGate, "JumpGateView"},
            },
        .Widgets = AllWidgets()};
}

}  // namespace zorna
