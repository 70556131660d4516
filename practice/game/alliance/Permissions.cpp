#include "practice/game/alliance/Permissions.h"

#include <algorithm>

#include "practice/World.h"

namespace zorna::practice {

OwnAlliance RequireAlliance(World& world) {
    const std::int64_t id = AllianceIdOf(world, world.Player.Id());
    const auto named = std::ranges::find(world.Galaxy.Alliances, id, &Alliance::Id);
    if (id == 0 || named == world.Galaxy.Alliances.end()) {
        throw Refusal{409, {"PLAYER_NOT_IN_ALLIANCE"}};
    }
    AllianceHouse& house = HouseOf(world, id);
    return {id, *named, house, house.Of(world.Player.Id())};
}

OwnAlliance RequirePermission(World& world, const std::string& permission) {
    const OwnAlliance own = RequireAlliance(world);
    if (!own.Rank.Allows(permission)) {
        throw Refusal{
            403, {"ALLIANCE_PERMISSIONS_INSUFFICIENT"}, {{"requiredPermissions", {{{"permission", {permission}}}}}}};
    }
    return own;
}

}  // namespace zorna::practice
