#include "messages/records/ShareErrors.h"

#include "api/responses/CommonErrors.h"
#include "core/enums/Resources.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const EnumTable& TableOf<Share::ErrorType>() {
    using enum Share::ErrorType;
    static const EnumTable table(Unknown, "Error.Message.Share.",
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {InvalidApiSecurityToken, "InvalidApiSecurityToken", kInvalidApiSecurityToken},
            {MessageTypeCanNotBeShared, "MessageTypeCanNotBeShared"},
            {AllianceRankNoMembers, "AllianceRankNoMembers"},
            {PlayerNotInAlliance, "PlayerNotInAlliance"},
            {AllianceRankOnlyMember, "AllianceRankOnlyMember"},
            {AllianceOnlyMember, "AllianceOnlyMember"},
            {MessageShareNotBuddies, "MessageShareNotBuddies"},
        });
    return table;
}

template <>
const EnumTable& TableOf<Share::ResourceType>() {
    using enum Share::ResourceType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", {.locaKey = "LOCA_UNKNOWN_ERROR"}},
            {Player, "Player", {.wire = "player", .locaKey = "Error.Message.Share.Player"}},
            {Message, "Message", {.wire = "message", .locaKey = "Error.Message.Share.Message"}},
        });
    return table;
}

template <>
const RecordTable& Wire<Share::NamedPlayer>() {
    using T = Share::NamedPlayer;
    static const RecordTable table = TableFor<T>({{"type", &T::Type}, {"id", &T::Id}});
    return table;
}

template <>
const RecordTable& Wire<Share::GamePlayError>() {
    using T = Share::GamePlayError;
    static const RecordTable table = TableFor<T, ErrorBody>({{"players", &T::Players}});
    return table;
}

template <>
const RecordTable& Wire<Share::ResourceNotFoundError>() {
    using T = Share::ResourceNotFoundError;
    static const RecordTable table = TableFor<T, ErrorBody>({{"resourceType", &T::Resource}});
    return table;
}

}  // namespace zorna
