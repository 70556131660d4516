#include "fleet/records/UnionErrors.h"

#include "core/enums/EnumTable.h"

namespace zorna {
namespace {

constexpr EnumAttributes kUnknown{.locaKey = "LOCA_UNKNOWN_ERROR", .ignore = true};
constexpr EnumAttributes kServiceError{.wire = "SERVICE_ERROR", .locaKey = "Error.ServiceError", .ignore = true};

}  // namespace

template <>
const EnumTable& TableOf<Unions::ForbiddenErrorType>() {
    using enum Unions::ForbiddenErrorType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", kUnknown},
            {ServiceError, "ServiceError", kServiceError},
            {ServerAccessDenied, "ServerAccessDenied",
                {.wire = "SERVER_ACCESS_DENIED", .locaKey = "ForbiddenError.ServerAccessDenied"}},
            {PlayerBanned, "PlayerBanned", {.wire = "PLAYER_BANNED", .locaKey = "ForbiddenError.PlayerBanned"}},
            {GatewayError, "GatewayError", {.wire = "GATEWAY_ERROR", .locaKey = "ForbiddenError.GatewayError"}},
            {ResourceNotOwned, "ResourceNotOwned",
                {.wire = "RESOURCE_NOT_OWNED", .locaKey = "Union.ForbiddenError.ResourceNotOwned"}},
            {FeatureDisabled, "FeatureDisabled",
                {.wire = "FEATURE_DISABLED", .locaKey = "ForbiddenError.FeatureDisabled"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<Unions::GamePlayErrorType>() {
    using enum Unions::GamePlayErrorType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", kUnknown},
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
            {Unknown, "Unknown", kUnknown},
            {ServiceError, "ServiceError", kServiceError},
            {ResourceNotFound, "ResourceNotFound",
                {.wire = "RESOURCE_NOT_FOUND", .locaKey = "Union.ResourceNotFound.ResourceNotFound"}},
        });
    return table;
}

}  // namespace zorna
