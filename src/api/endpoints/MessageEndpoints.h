#pragma once

#include "api/endpoints/Endpoints.h"

namespace zorna {

enum class MessageCategoryType;

/// The messages that the game writes.
class MessageEndpoints : Endpoints {
public:
    using Endpoints::Endpoints;

    ApiTask GetMessageCategories(std::stop_token ct);
    ApiTask GetPlayerMessagesAsync(
        MessageCategoryType categoryId, std::int64_t limit, std::int64_t pageNumber, std::stop_token ct);
    ApiTask GetPlayerMessagesTrashedAsync(
        MessageCategoryType categoryId, std::int64_t limit, std::int64_t pageNumber, std::stop_token ct);
    ApiTask PatchMessagesTrashed(const std::vector<std::int64_t>& messageIds, bool isTrashed, std::stop_token ct);
    ApiTask PostMessageReadAsync(std::int64_t messageId, std::stop_token ct);
    ApiTask PostMessagesAsRead(const std::vector<std::int64_t>& messageIds, std::stop_token ct);
    ApiTask PatchMessageFavoriteAsync(std::int64_t messageId, bool isFavorite, std::stop_token ct);
    ApiTask PostShareMessageAsync(std::int64_t messageId, RequestBody payload, std::stop_token ct);
    ApiTask DeleteMessages(std::int32_t messageType, const std::vector<std::int64_t>& messageIds, std::stop_token ct);
};

}  // namespace zorna
