#pragma once

#include "api/responses/ErrorBodies.h"

namespace zorna {

enum class ShipTypes;

enum class CheckTargetErrorType {
    Unknown,
    ServiceError,
    InvalidApiSecurityToken,
    ShipTypesRequired,
    TargetPlayerVacationMode,
    ExpeditionInsufficientAstrophysics,
    PlanetMoveAlreadyReserved,
    DmInDebrisFieldEventNotRunning,
    BirthdayPlanetEventNotRunning,
    SameSourceAndTarget,
    TargetCoordinatesSameAsSource,
};
template <>
const EnumTable& TableOf<CheckTargetErrorType>();

namespace CheckTarget {

/// The ships can do nothing at the target.
struct GamePlayError : EnumError<CheckTargetErrorType> {
    struct RequiredShip {
        std::int32_t TechnologyId = 0;
        bool operator==(const RequiredShip&) const = default;
    };

    std::vector<RequiredShip> RequiredShipTypes;

    std::vector<ShipTypes> RequiredShips() const;
    /// Names the ships that would be needed, a line each.
    Localizable LocalizedError() const;
    bool operator==(const GamePlayError&) const = default;
};

/// There is no such place.
struct ResourceNotFoundError : StatusError<404> {
    enum class ResourceTypes { Unknown, Galaxy, System, Position, SpaceObject };

    ResourceTypes ResourceType = ResourceTypes::Unknown;

    Localizable LocalizedError() const;
    bool operator==(const ResourceNotFoundError&) const = default;
};

}  // namespace CheckTarget

template <>
const EnumTable& TableOf<CheckTarget::ResourceNotFoundError::ResourceTypes>();
template <>
const RecordTable& Wire<CheckTarget::GamePlayError::RequiredShip>();
template <>
const RecordTable& Wire<CheckTarget::GamePlayError>();
template <>
const RecordTable& Wire<CheckTarget::ResourceNotFoundError>();

}  // namespace zorna
