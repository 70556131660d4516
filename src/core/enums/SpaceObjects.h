#pragma once

#include "core/enums/Enumeration.h"

namespace zorna {

enum class SpaceObjectType : std::uint8_t { Planet, Moon, Debris, PlanetAndMoon, Unknown, All, None };
template <>
const EnumTable& TableOf<SpaceObjectType>();

enum class SpaceObjectActivityType : std::uint8_t { Phalanx, None, Star, IdleTime, Unknown };
template <>
const EnumTable& TableOf<SpaceObjectActivityType>();

enum class PlanetStatusType : std::uint8_t {
    Construction,
    IncomingHostileFleet,
    WreckField,
    WreckFieldRepair,
    Unknown,
};
template <>
const EnumTable& TableOf<PlanetStatusType>();

enum class EventPlanetStatus { Success, AlreadyTaken, None, Unknown };
template <>
const EnumTable& TableOf<EventPlanetStatus>();

enum class Size { Small, Medium, Large, Unknown };
template <>
const EnumTable& TableOf<Size>();

}  // namespace zorna
