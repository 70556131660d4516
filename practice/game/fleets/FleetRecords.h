#pragma once

#include "practice/game/fleets/Flight.h"

namespace zorna::practice {

struct World;

/// The legs of all fleets that concern the player, as they travel; the one that ends first comes first.
Json OperationsOf(World& world);

/// The leg under way, as a phalanx sees it.
Json PresentLegOf(World& world, const Flight& flight);

/// How a fleet stands to the player: "friendly", "neutral" or "hostile".
std::string SideOf(const World& world, const Flight& flight);

}  // namespace zorna::practice
