#pragma once

#include "core/enums/Missions.h"
#include "core/json/TextOrForm.h"
#include "core/time/Clock.h"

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
    std::optional<UnreadObject> Union;
    bool operator==(const FleetOperation&) const = default;
};
template <>
const RecordTable& Wire<FleetOperation::Origin>();
template <>
const RecordTable& Wire<FleetOperation>();

using FleetOperations = std::vector<FleetOperation>;

/// How much of a category of messages, or of a conversation, is new.
struct UnreadCount {
    std::int64_t Id = 0;
    std::int64_t Unread = 0;
    bool operator==(const UnreadCount&) const = default;
};
template <>
const RecordTable& Wire<UnreadCount>();

}  // namespace zorna
