#pragma once

#include "practice/game/fleets/Flight.h"

namespace zorna::practice {

struct World;

/// The legs of all fleets that concern the player, as they travel; the one that ends first comes first.
Json OperationsOf(World& world);

/// The leg under way, as a phalanx sees it.
Json PresentLegOf(World& world, const Flight& flight);

/// "friendly", "neutral" or "hostile", from where the player stands.
std::string SideOf(const World& world, const Flight& flight);

}  // namespace zorna::practice
