#include "account/controllers/SettingsController.h"
#include "account/models/SettingsModel.h"
#include "account/models/UserModel.h"
#include "api/requests/RequestCollection.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "app/connections/GameFacts.h"
#include "app/installers/Installers.h"
#include "core/container/Container.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/storage/IPreferences.h"
#include "core/time/ITimeProvider.h"
#include "forthcoming/Controllers.h"
#include "forthcoming/Fleets.h"
#include "forthcoming/Models.h"
#include "planet/models/IResourcesModel.h"
#include "player/controllers/PlayerController.h"
#include "player/models/PlayerModel.h"
#include "shell/analytics/IEventTrackingProvider.h"
#include "shell/analytics/UiSettingTracker.h"
#include "shell/connectivity/INetworkProvider.h"
#include "shell/dialogs/INavigation.h"
#include "shell/dialogs/IQuestions.h"

namespace zorna {

void InstallGameFeatures(Container& services) {
    services.Bind<SettingsModel>().As<IUiSettings>();
    services.Bind<SettingsController>();
    services
        .Bind<UiSettingTracker>([](IEventTrackingProvider& events, IPreferences& preferences, const ITimeProvider& time,
                                    SettingsModel& settings) {
            return std::make_shared<UiSettingTracker>(events, preferences, time, settings.ShowLinearMenu());
        })
        .NonLazy();
    services.Bind<PlayerModel>();
    services.Bind<GameFacts>().NonLazy();
    services.Bind<PlayerController>();

    services.Bind<AchievementsModel>().As<IAchievementsModel>();
    services.Bind<AllianceModel>().As<IAllianceModel>();
    services.Bind<ItemModel>().As<IItemModel>();
    services.Bind<TutorialModel>().As<ITutorialModel>();
    services.Bind<FleetController>();
    services.Bind<FleetModel>();
    services.Bind<UnionModel>();
    services.Bind<MessageController>();
    services.Bind<PlayerProfileController>();
    services.Bind<EventsController>();
    services.Bind<StoreController>();
    services.Bind<TutorialController>();
}

}  // namespace zorna
