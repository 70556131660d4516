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

enum class BoughtResourceType { Metal, Crystal, Deuterium, AllLocalResources, None };
template <>
const EnumTable& TableOf<BoughtResourceType>();

enum class ResourceSettlementType { PlayerResource, SpaceObjectResource, Unknown };
template <>
const EnumTable& TableOf<ResourceSettlementType>();

enum class ModifierType { Resource, Unknown };
template <>
const EnumTable& TableOf<ModifierType>();

enum class WorkloadOverload { None, ClassRequired, Possible, Unknown };
template <>
const EnumTable& TableOf<WorkloadOverload>();

}  // namespace zorna
