#include "app/features/Features.h"

#include "api/staticdata/StaticData.h"
#include "app/connections/Purse.h"
#include "app/installers/Installers.h"
#include "core/container/Container.h"
#include "forthcoming/Controllers.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/ResourcesModel.h"
#include "player/controllers/PlayerController.h"
#include "player/models/PlayerModel.h"
#include "shell/connectivity/INetworkProvider.h"
#include "shop/controllers/Gains.h"
#include "shop/controllers/ISkins.h"
#include "shop/controllers/ShopController.h"
#include "shop/models/ItemModel.h"
#include "shop/models/OfficersModel.h"
#include "shop/models/ResourceShopModel.h"
#include "ui/cells/offers/Purchases.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {
namespace {

void Bind(Container& services) {
    services.Bind<ItemModel>().As<IItemModel>();
    services.Bind<OfficersModel>().NonLazy();
    services.Bind<ResourceShopModel>();
    services.Bind<ShopController>();
    services.Bind<Gains>();
    services.Bind<Purse>().NonLazy(kWhenAllIsThere);
    services.Bind<Purchases>();
    services.Bind<StoreController>();
}

}  // namespace

Feature ShopFeature() {
    using enum PanelEnum;
    return {.Bind = Bind,
        .Panels = {
            {Game_HomePlanet_Overview_Officers, "ForthcomingView",
                {"officers", "BottomPanel.Officers", ButtonType::SIDE_OFFICERS}},
            {Game_HomePlanet_Overview_DarkMatterShop, "ShopPanelView",
                {"shop", "BottomPanel.Shop", ButtonType::MENU_SHOP}},
            {Game_HomePlanet_Overview_DarkMatterStore, "ForthcomingView",
                {"darkmatter", "BottomPanel.DarkMatter", ButtonType::RES_DM}},
            {Game_HomePlanet_Overview_Inventory, "ForthcomingView",
                {"inventory", "PlanetOverview.SideBar.Inventory", ButtonType::SIDE_INVENTORY}},
        }};
}

}  // namespace zorna
