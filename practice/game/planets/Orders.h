#pragma once

#include "core/enums/Technologies.h"
#include "practice/game/Planets.h"
#include "practice/game/staticdata/Technologies.h"

namespace zorna::practice {

/// The technology with this id; refuses one that there is not.
const Technology& TechnologyOf(std::int64_t id);

/// Ships, defences and missiles have no levels.
inline bool IsUnit(const Technology& technology) {
    return technology.Type == "ship" || technology.Type == "defense" || technology.Type == "missile";
}

inline constexpr const char* kQueues[] = {
    "construction", "production", "productionextended", "research", "lifeformConstruction", "lifeformResearch"};

/// The queue that the orders of a technology go to.
const char* QueueFor(const Technology& technology, bool isSecondShipyard = false);

/// Sets the times of a queue, in which each order begins where the one before ends.
void Schedule(Queue& queue, Moment now);

std::int64_t FinishedUnits(const Order& order, Moment now);

/// Gives the planet what has been finished of an order until now.
void Deliver(PlanetState& planets, Order& order, Moment now);

/// Gives the planet levels or units without an order, and the ground on which they stand. What is being built there
/// comes on top.
void Give(World& world, Planet& planet, int technology, std::int64_t amount);

/// The price of accelerating an order that is under way. Most can be halved once and then finished.
std::int64_t AccelerationPrice(const Order& order);

}  // namespace zorna::practice
