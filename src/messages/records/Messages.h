#pragma once

#include "api/responses/ErrorBodies.h"
#include "messages/records/Message.h"

namespace zorna {

/// One page of a category, or of its trash.
struct Messages {
    /// Why the server refuses to move or to delete messages.
    enum class ErrorType {
        Unknown,
        ServiceError,
        InvalidApiSecurityToken,
        MessageCanNotBeTrashed,
        MessageCanNotBeDeleted,
        MessageCanNotBeRestored,
    };
    struct GameplayError;

    /// How many messages there are on the server.
    std::uint32_t Total = 0;
    std::vector<Message> Results;
    bool operator==(const Messages&) const = default;
};
template <>
const EnumTable& TableOf<Messages::ErrorType>();
template <>
const RecordTable& Wire<Messages>();

struct Messages::GameplayError : EnumError<Messages::ErrorType> {};

}  // namespace zorna
