/*
 * Answers questions about a shop item from two sources: the static description it points to, and
 * the amounts, reasons and expiry that came with it. The description may be absent, so the id and
 * category methods check the pointer first, and KnownOnes removes such items from a list. The
 * tables at the end tie the records to their JSON keys; there the item's id is converted straight
 * into the pointer to its description.
 */
#include "shop/records/ShopItem.h"

#include <algorithm>

#include "api/staticdata/IdConverters.h"
#include "core/enums/BuildLists.h"
#include "core/enums/EnumTable.h"
#include "core/enums/RefusalReasons.h"
#include "core/enums/Resources.h"
#include "core/enums/SpaceObjects.h"
#include "core/json/Record.h"
#include "core/json/TimeForms.h"
#include "core/localization/WordTables.h"
#include "core/time/ServerDateTime.h"
#include "shop/records/BuyAction.h"
#include "shop/records/ReasonEnumExtensions.h"

namespace zorna {
namespace {

// Gives one text for each reason, in the same order; repeated reasons give repeated texts.
std::vector<Localizable> TextsOf(const std::vector<NotBuyableReason>& reasons) {
    std::vector<Localizable> texts;
    std::ranges::transform(reasons, std::back_inserter(texts), &ReasonEnumExtensions::GetReasonLocaKey);
    return texts;
}

}  // namespace

// An item expires at the very moment of its ExpirationTime, not just after it. Without a time it
// never does. The clock is read on each call, so the answer can change between two calls.
bool ShopItem::IsExpired() const { return ExpirationTime && *ExpirationTime <= ServerDateTime::UtcNow(); }

std::string ShopItem::Id() const { return StaticItem ? StaticItem->Id : ""; }

// Looks only at the categories in the description. The shop's own InventoryId and ActiveId are
// added in Categories and are not considered here.
bool ShopItem::HasCategory(const std::string& categoryId) const {
    return StaticItem && std::ranges::find(StaticItem->CategoryIds, categoryId) != StaticItem->CategoryIds.end();
}

// The order matters to whoever shows the list: the description's categories, then the inventory,
// then the active items. An item held twice but not active gets the inventory category once and no
// active one.
Static::ShopCategories ShopItem::Categories(bool isActive) const {
    Static::ShopCategories categories = StaticItem ? StaticItem->Categories() : Static::ShopCategories();
    if (InventoryAmount >= 1) {
        categories.push_back({InventoryId, WordTables::Text("PlanetOverview.SideBar.Inventory")});
    }
    if (isActive) {
        categories.push_back({ActiveId, WordTables::Text("Shop.Category.Active")});
    }
    return categories;
}

std::vector<Localizable> ShopItem::GetNotPurchasableReasonLocaKeys() const { return TextsOf(NotPurchasableReasons); }

std::vector<Localizable> ShopItem::GetNotActivatableLocaKeys() const { return TextsOf(NotActivatableReasons); }

// The pointer leads into the given list and is valid only while that list lives and is not
// changed.
const ShopItem* GetById(const ShopItems& items, const std::string& id) {
    const auto item = std::ranges::find(items, id, &ShopItem::Id);
    return item != items.end() ? &*item : nullptr;
}

// Works on its own copy, or on a list moved in, and keeps the order of what remains.
ShopItems KnownOnes(ShopItems items) {
    std::erase_if(items, [](const ShopItem& item) { return !item.StaticItem; });
    return items;
}

template <>
const EnumTable& TableOf<CurrencyType>() {
    using enum CurrencyType;
    // Unknown is passed first as the fallback and has neither a wire name nor a text.
    static const EnumTable table(Unknown,
        {
            {DarkMatter, "DarkMatter", {.wire = "darkMatter", .locaKey = "DarkMatter.Short"}},
            {BuddyPoints, "BuddyPoints", {.wire = "buddyPoints", .locaKey = "LOCA_BUDDY_POINTS"}},
            {Unknown, "Unknown"},
        });
    return table;
}

template <>
const EnumTable& TableOf<ItemActivationWarningType>() {
    using enum ItemActivationWarningType;
    // None of these rows has a text key, so a caller must choose the words for a warning by
    // itself.
    static const EnumTable table(Unknown,
        {
            {CharacterClassChange, "CharacterClassChange", {.wire = "characterClassChange"}},
            {AllianceClassChange, "AllianceClassChange", {.wire = "allianceClassChange"}},
            {UpgradeItem, "UpgradeItem", {.wire = "upgradeItem"}},
            {Unknown, "Unknown"},
        });
    return table;
}

template <>
const RecordTable& Wire<ShopPrice>() {
    static const RecordTable table = TableFor<ShopPrice>({
        {"currency", &ShopPrice::Currency},
        {"amount", &ShopPrice::Amount},
        {"originalAmount", &ShopPrice::OriginalAmount},
    });
    return table;
}

template <>
const RecordTable& Wire<NotBuyableReason>() {
    using T = NotBuyableReason;
    // The numeric and enum members marked with SkipNull() cannot hold a null. The technology
    // arrives as an id and passes through a converter into a shared pointer.
    static const RecordTable table = TableFor<T>({
        {"reason", &T::Reason},
        {"feature", &T::Feature},
        {"cooldown", &T::Cooldown, SkipNull()},
        {"spaceObjectType", &T::SpaceObjectType, SkipNull()},
        {"missingResources", &T::MissingResources},
        {"resourceType", &T::ResourceType, SkipNull()},
        {"buildListType", &T::BuildListType, SkipNull()},
        {"technologyId", &T::Technology, TechnologyConverter()},
    });
    return table;
}

template <>
const RecordTable& Wire<ShopItem>() {
    // The JSON has only an id, from which ItemConverter obtains StaticItem; Id() later reads it
    // back from there. The expiry arrives as Unix time.
    static const RecordTable table = TableFor<ShopItem>({
        {"id", &ShopItem::StaticItem, ItemConverter()},
        {"inventoryAmount", &ShopItem::InventoryAmount},
        {"price", &ShopItem::Price, SkipNull()},
        {"actions", &ShopItem::Actions},
        {"notPurchasableReasons", &ShopItem::NotPurchasableReasons},
        {"notActivatableReasons", &ShopItem::NotActivatableReasons},
        {"activationWarnings", &ShopItem::ActivationWarnings},
        {"expirationTime", &ShopItem::ExpirationTime, UnixTime()},
    });
    return table;
}

}  // namespace zorna
