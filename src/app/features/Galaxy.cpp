#include "app/features/Features.h"

#include "account/controllers/SettingsController.h"
#include "account/models/SettingsModel.h"
#include "api/endpoints/ZornaApiService.h"
#include "app/connections/GalaxyWindow.h"
#include "core/container/Container.h"
#include "core/storage/IPreferences.h"
#include "core/time/CancellationTokenFactory.h"
#include "fleet/models/FleetModel.h"
#include "fleet/models/SendFleetViewModel.h"
#include "galaxy/controllers/GalaxyController.h"
#include "galaxy/controllers/SearchController.h"
#include "galaxy/controllers/SystemBrowser.h"
#include "galaxy/models/GalaxyModel.h"
#include "galaxy/models/GalaxyViewModel.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/TechnologyModel.h"
#include "player/models/PlayerModel.h"
#include "shell/dialogs/INavigation.h"

namespace zorna {
namespace {

void Bind(Container& services) {
    services.Bind<GalaxyModel>();
    services.Bind<GalaxyViewModel>();
    services.Bind<GalaxyController>();
    services.Bind<SystemBrowser>();
    services.Bind<SearchController>();
    services.Bind<GalaxyWindow>().As<IGalaxyWindow>().NonLazy();
}

}  // namespace

Feature GalaxyFeature() {
    using enum PanelEnum;
    return {.Bind = Bind,
        .Panels = {
            {Game_GalaxyOverview_Overview, "ForthcomingView",
                {"galaxy", "GalaxyOverview.Galaxy", ButtonType::MENU_GALAXY}},
        }};
}

}  // namespace zorna
