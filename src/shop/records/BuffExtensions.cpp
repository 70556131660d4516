#include "shop/records/BuffExtensions.h"

#include <algorithm>

#include "api/staticdata/records/Item.h"

namespace zorna::BuffExtensions {
namespace {

std::string IdOf(const Buff& buff) { return buff.Item ? buff.Item->Id : ""; }

}  // namespace

const Buff* BuffOf(const Buffs& buffs, const std::string& itemId) {
    const auto buff = std::ranges::find(buffs, itemId, IdOf);
    return buff != buffs.end() && !itemId.empty() ? &*buff : nullptr;
}

ShopItem ToShopItem(const Buff& buff, const ShopItems& shopItems) {
    const ShopItem* sold = GetById(shopItems, IdOf(buff));
    return sold != nullptr ? *sold : ShopItem{.StaticItem = buff.Item};
}

Buffs NotInInventory(const Buffs& buffs, const ShopItems& inventory) {
    Buffs others = buffs;
    std::erase_if(others, [&](const Buff& buff) { return !buff.Item || GetById(inventory, IdOf(buff)) != nullptr; });
    return others;
}

}  // namespace zorna::BuffExtensions
