#pragma once

#include <string_view>

#include "practice/game/planets/Orders.h"

namespace zorna::practice {

struct World;

/// One value of a unit by its name in the combat details, such as "speed".
std::int64_t ValueOf(const World& world, const Planet& planet, const Technology& unit, std::string_view detail);

/// The same without what research, people and class add.
double BaseValueOf(const Technology& unit, std::string_view detail);

/// What a ship or defence can do, with what research, people and class add to it.
Json BonusesOf(const World& world, const Planet& planet, const Technology& unit);

/// What each ship and defence on the planet can do.
Json CombatDetailsOf(const World& world, const Planet& planet);

}  // namespace zorna::practice
