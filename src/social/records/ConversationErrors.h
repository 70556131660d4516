#pragma once

#include "api/responses/ErrorBodies.h"

namespace zorna {

namespace Conversations {

enum class GameplayErrorType {
    Unknown,
    ServiceError,
    InvalidApiSecurityToken,
    PlayerNotInAlliance,
    ConversationMessageSelfMessage,
    IgnoredTargetPlayer,
};
enum class TooManyRequestsErrorType {
    Unknown,
    TooManyMessages,
    TooManyMessagesIn5Min,
    TooManyMessagesIn24H,
    TooManyMessagesToDifferentRecipientsIn5Min,
    SameMessageToDifferentRecipientsIn5Min,
};
enum class MissingType { Unknown, Player, Message };

}  // namespace Conversations

template <>
const EnumTable& TableOf<Conversations::GameplayErrorType>();
template <>
const EnumTable& TableOf<Conversations::TooManyRequestsErrorType>();
template <>
const EnumTable& TableOf<Conversations::MissingType>();

namespace Conversations {

struct GameplayError : EnumError<GameplayErrorType> {};

/// The player writes too much. The first of the server's error names decides, known or not.
struct TooManyRequestsError : EnumError<TooManyRequestsErrorType, 429> {
    TooManyRequestsErrorType Error() const;
    Localizable LocalizedError() const { return {GetLocaKey(Error())}; }
};
struct ResourceNotFoundError : StatusError<404> {
    MissingType Resource = MissingType::Unknown;

    Localizable LocalizedError() const { return {GetLocaKey(Resource)}; }
    bool operator==(const ResourceNotFoundError&) const = default;
};

}  // namespace Conversations

template <>
const RecordTable& Wire<Conversations::ResourceNotFoundError>();

}  // namespace zorna
