#include "account/models/UserModel.h"
#include "api/requests/RequestCollection.h"
#include "api/staticdata/StaticData.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "app/connections/ConstructionDialogs.h"
#include "app/installers/Installers.h"
#include "core/container/Container.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/signals/SignalBus.h"
#include "core/storage/IPreferences.h"
#include "forthcoming/Fleets.h"
#include "planet/controllers/BuildListController.h"
#include "planet/controllers/BuildListUpdater.h"
#include "planet/controllers/ConstructionManager.h"
#include "planet/controllers/PlanetController.h"
#include "planet/controllers/ResourceController.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/ResourceManager.h"
#include "planet/models/ResourcesModel.h"
#include "planet/models/TechnologyModel.h"
#include "player/controllers/PlayerController.h"
#include "player/models/PlayerModel.h"
#include "shell/analytics/IEventTrackingProvider.h"
#include "shell/connectivity/INetworkProvider.h"
#include "shell/dialogs/IQuestions.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {

void InstallPlanet(Container& services) {
    services.Bind<TechnologyModel>();
    services.Bind<PlanetModel>();
    services.Bind<ResourcesModel>().As<IResourcesModel>();
    services.Bind<ResourceManager>();
    services.Bind<PlanetController>();
    services.Bind<ResourceController>();
    services.Bind<BuildListController>().NonLazy();
    services.Bind<ConstructionDialogs>().As<IConstructionDialogs>();
    services.Bind<ConstructionManager>();
}

}  // namespace zorna
