#pragma once

#include "core/enums/Enumeration.h"

namespace zorna {

enum class PlayerClassTypes : std::int32_t { None, Collector, General, Discoverer, Unknown };
template <>
const EnumTable& TableOf<PlayerClassTypes>();
namespace PlayerClassTypesExtensions {
constexpr PlayerClassTypes FromId(std::int64_t id) {
    constexpr auto kEnd = static_cast<std::int64_t>(PlayerClassTypes::Unknown);
    return id >= 0 && id < kEnd ? static_cast<PlayerClassTypes>(id) : PlayerClassTypes::Unknown;
}
}  // namespace PlayerClassTypesExtensions

enum class AllianceClass : std::uint8_t { Neutral, Warrior, Trader, Researcher, Unknown };
template <>
const EnumTable& TableOf<AllianceClass>();

enum class ClassActivationType { Deactivate, Activate, ItemActivation, FreeActivation, Unknown };
template <>
const EnumTable& TableOf<ClassActivationType>();

}  // namespace zorna
