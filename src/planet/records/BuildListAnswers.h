#pragma once

#include "api/records/spaceobjects/Resource.h"
#include "api/records/spaceobjects/WorldFacts.h"
#include "planet/records/BuildList.h"
#include "planet/records/PlanetTechnology.h"
#include "planet/records/PlayerResource.h"

namespace zorna {

/// The planet after a command.
struct CurrentSpaceObjectResponse {
    std::vector<Resource> Resources;
    BuildList BuildLists;
    std::vector<PlanetTechnology> Technologies;
    std::optional<zorna::Fields> Fields;
    bool operator==(const CurrentSpaceObjectResponse&) const = default;
};
template <>
const RecordTable& Wire<CurrentSpaceObjectResponse>();

/// The player after a command.
struct PlayerResponse {
    std::vector<PlayerResource> Resources;
    bool operator==(const PlayerResponse&) const = default;
};
template <>
const RecordTable& Wire<PlayerResponse>();

/// What every command that changes a queue brings back.
struct BuildListSuccessResponse {
    CurrentSpaceObjectResponse CurrentSpaceObject;
    PlayerResponse Player;
    bool operator==(const BuildListSuccessResponse&) const = default;
};
template <>
const RecordTable& Wire<BuildListSuccessResponse>();

}  // namespace zorna
