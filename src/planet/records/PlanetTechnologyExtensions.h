#pragma once

#include "planet/records/PlanetTechnology.h"

namespace zorna {

enum class ShipTypes;
struct SpaceObject;

/// `Unknown` for what is no ship.
ShipTypes ShipType(const PlanetTechnology& technology);

/// Whether a planet or moon can have it at all.
bool IsBuiltAt(const SpaceObject& place, const Static::Technology& technology);

}  // namespace zorna
