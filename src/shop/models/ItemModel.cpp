#include "shop/models/ItemModel.h"

namespace zorna {

ItemModel::ItemModel() {
    ShopItemsResponse
        .Subscribe([this](const zorna::ShopItemsResponse& response) {
            if (response.IsSuccess()) {
                m_shopItems = response.Success();
            }
        })
        .AddTo(m_lifetime);
}

void ItemModel::SetInventoryItems(zorna::ShopItems items) { m_inventoryItems = KnownOnes(std::move(items)); }

}  // namespace zorna
