#pragma once

#include "shop/records/ShopItem.h"

namespace zorna {

/// Keeps the player's inventory, as far as the player's controller fetches it.
class IItemModel {
public:
    virtual ~IItemModel() = default;
    virtual void SetInventoryItems(ShopItems items) = 0;
};

}  // namespace zorna
