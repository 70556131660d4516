#pragma once

#include "practice/game/planets/Rules.h"

namespace zorna::practice {

struct Request;

/// A technology on a planet, as it travels. The short form says what is there, not what could be built.
Json RecordOf(const World& world, const Planet& planet, const Technology& technology, bool isShort);

/// The records of all technologies that the planet can have, or of those of one type.
Json RecordsOf(const World& world, const Planet& planet, bool isShort, const std::string& type = {},
    const std::string& subType = {});

Json BuildListsOf(const World& world, const Planet& planet);

/// How the current planet and the player stand after a change, in the short form if the request asks for it.
Answer AfterChange(const World& world, const Request& request, int status);

/// The planet that the player looks at, with all that is told only of that one.
Json CurrentPlanetOf(const World& world);

/// The player's planets and moons in short.
Json OwnedPlanetsOf(const World& world);

}  // namespace zorna::practice
