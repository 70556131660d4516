#include "api/endpoints/Path.h"
#include "api/endpoints/ZornaApiService.h"
#include "api/requests/JsonBodies.h"
#include "core/enums/Messages.h"
#include "core/enums/Players.h"

namespace zorna {

ApiTask ZornaApiService::GetPlayerConversations(std::stop_token ct) {
    return Get("player/me/conversations", std::move(ct));
}

ApiTask ZornaApiService::GetPlayerConversationStats(std::stop_token ct) {
    return Get("player/me/conversations/stats", std::move(ct));
}

ApiTask ZornaApiService::GetPlayerConversationMessage(
    ConversationType type, std::int64_t conversationId, std::stop_token ct) {
    return Get(Path("player/me/conversations/{}/{}", type, conversationId), std::move(ct));
}

ApiTask ZornaApiService::GetPlayerConversationMessages(ConversationType type, std::int64_t conversationId,
    std::int64_t referenceMessageId, std::int32_t offset, std::int32_t limit, std::stop_token ct) {
    return Get(Path("player/me/conversations/{}/{}/messages?messageId={}&offset={}&limit={}", type, conversationId,
                   referenceMessageId, offset, limit),
        std::move(ct));
}

ApiTask ZornaApiService::PostPlayerConversationMessage(
    ConversationType type, std::int64_t conversationId, const std::string& message, std::stop_token ct) {
    return Post(Path("player/me/conversations/{}/{}/messages", type, conversationId), JsonObject{{"text", message}},
        std::move(ct));
}

ApiTask ZornaApiService::PostPlayerConversationMessageReport(
    ConversationType type, std::int64_t conversationId, std::int64_t messageId, std::stop_token ct) {
    return Post(
        Path("player/me/conversations/{}/{}/messages/{}/report", type, conversationId, messageId), {}, std::move(ct));
}

ApiTask ZornaApiService::PutPlayerConversationMessageReadUntil(
    ConversationType type, std::int64_t conversationId, std::int64_t messageId, std::stop_token ct) {
    return Put(Path("player/me/conversations/{}/{}/readUntil", type, conversationId),
        JsonObject{{"lastReadMessageId", messageId}}, std::move(ct), Purpose::Note);
}

ApiTask ZornaApiService::GetBuddies(std::stop_token ct) { return Get("player/me/buddies", std::move(ct)); }

ApiTask ZornaApiService::GetBuddyRequests(BuddyRequestType type, std::stop_token ct) {
    return Get(Path("player/me/buddyRequests?type={}", type), std::move(ct));
}

ApiTask ZornaApiService::PostBuddyRequest(std::int64_t receiverId, const std::string& message, std::stop_token ct) {
    return Post("player/me/buddyRequests", JsonObject{{"receiverId", receiverId}, {"text", message}}, std::move(ct));
}

ApiTask ZornaApiService::DeleteBuddy(std::int64_t playerId, std::stop_token ct) {
    return Delete(Path("player/me/buddy/{}", playerId), std::move(ct));
}

ApiTask ZornaApiService::DeleteBuddyRequests(std::int64_t requestId, std::stop_token ct) {
    return Delete(Path("player/me/buddyRequest/{}", requestId), std::move(ct));
}

ApiTask ZornaApiService::PostAcceptBuddyRequests(std::int64_t requestId, std::stop_token ct) {
    return Post(Path("player/me/buddyRequest/{}/accept", requestId), {}, std::move(ct));
}

ApiTask ZornaApiService::PostRejectBuddyRequests(std::int64_t requestId, std::stop_token ct) {
    return Post(Path("player/me/buddyRequest/{}/reject", requestId), {}, std::move(ct));
}

ApiTask ZornaApiService::PostReportBuddyRequests(std::int64_t requestId, std::stop_token ct) {
    return Post(Path("player/me/buddyRequest/{}/report", requestId), {}, std::move(ct));
}

ApiTask ZornaApiService::GetIgnoredPlayers(std::stop_token ct) {
    return Get("player/me/ignored/players", std::move(ct));
}

ApiTask ZornaApiService::PostIgnoredPlayers(std::int64_t playerId, std::stop_token ct) {
    return Post("player/me/ignored/players", JsonObject{{"playerId", playerId}}, std::move(ct));
}

ApiTask ZornaApiService::DeleteIgnoredPlayer(std::int64_t playerId, std::stop_token ct) {
    return Delete(Path("player/me/ignored/players/{}", playerId), std::move(ct));
}

}  // namespace zorna
