#include "messages/records/Messages.h"

#include "api/responses/CommonErrors.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const EnumTable& TableOf<Messages::ErrorType>() {
    using enum Messages::ErrorType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {InvalidApiSecurityToken, "InvalidApiSecurityToken", kInvalidApiSecurityToken},
            {MessageCanNotBeTrashed, "MessageCanNotBeTrashed",
                {.wire = "MESSAGE_CAN_NOT_BE_TRASHED", .locaKey = "LOCA_MESSAGE_CAN_NOT_BE_TRASHED"}},
            {MessageCanNotBeDeleted, "MessageCanNotBeDeleted",
                {.wire = "MESSAGE_CAN_NOT_BE_DELETED", .locaKey = "LOCA_MESSAGE_CAN_NOT_BE_DELETED"}},
            {MessageCanNotBeRestored, "MessageCanNotBeRestored",
                {.wire = "MESSAGE_CAN_NOT_BE_RESTORED", .locaKey = "LOCA_MESSAGE_CAN_NOT_BE_RESTORED"}},
        });
    return table;
}

template <>
const RecordTable& Wire<Messages>() {
    static const RecordTable table = TableFor<Messages>({{"total", &Messages::Total}, {"results", &Messages::Results}});
    return table;
}

}  // namespace zorna
