#include "app/features/Features.h"

#include <QUrl>

#include "api/transport/ITransport.h"
#include "api/transport/ThisMachine.h"
#include "app/connections/Purse.h"
#include "app/installers/Installers.h"
#include "core/container/Container.h"
#include "core/enums/panels/ShopPanels.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/ResourcesModel.h"
#include "player/controllers/PlayerController.h"
#include "shell/connectivity/INetworkProvider.h"
#include "shop/controllers/Gains.h"
#include "shop/controllers/ShopController.h"
#include "shop/controllers/StoreController.h"
#include "shop/models/ItemModel.h"
#include "shop/models/OfficersModel.h"
#include "shop/models/ResourceShopModel.h"
#include "shop/models/StoreModel.h"
#include "shop/screens/store/PurchaseNews.h"
#include "shop/store/PlatformStoreAdapter.h"
#include "shop/store/PracticeStore.h"
#include "shop/store/PurchaseTrackingEventSender.h"
#include "shop/store/UnsupportedStore.h"
#include "ui/cells/offers/Purchases.h"

namespace zorna {
namespace {

/// The store of the practice server if there is one, else none: no platform's own store is known here yet.
std::shared_ptr<IPhoneStore> MakePhoneStore(ITransport& transport) {
    const QString practice = qEnvironmentVariable("ZORNA_STORE");
    if (IsOnThisMachine(QUrl(practice))) {
        return std::make_shared<PracticeStore>(transport, practice.toStdString());
    }
    return std::make_shared<UnsupportedStore>();
}

void Bind(Container& services) {
    services.Bind<ItemModel>();
    services.Bind<OfficersModel>().NonLazy();
    services.Bind<ResourceShopModel>();
    services.Bind<ShopController>();
    services.Bind<Gains>();
    services.Bind<Purse>().NonLazy(kWhenAllIsThere);
    services.Bind<Purchases>();
    services.Bind<IPhoneStore>([](ITransport& transport) { return MakePhoneStore(transport); });
    services.Bind<PlatformStoreAdapter>();
    services.Bind<StoreModel>();
    services.Bind<StoreController>().NonLazy(kWhenAllIsThere);
    services.Bind<PurchaseTrackingEventSender>().NonLazy(kWhenAllIsThere);
    services.Bind<PurchaseNews>().NonLazy(kWhenAllIsThere);
}

}  // namespace

Feature ShopFeature() {
    return {.Bind = Bind,
        .Panels = {
            {Game_HomePlanet_Overview_Officers, "OfficersPanelView",
                {"officers", "BottomPanel.Officers", ButtonType::SIDE_OFFICERS}, DisplayOption::Development},
            {Game_HomePlanet_Overview_DarkMatterShop, "ShopPanelView",
                {"shop", "BottomPanel.Shop", ButtonType::MENU_SHOP}, DisplayOption::Development},
            {Game_HomePlanet_Overview_DarkMatterStore, "DMStoreView",
                {"darkmatter", "BottomPanel.DarkMatter", ButtonType::RES_DM}},
            {Game_HomePlanet_Overview_Inventory, "InventoryOverviewView",
                {"inventory", "PlanetOverview.SideBar.Inventory", ButtonType::SIDE_INVENTORY}},
        }};
}

}  // namespace zorna
