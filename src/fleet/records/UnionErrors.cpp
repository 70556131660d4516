#include "fleet/records/UnionErrors.h"

#include "api/responses/CommonErrors.h"

namespace zorna {

template <>
const EnumTable& TableOf<Unions::ForbiddenErrorType>() {
    using enum Unions::ForbiddenErrorType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {ServerAccessDenied, "ServerAccessDenied", kServerAccessDenied},
            {PlayerBanned, "PlayerBanned", kPlayerBanned},
            {GatewayError, "GatewayError", kGatewayError},
            {ResourceNotOwned, "ResourceNotOwned",
                {.wire = "RESOURCE_NOT_OWNED", .locaKey = "Union.ForbiddenError.ResourceNotOwned"}},
            {FeatureDisabled, "FeatureDisabled", kFeatureDisabled},
        });
    return table;
}

template <>
const EnumTable& TableOf<Unions::GamePlayErrorType>() {
    using enum Unions::GamePlayErrorType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {FleetUnionAlreadyMember, "FleetUnionAlreadyMember",
                {.wire = "FLEET_UNION_ALREADY_MEMBER", .locaKey = "Union.GamePlayError.FleetUnionAlreadyMember"}},
            {FleetUnionWrongMissionType, "FleetUnionWrongMissionType",
                {.wire = "FLEET_UNION_WRONG_MISSION_TYPE",
                    .locaKey = "Union.GamePlayError.FleetUnionWrongMissionType"}},
            {FleetUnionEventPlanet, "FleetUnionEventPlanet",
                {.wire = "FLEET_UNION_EVENT_PLANET", .locaKey = "Union.GamePlayError.FleetUnionEventPlanet"}},
            {FleetUnionInvitePlayerForbidden, "FleetUnionInvitePlayerForbidden",
                {.wire = "FLEET_UNION_INVITE_PLAYER_FORBIDDEN", .locaKey = "Union.GamePlayError.PlayerForbidden"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<Unions::ResourceNotFoundErrorType>() {
    using enum Unions::ResourceNotFoundErrorType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {ResourceNotFound, "ResourceNotFound",
                {.wire = "RESOURCE_NOT_FOUND", .locaKey = "Union.ResourceNotFound.ResourceNotFound"}},
        });
    return table;
}

}  // namespace zorna
