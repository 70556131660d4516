#include "fleet/records/RecallFleetErrors.h"

#include "core/enums/EnumTable.h"
#include "core/enums/Resources.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const EnumTable& TableOf<RecallFleetErrorType>() {
    using enum RecallFleetErrorType;
    static const EnumTable table(Unknown, "RecallFleet.GamePlayError.",
        {
            {Unknown, "Unknown", {.ignore = true}},
            {InvalidApiSecurityToken, "InvalidApiSecurityToken", {.ignore = true}},
            {ServiceError, "ServiceError", {.ignore = true}},
            {FleetUnionInvitePlayerForbidden, "FleetUnionInvitePlayerForbidden",
                {.locaKey = "RecallFleet.GamePlayError.PlayerForbidden"}},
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
    static const EnumTable table(Unknown, "RecallFleet.UnionError.",
        {
            {Unknown, "Unknown"},
            {ServiceError, "ServiceError", {.ignore = true}},
            {ServerAccessDenied, "ServerAccessDenied"},
            {PlayerBanned, "PlayerBanned"},
            {GatewayError, "GatewayError"},
            {ResourceNotOwned, "ResourceNotOwned"},
            {FeatureDisabled, "FeatureDisabled"},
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
