#include "social/models/ConversationModel.h"

#include <algorithm>

namespace zorna {

ConversationModel::ConversationModel() {
    DirectConversationsResponse
        .Subscribe([this](const auto& response) {
            m_conversations = IsSuccess(response) ? response->Success() : zorna::DirectConversations();
        })
        .AddTo(m_lifetime);
    DirectConversationStatsResponse
        .Subscribe([this](const auto& response) {
            m_statistics = IsSuccess(response) ? response->Success() : zorna::DirectConversationStatistics();
            std::int64_t unread = 0;
            for (const DirectConversationStatistic& statistic : m_statistics.Value()) {
                unread += statistic.Unread;
            }
            m_unreadCount = unread;
        })
        .AddTo(m_lifetime);
}

std::optional<DirectConversation> ConversationModel::FindConversation(const ConversationKey& key) const {
    const auto& all = m_conversations.Value();
    const auto found = std::ranges::find(all, key, &DirectConversation::Key);
    return found == all.end() ? std::nullopt : std::optional(*found);
}

std::int64_t ConversationModel::UnreadOf(const ConversationKey& key) const {
    const auto& all = m_statistics.Value();
    const auto found = std::ranges::find(all, key, &DirectConversationStatistic::Key);
    return found == all.end() ? 0 : found->Unread;
}

}  // namespace zorna
