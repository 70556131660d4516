#pragma once

#include "practice/game/fleets/Voyages.h"

namespace zorna::practice {

/// From now on it is under way; gives it its id.
Flight SetOut(World& world, Flight flight);

/// Takes ships, cargo and fuel from the planet. The options are those of the request.
Flight Launch(Voyage& voyage, const Json& wanted = Json::object());

}  // namespace zorna::practice
