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

    /// The level that would be built after all that are ordered, or torn down.
    std::int64_t Level() const;
    Amounts Price() const;
    /// What of the price is not there.
    Amounts Missing() const;
    /// With what the player's class and the people of the planet take off.
    std::chrono::seconds Duration() const;
};

/// Why a plan cannot be carried out: as an option tells it, and as an order is refused.
struct Obstacle {
    std::string_view Reason;
    std::string_view ErrorType;

    bool operator==(const Obstacle&) const = default;
};
inline constexpr Obstacle kVacation{"VacationModeActive", "VACATION_MODE"};
inline constexpr Obstacle kMissingResources{"MissingResources", "MISSING_RESOURCES"};
inline constexpr Obstacle kQueueFull{"QueueFull", "QUEUE_FULL"};

/// The weightiest first.
std::vector<Obstacle> ObstaclesTo(const Plan& plan);

/// Whether all other technologies that it needs are there.
bool HasPrerequisites(const Plan& plan);

/// What ion technology takes off the price of demolitions, in percent.
std::int64_t DemolitionDiscount(const PlanetState& planets);

std::int64_t UsedFields(const Planet& planet);
/// With all that is ordered.
std::int64_t ClaimedFields(const Planet& planet);

/// The Mechas' yard that works beside the usual one.
bool HasSecondShipyard(const Planet& planet);

}  // namespace zorna::practice
