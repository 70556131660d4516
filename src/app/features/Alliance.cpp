#include "alliance/controllers/AllianceController.h"
#include "alliance/models/AllianceModel.h"
#include "alliance/screens/AllianceActions.h"
#include "app/connections/AllianceWindow.h"
#include "app/features/Features.h"
#include "core/container/Container.h"
#include "core/enums/panels/AlliancePanels.h"
#include "player/controllers/PlayerController.h"

namespace zorna {
namespace {

void Bind(Container& services) {
    services.Bind<AllianceModel>();
    services.Bind<AllianceController>();
    services.Bind<AllianceActions>();
    services.Bind<AllianceWindow>().As<IAllianceWindow>().NonLazy();
}

}  // namespace

Feature AllianceFeature() {
    return {.Bind = Bind,
        .Panels = {
            {Game_Alliance, "AlliancePanelView", {"alliance", "BottomPanel.Alliance", ButtonType::MENU_ALLIANCE},
                DisplayOption::Development},
        }};
}

}  // namespace zorna
