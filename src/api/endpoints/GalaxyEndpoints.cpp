#include "api/endpoints/GalaxyEndpoints.h"

#include "api/endpoints/Path.h"
#include "api/requests/JsonBodies.h"
#include "core/enums/Galaxy.h"
#include "core/enums/SpaceObjects.h"

namespace zorna {

ApiTask GalaxyEndpoints::PostGalaxyViewAsync(
    std::int64_t galaxy, std::int64_t system, bool isFree, std::stop_token ct) {
    return Post(
        Path("galaxy/{}/system/{}", galaxy, system), {}, std::move(ct), isFree ? Purpose::Ask : Purpose::AskOnce);
}

ApiTask GalaxyEndpoints::PostSystemPhalanxAsync(std::int64_t galaxy, std::int64_t system, std::stop_token ct) {
    return PostHere(Path("galaxy/{}/system/{}/phalanx", galaxy, system), {}, std::move(ct));
}

ApiTask GalaxyEndpoints::PostPlanetPhalanxAsync(std::int64_t galaxy, std::int64_t system, std::int64_t position,
    SpaceObjectType spaceObjectType, std::stop_token ct) {
    return PostHere(PathTo({galaxy, system, position}, spaceObjectType, "phalanx"), {}, std::move(ct));
}

ApiTask GalaxyEndpoints::GetMissileAttackCheckAsync(
    const Coordinate& coordinate, SpaceObjectType type, std::stop_token ct) {
    return Get(PathTo(coordinate, type, "missileAttack"), std::move(ct));
}

ApiTask GalaxyEndpoints::PostRelocatePlanetAsync(const Coordinate& toLocation, std::stop_token ct) {
    return Post("player/me/spaceObject/current/relocation", JsonObject{{"targetCoordinates", toLocation}},
        std::move(ct), Purpose::Deal);
}

ApiTask GalaxyEndpoints::DeleteCancelRelocatePlanetAsync(std::int64_t spaceObjectId, std::stop_token ct) {
    return Delete(Path("player/me/spaceObject/{}/relocation", spaceObjectId), std::move(ct));
}

ApiTask GalaxyEndpoints::SearchUniverse(UniverseSearchTypes searchType, const std::string& searchTerm,
    std::int32_t pages, std::int32_t limit, std::stop_token ct) {
    return Get(Path("{}?search={}&page={}&limit={}", searchType, searchTerm, pages, limit), std::move(ct));
}

ApiTask GalaxyEndpoints::SearchPlayer(
    const std::string& searchTerm, std::int32_t pages, std::int32_t limit, std::stop_token ct) {
    return SearchUniverse(UniverseSearchTypes::Player, searchTerm, pages, limit, std::move(ct));
}

ApiTask GalaxyEndpoints::SearchAlliance(
    const std::string& searchTerm, std::int32_t pages, std::int32_t limit, std::stop_token ct) {
    return SearchUniverse(UniverseSearchTypes::Alliances, searchTerm, pages, limit, std::move(ct));
}

ApiTask GalaxyEndpoints::SearchSpaceObject(
    const std::string& searchTerm, std::int32_t pages, std::int32_t limit, std::stop_token ct) {
    return SearchUniverse(UniverseSearchTypes::SpaceObject, searchTerm, pages, limit, std::move(ct));
}

}  // namespace zorna
