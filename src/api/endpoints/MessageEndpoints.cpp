#include "api/endpoints/MessageEndpoints.h"

#include "api/endpoints/Path.h"
#include "api/requests/JsonBodies.h"
#include "core/enums/Messages.h"

namespace zorna {

ApiTask MessageEndpoints::GetMessageCategories(std::stop_token ct) {
    return Get("player/me/messageCategories", std::move(ct));
}

ApiTask MessageEndpoints::GetPlayerMessagesAsync(
    MessageCategoryType categoryId, std::int64_t limit, std::int64_t pageNumber, std::stop_token ct) {
    return Get(Path("player/me/messageCategories/{}/messages?limit={}&page={}", static_cast<int>(categoryId), limit,
                   pageNumber),
        std::move(ct));
}

ApiTask MessageEndpoints::GetPlayerMessagesTrashedAsync(
    MessageCategoryType categoryId, std::int64_t limit, std::int64_t pageNumber, std::stop_token ct) {
    return Get(Path("player/me/messageCategories/{}/messages/trashed?limit={}&page={}", static_cast<int>(categoryId),
                   limit, pageNumber),
        std::move(ct));
}

ApiTask MessageEndpoints::PatchMessagesTrashed(
    const std::vector<std::int64_t>& messageIds, bool isTrashed, std::stop_token ct) {
    return Patch("player/me/messages/trashed", JsonObject{{"flagDeletion", isTrashed}, {"messageIds", messageIds}},
        std::move(ct));
}

ApiTask MessageEndpoints::PostMessageReadAsync(std::int64_t messageId, std::stop_token ct) {
    return Post(Path("player/me/messages/{}/readTime", messageId), {}, std::move(ct), Purpose::Note);
}

ApiTask MessageEndpoints::PostMessagesAsRead(const std::vector<std::int64_t>& messageIds, std::stop_token ct) {
    return Post("player/me/messages/read", JsonObject{{"messageIds", messageIds}}, std::move(ct), Purpose::Note);
}

ApiTask MessageEndpoints::PatchMessageFavoriteAsync(std::int64_t messageId, bool isFavorite, std::stop_token ct) {
    return Patch(Path("player/me/messages/{}/favourite", messageId), JsonObject{{"favourite", isFavorite}},
        std::move(ct), Purpose::Set);
}

ApiTask MessageEndpoints::PostShareMessageAsync(std::int64_t messageId, RequestBody payload, std::stop_token ct) {
    return Post(Path("player/me/messages/{}/share", messageId), std::move(payload), std::move(ct));
}

ApiTask MessageEndpoints::DeleteMessages(
    std::int32_t messageType, const std::vector<std::int64_t>& messageIds, std::stop_token ct) {
    return Delete("player/me/messages/delete", JsonObject{{"messageType", messageType}, {"messageIds", messageIds}},
        std::move(ct));
}

}  // namespace zorna
