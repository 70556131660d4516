#include "api/endpoints/PlanetEndpoints.h"

#include "api/endpoints/Path.h"
#include "api/requests/JsonBodies.h"
#include "core/collections/Texts.h"

namespace zorna {

ApiTask PlanetEndpoints::GetCurrentPlanetAsync(std::stop_token ct) {
    return Get("player/me/spaceObject/current", std::move(ct));
}

ApiTask PlanetEndpoints::PatchPlayerMeSpaceObjectCurrent(RequestBody payload, std::stop_token ct) {
    return Patch("player/me/spaceObject/current", std::move(payload), std::move(ct));
}

ApiTask PlanetEndpoints::PatchPlayerMeSpaceObject(std::int64_t spaceObjectId, RequestBody payload, std::stop_token ct) {
    return Patch(Path("player/me/spaceObject/{}", spaceObjectId), std::move(payload), std::move(ct), Purpose::Set);
}

ApiTask PlanetEndpoints::DeletePlanetAsync(std::int64_t planetId, std::stop_token ct) {
    return Delete(Path("player/me/spaceObject/{}", planetId), std::move(ct));
}

ApiTask PlanetEndpoints::GetResources(std::int64_t spaceObjectId, std::stop_token ct) {
    return Get(Path("player/me/spaceObject/{}/resources", spaceObjectId), std::move(ct));
}

ApiTask PlanetEndpoints::PatchResourceSettingsAsync(
    std::int64_t technologyId, std::int64_t workload, std::stop_token ct) {
    return Patch(Path("player/me/spaceObject/current/technology/{}/workload", technologyId),
        JsonObject{{"techId", technologyId}, {"workload", workload}}, std::move(ct));
}

ApiTask PlanetEndpoints::GetSpaceObjectTechnologies(
    std::int64_t spaceObjectId, const std::string& type, const std::string& subType, std::stop_token ct) {
    std::vector<std::pair<std::string, std::string>> query;
    if (!IsBlank(type)) {
        query.emplace_back("type", type);
        if (!IsBlank(subType)) {
            query.emplace_back("subType", subType);
        }
    }
    return Get(
        Path("player/me/spaceObject/{}/technologies/minimal", spaceObjectId) + ToUrlParams(query), std::move(ct));
}

ApiTask PlanetEndpoints::GetSpaceObjectTechnology(
    std::int64_t spaceObjectId, std::int64_t technologyId, std::stop_token ct) {
    return Get(Path("player/me/spaceObject/{}/technology/{}", spaceObjectId, technologyId), std::move(ct));
}

ApiTask PlanetEndpoints::GetCostForTechnologyUpgradeAsync(std::int64_t technologyId, std::stop_token ct) {
    return Get(Path("player/me/spaceObject/current/technology/{}/purchase", technologyId), std::move(ct));
}

ApiTask PlanetEndpoints::GetTechnologyLevelsAsync(
    std::int64_t technologyId, std::int32_t limit, std::int32_t offset, std::stop_token ct) {
    return Get(
        Path("player/me/spaceObject/current/technology/{}/levels?limit={}&offset={}", technologyId, limit, offset),
        std::move(ct));
}

ApiTask PlanetEndpoints::GetTechnologyBonuses(std::int64_t technologyId, std::stop_token ct) {
    return Get(Path("player/me/spaceObject/current/technology/{}/bonuses", technologyId), std::move(ct));
}

ApiTask PlanetEndpoints::GetCombatTechnologies(std::stop_token ct) {
    return Get("player/me/spaceObject/current/technologies/combatDetails", std::move(ct));
}

}  // namespace zorna
