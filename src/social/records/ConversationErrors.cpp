#include "social/records/ConversationErrors.h"

#include "api/responses/CommonErrors.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const EnumTable& TableOf<Conversations::GameplayErrorType>() {
    using enum Conversations::GameplayErrorType;
    static const EnumTable table(Unknown, "Generic.Error.",
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {InvalidApiSecurityToken, "InvalidApiSecurityToken", kInvalidApiSecurityToken},
            {PlayerNotInAlliance, "PlayerNotInAlliance"},
            {ConversationMessageSelfMessage, "ConversationMessageSelfMessage",
                {.locaKey = "Chat.Error.ConversationSelfNotPossible"}},
            {IgnoredTargetPlayer, "IgnoredTargetPlayer", {.locaKey = "Generic.Error.TargetIgnored"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<Conversations::TooManyRequestsErrorType>() {
    using enum Conversations::TooManyRequestsErrorType;
    constexpr const char* kTooMany = "LOCA_NETWORK_MSG_ERROR_TOOMANYMSG";
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", {.locaKey = "LOCA_UNKNOWN_ERROR"}},
            {TooManyMessages, "TooManyMessages", {.wire = "TOO_MANY_MESSAGES", .locaKey = kTooMany}},
            {TooManyMessagesIn5Min, "TooManyMessagesIn5Min",
                {.wire = "TOO_MANY_MESSAGES_IN_5MIN", .locaKey = kTooMany}},
            {TooManyMessagesIn24H, "TooManyMessagesIn24H", {.wire = "TOO_MANY_MESSAGES_IN_24H", .locaKey = kTooMany}},
            {TooManyMessagesToDifferentRecipientsIn5Min, "TooManyMessagesToDifferentRecipientsIn5Min",
                {.wire = "TOO_MANY_MESSAGES_TO_DIFFERENT_RECIPIENTS_IN_5MIN", .locaKey = kTooMany}},
            {SameMessageToDifferentRecipientsIn5Min, "SameMessageToDifferentRecipientsIn5Min",
                {.wire = "SAME_MESSAGE_TO_DIFFERENT_RECIPIENTS_IN_5MIN", .locaKey = kTooMany}},
        });
    return table;
}

template <>
const EnumTable& TableOf<Conversations::MissingType>() {
    using enum Conversations::MissingType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", {.locaKey = "LOCA_UNKNOWN_ERROR"}},
            {Player, "Player", {.wire = "player", .locaKey = "Error.Message.Share.Player"}},
            {Message, "Message", {.wire = "message", .locaKey = "Error.Message.Share.Message"}},
        });
    return table;
}

Conversations::TooManyRequestsErrorType Conversations::TooManyRequestsError::Error() const {
    return ErrorTypes.empty() ? TooManyRequestsErrorType::Unknown
                              : static_cast<TooManyRequestsErrorType>(
                                    DecidingError(TableOf<TooManyRequestsErrorType>(), {ErrorTypes.front()}));
}

template <>
const RecordTable& Wire<Conversations::ResourceNotFoundError>() {
    using T = Conversations::ResourceNotFoundError;
    static const RecordTable table = TableFor<T, ErrorBody>({{"resourceType", &T::Resource}});
    return table;
}

}  // namespace zorna
