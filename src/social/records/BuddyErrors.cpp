#include "social/records/BuddyErrors.h"

#include "api/responses/CommonErrors.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const EnumTable& TableOf<Buddies::ForbiddenErrorType>() {
    using enum Buddies::ForbiddenErrorType;
    static const EnumTable table(Unknown, "ForbiddenError.",
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kShownServiceError},
            {ServerAccessDenied, "ServerAccessDenied", kServerAccessDenied},
            {PlayerBanned, "PlayerBanned", kPlayerBanned},
            {GatewayError, "GatewayError", kGatewayError},
            {BuddySelf, "BuddySelf", {.locaKey = "ForbiddenError.BuddyRequestToSelf"}},
            {RemoveSelfFromBuddyList, "RemoveSelfFromBuddyList"},
            {BuddyRequestToAdmin, "BuddyRequestToAdmin"},
            {PlayerNotValidated, "PlayerNotValidated", {.locaKey = "LOCA_NETWORK_MSG_ERROR_NOT_VALIDATED"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<Buddies::GamePlayErrorType>() {
    using enum Buddies::GamePlayErrorType;
    static const EnumTable table(Unknown, "Buddy.Request.Received.GamePlayError.",
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {InvalidApiSecurityToken, "InvalidApiSecurityToken",
                {.locaKey = "LOCA_INVALID_API_SECURITY_TOKEN", .ignore = true}},
            {BuddyListFull, "BuddyListFull"},
            {BuddyRequestAlreadySentToTarget, "BuddyRequestAlreadySentToTarget"},
            {BuddyRequestAlreadyIncomingFromTarget, "BuddyRequestAlreadyIncomingFromTarget"},
            {TargetAlreadyBuddy, "TargetAlreadyBuddy"},
            {IgnoredTargetPlayer, "IgnoredTargetPlayer", {.locaKey = "Generic.Error.TargetIgnored"}},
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
