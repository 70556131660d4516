#pragma once

#include "api/responses/ErrorBodies.h"

namespace zorna {

namespace Galaxy {

enum class GameplayErrorType {
    Unknown,
    ServiceError,
    InvalidApiSecurityToken,
    TechnologyRequired,
    PhalanxGalaxyNotSame,
    PhalanxOutOfRange,
    PhalanxSelfNotPossible,
    PhalanxMissingResources,
    PhalanxGalaxyBoosterNotActive,
    FleetOccupied,
    TargetPlayerIsAdmin,
    MissileTargetOutOfRange,
    InsufficientFuel,
};
enum class ForbiddenErrorType {
    Unknown,
    ServiceError,
    ServerAccessDenied,
    PlayerBanned,
    GatewayError,
    VacationMode,
    FeatureDisabled,
};

}  // namespace Galaxy

template <>
const EnumTable& TableOf<Galaxy::GameplayErrorType>();
template <>
const EnumTable& TableOf<Galaxy::ForbiddenErrorType>();

namespace Galaxy {

/// Why a phalanx does not scan.
struct GameplayError : EnumError<GameplayErrorType> {
    Localizable LocalizedError() const;
};

/// Why missiles do not start: for the same reasons as above, but other technologies are missing.
struct MissileError : GameplayError {
    Localizable LocalizedError() const;
};

/// The server forbids the player to scan or to fire. Of its names for errors, the first one decides, known or not.
struct ForbiddenError : EnumError<ForbiddenErrorType, 403> {
    ForbiddenErrorType Error() const;
    Localizable LocalizedError() const { return {GetLocaKey(Error())}; }
};

}  // namespace Galaxy

}  // namespace zorna
