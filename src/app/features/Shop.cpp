#include "app/features/Features.h"

#include "core/container/Container.h"
#include "forthcoming/Controllers.h"
#include "forthcoming/Models.h"

namespace zorna {
namespace {

void Bind(Container& services) {
    services.Bind<ItemModel>().As<IItemModel>();
    services.Bind<StoreController>();
}

}  // namespace

Feature ShopFeature() {
    using enum PanelEnum;
    return {.Bind = Bind,
        .Panels = {
            {Game_HomePlanet_Overview_Officers, "ForthcomingView",
                {"officers", "BottomPanel.Officers", ButtonType::SIDE_OFFICERS}},
            {Game_HomePlanet_Overview_Merchant, "ForthcomingView",
                {"merchant", "BottomPanel.Merchant", ButtonType::MENU_MERCHANT}},
            {Game_HomePlanet_Overview_DarkMatterShop, "ForthcomingView",
                {"shop", "BottomPanel.Shop", ButtonType::MENU_SHOP}},
            {Game_HomePlanet_Overview_DarkMatterStore, "ForthcomingView",
                {"darkmatter", "BottomPanel.DarkMatter", ButtonType::RES_DM}},
            {Game_HomePlanet_Overview_Inventory, "ForthcomingView",
                {"inventory", "PlanetOverview.SideBar.Inventory", ButtonType::SIDE_INVENTORY}},
        }};
}

}  // namespace zorna
