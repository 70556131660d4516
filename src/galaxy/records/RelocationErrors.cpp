#include "galaxy/records/RelocationErrors.h"

#include "api/responses/CommonErrors.h"

namespace zorna {

template <>
const EnumTable& TableOf<RelocationErrorType>() {
    using enum RelocationErrorType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {InvalidApiSecurityToken, "InvalidApiSecurityToken",
                {.wire = "INVALID_API_SECURITY_TOKEN", .locaKey = "LOCA_INVALID_API_SECURITY_TOKEN", .ignore = true}},
            {MissingResources, "MissingResources",
                {.wire = "MISSING_RESOURCES", .locaKey = "GalaxyOverview.APIError.MISSING_RESOURCES"}},
            {NotPossibleNotPlanet, "NotPossibleNotPlanet",
                {.wire = "NOT_POSSIBLE_NOT_PLANET", .locaKey = "GalaxyOverview.APIError.NOT_POSSIBLE_NOT_PLANET"}},
            {RelocationInProgress, "RelocationInProgress",
                {.wire = "RELOCATION_IN_PROGRESS", .locaKey = "GalaxyOverview.APIError.RELOCATION_IN_PROGRESS"}},
            {TargetCoordinatesSameAsSource, "TargetCoordinatesSameAsSource",
                {.wire = "TARGET_COORDINATES_SAME_AS_SOURCE",
                    .locaKey = "GalaxyOverview.APIError.TARGET_COORDINATES_SAME_AS_SOURCE"}},
            {RelocationCooldownActive, "RelocationCooldownActive",
                {.wire = "RELOCATION_COOLDOWN_ACTIVE",
                    .locaKey = "GalaxyOverview.APIError.RELOCATION_COOLDOWN_ACTIVE"}},
            {PositionInhabited, "PositionInhabited",
                {.wire = "POSITION_INHABITED", .locaKey = "GalaxyOverview.APIError.POSITION_INHABITED"}},
            {PositionReserved, "PositionReserved",
                {.wire = "POSITION_RESERVED", .locaKey = "GalaxyOverview.APIError.POSITION_RESERVED"}},
            {MoonAttackMercenariesActive, "MoonAttackMercenariesActive",
                {.wire = "MOON_ATTACK_MERCENARIES_ACTIVE",
                    .locaKey = "GalaxyOverview.APIError.MOON_ATTACK_MERCENARIES_ACTIVE"}},
        });
    return table;
}

}  // namespace zorna
