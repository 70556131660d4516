#pragma once

#include "api/responses/ErrorBodies.h"

namespace zorna {

namespace Buddies {

enum class ForbiddenErrorType {
    Unknown,
    ServiceError,
    ServerAccessDenied,
    PlayerBanned,
    GatewayError,
    BuddySelf,
    RemoveSelfFromBuddyList,
    BuddyRequestToAdmin,
    PlayerNotValidated,
};
enum class GamePlayErrorType {
    Unknown,
    ServiceError,
    InvalidApiSecurityToken,
    BuddyListFull,
    BuddyRequestAlreadySentToTarget,
    BuddyRequestAlreadyIncomingFromTarget,
    TargetAlreadyBuddy,
    IgnoredTargetPlayer,
};
enum class ResourceNotFoundErrorType { Unknown, ServiceError, ResourceNotFound };

}  // namespace Buddies

template <>
const EnumTable& TableOf<Buddies::ForbiddenErrorType>();
template <>
const EnumTable& TableOf<Buddies::GamePlayErrorType>();
template <>
const EnumTable& TableOf<Buddies::ResourceNotFoundErrorType>();

namespace Buddies {

struct ForbiddenError : EnumError<ForbiddenErrorType, 403> {};
struct GamePlayError : EnumError<GamePlayErrorType> {};
/// A request or a player is no longer there.
struct ResourceNotFoundError : EnumError<ResourceNotFoundErrorType, 404> {};

/// There is no list of buddies.
struct ListNotFoundError : StatusError<404> {
    std::string Resource;

    Localizable LocalizedError() const { return {"ShareReport.Error.Buddies.ResourceNotFound", {Resource}}; }
    bool operator==(const ListNotFoundError&) const = default;
};

}  // namespace Buddies

template <>
const RecordTable& Wire<Buddies::ListNotFoundError>();

}  // namespace zorna
