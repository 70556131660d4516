#include "core/enums/Technologies.h"

#include "core/enums/EnumTable.h"

namespace zorna {

template <>
const EnumTable& TableOf<BuildTypes>() {
    using enum BuildTypes;
    static const EnumTable table(Unknown,
        {
            {Building, "Building", {.wire = "building", .locaKey = "Technology.Building", .sprite = "facilities"}},
            {Research, "Research", {.wire = "research", .locaKey = "Technology.Research", .sprite = "research"}},
            {Ship, "Ship", {.wire = "ship", .locaKey = "Technology.Ship", .sprite = "shipyard"}},
            {Defense, "Defense", {.wire = "defense", .locaKey = "Technology.Defense", .sprite = "shipyard"}},
            {Missile, "Missile", {.wire = "missile", .locaKey = "Technology.Missile", .sprite = "shipyard"}},
            {LifeformBuilding, "LifeformBuilding",
                {.wire = "lfbuilding",
                    .locaKey = "Technology.LifeformBuilding",
                    .sprite = "facilities",
                    .isLifeformFeature = true}},
            {LifeformResearch, "LifeformResearch",
                {.wire = "lfresearch",
                    .locaKey = "Technology.LifeformResearch",
                    .sprite = "research",
                    .isLifeformFeature = true}},
            {Unknown, "Unknown"},
        },
        SpriteCategory::Ui);
    return table;
}

template <>
const EnumTable& TableOf<TechnologySubType>() {
    using enum TechnologySubType;
    static const EnumTable table(Unknown,
        {
            {Basic, "Basic"},
            {Advanced, "Advanced"},
            {Drive, "Drive"},
            {Combat, "Combat"},
            {Civil, "Civil"},
            {Stationary, "Stationary"},
            {Npc, "Npc"},
            {Unknown, "Unknown"},
        });
    return table;
}

template <>
const EnumTable& TableOf<TraitsType>() {
    using enum TraitsType;
    static const EnumTable table(Unknown, {{Storage, "Storage"}, {Unknown, "Unknown"}});
    return table;
}

}  // namespace zorna
