#include "fleet/records/RecallFleetErrors.h"

#include "core/enums/EnumTable.h"
#include "core/enums/Resources.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const EnumTable& TableOf<RecallFleetErrorType>() {
    using enum RecallFleetErrorType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", {.locaKey = "RecallFleet.GamePlayError.Unknown", .ignore = true}},
            {InvalidApiSecurityToken, "InvalidApiSecurityToken",
                {.wire = "INVALID_API_SECURITY_TOKEN",
                    .locaKey = "RecallFleet.GamePlayError.InvalidApiSecurityToken",
                    .ignore = true}},
            {ServiceError, "ServiceError",
                {.wire = "SERVICE_ERROR", .locaKey = "RecallFleet.GamePlayError.ServiceError", .ignore = true}},
            {FleetUnionInvitePlayerForbidden, "FleetUnionInvitePlayerForbidden",
                {.wire = "FLEET_UNION_INVITE_PLAYER_FORBIDDEN",
                    .locaKey = "RecallFleet.GamePlayError.PlayerForbidden"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<RecallFleet::ResourceNotFoundError::ResourceTypes>() {
    using enum RecallFleet::ResourceNotFoundError::ResourceTypes;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", {.locaKey = "RecallFleet.ResourceNotFoundError.Unknown"}},
            {Fleet, "Fleet", {.wire = "fleetUnion", .locaKey = "RecallFleet.ResourceNotFoundError.Fleet"}},
            {Player, "Player", {.wire = "player", .locaKey = "RecallFleet.ResourceNotFoundError.Player"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<RecallFleet::UnionError::ErrorType>() {
    using enum RecallFleet::UnionError::ErrorType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", {.locaKey = "RecallFleet.UnionError.Unknown"}},
            {ServiceError, "ServiceError",
                {.wire = "SERVICE_ERROR", .locaKey = "RecallFleet.UnionError.ServiceError", .ignore = true}},
            {ServerAccessDenied, "ServerAccessDenied",
                {.wire = "SERVER_ACCESS_DENIED", .locaKey = "RecallFleet.UnionError.ServerAccessDenied"}},
            {PlayerBanned, "PlayerBanned", {.wire = "PLAYER_BANNED", .locaKey = "RecallFleet.UnionError.PlayerBanned"}},
            {GatewayError, "GatewayError", {.wire = "GATEWAY_ERROR", .locaKey = "RecallFleet.UnionError.GatewayError"}},
            {ResourceNotOwned, "ResourceNotOwned",
                {.wire = "RESOURCE_NOT_OWNED", .locaKey = "RecallFleet.UnionError.ResourceNotOwned"}},
            {FeatureDisabled, "FeatureDisabled",
                {.wire = "FEATURE_DISABLED", .locaKey = "RecallFleet.UnionError.FeatureDisabled"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<RecallFleet::UnionError::FeatureTypes>() {
    using enum RecallFleet::UnionError::FeatureTypes;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", {.locaKey = "RecallFleet.UnionError.UnknownFeature"}},
            {FleetUnion, "FleetUnion", {.wire = "fleetUnion", .locaKey = "RecallFleet.UnionError.FleetUnionFeature"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<RecallFleet::UnionError::ResourceTypes>() {
    using enum RecallFleet::UnionError::ResourceTypes;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", {.locaKey = "RecallFleet.UnionError.UnknownResource"}},
            {FleetUnion, "FleetUnion", {.wire = "fleetUnion", .locaKey = "RecallFleet.UnionError.FleetUnionResource"}},
        });
    return table;
}

namespace RecallFleet {

Localizable ResourceNotFoundError::LocalizedError() const {
    return {GetLocaKey(ToEnum(ResourceType, ResourceTypes::Unknown))};
}

UnionError::ErrorType UnionError::Error() const {
    for (const std::string& name : ErrorTypes) {
        if (const auto error = ToEnum(name, ErrorType::Unknown); error != ErrorType::ServiceError) {
            return error;
        }
    }
    return ErrorType::Unknown;
}

UnionError::FeatureTypes UnionError::Features() const { return ToEnum(Feature, FeatureTypes::Unknown); }
UnionError::ResourceTypes UnionError::Resource() const { return ToEnum(ResourceType, ResourceTypes::Unknown); }

Localizable UnionError::LocalizedError() const {
    const ErrorType error = Error();
    Localizable text(GetLocaKey(error));
    if (error == ErrorType::FeatureDisabled) {
        text.Parameters = {Localize(Features())};
    } else if (error == ErrorType::ResourceNotOwned) {
        text.Parameters = {Localize(Resource())};
    }
    return text;
}

}  // namespace RecallFleet

template <>
const RecordTable& Wire<RecallFleet::GamePlayError>() {
    using T = RecallFleet::GamePlayError;
    static const RecordTable table = TableFor<T, ErrorBody>({{"playerId", &T::PlayerId}});
    return table;
}

template <>
const RecordTable& Wire<RecallFleet::ResourceNotFoundError>() {
    using T = RecallFleet::ResourceNotFoundError;
    static const RecordTable table = TableFor<T, ErrorBody>({{"resourceType", &T::ResourceType}});
    return table;
}

template <>
const RecordTable& Wire<RecallFleet::UnionError>() {
    using T = RecallFleet::UnionError;
    static const RecordTable table =
        TableFor<T, ErrorBody>({{"feature", &T::Feature}, {"resourceType", &T::ResourceType}});
    return table;
}

}  // namespace zorna
