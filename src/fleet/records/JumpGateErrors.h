#pragma once

#include "api/responses/ErrorBodies.h"

namespace zorna {

enum class JumpGateErrorType {
    Unknown,
    ServiceError,
    InvalidApiSecurityToken,
    SameSourceAndTarget,
    TechnologyRequired,
    FleetOccupied,
    SourceCooldown,
    OwnSpaceObject,
    NotAllowedOnType,
    MissingTechnologies,
    TargetCooldown,
    NotEnoughShips,
    NoShipSelected,
};
template <>
const EnumTable& TableOf<JumpGateErrorType>();

/// Why ships cannot jump.
struct JumpGateError : EnumError<JumpGateErrorType> {
    Localizable LocalizedError() const;
};

}  // namespace zorna
