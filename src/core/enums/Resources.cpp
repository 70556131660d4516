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
const EnumTable& TableOf<ModifierType>() {
    using enum ModifierType;
    static const EnumTable table(Unknown, {{Resource, "Resource"}, {Unknown, "Unknown"}});
    return table;
}

}  // namespace zorna
