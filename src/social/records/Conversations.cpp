#include "social/records/Conversations.h"

#include "api/records/PlayerNameForms.h"
#include "core/enums/Messages.h"
#include "core/json/Record.h"
#include "core/json/TimeForms.h"

namespace zorna {

template <>
const RecordTable& Wire<DirectConversationMessage::Sender>() {
    using T = DirectConversationMessage::Sender;
    static const RecordTable table = TableFor<T>({
        {"id", &T::Id},
        {"name", &T::Name, NameForm()},
        {"language", &T::Name, NameLanguageForm()},
    });
    return table;
}

template <>
const RecordTable& Wire<DirectConversationMessage>() {
    using T = DirectConversationMessage;
    static const RecordTable table = TableFor<T>({
        {"id", &T::Id},
        {"from", &T::From},
        {"text", &T::Text},
        {"timestamp", &T::Timestamp, UnixTime()},
    });
    return table;
}

template <>
const RecordTable& Wire<DirectConversation>() {
    using T = DirectConversation;
    static const RecordTable table = TableFor<T>({
        {"id", &T::Id},
        {"unread", &T::Unread},
        {"latestMessage", &T::DirectMessage},
        {"firstUnreadMessageId", &T::FirstUnreadMessageId},
        {"type", &T::Type},
        {"player", &T::Player},
        {"alliance", &T::Alliance},
    });
    return table;
}

template <>
const RecordTable& Wire<DirectConversationResult>() {
    using T = DirectConversationResult;
    static const RecordTable table = TableFor<T>({{"latestMessage", &T::DirectMessage}});
    return table;
}

template <>
const RecordTable& Wire<DirectConversationMessagesResult>() {
    using T = DirectConversationMessagesResult;
    static const RecordTable table = TableFor<T>({
        {"firstMessageId", &T::FirstMessageId, SkipNull()},
        {"firstUnreadMessageId", &T::FirstUnreadMessageId},
        {"latestMessageId", &T::LatestMessageId},
        {"results", &T::Results},
    });
    return table;
}

template <>
const RecordTable& Wire<DirectConversationStatistic>() {
    using T = DirectConversationStatistic;
    static const RecordTable table = TableFor<T>({{"id", &T::Id}, {"unread", &T::Unread}, {"type", &T::Type}});
    return table;
}

template <>
const RecordTable& Wire<SendDirectMessageResult>() {
    using T = SendDirectMessageResult;
    static const RecordTable table = TableFor<T>({{"messageId", &T::MessageId}});
    return table;
}

}  // namespace zorna
