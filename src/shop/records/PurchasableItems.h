#pragma once

#include "core/time/Clock.h"
#include "planet/records/PlayerResource.h"

namespace zorna {

enum class Size;

enum class DisplayModifiersType { HappyHour, QuantityBonus, Unknown };
template <>
const EnumTable& TableOf<DisplayModifiersType>();

/// Makes a product hold more than usual.
struct DisplayModifier {
    DisplayModifiersType Type = DisplayModifiersType::Unknown;
    std::int32_t BonusPercent = 0;
    /// What the product holds without the bonus.
    std::vector<PlayerResource> OriginalResources;
    std::optional<TimePoint> StartTime;
    std::optional<TimePoint> EndTime;
    bool operator==(const DisplayModifier&) const = default;
};

/// A product of the phone's store that the game server lets the app offer.
struct PurchasableItem {
    std::string Id;
    std::string Image;
    std::vector<PlayerResource> Resources;
    /// The marks of the product, of which only the first one is shown.
    std::vector<DisplayModifier> DisplayModifiers;
    /// Its place in the server's list.
    std::int32_t Index = 0;

    // What the phone's store says of the product, if it knows it
    Decimal DecimalPrice;
    std::string ISOCurrency;
    /// The price as the player's culture writes it, without the currency.
    std::string Price;

    /// "dm1" to "dm6".
    std::string DisplayImage() const;
    zorna::Size Size() const;
    /// The Dide Zizara that the product brings; nothing when it brings none.
    const PlayerResource* DarkMatter() const;
    /// Compares what is offered; the store's prices do not count.
    bool operator==(const PurchasableItem& other) const;
};
template <>
const RecordTable& Wire<PurchasableItem>();

using PurchasableItems = std::vector<PurchasableItem>;

/// The products, each with its place in the list as its `Index`.
PurchasableItems Numbered(PurchasableItems items);
/// By how many percent more than usual a product holds for an hour; 0 when none does.
std::int32_t HappyHourBonus(const PurchasableItems& items);
/// The products without promotions that have ended: these hold as much as usual again.
PurchasableItems WithoutPast(PurchasableItems items);
/// When promotions end.
std::vector<TimePoint> EndsOf(const PurchasableItems& items);
/// The product with this id; nothing when there is none.
const PurchasableItem* Find(const PurchasableItems& items, const std::string& id);

/// The name and the pictures of a product.
namespace PurchasableItemExtensions {

/// "78,000 Dide Zizara"
std::string GetProductName(const PurchasableItem& item);
/// "dm3_orb"
std::string GetProductImage(const PurchasableItem& item);
std::string GetFrame(const PurchasableItem& item);

}  // namespace PurchasableItemExtensions

}  // namespace zorna
