#pragma once

#include "api/endpoints/Endpoints.h"

namespace zorna {

enum class BuddyRequestType;
enum class ConversationType : std::uint8_t;

/// Conversations, buddies and ignored players.
class SocialEndpoints : Endpoints {
public:
    using Endpoints::Endpoints;

    ApiTask GetPlayerConversations(std::stop_token ct);
    ApiTask GetPlayerConversationStats(std::stop_token ct);
    ApiTask GetPlayerConversationMessage(ConversationType type, std::int64_t conversationId, std::stop_token ct);
    ApiTask GetPlayerConversationMessages(ConversationType type, std::int64_t conversationId,
        std::int64_t referenceMessageId, std::int32_t offset, std::int32_t limit, std::stop_token ct);
    ApiTask PostPlayerConversationMessage(
        ConversationType type, std::int64_t conversationId, const std::string& message, std::stop_token ct);
    ApiTask PostPlayerConversationMessageReport(
        ConversationType type, std::int64_t conversationId, std::int64_t messageId, std::stop_token ct);
    ApiTask PutPlayerConversationMessageReadUntil(
        ConversationType type, std::int64_t conversationId, std::int64_t messageId, std::stop_token ct);
    ApiTask GetBuddies(std::stop_token ct);
    ApiTask GetBuddyRequests(BuddyRequestType type, std::stop_token ct);
    ApiTask PostBuddyRequest(std::int64_t receiverId, const std::string& message, std::stop_token ct);
    ApiTask DeleteBuddy(std::int64_t playerId, std::stop_token ct);
    ApiTask DeleteBuddyRequests(std::int64_t requestId, std::stop_token ct);
    ApiTask PostAcceptBuddyRequests(std::int64_t requestId, std::stop_token ct);
    ApiTask PostRejectBuddyRequests(std::int64_t requestId, std::stop_token ct);
    ApiTask PostReportBuddyRequests(std::int64_t requestId, std::stop_token ct);
    ApiTask GetIgnoredPlayers(std::stop_token ct);
    ApiTask PostIgnoredPlayers(std::int64_t playerId, std::stop_token ct);
    ApiTask DeleteIgnoredPlayer(std::int64_t playerId, std::stop_token ct);
};

}  // namespace zorna
