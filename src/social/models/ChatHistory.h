#pragma once

#include "core/streams/Subject.h"
#include "social/records/Conversations.h"

namespace zorna {

enum class ChatBubbleType : std::uint8_t { Self, Other, GeneralDate, GeneralUnreadMessage };

/// A chat message with only what its bubble needs, as there may be thousands.
struct ChatMessage {
    /// The id of a message that the server has not numbered yet.
    static constexpr std::int64_t kPending = -1;

    std::int64_t Id = kPending;
    ChatBubbleType Type = ChatBubbleType::Self;
    /// The player's calendar day on which it was written.
    std::int32_t Day = 0;
    TimePoint Timestamp;
    std::string Text;
    PlayerName Sender;
};

/// What stands in a conversation from top to bottom: the messages that are known, in the order of their ids, and what
/// divides them. Pages may overlap.
class ChatHistory {
public:
    struct Row {
        ChatBubbleType Type;
        /// The id of the message; a date or the unread mark has that of the message below it.
        std::int64_t Id;
        bool IsMessage() const { return Type == ChatBubbleType::Self || Type == ChatBubbleType::Other; }
        bool operator==(const Row&) const = default;
    };
    /// From `First` on, some rows have gone and others have come in their place.
    struct Change {
        std::size_t First;
        std::size_t Removed;
        std::size_t Inserted;
        /// Before this change, newer messages were still to be loaded.
        bool HadNewer;
    };

    void Clear();
    /// The next page will come in place of all others. What the player has written after them stays.
    void DropPages();
    /// `ownId` tells the player's messages from others'.
    void Add(const DirectConversationMessagesResult& page, std::int64_t ownId);
    /// Before the oldest message there is nothing.
    void SetFromStart() { m_isFromStart = true; }
    /// After the newest message there is nothing.
    void SetToEnd() { m_isToEnd = true; }
    void AddPending(const PlayerName& sender, const std::string& text, TimePoint now);
    /// The pending message has been sent and has this id now.
    void SetSent(std::int64_t id);
    void DropPending();

    const std::vector<Row>& Rows() const { return m_rows; }
    const ChatMessage& MessageOf(const Row& row) const { return *Place(row.Id); }
    /// How many messages of others come after this one.
    std::int64_t CountAfter(std::int64_t id) const;

    /// The first and the last message of the loaded pages, between which there is no gap; 0 before the first page.
    std::int64_t Oldest() const { return m_oldest; }
    std::int64_t Newest() const { return m_newest; }
    bool HasOlder() const { return m_oldest > 0 && !m_isFromStart; }
    bool HasNewer() const { return m_newest > 0 && !m_isToEnd; }
    /// The first message that was unread when the first page came.
    std::optional<std::int64_t> FirstUnread() const { return m_firstUnread; }

    Observable<Change> OnChanged() const { return m_changes; }

private:
    using Messages = std::vector<ChatMessage>;

    Messages::const_iterator Place(std::int64_t id) const;
    bool Has(std::int64_t id) const;
    void Insert(ChatMessage message);
    void Arrange(bool hadNewer);

    /// The messages in the order of their ids; the one that is being sent comes last.
    Messages m_messages;
    std::vector<Row> m_rows;
    std::int64_t m_oldest = 0;
    std::int64_t m_newest = 0;
    std::optional<std::int64_t> m_firstUnread;
    bool m_isFromStart = false;
    bool m_isToEnd = false;
    Subject<Change> m_changes;
};

}  // namespace zorna
