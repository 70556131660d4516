#pragma once

#include <string_view>

#include "practice/game/planets/Orders.h"

namespace zorna::practice {

struct World;

/// What somebody would like to be done on a planet: another level of a technology, more units, or a level torn down.
struct Plan {
    const World& In;
    const Planet& On;
    const Technology& What;
    bool IsDemolition = false;
    std::int64_t Units = 1;

    /// The level that the plan would build after all that are ordered, or tear down.
    std::int64_t Level() const;
    Amounts Price() const;
    /// The part of the price that the planet lacks.
    Amounts Missing() const;
    std::chrono::seconds Duration() const;
};

/// How long a planet takes for a level or a unit of this price, with what the player's class and the people of the
/// planet take off.
std::chrono::seconds TimeFor(
    const World& world, const Planet& planet, const Technology& technology, const Amounts& price);

/// Why a plan cannot be carried out: as an option tells it, and as an order is refused.
struct Obstacle {
    std::string_view Reason;
    std::string_view ErrorType;

    bool operator==(const Obstacle&) const = default;
};
inline constexpr Obstacle kVacation{"VacationModeActive", "VACATION_MODE"};
inline constexpr Obstacle kMissingResources{"MissingResources", "MISSING_RESOURCES"};
inline constexpr Obstacle kQueueFull{"QueueFull", "QUEUE_FULL"};

/// What stands against a plan, the weightiest first.
std::vector<Obstacle> ObstaclesTo(const Plan& plan);

/// Whether all technologies are there that the plan needs.
bool HasPrerequisites(const Plan& plan);

/// By how many percent ion technology makes demolitions cheaper.
std::int64_t DemolitionDiscount(const PlanetState& planets);

/// How many fields a planet has, with all that has been made ready to be built on.
std::int64_t FieldsOf(const Planet& planet);
std::int64_t UsedFields(const Planet& planet);
/// How many fields the planet needs, with all that is ordered.
std::int64_t ClaimedFields(const Planet& planet);

/// Whether the planet has the Mechas' yard, which works beside the usual one.
bool HasSecondShipyard(const Planet& planet);

}  // namespace zorna::practice
