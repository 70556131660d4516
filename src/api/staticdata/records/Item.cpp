#include "api/staticdata/records/Item.h"

#include <algorithm>

#include "api/staticdata/StaticData.h"
#include "core/collections/Texts.h"
#include "core/enums/EnumTable.h"
#include "core/json/OneLine.h"
#include "core/json/Record.h"
#include "core/values/RemoteImageDataHelper.h"

namespace zorna {

template <>
const EnumTable& TableOf<ItemRarity>() {
    using enum ItemRarity;
    static const EnumTable table(Unknown,
        {
            {Rare, "Rare", {.locaKey = "ItemRarity.Rare", .sprite = "items_sprite_0"}},
            {Uncommon, "Uncommon", {.locaKey = "ItemRarity.Uncommon", .sprite = "items_sprite_1"}},
            {Common, "Common", {.locaKey = "ItemRarity.Common", .sprite = "items_sprite_2"}},
            {Epic, "Epic", {.locaKey = "ItemRarity.Epic", .sprite = "items_sprite_4"}},
            {Buddy, "Buddy", {.locaKey = "PlanetOverview.SideBar.Buddies", .sprite = "items_sprite_3"}},
            {Unknown, "Unknown", {.sprite = "items_sprite_1"}},
        },
        SpriteCategory::Ui);
    return table;
}

template <>
const RecordTable& Wire<Static::ShopCategory>() {
    using Static::ShopCategory;
    static const RecordTable table =
        TableFor<ShopCategory>({{"id", &ShopCategory::Id}, {"name", &ShopCategory::Name, OneLine()}});
    return table;
}

template <>
const RecordTable& Wire<Static::Item>() {
    using Static::Item;
    static const RecordTable table = TableFor<Item>({
        {"id", &Item::Id},
        {"name", &Item::Name, OneLine()},
        {"staticDescription", &Item::StaticDescription},
        {"categories", &Item::CategoryIds},
        {"imageLarge", &Item::ImageLarge},
        {"imageSmall", &Item::ImageSmall},
        {"animatedImage", &Item::AnimatedImage},
        {"rarity", &Item::Rarity},
    });
    return table;
}

namespace Static {

bool Item::IsAnimated() const { return !IsBlank(AnimatedImage); }

RemoteImageData Item::ImageData() const {
    if (IsAnimated()) {
        RemoteImageData film(std::string(RemoteImageDataHelper::BundleUri),
            "PlayerProfile/Animated/" + AnimatedImage + ".webm", RemoteImageDataDomain::Images);
        film.Format = RemoteImageData::FormatType::VideoClip;
        return film;
    }
    const StaticData* data = StaticData::FindCurrent();
    return data != nullptr ? data->ItemImage(ImageLarge)
                           : RemoteImageData("", ImageLarge, RemoteImageDataDomain::Images);
}

ShopCategories Item::Categories() const {
    ShopCategories categories;
    if (const StaticData* data = StaticData::FindCurrent()) {
        const ShopCategories& all = data->ShopCategories.Value();
        for (const std::string& id : CategoryIds) {
            if (const auto category = std::ranges::find(all, id, &ShopCategory::Id); category != all.end()) {
                categories.push_back(*category);
            }
        }
    }
    return categories;
}

}  // namespace Static
}  // namespace zorna
