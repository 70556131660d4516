#pragma once

#include "core/enums/Enumeration.h"

namespace zorna {

enum class MissionTypes : std::uint8_t;

/// What can be done with a position of a solar system.
enum class PositionActionType {
    Colonize,
    RelocatePlanet,
    Expedition,
    Discover,
    ResetFree,
    ResetWithDM,
    Restore,
    Unknown,
};
template <>
const EnumTable& TableOf<PositionActionType>();
/// The mission that a fleet flies for the action; `Unknown` when none does.
MissionTypes MapToMissionTypes(PositionActionType action);

enum class RelocationStateType : std::uint8_t { Unknown, Pending, Cooldown };
template <>
const EnumTable& TableOf<RelocationStateType>();

/// What keeps a planet where it is.
enum class RelocateBlockingReasonType : std::uint8_t {
    Unknown,
    MoonAttackMerceneriesActive,
    VacationMode,
    InternalServerError,
    ConstructionInprogress,
    ActiveFleets,
    ActiveTradeFleets,
    PositionInhabited,
    MissingResources,
    BuildingIsBusy,
    SiblingBuildingIsBusy,
    SiblingConstructionInBrogress,
    SiblingActiveFleets,
    SiblingActiveTradeFleets,
    TechnologyInProgress,
};
template <>
const EnumTable& TableOf<RelocateBlockingReasonType>();

enum class UniverseSearchTypes { Player, Alliances, SpaceObject, Unknown = 100 };
template <>
const EnumTable& TableOf<UniverseSearchTypes>();

}  // namespace zorna
