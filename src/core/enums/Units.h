#pragma once

#include "core/enums/Enumeration.h"

namespace zorna {

/// The ships by the id of their technology.
enum class ShipTypes {
    Unknown = 0,
    SmallCargoShip = 202,
    LargeCargoShip = 203,
    LightFighter = 204,
    HeavyFighter = 205,
    Cruiser = 206,
    Battleship = 207,
    Battlecruiser = 215,
    Bomber = 211,
    Destroyer = 213,
    Deathstar = 214,
    Crawler = 217,
    Reaper = 218,
    Pathfinder = 219,
    Recycler = 209,
    EspionageProbe = 210,
    SolarSatellite = 212,
    ColonyShip = 208,
    MerchantShip = 216,
};
template <>
const EnumTable& TableOf<ShipTypes>();

/// The defences by the id of their technology.
enum class DefenseTypes {
    Unknown = 0,
    GausCannon = 404,
    IonCannon = 405,
    LaserCannonHeavy = 403,
    LaserCannonLight = 402,
    PlasmaCannon = 406,
    RocketLauncher = 401,
    ShieldDomeLarge = 407,
    ShieldDomeSmall = 408,
};
template <>
const EnumTable& TableOf<DefenseTypes>();

/// The missiles by the id of their technology.
enum class MissileTypes { Unknown = 0, MissileInterceptor = 502, InterplanetaryMissile = 503 };
template <>
const EnumTable& TableOf<MissileTypes>();

}  // namespace zorna
