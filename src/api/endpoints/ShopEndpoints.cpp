#include "api/endpoints/ShopEndpoints.h"

#include "api/endpoints/Path.h"
#include "api/requests/JsonBodies.h"
#include "core/enums/Shop.h"

namespace zorna {

ApiTask ShopEndpoints::GetShopItemsAsync(std::stop_token ct) {
    return Get("player/me/shop/items?includeAnimated=true", std::move(ct));
}

ApiTask ShopEndpoints::BuyItemAsync(std::string_view itemId, std::int32_t amount, std::stop_token ct) {
    return Post(
        Path("player/me/shop/item/{}/buy", itemId), JsonObject{{"amount", amount}}, std::move(ct), Purpose::Deal);
}

ApiTask ShopEndpoints::BuyAndUseItemAsync(std::string_view itemId, bool buyIfNotInInventory, std::stop_token ct) {
    return PostHere(Path("player/me/inventory/item/{}/activate", itemId),
        JsonObject{{"buyIfNotInInventory", buyIfNotInInventory}}, std::move(ct),
        buyIfNotInInventory ? Purpose::Deal : Purpose::Do);
}

ApiTask ShopEndpoints::GetInventoryItemsAsync(std::stop_token ct) {
    return Get("player/me/inventory/items", std::move(ct));
}

ApiTask ShopEndpoints::GetOfficerShopAsync(std::stop_token ct) { return Get("player/me/shop/officers", std::move(ct)); }

ApiTask ShopEndpoints::BuyOfficerAsync(std::int32_t officerId, std::int64_t duration, std::stop_token ct) {
    return Post(Path("player/me/shop/officer/{}/buy", officerId), JsonObject{{"duration", duration}}, std::move(ct),
        Purpose::Deal);
}

ApiTask ShopEndpoints::GetResourceShopAsync(std::stop_token ct) {
    return Get("player/me/shop/resource/packages", std::move(ct));
}

ApiTask ShopEndpoints::BuyResourcesAsync(BoughtResourceType resourceType, RequestBody data, std::stop_token ct) {
    return PostHere(Path("player/me/shop/resource/package/{}/buy", resourceType), std::move(data), std::move(ct));
}

}  // namespace zorna
