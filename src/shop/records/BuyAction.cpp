#include "shop/records/BuyAction.h"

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

}  // namespace zorna
