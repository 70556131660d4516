#pragma once

#include "core/json/JsonForm.h"

namespace zorna {

/// The settings that travel with the player.
struct PlayerSettings {
    /// How many probes one tap on a target sends.
    std::int64_t DefaultEspionageProbeAmount = 0;
    bool ShowDiscoveryWarning = false;
    bool CanUseExodus = false;
    /// How many relocations are left that cost nothing.
    std::int32_t PlanetMovesFree = 0;
    bool operator==(const PlayerSettings&) const = default;
};
template <>
const RecordTable& Wire<PlayerSettings>();

}  // namespace zorna
