#pragma once

#include "core/enums/Enumeration.h"

namespace zorna {

enum class BoughtResourceType { Metal, Crystal, Deuterium, AllLocalResources, None };
template <>
const EnumTable& TableOf<BoughtResourceType>();

enum class RewardType { Resources, Technology, Item, Officer, Unknown };
template <>
const EnumTable& TableOf<RewardType>();

}  // namespace zorna
