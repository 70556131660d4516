#pragma once

#include "practice/game/fleets/Flight.h"

namespace zorna::practice {

struct World;

/// Sends what a request asks for: one fleet as the player has put it together, or what one tap sends.
std::vector<Flight> Send(World& world, const Json& wanted);

/// How long missiles fly from the current planet.
std::chrono::seconds MissileWay(const World& world, const Place& to);
/// How many systems far missiles fly.
std::int64_t MissileRange(const World& world);

/// Why lifeforms cannot be searched for at a place now.
struct DiscoveryObstacle {
    const char* Reason;
    const char* ErrorType;
};
/// Why lifeforms cannot be searched for there; null when they can.
const DiscoveryObstacle* ObstacleToDiscovery(const World& world, const Place& at);

/// What each search costs.
const Amounts& PriceOfDiscovery();

}  // namespace zorna::practice
