#pragma once

#include "core/enums/Enumeration.h"

namespace zorna {

enum class BuildTypes : std::uint8_t {
    Building = 1,
    Research,
    Ship,
    Defense,
    Missile,
    LifeformBuilding,
    LifeformResearch,
    Unknown = 0,
};
template <>
const EnumTable& TableOf<BuildTypes>();

/// What shipyards build by the piece; all else has a level.
constexpr bool IsUnit(BuildTypes type) {
    return type == BuildTypes::Ship || type == BuildTypes::Defense || type == BuildTypes::Missile;
}

enum class TechnologySubType : std::uint8_t { Basic, Advanced, Drive, Combat, Civil, Stationary, Npc, Unknown };
template <>
const EnumTable& TableOf<TechnologySubType>();

enum class TraitsType : std::uint8_t { Storage, Unknown };
template <>
const EnumTable& TableOf<TraitsType>();

}  // namespace zorna
