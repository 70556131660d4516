#pragma once

#include <optional>

#include "api/responses/ErrorBodies.h"

namespace zorna {

enum class RecallFleetErrorType { Unknown, InvalidApiSecurityToken, ServiceError, FleetUnionInvitePlayerForbidden };
template <>
const EnumTable& TableOf<RecallFleetErrorType>();

namespace RecallFleet {

/// The rules of the game do not let the fleet turn.
struct GamePlayError : EnumError<RecallFleetErrorType> {
    std::optional<std::int64_t> PlayerId;
    bool operator==(const GamePlayError&) const = default;
};

/// The fleet is gone, or the player for whom it flew.
struct ResourceNotFoundError : StatusError<404> {
    enum class ResourceTypes { Unknown, Fleet, Player };

    std::string ResourceType;

    Localizable LocalizedError() const;
    bool operator==(const ResourceNotFoundError&) const = default;
};

/// The fleet flies with others, and the player may not call it back.
struct UnionError : StatusError<403> {
    enum class ErrorType {
        Unknown,
        ServiceError,
        ServerAccessDenied,
        PlayerBanned,
        GatewayError,
        ResourceNotOwned,
        FeatureDisabled,
    };
    enum class FeatureTypes { Unknown, FleetUnion };
    enum class ResourceTypes { Unknown, FleetUnion };

    std::string Feature;
    std::string ResourceType;

    /// The first name that is no failure of a service decides, even one that nobody knows.
    ErrorType Error() const;
    FeatureTypes Features() const;
    ResourceTypes Resource() const;
    Localizable LocalizedError() const;
    bool operator==(const UnionError&) const = default;
};

}  // namespace RecallFleet

template <>
const EnumTable& TableOf<RecallFleet::ResourceNotFoundError::ResourceTypes>();
template <>
const EnumTable& TableOf<RecallFleet::UnionError::ErrorType>();
template <>
const EnumTable& TableOf<RecallFleet::UnionError::FeatureTypes>();
template <>
const EnumTable& TableOf<RecallFleet::UnionError::ResourceTypes>();
template <>
const RecordTable& Wire<RecallFleet::GamePlayError>();
template <>
const RecordTable& Wire<RecallFleet::ResourceNotFoundError>();
template <>
const RecordTable& Wire<RecallFleet::UnionError>();

}  // namespace zorna
