#pragma once

#include "core/enums/Unknown.h"
#include "planet/records/BuildOptions.h"

namespace zorna {

/// What can be done with a whole solar system.
enum class SystemActionType { PhalanxSystem, SpySystem, DiscoverSystem, Unknown };
template <>
const EnumTable& TableOf<SystemActionType>();

/// Why an action in the galaxy is not possible.
enum class NotPossibleReasonType {
    None,
    Unknown,
    NoFreePlanetSlot,
    PositionAlreadyReserved,
    NoColonyShip,
    RequirementsNotMet,
    AstrophysicsLevelLow,
    NotEnoughResources,
    Cooldown,
    MissionDiscoverNotUnlocked,
    FleetLimit,
    MissionDiscoverAlreadyUnderway,
    MissionDiscoverRecentlyScanned,
    MissingResources,
    AstrophysicsRequired,
    MissionDiscoverCapReached,
};
template <>
const EnumTable& TableOf<NotPossibleReasonType>();

namespace Galaxy {

/// Why something cannot be done at a position now.
struct NotPossibleReason {
    /// `None` for a reason that this version does not know, which then stands in nobody's way.
    NotPossibleReasonType Reason{};
    /// When the reason is over, in seconds since 1970.
    std::int64_t Cooldown = 0;
    std::vector<ResourceType> Resources;
    bool operator==(const NotPossibleReason&) const = default;
};

}  // namespace Galaxy

template <>
const RecordTable& Wire<Galaxy::NotPossibleReason>();

/// What the server offers at a position, possible or not.
struct SystemAction {
    PositionActionType Type = kUnknown<PositionActionType>;
    std::vector<Cost> Costs;
    std::vector<Galaxy::NotPossibleReason> NotPossibleReasonList;

    /// The first reason that this version knows; nothing when the action is possible.
    const Galaxy::NotPossibleReason* NotPossibleReason() const;
    zorna::NotPossibleReasonType NotPossibleReasonType() const;
    bool IsPossible() const { return NotPossibleReason() == nullptr; }
    bool operator==(const SystemAction&) const = default;
};
template <>
const RecordTable& Wire<SystemAction>();

}  // namespace zorna
