#include "api/endpoints/SocialEndpoints.h"

#include "api/endpoints/Path.h"
#include "api/requests/JsonBodies.h"
#include "core/enums/Messages.h"
#include "core/enums/Players.h"

namespace zorna {

ApiTask SocialEndpoints::GetPlayerConversations(std::stop_token ct) {
    return Get("player/me/conversations", std::move(ct));
}

ApiTask SocialEndpoints::GetPlayerConversationStats(std::stop_token ct) {
    return Get("player/me/conversations/stats", std::move(ct));
}

ApiTask SocialEndpoints::GetPlayerConversationMessage(
    ConversationType type, std::int64_t conversationId, std::stop_token ct) {
    return Get(Path("player/me/conversations/{}/{}", type, conversationId), std::move(ct));
}

ApiTask SocialEndpoints::GetPlayerConversationMessages(ConversationType type, std::int64_t conversationId,
    std::int64_t referenceMessageId, std::int32_t offset, std::int32_t limit, std::stop_token ct) {
    return Get(Path("player/me/conversations/{}/{}/messages?messageId={}&offset={}&limit={}", type, conversationId,
                   referenceMessageId, offset, limit),
        std::move(ct));
}

ApiTask SocialEndpoints::PostPlayerConversationMessage(
    ConversationType type, std::int64_t conversationId, const std::string& message, std::stop_token ct) {
    return Post(Path("player/me/conversations/{}/{}/messages", type, conversationId), JsonObject{{"text", message}},
        std::move(ct));
}

ApiTask SocialEndpoints::PostPlayerConversationMessageReport(
    ConversationType type, std::int64_t conversationId, std::int64_t messageId, std::stop_token ct) {
    return Post(
        Path("player/me/conversations/{}/{}/messages/{}/report", type, conversationId, messageId), {}, std::move(ct));
}

ApiTask SocialEndpoints::PutPlayerConversationMessageReadUntil(
    ConversationType type, std::int64_t conversationId, std::int64_t messageId, std::stop_token ct) {
    return Put(Path("player/me/conversations/{}/{}/readUntil", type, conversationId),
        JsonObject{{"lastReadMessageId", messageId}}, std::move(ct), Purpose::Note);
}

ApiTask SocialEndpoints::GetBuddies(std::stop_token ct) { return Get("player/me/buddies", std::move(ct)); }

ApiTask SocialEndpoints::GetBuddyRequests(BuddyRequestType type, std::stop_token ct) {
    return Get(Path("player/me/buddyRequests?type={}", type), std::move(ct));
}

ApiTask SocialEndpoints::PostBuddyRequest(std::int64_t receiverId, const std::string& message, std::stop_token ct) {
    return Post("player/me/buddyRequests", JsonObject{{"receiverId", receiverId}, {"text", message}}, std::move(ct));
}

ApiTask SocialEndpoints::DeleteBuddy(std::int64_t playerId, std::stop_token ct) {
    return Delete(Path("player/me/buddy/{}", playerId), std::move(ct));
}

ApiTask SocialEndpoints::DeleteBuddyRequests(std::int64_t requestId, std::stop_token ct) {
    return Delete(Path("player/me/buddyRequest/{}", requestId), std::move(ct));
}

ApiTask SocialEndpoints::PostAcceptBuddyRequests(std::int64_t requestId, std::stop_token ct) {
    return Post(Path("player/me/buddyRequest/{}/accept", requestId), {}, std::move(ct));
}

ApiTask SocialEndpoints::PostRejectBuddyRequests(std::int64_t requestId, std::stop_token ct) {
    return Post(Path("player/me/buddyRequest/{}/reject", requestId), {}, std::move(ct));
}

ApiTask SocialEndpoints::PostReportBuddyRequests(std::int64_t requestId, std::stop_token ct) {
    return Post(Path("player/me/buddyRequest/{}/report", requestId), {}, std::move(ct));
}

ApiTask SocialEndpoints::GetIgnoredPlayers(std::stop_token ct) {
    return Get("player/me/ignored/players", std::move(ct));
}

ApiTask SocialEndpoints::PostIgnoredPlayers(std::int64_t playerId, std::stop_token ct) {
    return Post("player/me/ignored/players", JsonObject{{"playerId", playerId}}, std::move(ct));
}

ApiTask SocialEndpoints::DeleteIgnoredPlayer(std::int64_t playerId, std::stop_token ct) {
    return Delete(Path("player/me/ignored/players/{}", playerId), std::move(ct));
}

}  // namespace zorna
