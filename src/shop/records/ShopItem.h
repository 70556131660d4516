#pragma once

#include <memory>
#include <optional>

#include "core/enums/BuildLists.h"
#include "core/enums/RefusalReasons.h"
#include "core/enums/Resources.h"
#include "core/enums/Shop.h"
#include "core/enums/SpaceObjects.h"
#include "core/json/JsonForm.h"
#include "core/time/Clock.h"

namespace zorna {

namespace Static {
struct Item;
struct Technology;
}  // namespace Static

enum class CurrencyType { DarkMatter, BuddyPoints, Unknown };
template <>
const EnumTable& TableOf<CurrencyType>();

struct ShopPrice {
    CurrencyType Currency = CurrencyType::DarkMatter;
    std::int64_t Amount = 0;
    /// Before a discount.
    std::int64_t OriginalAmount = 0;
    bool operator==(const ShopPrice&) const = default;
};
template <>
const RecordTable& Wire<ShopPrice>();

/// Why an item cannot be bought or used now. Only what the reason speaks of is filled in.
struct NotBuyableReason {
    NotBuyableItemReason Reason = NotBuyableItemReason::Unknown;
    std::string Feature;
    std::int64_t Cooldown = 0;
    zorna::SpaceObjectType SpaceObjectType = zorna::SpaceObjectType::Planet;
    std::vector<zorna::ResourceType> MissingResources;
    zorna::ResourceType ResourceType = zorna::ResourceType::Metal;
    zorna::BuildListType BuildListType = zorna::BuildListType::Construction;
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
    std::shared_ptr<const Static::Item> StaticItem;
    std::int64_t InventoryAmount = 0;
    ShopPrice Price;
    std::vector<BuyAction> Actions;
    std::vector<NotBuyableReason> NotPurchasableReasons;
    std::vector<NotBuyableReason> NotActivatableReasons;
    std::vector<ItemActivationWarningType> ActivationWarnings;
    /// Absent for an item that stays.
    std::optional<TimePoint> ExpirationTime;

    bool CanExpire() const { return ExpirationTime.has_value(); }
    bool IsExpired() const;
    /// When it expires does not count: that alone redraws no screen.
    bool operator==(const ShopItem& other) const;
};
template <>
const RecordTable& Wire<ShopItem>();

using ShopItems = std::vector<ShopItem>;

}  // namespace zorna
