#pragma once

#include "planet/records/PlanetTechnology.h"

namespace zorna {

enum class ShipTypes;
struct SpaceObject;

/// The type of a ship; `Unknown` for what is no ship.
ShipTypes ShipType(const PlanetTechnology& technology);

/// Whether the technology is for such a place: some are only for planets, others only for moons.
bool IsAllowedAt(const SpaceObject& place, const Static::Technology& technology);
/// Whether a planet or moon can have it at all, by who lives there, too.
bool IsBuiltAt(const SpaceObject& place, const Static::Technology& technology);

}  // namespace zorna
