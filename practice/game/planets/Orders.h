#pragma once

#include "core/enums/Technologies.h"
#include "practice/game/Planets.h"
#include "practice/game/staticdata/Technologies.h"

namespace zorna::practice {

/// Refuses an id that there is not.
const Technology& TechnologyOf(std::int64_t id);

/// Ships, defences and missiles have no levels.
inline bool IsUnit(const Technology& technology) {
    return technology.Type == "ship" || technology.Type == "defense" || technology.Type == "missile";
}

inline constexpr const char* kQueues[] = {
    "construction", "production", "productionextended", "research", "lifeformConstruction", "lifeformResearch"};

/// The queue that the orders of a technology go to.
const char* QueueFor(const Technology& technology, bool isSecondShipyard = false);

/// One order begins where the one before ends.
void Schedule(Queue& queue, Moment now);

std::int64_t FinishedUnits(const Order& order, Moment now);

/// Gives what has been finished until now to the planet.
void Deliver(PlanetState& planets, Order& order, Moment now);

/// Of an order that is under way; most of them can be halved once and then finished.
std::int64_t AccelerationPrice(const Order& order);

}  // namespace zorna::practice
