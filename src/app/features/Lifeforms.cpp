#include "app/features/Features.h"
#include "core/container/Container.h"
#include "core/enums/panels/LifeformsPanels.h"
#include "lifeforms/controllers/LifeformController.h"
#include "lifeforms/models/LifeformsModel.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"
#include "player/controllers/PlayerController.h"

namespace zorna {
namespace {

void Bind(Container& services) {
    services.Bind<LifeformsModel>();
    services.Bind<LifeformController>();
}

}  // namespace

Feature LifeformsFeature() {
    return {.Bind = Bind,
        .Panels = {
            {Game_HomePlanet_Overview_Lifeforms, "LifeformOverviewView", {"lifeforms", "BottomPanel.Lifeforms"},
                DisplayOption::Development},
            {Game_HomePlanet_Overview_Lifeforms_Techtree, "TechtreeView",
                {"lifeform_discovery_flat", "BottomPanel.LifeformResearch", ButtonType::MENU_LF_RESEARCH},
                DisplayOption::Development},
        }};
}

}  // namespace zorna
