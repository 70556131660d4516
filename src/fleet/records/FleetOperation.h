#pragma once

#include <optional>

#include "core/enums/Missions.h"
#include "core/time/Clock.h"
#include "fleet/records/Union.h"

namespace zorna {

/// One way of a fleet, as far as the frame of the game tells of it.
struct FleetOperation {
    struct Origin {
        std::int64_t PlanetId = 0;
        bool operator==(const Origin&) const = default;
    };

    std::int64_t FleetId = 0;
    /// The side of the fleet, for the player.
    FleetOperationType MissionType = FleetOperationType::Unknown;
    TimePoint OperationCompletionTime;
    Origin Target;
    /// That the fleet flies with.
    std::optional<zorna::Union> Union;
    bool operator==(const FleetOperation&) const = default;
};
template <>
const RecordTable& Wire<FleetOperation::Origin>();
template <>
const RecordTable& Wire<FleetOperation>();

using FleetOperations = std::vector<FleetOperation>;

}  // namespace zorna
