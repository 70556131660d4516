#include "messages/records/Message.h"

#include <algorithm>

#include "api/staticdata/IdConverters.h"
#include "core/enums/Messages.h"
#include "core/enums/Players.h"
#include "core/json/OneLine.h"
#include "core/json/Record.h"
#include "core/json/TimeForms.h"
#include "messages/records/MessageBody.h"

namespace zorna {
namespace {

std::shared_ptr<const MessageBody> EmptyBody() {
    static const auto body = std::make_shared<const MessageBody>();
    return body;
}

/// A message without a body has an empty one.
struct BodyForm {
    static bool Read(JsonNode node, std::shared_ptr<const MessageBody>& body) {
        const bool isRead = JsonForm<std::shared_ptr<const MessageBody>>::Read(node, body);
        body = body ? body : EmptyBody();
        return isRead;
    }
    static void Write(JsonWriter& writer, const std::shared_ptr<const MessageBody>& body) {
        JsonForm<MessageBody>::Write(writer, *body);
    }
};

}  // namespace

Message::Message()
    : Body(EmptyBody()) {}

bool JsonForm<Message>::Read(JsonNode node, Message& message) {
    if (!WhatFits<Message>::Read(node, message)) {
        TakeJsonProblem();
    }
    return true;
}

bool Message::HasAction(MessageActionTypes type) const { return std::ranges::count(Actions, type) > 0; }
MessageType Message::Type() const { return Body->Type; }

std::vector<std::int64_t> IdsOf(const std::vector<Message>& messages) {
    std::vector<std::int64_t> ids;
    std::ranges::transform(messages, std::back_inserter(ids), &Message::Id);
    return ids;
}

bool Message::operator==(const Message& other) const {
    const auto marks = [](const Message& message) {
        return std::tie(message.Id, message.IsTrashed, message.Actions, message.IsFavourite, message.ReadTime);
    };
    return marks(*this) == marks(other) && Header == other.Header && (Body == other.Body || *Body == *other.Body);
}

std::optional<MessageCategoryType> MessageCategory::Type() const {
    return Message ? std::optional(Message->Type) : std::nullopt;
}

template <>
const RecordTable& Wire<MessageHeaderFrom>() {
    using T = MessageHeaderFrom;
    static const RecordTable table = TableFor<T>({
        {"name", &T::Name, OneLine()},
        {"tag", &T::Tag, OneLine()},
        {"eventType", &T::EventType},
        {"type", &T::Type},
        {"subType", &T::SubType},
    });
    return table;
}

template <>
const RecordTable& Wire<MessageHeaderSharedBy>() {
    using T = MessageHeaderSharedBy;
    static const RecordTable table = TableFor<T>({
        {"id", &T::Id},
        {"type", &T::Type},
        {"name", &T::Name, OneLine()},
        {"classId", &T::ClassId, SkipNull()},
        {"alliance", &T::Alliance, FieldOption::LeaveOutWhenAbsent},
        {"rankId", &T::RankId},
        {"status", &T::Status},
    });
    return table;
}

template <>
const RecordTable& Wire<MessageHeader>() {
    using T = MessageHeader;
    static const RecordTable table = TableFor<T>({
        {"time", &T::Time, UnixTime()},
        {"from", &T::From, SkipNull()},
        {"sharedBy", &T::SharedBy, FieldOption::LeaveOutWhenAbsent},
    });
    return table;
}

template <>
const RecordTable& Wire<Message>() {
    using T = Message;
    static const RecordTable table = TableFor<T>({
        {"id", &T::Id},
        {"trashed", &T::IsTrashed},
        {"actions", &T::Actions},
        {"favourite", &T::IsFavourite},
        {"readTime", &T::ReadTime, UnixTime(), FieldOption::LeaveOutWhenAbsent},
        {"header", &T::Header},
        {"body", &T::Body, BodyForm()},
    });
    return table;
}

template <>
const RecordTable& Wire<MessageCategory>() {
    using T = MessageCategory;
    static const RecordTable table = TableFor<T>({
        {"id", &T::Message, MessageCategoryConverter()},
        {"total", &T::TotalCount},
        {"unread", &T::UnreadCount},
    });
    return table;
}

}  // namespace zorna
