#pragma once

#include <optional>
#include <string>
#include <vector>

#include "api/records/TechnologyAmounts.h"

namespace zorna {

enum class FleetPresetType;

/// A preset: ships that the player often sends together.
struct FleetTemplate {
    /// 0 until the server has stored it.
    std::int64_t Id = 0;
    std::string Name;
    std::vector<Ship> Ships;
    /// Of expeditions only: hours at the target, and percent of full speed.
    std::optional<std::int32_t> ExpeditionTime;
    std::optional<std::int32_t> FleetSpeed;
    /// Never travels: the server keeps a list for each type.
    FleetPresetType Type{};

    /// Compares all but the type.
    bool operator==(const FleetTemplate& other) const;
};
template <>
const RecordTable& Wire<FleetTemplate>();

}  // namespace zorna
