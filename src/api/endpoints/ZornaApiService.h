#pragma once

#include "api/endpoints/AllianceEndpoints.h"
#include "api/endpoints/BuildListEndpoints.h"
#include "api/endpoints/EventEndpoints.h"
#include "api/endpoints/FleetEndpoints.h"
#include "api/endpoints/GalaxyEndpoints.h"
#include "api/endpoints/LifeformEndpoints.h"
#include "api/endpoints/MerchantEndpoints.h"
#include "api/endpoints/MessageEndpoints.h"
#include "api/endpoints/PlanetEndpoints.h"
#include "api/endpoints/PlayerEndpoints.h"
#include "api/endpoints/ProfileEndpoints.h"
#include "api/endpoints/ShopEndpoints.h"
#include "api/endpoints/SocialEndpoints.h"
#include "api/endpoints/SystemEndpoints.h"
#include "core/streams/Subscription.h"

namespace zorna {

class INetworkModel;

/// Every endpoint of the game server, one method each, a header for each topic. A class takes only the topics that it
/// needs, so that a new endpoint compiles little. A new topic is one more base here, and stands in the list of
/// `app/installers/GameServerInstaller`.
class ZornaApiService final
    : public AllianceEndpoints,
      public BuildListEndpoints,
      public EventEndpoints,
      public FleetEndpoints,
      public GalaxyEndpoints,
      public LifeformEndpoints,
      public MerchantEndpoints,
      public MessageEndpoints,
      public PlanetEndpoints,
      public PlayerEndpoints,
      public ProfileEndpoints,
      public ShopEndpoints,
      public SocialEndpoints,
      public SystemEndpoints {
public:
    ZornaApiService(INetworkModel& networkModel, IConfigurationProvider& configurationProvider, IAsyncClient& client);

private:
    Lifetime m_lifetime;
};

}  // namespace zorna
