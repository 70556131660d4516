#pragma once

#include "api/requests/AnswersInOrder.h"
#include "core/results/Report.h"
#include "core/streams/ReactiveProperty.h"
#include "shop/records/ShopItemsResponse.h"

namespace zorna {

/// What the shop sells and what the player holds of it.
class ItemModel final {
public:
    ItemModel();

    /// What the server has answered last.
    ReactiveProperty<zorna::ShopItemsResponse> ShopItemsResponse{zorna::ShopItems()};
    /// The items for sale. They stay when a later fetch fails.
    const ReactiveProperty<zorna::ShopItems>& ShopItems() const { return m_shopItems; }
    const ReactiveProperty<zorna::ShopItems>& InventoryItems() const { return m_inventoryItems; }
    void SetInventoryItems(zorna::ShopItems items);

    /// The order of the inventory's answers, which the player's controller fetches.
    AnswersInOrder Answers;

private:
    ReactiveProperty<zorna::ShopItems> m_shopItems;
    ReactiveProperty<zorna::ShopItems> m_inventoryItems;
    Lifetime m_lifetime;
};

}  // namespace zorna
