#include "galaxy/records/RelocationErrors.h"

#include "api/responses/CommonErrors.h"

namespace zorna {

template <>
const EnumTable& TableOf<RelocationErrorType>() {
    using enum RelocationErrorType;
    static const EnumTable table(Unknown, kOwnKeys,
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {InvalidApiSecurityToken, "InvalidApiSecurityToken",
                {.locaKey = "LOCA_INVALID_API_SECURITY_TOKEN", .ignore = true}},
            {MissingResources, "MissingResources", {.locaKey = "GalaxyOverview.APIError.MISSING_RESOURCES"}},
            {NotPossibleNotPlanet, "NotPossibleNotPlanet",
                {.locaKey = "GalaxyOverview.APIError.NOT_POSSIBLE_NOT_PLANET"}},
            {RelocationInProgress, "RelocationInProgress",
                {.locaKey = "GalaxyOverview.APIError.RELOCATION_IN_PROGRESS"}},
            {TargetCoordinatesSameAsSource, "TargetCoordinatesSameAsSource",
                {.locaKey = "GalaxyOverview.APIError.TARGET_COORDINATES_SAME_AS_SOURCE"}},
            {RelocationCooldownActive, "RelocationCooldownActive",
                {.locaKey = "GalaxyOverview.APIError.RELOCATION_COOLDOWN_ACTIVE"}},
            {PositionInhabited, "PositionInhabited", {.locaKey = "GalaxyOverview.APIError.POSITION_INHABITED"}},
            {PositionReserved, "PositionReserved", {.locaKey = "GalaxyOverview.APIError.POSITION_RESERVED"}},
            {MoonAttackMercenariesActive, "MoonAttackMercenariesActive",
                {.locaKey = "GalaxyOverview.APIError.MOON_ATTACK_MERCENARIES_ACTIVE"}},
        });
    return table;
}

}  // namespace zorna
