#pragma once

#include "planet/records/PlanetTechnology.h"

namespace zorna {

enum class ShipTypes;

/// `Unknown` for what is no ship.
ShipTypes ShipType(const PlanetTechnology& technology);

}  // namespace zorna
