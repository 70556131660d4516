#pragma once

#include "practice/game/galaxy/Place.h"

namespace zorna::practice {

struct Planet;
struct World;

/// Why a planet cannot move to a place: as the galaxy tells it, and as a move is refused.
struct RelocationObstacle {
    const char* Reason;
    const char* ErrorType;
};
/// Why a planet cannot move there; null when it can.
const RelocationObstacle* ObstacleToRelocation(const World& world, const Planet& planet, const Place& to);

/// The price of a move in dark matter; the first one is free.
std::int64_t PriceOfRelocation(const World& world);

/// Moves the planets whose time has come. If something holds one back, its player is told.
void TendRelocations(World& world);

}  // namespace zorna::practice
