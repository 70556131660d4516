#pragma once

#include "core/enums/Enumeration.h"

namespace zorna {

enum class ResourceType {
    Metal,
    Crystal,
    Deuterium,
    Energy,
    Population,
    Food,
    DarkMatter,
    HonorScore,
    Tritium,
    Unknown,
};
template <>
const EnumTable& TableOf<ResourceType>();

enum class ModifierType { Resource, Unknown };
template <>
const EnumTable& TableOf<ModifierType>();

}  // namespace zorna
