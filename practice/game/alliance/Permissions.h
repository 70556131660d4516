#pragma once

#include <string>
#include <vector>

#include "practice/game/Alliances.h"

namespace zorna::practice {

struct Alliance;

/// In the order in which they travel.
const std::vector<std::string>& AllPermissions();

/// The alliance of the player whose turn it is.
struct OwnAlliance {
    std::int64_t Id;
    Alliance& Named;
    AllianceHouse& House;
    const AllianceRank& Rank;
};

/// Refuses who is in none.
OwnAlliance RequireAlliance(World& world);
/// Refuses also who has not this right.
OwnAlliance RequirePermission(World& world, const std::string& permission);

}  // namespace zorna::practice
