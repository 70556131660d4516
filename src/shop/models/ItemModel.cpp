#include "shop/models/ItemModel.h"

#include "api/staticdata/StaticData.h"

namespace zorna {

ItemModel::ItemModel(const StaticData& staticData)
    : m_staticData(staticData) {
    ShopItemsResponse
        .Subscribe([this](const zorna::ShopItemsResponse& response) {
            if (response.IsSuccess()) {
                m_shopItems = response.Success();
            }
        })
        .AddTo(m_lifetime);
}

void ItemModel::SetInventoryItems(zorna::ShopItems items) { m_inventoryItems = KnownOnes(std::move(items)); }

std::shared_ptr<const Static::Item> ItemModel::GetStaticItem(const std::string& id) const {
    return m_staticData.FindItem(id);
}

}  // namespace zorna
