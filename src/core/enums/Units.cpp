#include "core/enums/Units.h"

#include "core/enums/Classes.h"
#include "core/enums/EnumTable.h"

namespace zorna {

template <>
const EnumTable& TableOf<ShipTypes>() {
    using enum ShipTypes;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown"},
            {SmallCargoShip, "SmallCargoShip", {.wire = "transporterSmall", .sprite = "ship."}},
            {LargeCargoShip, "LargeCargoShip", {.wire = "transporterLarge", .sprite = "ship."}},
            {LightFighter, "LightFighter", {.wire = "fighterLight", .sprite = "ship."}},
            {HeavyFighter, "HeavyFighter", {.wire = "fighterHeavy", .sprite = "ship."}},
            {Cruiser, "Cruiser", {.wire = "cruiser", .sprite = "ship."}},
            {Battleship, "Battleship", {.wire = "battleship", .sprite = "ship."}},
            {Battlecruiser, "Battlecruiser", {.wire = "interceptor", .sprite = "ship."}},
            {Bomber, "Bomber", {.wire = "bomber", .sprite = "ship."}},
            {Destroyer, "Destroyer", {.wire = "destroyer", .sprite = "ship."}},
            {Deathstar, "Deathstar", {.wire = "deathstar", .sprite = "ship."}},
            {Crawler, "Crawler", {.wire = "resbuggy", .sprite = "ship.", .playerClass = PlayerClassTypes::Collector}},
            {Reaper, "Reaper", {.wire = "reaper", .sprite = "ship.", .playerClass = PlayerClassTypes::General}},
            {Pathfinder, "Pathfinder",
                {.wire = "explorer", .sprite = "ship.", .playerClass = PlayerClassTypes::Discoverer}},
            {Recycler, "Recycler", {.wire = "recycler", .sprite = "ship."}},
            {EspionageProbe, "EspionageProbe", {.wire = "espionageProbe", .sprite = "ship."}},
            {SolarSatellite, "SolarSatellite", {.wire = "solarSatellite", .sprite = "ship."}},
            {ColonyShip, "ColonyShip", {.wire = "colonyShip", .sprite = "ship."}},
            {MerchantShip, "MerchantShip", {.wire = "merchantShip", .sprite = "ship."}},
        });
    return table;
}

template <>
const EnumTable& TableOf<DefenseTypes>() {
    using enum DefenseTypes;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown"},
            {GausCannon, "GausCannon", {.wire = "gaussCannon", .sprite = "defense."}},
            {IonCannon, "IonCannon", {.wire = "ionCannon", .sprite = "defense."}},
            {LaserCannonHeavy, "LaserCannonHeavy", {.wire = "laserCannonHeavy", .sprite = "defense."}},
            {LaserCannonLight, "LaserCannonLight", {.wire = "laserCannonLight", .sprite = "defense."}},
            {PlasmaCannon, "PlasmaCannon", {.wire = "plasmaCannon", .sprite = "defense."}},
            {RocketLauncher, "RocketLauncher", {.wire = "rocketLauncher", .sprite = "defense."}},
            {ShieldDomeLarge, "ShieldDomeLarge", {.wire = "shieldDomeLarge", .sprite = "defense."}},
            {ShieldDomeSmall, "ShieldDomeSmall", {.wire = "shieldDomeSmall", .sprite = "defense."}},
        });
    return table;
}

template <>
const EnumTable& TableOf<MissileTypes>() {
    using enum MissileTypes;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown"},
            {MissileInterceptor, "MissileInterceptor",
                {.wire = "missileInterceptor", .sprite = "missile.missileInterceptor"}},
            {InterplanetaryMissile, "InterplanetaryMissile",
                {.wire = "missileInterplanetary", .sprite = "missile.missileInterplanetary"}},
        });
    return table;
}

}  // namespace zorna
