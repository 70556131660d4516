#pragma once

#include <string>
#include <vector>

#include "practice/game/Alliances.h"

namespace zorna::practice {

struct Alliance;

/// All permissions, in the order in which they travel.
const std::vector<std::string>& AllPermissions();

/// The alliance of the player whose turn it is.
struct OwnAlliance {
    std::int64_t Id;
    Alliance& Named;
    AllianceHouse& House;
    const AllianceRank& Rank;
};

/// Refuses a player who is in no alliance.
OwnAlliance RequireAlliance(World& world);
/// Refuses also a player whose rank does not have this permission.
OwnAlliance RequirePermission(World& world, const std::string& permission);

}  // namespace zorna::practice
