#include "app/features/Features.h"

#include "account/models/SettingsModel.h"
#include "app/connections/Expeditions.h"
#include "app/connections/GalaxyWindow.h"
#include "core/container/Container.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/panels/GalaxyPanels.h"
#include "fleet/controllers/FleetController.h"
#include "galaxy/controllers/GalaxyController.h"
#include "galaxy/controllers/SearchController.h"
#include "galaxy/controllers/SystemBrowser.h"
#include "galaxy/models/GalaxyModel.h"
#include "galaxy/models/GalaxyViewModel.h"
#include "galaxy/screens/actions/GalaxyMissions.h"
#include "galaxy/screens/actions/RelocationHelper.h"
#include "galaxy/screens/slot/SlotPages.h"
#include "galaxy/screens/system/SlotFaces.h"
#include "planet/controllers/PlanetController.h"
#include "shell/dialogs/INavigation.h"
#include "ui/navigation/toasts/ToolTipController.h"
#include "ui/people/PeopleActions.h"
#include "ui/people/Strangers.h"

namespace zorna {
namespace {

void Bind(Container& services) {
    services.Bind<GalaxyModel>();
    services.Bind<GalaxyViewModel>();
    services.Bind<GalaxyController>();
    services.Bind<SystemBrowser>();
    services.Bind<SearchController>();
    services.Bind<GalaxyMissions>();
    services.Bind<RelocationHelper>();
    services.Bind<PeopleActions>();
    services.Bind<Strangers>();
    services.Bind<Expeditions>().As<IExpeditions>();
    services.Bind<SlotPages>();
    services.Bind<SlotFaces>();
    services.Bind<GalaxyWindow>().As<IGalaxyWindow>().NonLazy();
}

}  // namespace

Feature GalaxyFeature() {
    using enum PanelEnum;
    return {.Bind = Bind,
        .Panels = {
            {Game_GalaxyOverview_Overview, "GalaxyPanelView",
                {"galaxy", "GalaxyOverview.Galaxy", ButtonType::MENU_GALAXY}, DisplayOption::Development},
            {Game_SearchUniverse, "UniverseSearchPanelView", {"search", "Generic.Search"}},
        }};
}

}  // namespace zorna
