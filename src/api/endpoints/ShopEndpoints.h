#pragma once

#include "api/endpoints/Endpoints.h"

namespace zorna {

enum class BoughtResourceType;

/// The shop and the inventory.
class ShopEndpoints : Endpoints {
public:
    using Endpoints::Endpoints;

    ApiTask GetShopItemsAsync(std::stop_token ct);
    ApiTask BuyItemAsync(std::string_view itemId, std::int32_t amount, std::stop_token ct);
    ApiTask BuyAndUseItemAsync(std::string_view itemId, bool buyIfNotInInventory, std::stop_token ct);
    ApiTask GetInventoryItemsAsync(std::stop_token ct);
    ApiTask GetOfficerShopAsync(std::stop_token ct);
    ApiTask BuyOfficerAsync(std::int32_t officerId, std::int64_t duration, std::stop_token ct);
    ApiTask GetResourceShopAsync(std::stop_token ct);
    ApiTask BuyResourcesAsync(BoughtResourceType resourceType, RequestBody data, std::stop_token ct);
};

}  // namespace zorna
