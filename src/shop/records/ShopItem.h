#pragma once

#include <memory>
#include <optional>

#include "core/enums/Unknown.h"
#include "core/json/JsonForm.h"
#include "core/results/Localizable.h"
#include "core/time/Clock.h"

namespace zorna {

enum class BuildListType : std::uint8_t;
enum class BuyAction;
enum class SpaceObjectType : std::uint8_t;

namespace Static {
struct Item;
struct ShopCategory;
struct Technology;
}  // namespace Static

enum class CurrencyType { DarkMatter, BuddyPoints, Unknown };
template <>
const EnumTable& TableOf<CurrencyType>();

struct ShopPrice {
    CurrencyType Currency = CurrencyType::DarkMatter;
    std::int64_t Amount = 0;
    /// The price before a discount.
    std::int64_t OriginalAmount = 0;
    bool operator==(const ShopPrice&) const = default;
};
template <>
const RecordTable& Wire<ShopPrice>();

/// Why an item cannot be bought or used now. Only what the reason speaks of is filled in.
struct NotBuyableReason {
    NotBuyableItemReason Reason = kUnknown<NotBuyableItemReason>;
    std::string Feature;
    std::int64_t Cooldown = 0;
    zorna::SpaceObjectType SpaceObjectType{};
    std::vector<zorna::ResourceType> MissingResources;
    zorna::ResourceType ResourceType{};
    zorna::BuildListType BuildListType{};
    std::shared_ptr<const Static::Technology> Technology;
    bool operator==(const NotBuyableReason&) const = default;
};
template <>
const RecordTable& Wire<NotBuyableReason>();

/// What using an item changes beside its effect.
enum class ItemActivationWarningType { CharacterClassChange, AllianceClassChange, UpgradeItem, Unknown };
template <>
const EnumTable& TableOf<ItemActivationWarningType>();

/// An item as the shop offers it or the player's inventory holds it.
struct ShopItem {
    // Categories that screens treat in a way of their own: three of the server's, two of the shop's
    static constexpr const char* TopOfferId = "c18170d3125b9941ef3a86bd28dded7bf2066a6a";
    static constexpr const char* AllId = "d8d49c315fa620d9c7f1f19963970dea59a0e3be";
    static constexpr const char* ProfileId = "631c69d4f43547882f510450d543cd29bc858c21";
    static constexpr const char* InventoryId = "15d35de9-94a7-46ee-b2c6-88b134db539b";
    static constexpr const char* ActiveId = "f82243f0-b7cd-4020-b3f6-fea1f7d67474";

    std::shared_ptr<const Static::Item> StaticItem;
    std::int64_t InventoryAmount = 0;
    ShopPrice Price;
    std::vector<BuyAction> Actions;
    std::vector<NotBuyableReason> NotPurchasableReasons;
    std::vector<NotBuyableReason> NotActivatableReasons;
    std::vector<ItemActivationWarningType> ActivationWarnings;
    /// When the item expires; absent for an item that stays.
    std::optional<TimePoint> ExpirationTime;

    /// The id of the item. It is empty when the server has not described the item; such items are dropped from every
    /// list.
    std::string Id() const;
    std::int64_t CurrentPrice() const { return Price.Amount; }
    std::int64_t OldPrice() const { return Price.OriginalAmount; }
    CurrencyType Currency() const { return Price.Currency; }
    /// Whether the server counts it to this category.
    bool HasCategory(const std::string& categoryId) const;
    /// The server's categories, then those of the shop itself: what is held, and what is active on the planet.
    std::vector<Static::ShopCategory> Categories(bool isActive) const;
    /// Why the item cannot be bought, and why it cannot be used, in words.
    std::vector<Localizable> GetNotPurchasableReasonLocaKeys() const;
    std::vector<Localizable> GetNotActivatableLocaKeys() const;

    bool CanExpire() const { return ExpirationTime.has_value(); }
    bool IsExpired() const;
    bool operator==(const ShopItem&) const = default;
};
template <>
const RecordTable& Wire<ShopItem>();

using ShopItems = std::vector<ShopItem>;

/// The item with this id; nothing when there is none.
const ShopItem* GetById(const ShopItems& items, const std::string& id);
/// The items without those that the server has not described.
ShopItems KnownOnes(ShopItems items);

}  // namespace zorna
