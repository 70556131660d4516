#pragma once

#include "api/responses/ErrorBodies.h"

namespace zorna {

enum class RelocationErrorType {
    Unknown,
    ServiceError,
    InvalidApiSecurityToken,
    MissingResources,
    NotPossibleNotPlanet,
    RelocationInProgress,
    TargetCoordinatesSameAsSource,
    RelocationCooldownActive,
    PositionInhabited,
    PositionReserved,
    MoonAttackMercenariesActive,
};
template <>
const EnumTable& TableOf<RelocationErrorType>();

/// Why a planet does not move, or does so although the player has cancelled it.
struct RelocationError : EnumError<RelocationErrorType> {};

/// There is no move to cancel.
struct RelocationNotFoundError : StatusError<404> {
    Localizable LocalizedError() const { return {"Error.ResourceNotFound"}; }
};

}  // namespace zorna
