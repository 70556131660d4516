#pragma once

#include "core/enums/EnumTable.h"

namespace zorna {

enum class LifeformTypes { Unknown, Humans, Lithari, Mechas, Ostavi };
template <>
const EnumTable& TableOf<LifeformTypes>();

enum class LifeformTierTypes { Unknown, TierOne, TierTwo, TierThree };
template <>
const EnumTable& TableOf<LifeformTierTypes>();

enum class LifeformTechtreeSlotState { Unknown = -1, Locked, Free, NonSelectable, Active, Inactive };
template <>
const EnumTable& TableOf<LifeformTechtreeSlotState>();

}  // namespace zorna
