#pragma once

#include "core/results/Report.h"
#include "core/streams/ReactiveProperty.h"
#include "social/records/Conversations.h"

namespace zorna {

/// What the player and others write each other, as far as more than one screen asks for it.
class ConversationModel final {
public:
    ConversationModel();

    // What the server has answered last
    ReactiveProperty<std::optional<SuccessOrError<zorna::DirectConversations>>> DirectConversationsResponse;
    ReactiveProperty<std::optional<SuccessOrError<zorna::DirectConversationStatistics>>>
        DirectConversationStatsResponse;

    // What follows from these answers. A failure leaves the conversations as they were, but no statistics
    const ReactiveProperty<zorna::DirectConversations>& DirectConversations() const { return m_conversations; }
    const ReactiveProperty<zorna::DirectConversationStatistics>& DirectConversationStatistics() const {
        return m_statistics;
    }
    const ReactiveProperty<std::int64_t>& UnreadChatMessageCount() const { return m_unreadCount; }

    std::optional<DirectConversation> FindConversation(const ConversationKey& key) const;
    /// Whether anybody has written in it, as far as the server has told.
    bool HasStatistic(const ConversationKey& key) const;
    std::int64_t UnreadOf(const ConversationKey& key) const;

    /// The conversation that the conversation screen shows.
    DirectConversation Shown;
    /// The player may write to others. Once that is so, it stays.
    bool IsDirectMessagingAllowed = false;

private:
    ReactiveProperty<zorna::DirectConversations> m_conversations;
    ReactiveProperty<zorna::DirectConversationStatistics> m_statistics;
    /// The last statistics that could be read, which outlive a failure.
    zorna::DirectConversationStatistics m_known;
    ReactiveProperty<std::int64_t> m_unreadCount;
    Lifetime m_lifetime;
};

}  // namespace zorna
