#pragma once

#include <optional>
#include <set>

#include "account/records/SettingTypes.h"
#include "api/requests/JsonBodies.h"

namespace zorna {

enum class ActivityState;
enum class SpaceObjectType : std::uint8_t;

struct GameSettings;

/// What the player has entered on the settings screens and not saved yet.
struct ChangedSettings {
    std::optional<std::int64_t> NumberOfEspionageProbes;
    std::optional<std::int64_t> NumberOfEspionageSystemProbes;
    std::optional<std::int64_t> IgnoreSpiedInLastMinutes;
    std::optional<bool> IsOutlawWarningActive;
    std::optional<bool> IsBonusCapWarningActive;
    std::optional<bool> IsWarningDiscoveryWarningActive;
    std::optional<bool> IsVeteranToggleActive;
    std::optional<bool> IsHighlightToggleActive;
    std::optional<bool> IsShowPlainMoonSkinInGalaxy;
    std::optional<SpaceObjectType> EspionageProbeSystemTargetType;
    std::optional<ActivityState> EspionageProbeSystemPlayerStatus;

    /// The request that saves the settings of these types.
    JsonObject GetChangedSettings(const std::set<SettingTypes>& types) const;
    /// Whether the server has taken over the settings of these types.
    bool AreIn(const GameSettings& settings, const std::set<SettingTypes>& types) const;
};

}  // namespace zorna
