#pragma once

#include "practice/game/fleets/Flight.h"

namespace zorna::practice {

struct World;

/// What a fleet finds in deep space; it may be less than it lost.
void Explore(World& world, Flight& flight);

/// What a search for lifeforms finds.
void Discover(World& world, Flight& flight);

/// As the player's record has one that he has only just met.
Json NewLifeform(int id);

}  // namespace zorna::practice
