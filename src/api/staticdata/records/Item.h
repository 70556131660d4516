#pragma once

#include <string>
#include <vector>

#include "core/json/JsonForm.h"
#include "core/values/RemoteImageData.h"

namespace zorna {

enum class ItemRarity { Rare, Uncommon, Common, Epic, Buddy, Unknown };
template <>
const EnumTable& TableOf<ItemRarity>();

namespace Static {

struct ShopCategory {
    std::string Id;
    std::string Name;
    bool operator==(const ShopCategory&) const = default;
};
using ShopCategories = std::vector<ShopCategory>;

/// What the shop sells and events give away.
struct Item {
    std::string Id;
    std::string Name;
    std::string StaticDescription;
    std::vector<std::string> CategoryIds;
    std::string ImageLarge;
    std::string ImageSmall;
    /// The file name of the item's film, if it has one.
    std::string AnimatedImage;
    ItemRarity Rarity = ItemRarity::Unknown;

    bool IsAnimated() const;
    RemoteImageData ImageData() const;
    /// Those of the item's categories that the shop has, in the item's own order.
    ShopCategories Categories() const;
    bool operator==(const Item& other) const { return Id == other.Id; }
};

}  // namespace Static

template <>
const RecordTable& Wire<Static::ShopCategory>();
template <>
const RecordTable& Wire<Static::Item>();

}  // namespace zorna
