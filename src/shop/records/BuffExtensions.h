#pragma once

#include "api/records/spaceobjects/Buffs.h"
#include "shop/records/ShopItem.h"

namespace zorna::BuffExtensions {

/// The effect that an item has on the planet now; nothing when it has none.
const Buff* BuffOf(const Buffs& buffs, const std::string& itemId);
/// The item behind an effect as the shop has it, with price and actions; one that is not for sale has neither.
ShopItem ToShopItem(const Buff& buff, const ShopItems& shopItems);
/// The effects of items that the player no longer holds.
Buffs NotInInventory(const Buffs& buffs, const ShopItems& inventory);

}  // namespace zorna::BuffExtensions
