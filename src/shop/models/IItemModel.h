#pragma once

#include "api/requests/AnswersInOrder.h"
#include "shop/records/ShopItem.h"

namespace zorna {

/// Keeps the player's inventory, as far as the player's controller fetches it.
class IItemModel {
public:
    virtual ~IItemModel() = default;
    virtual void SetInventoryItems(ShopItems items) = 0;

    /// Of the inventory.
    AnswersInOrder Answers;
};

}  // namespace zorna
