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
/// Null when nothing is in the way.
const RelocationObstacle* ObstacleToRelocation(const World& world, const Planet& planet, const Place& to);

/// In dark matter; the first move is free.
std::int64_t PriceOfRelocation(const World& world);

/// Planets whose time has come move, if nothing holds them back; others are told what does.
void TendRelocations(World& world);

}  // namespace zorna::practice
