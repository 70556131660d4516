#include "social/records/BuddyErrors.h"

#include "api/responses/CommonErrors.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const EnumTable& TableOf<Buddies::ForbiddenErrorType>() {
    using enum Buddies::ForbiddenErrorType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kShownServiceError},
            {ServerAccessDenied, "ServerAccessDenied", kServerAccessDenied},
            {PlayerBanned, "PlayerBanned", kPlayerBanned},
            {GatewayError, "GatewayError", kGatewayError},
            {BuddySelf, "BuddySelf", {.wire = "BUDDY_SELF", .locaKey = "ForbiddenError.BuddyRequestToSelf"}},
            {RemoveSelfFromBuddyList, "RemoveSelfFromBuddyList",
                {.wire = "REMOVE_SELF_FROM_BUDDY_LIST", .locaKey = "ForbiddenError.RemoveSelfFromBuddyList"}},
            {BuddyRequestToAdmin, "BuddyRequestToAdmin",
                {.wire = "BUDDY_REQUEST_TO_ADMIN", .locaKey = "ForbiddenError.BuddyRequestToAdmin"}},
            {PlayerNotValidated, "PlayerNotValidated",
                {.wire = "PLAYER_NOT_VALIDATED", .locaKey = "LOCA_NETWORK_MSG_ERROR_NOT_VALIDATED"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<Buddies::GamePlayErrorType>() {
    using enum Buddies::GamePlayErrorType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {InvalidApiSecurityToken, "InvalidApiSecurityToken",
                {.wire = "INVALID_API_SECURITY_TOKEN", .locaKey = "LOCA_INVALID_API_SECURITY_TOKEN", .ignore = true}},
            {BuddyListFull, "BuddyListFull",
                {.wire = "BUDDY_LIST_FULL", .locaKey = "Buddy.Request.Received.GamePlayError.BuddyListFull"}},
            {BuddyRequestAlreadySentToTarget, "BuddyRequestAlreadySentToTarget",
                {.wire = "BUDDY_REQUEST_ALREADY_SENT_TO_TARGET",
                    .locaKey = "Buddy.Request.Received.GamePlayError.BuddyRequestAlreadySentToTarget"}},
            {BuddyRequestAlreadyIncomingFromTarget, "BuddyRequestAlreadyIncomingFromTarget",
                {.wire = "BUDDY_REQUEST_ALREADY_INCOMING_FROM_TARGET",
                    .locaKey = "Buddy.Request.Received.GamePlayError.BuddyRequestAlreadyIncomingFromTarget"}},
            {TargetAlreadyBuddy, "TargetAlreadyBuddy",
                {.wire = "TARGET_ALREADY_BUDDY", .locaKey = "Buddy.Request.Received.GamePlayError.TargetAlreadyBuddy"}},
            {IgnoredTargetPlayer, "IgnoredTargetPlayer",
                {.wire = "IGNORED_TARGET_PLAYER", .locaKey = "Generic.Error.TargetIgnored"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<Buddies::ResourceNotFoundErrorType>() {
    static const auto table = NotFoundTable<Buddies::ResourceNotFoundErrorType>(
        "Buddy.Request.Received.ResourceNotFoundError.ResourceNotOwned");
    return table;
}

template <>
const RecordTable& Wire<Buddies::ListNotFoundError>() {
    using T = Buddies::ListNotFoundError;
    static const RecordTable table = TableFor<T, ErrorBody>({{"resourceType", &T::Resource}});
    return table;
}

}  // namespace zorna
