#include "galaxy/records/GalaxyErrors.h"

#include "api/responses/CommonErrors.h"
#include "core/enums/BuildingTypes.h"
#include "core/enums/IGameFacts.h"
#include "core/enums/ResearchTypes.h"

namespace zorna {
namespace {

Localizable Text(Galaxy::GameplayErrorType error, std::string needed) {
    Localizable text(GetLocaKey(error));
    if (error == Galaxy::GameplayErrorType::TechnologyRequired) {
        text.Parameters = {std::move(needed)};
    }
    return text;
}

}  // namespace

template <>
const EnumTable& TableOf<Galaxy::GameplayErrorType>() {
    using enum Galaxy::GameplayErrorType;
    static const EnumTable table(Unknown, "SendFleet.GamePlayError.",
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kShownServiceError},
            {InvalidApiSecurityToken, "InvalidApiSecurityToken", kInvalidApiSecurityToken},
            {TechnologyRequired, "TechnologyRequired", {.locaKey = "Galaxy.GameplayError.TechnologyRequired"}},
            {PhalanxGalaxyNotSame, "PhalanxGalaxyNotSame", {.locaKey = "LOCA_STATION_MOON_PHALANX_RANGE"}},
            {PhalanxOutOfRange, "PhalanxOutOfRange", {.locaKey = "LOCA_SYSTEM_PHALANX_OUT_OF_RANGE"}},
            {PhalanxSelfNotPossible, "PhalanxSelfNotPossible",
                {.locaKey = "LOCA_SYSTEM_PHALANX_NOT_AVAILABLE_ON_CURRENT_SPACE_OBJECT"}},
            {PhalanxMissingResources, "PhalanxMissingResources",
                {.wire = "MISSING_RESOURCES", .locaKey = "LOCA_PHALANX_ERROR_NOT_ENOUTH_DEUT"}},
            {PhalanxGalaxyBoosterNotActive, "PhalanxGalaxyBoosterNotActive",
                {.locaKey = "LOCA_SYSTEM_PHALANX_WRONG_ALLIANCE_CLASS"}},
            {FleetOccupied, "FleetOccupied"},
            {TargetPlayerIsAdmin, "TargetPlayerIsAdmin"},
            {MissileTargetOutOfRange, "MissileTargetOutOfRange",
                {.locaKey = "SendFleet.GamePlayError.MissileOutOfRange"}},
            {InsufficientFuel, "InsufficientFuel"},
        });
    return table;
}

template <>
const EnumTable& TableOf<Galaxy::ForbiddenErrorType>() {
    using enum Galaxy::ForbiddenErrorType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", {.locaKey = "LOCA_UNKNOWN_ERROR"}},
            {ServiceError, "ServiceError", kShownServiceError},
            {ServerAccessDenied, "ServerAccessDenied", kServerAccessDenied},
            {PlayerBanned, "PlayerBanned", kPlayerBanned},
            {GatewayError, "GatewayError", kGatewayError},
            {VacationMode, "VacationMode", kVacationMode},
            {FeatureDisabled, "FeatureDisabled", kFeatureDisabled},
        });
    return table;
}

Localizable Galaxy::GameplayError::LocalizedError() const {
    return Text(Error(), GetStaticTechnologyName(BuildingTypes::SensorPhalanx));
}

Localizable Galaxy::MissileError::LocalizedError() const {
    return Text(Error(), GetStaticTechnologyName(BuildingTypes::MissileSilo) + ", " +
                             GetStaticTechnologyName(ResearchTypes::ImpulseDriveTechnology));
}

Galaxy::ForbiddenErrorType Galaxy::ForbiddenError::Error() const {
    return ErrorTypes.empty()
               ? ForbiddenErrorType::Unknown
               : static_cast<ForbiddenErrorType>(DecidingError(TableOf<ForbiddenErrorType>(), {ErrorTypes.front()}));
}

}  // namespace zorna
