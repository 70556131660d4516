#pragma once

#include "practice/game/fleets/Flight.h"

namespace zorna::practice {

struct World;

/// What happens to a fleet in deep space, which may find less than it loses.
void Explore(World& world, Flight& flight);

/// What a search for lifeforms finds.
void Discover(World& world, Flight& flight);

/// A lifeform as the player's record has it when he has only just met it.
Json NewLifeform(int id);

}  // namespace zorna::practice
