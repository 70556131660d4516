#pragma once

#include "core/enums/Enumeration.h"

namespace zorna {

enum class BuildTypes : std::uint8_t;

enum class LifeformTypes { Unknown, Humans, Lithari, Mechas, Ostavi };
template <>
const EnumTable& TableOf<LifeformTypes>();
/// The technology in a slot of the lifeform's buildings (`Building`) or researches (`Research`).
std::int64_t GetTechnologyIdForSlot(LifeformTypes lifeform, BuildTypes buildType, std::int64_t slot);

enum class LifeformTierTypes { Unknown, TierOne, TierTwo, TierThree };
template <>
const EnumTable& TableOf<LifeformTierTypes>();

/// How the research of a slot is chosen.
enum class LifeformTechtreeSlotSelectionOptionTypes { Guaranteed, Random, Artifacts, Unknown };
template <>
const EnumTable& TableOf<LifeformTechtreeSlotSelectionOptionTypes>();

}  // namespace zorna
