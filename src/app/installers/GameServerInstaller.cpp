#include "account/controllers/GameController.h"
#include "account/controllers/UserController.h"
#include "account/models/JoinedServer.h"
#include "api/endpoints/ZornaApiService.h"
#include "api/requests/RequestCollection.h"
#include "api/staticdata/StaticData.h"
#include "api/staticdata/StaticEndpointController.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "api/transport/Clients.h"
#include "app/installers/Installers.h"
#include "core/container/Container.h"
#include "core/time/ServerTimeProvider.h"

namespace zorna {

void InstallGameServer(Container& services) {
    services.Bind<ServerTimeProvider>().As<ITimeProvider>();
    services.Bind<GameClient>().As<IAsyncClient>();
    services.Bind<RequestCollection>([](GameClient& client) {
        auto requests = std::make_shared<RequestCollection>();
        client.InvalidateOnWrites(*requests);
        return requests;
    });
    services.Bind<ZornaApiService>()
        .As<AllianceEndpoints, BuildListEndpoints, EventEndpoints, FleetEndpoints, GalaxyEndpoints, LifeformEndpoints,
            MerchantEndpoints, MessageEndpoints, PlanetEndpoints, PlayerEndpoints, ProfileEndpoints, ShopEndpoints,
            SocialEndpoints, SystemEndpoints>()
        .NonLazy();
    services.Bind<GameModel>();
    services.Bind<GameController>().NonLazy();
    services.Bind<JoinedServer>().As<IJoinedServer>();
    services.Bind<GameCacheManager>();
    services.Bind<StaticData>().NonLazy();
    services.Bind<StaticSettingsModel>();
    services.Bind<StaticEndpointController>();
}

}  // namespace zorna
