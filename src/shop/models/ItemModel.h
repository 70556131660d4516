#pragma once

#include "core/results/Report.h"
#include "core/streams/ReactiveProperty.h"
#include "shop/models/IItemModel.h"
#include "shop/records/ShopItemsResponse.h"

namespace zorna {

class StaticData;

/// What the shop sells and what the player holds of it.
class ItemModel final : public IItemModel {
public:
    explicit ItemModel(const StaticData& staticData);

    /// What the server has answered last.
    ReactiveProperty<zorna::ShopItemsResponse> ShopItemsResponse{zorna::ShopItems()};
    /// Stays when a later fetch fails.
    const ReactiveProperty<zorna::ShopItems>& ShopItems() const { return m_shopItems; }
    const ReactiveProperty<zorna::ShopItems>& InventoryItems() const { return m_inventoryItems; }
    void SetInventoryItems(zorna::ShopItems items) override;

    /// Nothing for what the server has never described.
    std::shared_ptr<const Static::Item> GetStaticItem(const std::string& id) const;

private:
    const StaticData& m_staticData;
    ReactiveProperty<zorna::ShopItems> m_shopItems;
    ReactiveProperty<zorna::ShopItems> m_inventoryItems;
    Lifetime m_lifetime;
};

}  // namespace zorna
