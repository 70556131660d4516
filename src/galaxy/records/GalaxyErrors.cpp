#include "galaxy/records/GalaxyErrors.h"

#include "core/enums/BuildingTypes.h"
#include "core/enums/EnumTable.h"
#include "core/enums/IGameFacts.h"

namespace zorna {

template <>
const EnumTable& TableOf<Galaxy::GameplayErrorType>() {
    using enum Galaxy::GameplayErrorType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", {.locaKey = "LOCA_UNKNOWN_ERROR", .ignore = true}},
            {ServiceError, "ServiceError", {.wire = "SERVICE_ERROR", .locaKey = "Error.ServiceError"}},
            {InvalidApiSecurityToken, "InvalidApiSecurityToken",
                {.wire = "INVALID_API_SECURITY_TOKEN", .locaKey = "INVALID_API_SECURITY_TOKEN", .ignore = true}},
            {TechnologyRequired, "TechnologyRequired",
                {.wire = "TECHNOLOGY_REQUIRED", .locaKey = "Galaxy.GameplayError.TechnologyRequired"}},
            {PhalanxGalaxyNotSame, "PhalanxGalaxyNotSame",
                {.wire = "PHALANX_GALAXY_NOT_SAME", .locaKey = "LOCA_STATION_MOON_PHALANX_RANGE"}},
            {PhalanxOutOfRange, "PhalanxOutOfRange",
                {.wire = "PHALANX_OUT_OF_RANGE", .locaKey = "LOCA_SYSTEM_PHALANX_OUT_OF_RANGE"}},
            {PhalanxSelfNotPossible, "PhalanxSelfNotPossible",
                {.wire = "PHALANX_SELF_NOT_POSSIBLE",
                    .locaKey = "LOCA_SYSTEM_PHALANX_NOT_AVAILABLE_ON_CURRENT_SPACE_OBJECT"}},
            {PhalanxMissingResources, "PhalanxMissingResources",
                {.wire = "MISSING_RESOURCES", .locaKey = "LOCA_PHALANX_ERROR_NOT_ENOUTH_DEUT"}},
            {PhalanxGalaxyBoosterNotActive, "PhalanxGalaxyBoosterNotActive",
                {.wire = "PHALANX_GALAXY_BOOSTER_NOT_ACTIVE", .locaKey = "LOCA_SYSTEM_PHALANX_WRONG_ALLIANCE_CLASS"}},
            {FleetOccupied, "FleetOccupied",
                {.wire = "FLEET_OCCUPIED", .locaKey = "SendFleet.GamePlayError.FleetOccupied"}},
            {TargetPlayerIsAdmin, "TargetPlayerIsAdmin",
                {.wire = "TARGET_PLAYER_IS_ADMIN", .locaKey = "SendFleet.GamePlayError.TargetPlayerIsAdmin"}},
            {MissileTargetOutOfRange, "MissileTargetOutOfRange",
                {.wire = "MISSILE_TARGET_OUT_OF_RANGE", .locaKey = "SendFleet.GamePlayError.MissileOutOfRange"}},
            {InsufficientFuel, "InsufficientFuel",
                {.wire = "INSUFFICIENT_FUEL", .locaKey = "SendFleet.GamePlayError.InsufficientFuel"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<Galaxy::ForbiddenErrorType>() {
    using enum Galaxy::ForbiddenErrorType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", {.locaKey = "LOCA_UNKNOWN_ERROR"}},
            {ServiceError, "ServiceError", {.wire = "SERVICE_ERROR", .locaKey = "Error.ServiceError"}},
            {ServerAccessDenied, "ServerAccessDenied",
                {.wire = "SERVER_ACCESS_DENIED", .locaKey = "ForbiddenError.ServerAccessDenied"}},
            {PlayerBanned, "PlayerBanned", {.wire = "PLAYER_BANNED", .locaKey = "ForbiddenError.PlayerBanned"}},
            {GatewayError, "GatewayError", {.wire = "GATEWAY_ERROR", .locaKey = "ForbiddenError.GatewayError"}},
            {VacationMode, "VacationMode", {.wire = "VACATION_MODE", .locaKey = "ForbiddenError.VacationMode"}},
            {FeatureDisabled, "FeatureDisabled",
                {.wire = "FEATURE_DISABLED", .locaKey = "ForbiddenError.FeatureDisabled"}},
        });
    return table;
}

Localizable Galaxy::GameplayError::LocalizedError() const {
    const GameplayErrorType error = Error();
    Localizable text(GetLocaKey(error));
    if (error == GameplayErrorType::TechnologyRequired) {
        text.Parameters = {GetStaticTechnologyName(BuildingTypes::SensorPhalanx)};
    }
    return text;
}

Galaxy::ForbiddenErrorType Galaxy::ForbiddenError::Error() const {
    return ErrorTypes.empty()
               ? ForbiddenErrorType::Unknown
               : static_cast<ForbiddenErrorType>(DecidingError(TableOf<ForbiddenErrorType>(), {ErrorTypes.front()}));
}

}  // namespace zorna
