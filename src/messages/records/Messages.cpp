#include "messages/records/Messages.h"

#include "api/responses/CommonErrors.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const EnumTable& TableOf<Messages::ErrorType>() {
    using enum Messages::ErrorType;
    static const EnumTable table(Unknown, kOwnKeys,
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {InvalidApiSecurityToken, "InvalidApiSecurityToken", kInvalidApiSecurityToken},
            {MessageCanNotBeTrashed, "MessageCanNotBeTrashed", {.locaKey = "LOCA_MESSAGE_CAN_NOT_BE_TRASHED"}},
            {MessageCanNotBeDeleted, "MessageCanNotBeDeleted", {.locaKey = "LOCA_MESSAGE_CAN_NOT_BE_DELETED"}},
            {MessageCanNotBeRestored, "MessageCanNotBeRestored", {.locaKey = "LOCA_MESSAGE_CAN_NOT_BE_RESTORED"}},
        });
    return table;
}

template <>
const RecordTable& Wire<Messages>() {
    static const RecordTable table = TableFor<Messages>({{"total", &Messages::Total}, {"results", &Messages::Results}});
    return table;
}

}  // namespace zorna
