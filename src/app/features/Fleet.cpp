#include "app/features/Features.h"

#include "core/container/Container.h"
#include "core/signals/SignalBus.h"
#include "fleet/controllers/FleetController.h"
#include "fleet/controllers/JumpGateController.h"
#include "fleet/controllers/UnionController.h"
#include "fleet/controllers/WreckFieldController.h"
#include "fleet/models/FleetModel.h"
#include "fleet/models/FleetPresetsModel.h"
#include "fleet/models/JumpGateModel.h"
#include "fleet/models/SendFleetViewModel.h"
#include "fleet/models/UnionModel.h"

namespace zorna {
namespace {

void Bind(Container& services) {
    services.Bind<FleetController>();
    services.Bind<FleetModel>();
    services.Bind<FleetPresetsModel>();
    services.Bind<SendFleetViewModel>();
    services.Bind<UnionModel>();
    services.Bind<UnionController>();
    services.Bind<WreckFieldController>();
    services.Bind<JumpGateModel>();
    services.Bind<JumpGateController>().NonLazy();
}

}  // namespace

Feature FleetFeature() {
    using enum PanelEnum;
    return {.Bind = Bind,
        .Panels = {
            {Game_HomePlanet_Overview_SendFleet, "ForthcomingView",
                {"fleet", "BottomPanel.Fleet", ButtonType::MENU_FLEET}, DisplayOption::Base},
        }};
}

}  // namespace zorna
