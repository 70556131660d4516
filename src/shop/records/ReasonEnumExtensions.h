#pragma once

#include "core/results/Localizable.h"

namespace zorna {

enum class SpaceObjectType : std::uint8_t;

struct NotBuyableReason;

/// What the player reads when an item cannot be bought or used.
namespace ReasonEnumExtensions {

inline constexpr const char* ItemNotActivatableOnSpaceObjectTypePlanetLocaKey =
    "LOCA_PREMIUM_ERROR_NO_PLANET_ACTIVATION";
inline constexpr const char* ItemNotActivatableOnSpaceObjectTypeMoonLocaKey = "LOCA_PREMIUM_ERROR_NO_MOON_ACTIVATION";
inline constexpr const char* ItemActivationNoBuildListEntryResearchLocaKey = "LANG_PREMIUM_ERROR_BLUEPRINT_NO_RESEARCH";
inline constexpr const char* ItemActivationNoBuildListEntryConstructionLocaKey =
    "LANG_PREMIUM_ERROR_BLUEPRINT_NO_CONSTRUCTION";
inline constexpr const char* ItemActivationNoBuildListEntryProductionLocaKey = "LANG_PREMIUM_ERROR_BLUEPRINT_NO_SHIP";

Localizable GetReasonLocaKey(const NotBuyableReason& reason);
/// Why an item cannot be used at such a place, where it would have no effect.
Localizable NotActivatableAt(SpaceObjectType place);

}  // namespace ReasonEnumExtensions

}  // namespace zorna
