#pragma once

#include "api/endpoints/Endpoints.h"

namespace zorna {

/// Planets and moons, their resources and technologies.
class PlanetEndpoints : Endpoints {
public:
    using Endpoints::Endpoints;

    ApiTask GetCurrentPlanetAsync(std::stop_token ct);
    ApiTask PatchPlayerMeSpaceObjectCurrent(RequestBody payload, std::stop_token ct);
    ApiTask PatchPlayerMeSpaceObject(std::int64_t spaceObjectId, RequestBody payload, std::stop_token ct);
    ApiTask DeletePlanetAsync(std::int64_t planetId, std::stop_token ct);
    ApiTask GetResources(std::int64_t spaceObjectId, std::stop_token ct);
    ApiTask PatchResourceSettingsAsync(std::int64_t technologyId, std::int64_t workload, std::stop_token ct);
    ApiTask GetSpaceObjectTechnologies(
        std::int64_t spaceObjectId, const std::string& type, const std::string& subType, std::stop_token ct);
    ApiTask GetSpaceObjectTechnology(std::int64_t spaceObjectId, std::int64_t technologyId, std::stop_token ct);
    ApiTask GetCostForTechnologyUpgradeAsync(std::int64_t technologyId, std::stop_token ct);
    ApiTask GetTechnologyLevelsAsync(
        std::int64_t technologyId, std::int32_t limit, std::int32_t offset, std::stop_token ct);
    ApiTask GetTechnologyBonuses(std::int64_t technologyId, std::stop_token ct);
    ApiTask GetCombatTechnologies(std::stop_token ct);
};

}  // namespace zorna
