#include "fleet/records/UnionErrors.h"

#include "api/responses/CommonErrors.h"

namespace zorna {

template <>
const EnumTable& TableOf<Unions::ForbiddenErrorType>() {
    using enum Unions::ForbiddenErrorType;
    static const EnumTable table(Unknown, "Union.ForbiddenError.",
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {ServerAccessDenied, "ServerAccessDenied", kServerAccessDenied},
            {PlayerBanned, "PlayerBanned", kPlayerBanned},
            {GatewayError, "GatewayError", kGatewayError},
            {ResourceNotOwned, "ResourceNotOwned"},
            {FeatureDisabled, "FeatureDisabled", kFeatureDisabled},
        });
    return table;
}

template <>
const EnumTable& TableOf<Unions::GamePlayErrorType>() {
    using enum Unions::GamePlayErrorType;
    static const EnumTable table(Unknown, "Union.GamePlayError.",
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {FleetUnionAlreadyMember, "FleetUnionAlreadyMember"},
            {FleetUnionWrongMissionType, "FleetUnionWrongMissionType"},
            {FleetUnionEventPlanet, "FleetUnionEventPlanet"},
            {FleetUnionInvitePlayerForbidden, "FleetUnionInvitePlayerForbidden",
                {.locaKey = "Union.GamePlayError.PlayerForbidden"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<Unions::ResourceNotFoundErrorType>() {
    using enum Unions::ResourceNotFoundErrorType;
    static const EnumTable table(Unknown, "Union.ResourceNotFound.",
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {ResourceNotFound, "ResourceNotFound"},
        });
    return table;
}

}  // namespace zorna
