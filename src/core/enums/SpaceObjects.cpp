#include "core/enums/SpaceObjects.h"

#include "core/enums/EnumTable.h"

namespace zorna {

template <>
const EnumTable& TableOf<SpaceObjectType>() {
    using enum SpaceObjectType;
    static const EnumTable table(Unknown,
        {
            {Planet, "Planet", {.wire = "planet", .locaKey = "General.SpaceObjectType.Planet", .sprite = "planet"}},
            {Moon, "Moon", {.wire = "moon", .locaKey = "General.SpaceObjectType.Moon", .sprite = "moon"}},
            {Debris, "Debris",
                {.wire = "debris",
                    .locaKey = "General.SpaceObjectType.Debris",
                    .sprite = "debris",
                    .spriteCategory = SpriteCategory::Game}},
            {PlanetAndMoon, "PlanetAndMoon", {.locaKey = "LOCA_SETTINGS_SPY_SYSTEM_TARGET_PLAYER_TYPES_ALL"}},
            {Unknown, "Unknown"},
            {All, "All"},
            {None, "None"},
        },
        SpriteCategory::Ui);
    return table;
}

template <>
const EnumTable& TableOf<SpaceObjectActivityType>() {
    using enum SpaceObjectActivityType;
    static const EnumTable table(
        Unknown, {{Phalanx, "Phalanx"}, {None, "None"}, {Star, "Star"}, {IdleTime, "IdleTime"}, {Unknown, "Unknown"}});
    return table;
}

template <>
const EnumTable& TableOf<PlanetStatusType>() {
    using enum PlanetStatusType;
    static const EnumTable table(Unknown,
        {
            {Construction, "Construction"},
            {IncomingHostileFleet, "IncomingHostileFleet"},
            {WreckField, "WreckField"},
            {WreckFieldRepair, "WreckFieldRepair"},
            {Unknown, "Unknown"},
        });
    return table;
}

template <>
const EnumTable& TableOf<EventPlanetStatus>() {
    using enum EventPlanetStatus;
    static const EnumTable table(Unknown,
        {
            {Success, "Success", {.wire = "success"}},
            {AlreadyTaken, "AlreadyTaken", {.wire = "alreadyTaken"}},
            {None, "None", {.wire = "none"}},
            {Unknown, "Unknown"},
        });
    return table;
}

template <>
const EnumTable& TableOf<Size>() {
    using enum Size;
    static const EnumTable table(
        Unknown, {{Small, "Small"}, {Medium, "Medium"}, {Large, "Large"}, {Unknown, "Unknown"}});
    return table;
}

}  // namespace zorna
