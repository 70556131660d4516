#include "api/endpoints/ZornaApiService.h"

#include "api/endpoints/INetworkModel.h"

namespace zorna {

ZornaApiService::ZornaApiService(
    INetworkModel& networkModel, IConfigurationProvider& configurationProvider, IAsyncClient& client)
    : AllianceEndpoints(client)
    , BuildListEndpoints(client)
    , EventEndpoints(client)
    , FleetEndpoints(client)
    , GalaxyEndpoints(client)
    , LifeformEndpoints(client)
    , MerchantEndpoints(client)
    , MessageEndpoints(client)
    , PlanetEndpoints(client)
    , PlayerEndpoints(client)
    , ProfileEndpoints(client)
    , ShopEndpoints(client)
    , SocialEndpoints(client)
    , SystemEndpoints(configurationProvider, client) {
    networkModel.BaseUrl()
        .Subscribe([&client](const std::string& address) { client.SetBaseUrl(address); })
        .AddTo(m_lifetime);
}

}  // namespace zorna
