#include "social/models/ConversationModel.h"

#include <algorithm>

#include "core/values/NumberExtensions.h"

namespace zorna {

ConversationModel::ConversationModel() {
    DirectConversationsResponse
        .Subscribe([this](const auto& response) {
            if (IsSuccess(response)) {
                m_conversations = response->Success();
            }
        })
        .AddTo(m_lifetime);
    DirectConversationStatsResponse
        .Subscribe([this](const auto& response) {
            m_statistics = IsSuccess(response) ? response->Success() : zorna::DirectConversationStatistics();
            m_known = IsSuccess(response) ? response->Success() : m_known;
            m_unreadCount = NumberExtensions::SumOf(m_statistics.Value(), &DirectConversationStatistic::Unread);
        })
        .AddTo(m_lifetime);
}

std::optional<DirectConversation> ConversationModel::FindConversation(const ConversationKey& key) const {
    const auto& all = m_conversations.Value();
    const auto found = std::ranges::find(all, key, &DirectConversation::Key);
    return found == all.end() ? std::nullopt : std::optional(*found);
}

bool ConversationModel::HasStatistic(const ConversationKey& key) const {
    return std::ranges::count(m_known, key, &DirectConversationStatistic::Key) > 0;
}

std::int64_t ConversationModel::UnreadOf(const ConversationKey& key) const {
    const auto& all = m_statistics.Value();
    const auto found = std::ranges::find(all, key, &DirectConversationStatistic::Key);
    return found == all.end() ? 0 : found->Unread;
}

}  // namespace zorna
