#pragma once

#include "api/records/ResourceAmount.h"
#include "api/responses/ErrorBodies.h"

namespace zorna {

enum class ShipTypes;
enum class SpaceObjectType : std::uint8_t;

enum class SendFleetErrorType {
    Unknown,
    InvalidApiSecurityToken,
    ServiceError,
    SpeedNotAllowed,
    NotEnoughShips,
    NoShipSelected,
    MultiAlert,
    InsufficientFuel,
    InsufficientFuelCapacity,
    InsufficientCargoCapacity,
    SameSourceAndTarget,
    FleetLimit,
    PlanetMoveAlreadyReserved,
    TargetPlayerVacationMode,
    TargetPlayerIsAdmin,
    TargetPlayerNoobProtected,
    ColonizeExtremePositionInsufficientAstrophysics,
    OwnSpaceObjectMissionNotAllowed,
    ExpeditionInsufficientAstrophysics,
    ExpeditionLimit,
    HoldingTimeNotAllowed,
    HoldNotAllowed,
    HoldDefendersLimit,
    MissileInvalidPrimaryTarget,
    MissileOutOfRange,
    UnionFleetNotInvited,
    UnionMemberLimit,
    UnionFleetLimit,
    UnionFleetTooSlow,
    NotEnoughMissiles,
    NoSpySystemBonus,
    MissionDisabled,
    ShipTypesRequired,
    MannedShipRequired,
    ShipTypesRestricted,
    MissionRestrictedTargetTypes,
    FleetTemplateNameAlreadyUsed,
    FleetTemplateLimit,
    MissionDiscoveryNotUnlocked,
    MissionDiscoverAlreadyUnderway,
    MissionDiscoverRecentlyScanned,
    FleetOccupied,
    AttackBan,
    MissionOnlyOnOwnSpaceObject,
    TargetCoordinatesOutOfRange,
    BashingLimitReached,
    PositionInhabited,
    InsufficientResources,
};
template <>
const EnumTable& TableOf<SendFleetErrorType>();

namespace SendFleet {

/// A ship that an error names.
struct ShipType {
    std::int64_t TechnologyId = 0;
    ShipTypes Type() const { return static_cast<ShipTypes>(TechnologyId); }
    bool operator==(const ShipType&) const = default;
};

/// The rules of the game refuse the fleet.
struct GamePlayError : EnumError<SendFleetErrorType> {
    std::vector<SpaceObjectType> AllowedSpaceObjectTypes;
    std::vector<ShipType> AllowedShipTypes;
    std::vector<ShipType> RequiredShipTypes;
    /// The resources that the planet has now.
    std::vector<ResourceAmount> Resources;

    bool HasRequiredShips() const;
    bool HasRestrictedShips() const;
    bool HasRestrictedTargets() const;
    /// The ships that may fly, or else those that have to.
    std::vector<ShipTypes> Ships() const;
    std::vector<SpaceObjectType> RestrictedTargets() const;
    /// Names the ships and places that would do.
    Localizable LocalizedError() const;
    bool operator==(const GamePlayError&) const = default;
};

/// The fleet's target or union is gone.
struct ResourceNotFoundError : StatusError<404> {
    enum class ResourceTypes { None, SpaceObject, FleetUnion, Unknown };

    ResourceTypes ResourceType = ResourceTypes::None;

    Localizable LocalizedError() const;
    bool operator==(const ResourceNotFoundError&) const = default;
};

}  // namespace SendFleet

template <>
const EnumTable& TableOf<SendFleet::ResourceNotFoundError::ResourceTypes>();
template <>
const RecordTable& Wire<SendFleet::ShipType>();
template <>
const RecordTable& Wire<SendFleet::GamePlayError>();
template <>
const RecordTable& Wire<SendFleet::ResourceNotFoundError>();

}  // namespace zorna
