#include "core/enums/Shop.h"

#include "core/enums/EnumTable.h"

namespace zorna {

template <>
const EnumTable& TableOf<BuyAction>() {
    using enum BuyAction;
    static const EnumTable table(Unknown,
        {
            {None, "None"},
            {Buy, "Buy", {.locaKey = "Shop.ButtonText.Buy"}},
            {Extend, "Extend", {.locaKey = "Shop.ButtonText.Extend"}},
            {Activate, "Activate", {.locaKey = "Shop.ButtonText.Activate"}},
            {BuyAndExtend, "BuyAndExtend", {.locaKey = "Shop.ButtonText.BuyAndExtend"}},
            {BuyAndActivate, "BuyAndActivate", {.locaKey = "Shop.ButtonText.BuyAndActivate"}},
            {BuyAndAutoActivate, "BuyAndAutoActivate", {.locaKey = "Shop.ButtonText.Buy"}},
            {BuyAndActivatePlayerSkin, "BuyAndActivatePlayerSkin", {.locaKey = "Shop.ButtonText.BuyAndActivate"}},
            {BuyAndActivatePlanetSkin, "BuyAndActivatePlanetSkin", {.locaKey = "Shop.ButtonText.BuyAndActivate"}},
            {Unknown, "Unknown", {.locaKey = ""}},
        });
    return table;
}

template <>
const EnumTable& TableOf<ResourceExchangeActionType>() {
    using enum ResourceExchangeActionType;
    static const EnumTable table(Unknown, {{Call, "Call"}, {Buy, "Buy"}, {Reroll, "Reroll"}, {Unknown, "Unknown"}});
    return table;
}

template <>
const EnumTable& TableOf<PromotionType>() {
    using enum PromotionType;
    static const EnumTable table(Unknown,
        {
            {News, "News", {.locaKey = "PROMO_TYPE_NEWS"}},
            {Sale, "Sale", {.locaKey = "PROMO_TYPE_SALE"}},
            {Information, "Information", {.locaKey = "PROMO_TYPE_INFORMATION"}},
            {Misc, "Misc", {.locaKey = "PROMO_TYPE_MISC"}},
            {Unknown, "Unknown", {.locaKey = "PROMO_TYPE_DEFAULT"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<RewardType>() {
    using enum RewardType;
    static const EnumTable table(Unknown,
        {
            {Resources, "Resources", {.wire = "resources"}},
            {Technology, "Technology", {.wire = "technology"}},
            {Item, "Item", {.wire = "item"}},
            {Officer, "Officer", {.wire = "officer"}},
            {Unknown, "Unknown"},
        });
    return table;
}

}  // namespace zorna
