#pragma once

#include "practice/game/planets/Rules.h"

namespace zorna::practice {

/// A technology on a planet, as it travels. The short form says what is there, not what could be built.
Json RecordOf(const World& world, const Planet& planet, const Technology& technology, bool isShort);

/// Of all technologies that the planet can have, or of those of a type.
Json RecordsOf(const World& world, const Planet& planet, bool isShort, const std::string& type = {},
    const std::string& subType = {});

Json BuildListsOf(const World& world, const Planet& planet);

/// The planet that the player looks at, with all that only then is told.
Json CurrentPlanetOf(const World& world);

/// The player's planets and moons in short.
Json OwnedPlanetsOf(const World& world);

}  // namespace zorna::practice
