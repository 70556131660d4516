#pragma once

#include <chrono>
#include <cstdint>

#include "practice/game/galaxy/Place.h"

namespace zorna::practice {

struct World;

/// How long somebody has been away; zero while he is online.
std::chrono::minutes AwayFor(const World& world, std::int64_t playerId);
/// How long nobody has been active at a planet: its owner was at home until he went away, elsewhere mostly before.
std::chrono::minutes IdleAt(const World& world, const Spot& spot, std::int64_t owner);

}  // namespace zorna::practice
