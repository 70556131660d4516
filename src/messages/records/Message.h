#pragma once

#include "core/json/WhatFits.h"
#include "core/time/Clock.h"
#include "social/records/Alliance.h"

namespace zorna {

enum class MessageActionTypes : std::uint8_t;
enum class MessageCategoryType;
enum class MessageType;
enum class OccupierStatusType : std::uint8_t;
enum class OccupierType : std::uint8_t;

struct MessageBody;
namespace Static {
struct MessageCategory;
}

struct MessageHeaderFrom {
    std::string Name;
    std::string Tag;
    std::string EventType;
    std::string Type;
    std::string SubType;
    bool operator==(const MessageHeaderFrom&) const = default;
};

/// Who let the player read a report.
struct MessageHeaderSharedBy {
    std::int64_t Id = 0;
    OccupierType Type{};
    std::string Name;
    std::int64_t ClassId = 0;
    std::optional<zorna::Alliance> Alliance;
    std::string RankId;
    std::vector<OccupierStatusType> Status;
    bool operator==(const MessageHeaderSharedBy&) const = default;
};

struct MessageHeader {
    TimePoint Time;
    MessageHeaderFrom From;
    std::optional<MessageHeaderSharedBy> SharedBy;
    bool operator==(const MessageHeader&) const = default;
};
template <>
struct JsonForm<MessageHeader> : WhatFits<MessageHeader> {};

/// One message. Copies share the body, which never changes and may be large.
struct Message {
    std::int64_t Id = 0;
    bool IsTrashed = false;
    std::vector<MessageActionTypes> Actions;
    bool IsFavourite = false;
    std::optional<TimePoint> ReadTime;
    MessageHeader Header;
    /// The content of the message; there is always one.
    std::shared_ptr<const MessageBody> Body;

    Message();
    bool IsRead() const { return ReadTime.has_value(); }
    bool HasAction(MessageActionTypes type) const;
    MessageType Type() const;
    bool operator==(const Message& other) const;
};
template <>
const RecordTable& Wire<Message>();
template <>
struct JsonForm<Message> : WhatFits<Message> {
    /// Always succeeds: what is no message is read as an empty one, so that its page can be read.
    static bool Read(JsonNode node, Message& message);
};

std::vector<std::int64_t> IdsOf(const std::vector<Message>& messages);

/// How many messages a category has.
struct MessageCategory {
    /// The category as the server describes it; nothing for one that it has not introduced.
    std::shared_ptr<const Static::MessageCategory> Message;
    std::int64_t TotalCount = 0;
    std::int64_t UnreadCount = 0;

    bool Is(MessageCategoryType type) const { return Type() == type; }
    std::optional<MessageCategoryType> Type() const;
    bool operator==(const MessageCategory&) const = default;
};
template <>
const RecordTable& Wire<MessageCategory>();

}  // namespace zorna
