#include "api/endpoints/Path.h"
#include "api/endpoints/ZornaApiService.h"
#include "api/requests/JsonBodies.h"
#include "core/enums/Resources.h"

namespace zorna {

ApiTask ZornaApiService::GetShopItemsAsync(std::stop_token ct) {
    return Get("player/me/shop/items?includeAnimated=true", std::move(ct));
}

ApiTask ZornaApiService::BuyItemAsync(std::string_view itemId, std::int32_t amount, std::stop_token ct) {
    return Post(Path("player/me/shop/item/{}/buy", itemId), JsonObject{{"amount", amount}}, std::move(ct));
}

ApiTask ZornaApiService::BuyAndUseItemAsync(std::string_view itemId, bool buyIfNotInInventory, std::stop_token ct) {
    return Post(Path("player/me/inventory/item/{}/activate", itemId),
        JsonObject{{"buyIfNotInInventory", buyIfNotInInventory}}, std::move(ct), Purpose::DoHere);
}

ApiTask ZornaApiService::GetInventoryItemsAsync(std::stop_token ct) {
    return Get("player/me/inventory/items", std::move(ct));
}

ApiTask ZornaApiService::GetOfficerShopAsync(std::stop_token ct) {
    return Get("player/me/shop/officers", std::move(ct));
}

ApiTask ZornaApiService::BuyOfficerAsync(std::int32_t officerId, std::int64_t duration, std::stop_token ct) {
    return Post(Path("player/me/shop/officer/{}/buy", officerId), JsonObject{{"duration", duration}}, std::move(ct));
}

ApiTask ZornaApiService::GetResourceShopAsync(std::stop_token ct) {
    return Get("player/me/shop/resource/packages", std::move(ct));
}

ApiTask ZornaApiService::BuyResourcesAsync(BoughtResourceType resourceType, RequestBody data, std::stop_token ct) {
    return Post(
        Path("player/me/shop/resource/package/{}/buy", resourceType), std::move(data), std::move(ct), Purpose::DoHere);
}

}  // namespace zorna
