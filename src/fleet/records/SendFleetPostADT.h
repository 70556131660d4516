#pragma once

#include <optional>
#include <vector>

#include "api/records/TechnologyAmounts.h"
#include "core/enums/Missions.h"
#include "core/values/Coordinate.h"

namespace zorna {

enum class ResourceType;
enum class SpaceObjectType : std::uint8_t;

struct SendFleetTarget {
    Coordinate Coordinates;
    zorna::SpaceObjectType SpaceObjectType{};
    bool operator==(const SendFleetTarget&) const = default;
};

/// The rank of a resource among what a fleet brings home from a fight.
struct LootPriority {
    ResourceType Resource{};
    std::int64_t Priority = 0;
    bool operator==(const LootPriority&) const = default;
};

/// By itself the fleet flies at full speed, straight there and back.
struct FleetSendOptions {
    std::optional<std::vector<zorna::LootPriority>> LootPriority;
    /// In hours.
    std::int64_t Holdingtime = 0;
    bool RetreatAfterDefenderRetreat = false;
    /// In percent of full speed.
    std::int64_t Speed = 100;
    std::optional<std::int64_t> UnionId;
    bool operator==(const FleetSendOptions&) const = default;
};

/// The order of a fleet that is sent with one tap. What it does not name is not sent.
struct SendFleetPostADT {
    SendFleetMode Mode = SendFleetMode::Normal;
    SendFleetTarget Target;
    /// The number of the mission.
    std::optional<std::int64_t> MissionId;
    std::optional<std::vector<Ship>> Ships;
    std::optional<FleetSendOptions> Options;
    std::optional<std::int64_t> MissileAmount;
    /// The defence that missiles hit first, by its technology.
    std::optional<std::int64_t> PrimaryMissileTargetId;
    bool operator==(const SendFleetPostADT&) const = default;
};

template <>
const RecordTable& Wire<SendFleetTarget>();
template <>
const RecordTable& Wire<LootPriority>();
template <>
const RecordTable& Wire<FleetSendOptions>();
template <>
const RecordTable& Wire<SendFleetPostADT>();

}  // namespace zorna
