#pragma once

#include "api/requests/Controller.h"

namespace zorna {

class PlanetEndpoints;
class PlayerModel;
class ResourcesModel;
struct ResourcesResponse;

/// Brings the amounts of a planet's resources alone, which is quick.
class ResourceController final : public Controller {
public:
    ResourceController(
        ICancellationTokenFactory& tokens, PlanetEndpoints& api, const PlayerModel& player, ResourcesModel& resources)
        : Controller(tokens)
        , m_api(api)
        , m_player(player)
        , m_resources(resources) {}

    /// Reads the resources of the current planet into the model. Only the last call's answer is kept.
    Observable<ResourcesResponse> UpdateResources();
    Observable<ResourcesResponse> UpdateResources(std::int64_t spaceObjectId);

private:
    PlanetEndpoints& m_api;
    const PlayerModel& m_player;
    ResourcesModel& m_resources;
    Subscription m_keeping;
};

}  // namespace zorna
