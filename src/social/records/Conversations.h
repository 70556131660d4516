#pragma once

#include "player/records/Player.h"

namespace zorna {

enum class ConversationType : std::uint8_t;

/// Players and alliances are numbered apart, so that an id alone does not name a conversation.
struct ConversationKey {
    ConversationType Type{};
    std::int64_t Id = 0;
    auto operator<=>(const ConversationKey&) const = default;
};

struct DirectConversationMessage {
    struct Sender {
        std::int64_t Id = 0;
        PlayerName Name;
        bool operator==(const Sender&) const = default;
    };

    std::int64_t Id = 0;
    Sender From;
    /// In forum markup.
    std::string Text;
    TimePoint Timestamp;
    bool operator==(const DirectConversationMessage&) const = default;
};
template <>
const RecordTable& Wire<DirectConversationMessage::Sender>();
template <>
const RecordTable& Wire<DirectConversationMessage>();

/// What the player and somebody else write each other, or the members of his alliance.
struct DirectConversation {
    /// The id of the other player, or of the alliance.
    std::int64_t Id = 0;
    std::int64_t Unread = 0;
    /// The latest message.
    std::optional<DirectConversationMessage> DirectMessage;
    std::optional<std::int64_t> FirstUnreadMessageId;
    ConversationType Type{};
    std::optional<zorna::Player> Player;
    std::optional<zorna::Alliance> Alliance;

    ConversationKey Key() const { return {Type, Id}; }
    bool operator==(const DirectConversation&) const = default;
};
template <>
const RecordTable& Wire<DirectConversation>();
using DirectConversations = std::vector<DirectConversation>;

/// What changes about a conversation while it goes on.
struct DirectConversationResult {
    /// The latest message.
    std::optional<DirectConversationMessage> DirectMessage;
    bool operator==(const DirectConversationResult&) const = default;
};
template <>
const RecordTable& Wire<DirectConversationResult>();

/// Some messages of a conversation that follow each other.
struct DirectConversationMessagesResult {
    /// The first message of the whole conversation, not only of these.
    std::int64_t FirstMessageId = 0;
    std::optional<std::int64_t> FirstUnreadMessageId;
    std::optional<std::int64_t> LatestMessageId;
    std::vector<DirectConversationMessage> Results;
    bool operator==(const DirectConversationMessagesResult&) const = default;
};
template <>
const RecordTable& Wire<DirectConversationMessagesResult>();

struct DirectConversationStatistic {
    std::int64_t Id = 0;
    std::int64_t Unread = 0;
    ConversationType Type{};

    ConversationKey Key() const { return {Type, Id}; }
    bool operator==(const DirectConversationStatistic&) const = default;
};
template <>
const RecordTable& Wire<DirectConversationStatistic>();
using DirectConversationStatistics = std::vector<DirectConversationStatistic>;

struct SendDirectMessageResult {
    std::int64_t MessageId = 0;
    bool operator==(const SendDirectMessageResult&) const = default;
};
template <>
const RecordTable& Wire<SendDirectMessageResult>();

}  // namespace zorna
