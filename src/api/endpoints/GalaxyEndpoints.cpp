#include "api/endpoints/Path.h"
#include "api/endpoints/ZornaApiService.h"
#include "api/requests/JsonBodies.h"
#include "core/enums/Galaxy.h"
#include "core/enums/SpaceObjects.h"

namespace zorna {

ApiTask ZornaApiService::PostGalaxyViewAsync(std::int64_t galaxy, std::int64_t system, std::stop_token ct) {
    return Post(Path("galaxy/{}/system/{}", galaxy, system), {}, std::move(ct), Purpose::AskOnce);
}

ApiTask ZornaApiService::PostSystemPhalanxAsync(std::int64_t galaxy, std::int64_t system, std::stop_token ct) {
    return Post(Path("galaxy/{}/system/{}/phalanx", galaxy, system), {}, std::move(ct), Purpose::DoHere);
}

ApiTask ZornaApiService::PostPlanetPhalanxAsync(std::int64_t galaxy, std::int64_t system, std::int64_t position,
    SpaceObjectType spaceObjectType, std::stop_token ct) {
    return Post(PathTo({galaxy, system, position}, spaceObjectType, "phalanx"), {}, std::move(ct), Purpose::DoHere);
}

ApiTask ZornaApiService::GetMissileAttackCheckAsync(
    const Coordinate& coordinate, SpaceObjectType type, std::stop_token ct) {
    return Get(PathTo(coordinate, type, "missileAttack"), std::move(ct));
}

ApiTask ZornaApiService::PostRelocatePlanetAsync(const Coordinate& toLocation, std::stop_token ct) {
    return Post(
        "player/me/spaceObject/current/relocation", JsonObject{{"targetCoordinates", toLocation}}, std::move(ct));
}

ApiTask ZornaApiService::DeleteCancelRelocatePlanetAsync(std::int64_t spaceObjectId, std::stop_token ct) {
    return Delete(Path("player/me/spaceObject/{}/relocation", spaceObjectId), std::move(ct));
}

ApiTask ZornaApiService::SearchUniverse(UniverseSearchTypes searchType, const std::string& searchTerm,
    std::int32_t pages, std::int32_t limit, std::stop_token ct) {
    return Get(Path("{}?search={}&page={}&limit={}", searchType, searchTerm, pages, limit), std::move(ct));
}

ApiTask ZornaApiService::SearchPlayer(
    const std::string& searchTerm, std::int32_t pages, std::int32_t limit, std::stop_token ct) {
    return SearchUniverse(UniverseSearchTypes::Player, searchTerm, pages, limit, std::move(ct));
}

ApiTask ZornaApiService::SearchAlliance(
    const std::string& searchTerm, std::int32_t pages, std::int32_t limit, std::stop_token ct) {
    return SearchUniverse(UniverseSearchTypes::Alliances, searchTerm, pages, limit, std::move(ct));
}

ApiTask ZornaApiService::SearchSpaceObject(
    const std::string& searchTerm, std::int32_t pages, std::int32_t limit, std::stop_token ct) {
    return SearchUniverse(UniverseSearchTypes::SpaceObject, searchTerm, pages, limit, std::move(ct));
}

}  // namespace zorna
