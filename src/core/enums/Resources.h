#pragma once

#include "core/enums/Enumeration.h"

namespace zorna {

/// `ResourceKinds` says what can be done with each, and what a new one needs.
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
