#include "core/enums/Resources.h"

#include "core/enums/EnumTable.h"

namespace zorna {

template <>
const EnumTable& TableOf<ResourceType>() {
    using enum ResourceType;
    static const EnumTable table(Unknown,
        {
            {Metal, "Metal", {.wire = "metal", .locaKey = "ResourceType.Metal", .sprite = "metal"}},
            {Crystal, "Crystal", {.wire = "crystal", .locaKey = "ResourceType.Crystal", .sprite = "crystal"}},
            {Deuterium, "Deuterium", {.wire = "deuterium", .locaKey = "ResourceType.Deuterium", .sprite = "deuterium"}},
            {Energy, "Energy", {.wire = "energy", .locaKey = "ResourceType.Energy", .sprite = "electricity"}},
            {Population, "Population",
                {.wire = "population", .locaKey = "ResourceType.Population", .sprite = "lifeforms"}},
            {Food, "Food", {.wire = "food", .locaKey = "ResourceType.Food", .sprite = "food"}},
            {DarkMatter, "DarkMatter",
                {.wire = "darkMatter", .locaKey = "ResourceType.Darkmatter", .sprite = "dark-matter"}},
            {HonorScore, "HonorScore", {.wire = "honorScore", .locaKey = "ResourceType.Honorscore"}},
            {Tritium, "Tritium", {.wire = "tritium", .locaKey = "ResourceType.Tritium", .sprite = "tritium"}},
            {Unknown, "Unknown"},
        },
        SpriteCategory::Resources, true);
    return table;
}

template <>
const EnumTable& TableOf<BoughtResourceType>() {
    using enum BoughtResourceType;
    static const EnumTable table(None,
        {
            {Metal, "Metal", {.wire = "metal"}},
            {Crystal, "Crystal", {.wire = "crystal"}},
            {Deuterium, "Deuterium", {.wire = "deuterium"}},
            {AllLocalResources, "AllLocalResources", {.wire = "allLocalResources"}},
            {None, "None"},
        });
    return table;
}

template <>
const EnumTable& TableOf<ResourceSettlementType>() {
    using enum ResourceSettlementType;
    static const EnumTable table(Unknown,
        {
            {PlayerResource, "PlayerResource", {.wire = "playerResource"}},
            {SpaceObjectResource, "SpaceObjectResource", {.wire = "spaceObjectResource"}},
            {Unknown, "Unknown"},
        });
    return table;
}

template <>
const EnumTable& TableOf<ModifierType>() {
    using enum ModifierType;
    static const EnumTable table(Unknown, {{Resource, "Resource"}, {Unknown, "Unknown"}});
    return table;
}

template <>
const EnumTable& TableOf<WorkloadOverload>() {
    using enum WorkloadOverload;
    static const EnumTable table(
        Unknown, {{None, "None"}, {ClassRequired, "ClassRequired"}, {Possible, "Possible"}, {Unknown, "Unknown"}});
    return table;
}

}  // namespace zorna
