#pragma once

#include "practice/game/fleets/Flight.h"

namespace zorna::practice {

struct World;

/// Called when a leg of a fleet has ended: it does what it came for, turns back or is home. False when it is no longer
/// under way.
bool Continue(World& world, Flight& flight);

}  // namespace zorna::practice
