#pragma once

#include "api/endpoints/Endpoints.h"

namespace zorna {

enum class SpaceObjectType : std::uint8_t;
enum class UniverseSearchTypes;

struct Coordinate;

/// The galaxy, what can be done from afar, and the search through the universe.
class GalaxyEndpoints : Endpoints {
public:
    using Endpoints::Endpoints;

    /// Where it is not free, a look costs a little deuterium each time.
    ApiTask PostGalaxyViewAsync(std::int64_t galaxy, std::int64_t system, bool isFree, std::stop_token ct);
    ApiTask PostSystemPhalanxAsync(std::int64_t galaxy, std::int64_t system, std::stop_token ct);
    ApiTask PostPlanetPhalanxAsync(std::int64_t galaxy, std::int64_t system, std::int64_t position,
        SpaceObjectType spaceObjectType, std::stop_token ct);
    ApiTask GetMissileAttackCheckAsync(const Coordinate& coordinate, SpaceObjectType type, std::stop_token ct);
    ApiTask PostRelocatePlanetAsync(const Coordinate& toLocation, std::stop_token ct);
    ApiTask DeleteCancelRelocatePlanetAsync(std::int64_t spaceObjectId, std::stop_token ct);
    ApiTask SearchUniverse(UniverseSearchTypes searchType, const std::string& searchTerm, std::int32_t pages,
        std::int32_t limit, std::stop_token ct);
    ApiTask SearchPlayer(const std::string& searchTerm, std::int32_t pages, std::int32_t limit, std::stop_token ct);
    ApiTask SearchAlliance(const std::string& searchTerm, std::int32_t pages, std::int32_t limit, std::stop_token ct);
    ApiTask SearchSpaceObject(
        const std::string& searchTerm, std::int32_t pages, std::int32_t limit, std::stop_token ct);
};

}  // namespace zorna
