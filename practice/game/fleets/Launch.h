#pragma once

#include "practice/game/fleets/Voyages.h"

namespace zorna::practice {

/// Lets a fleet be under way from now on, and gives it its id.
Flight SetOut(World& world, Flight flight);

/// Takes ships, cargo and fuel from the planet and lets them set out. The options are those of the request.
Flight Launch(Voyage& voyage, const Json& wanted = Json::object());

}  // namespace zorna::practice
