#include "app/features/Features.h"

#include "core/container/Container.h"
#include "core/enums/panels/MerchantsPanels.h"
#include "merchants/controllers/MerchantController.h"
#include "merchants/models/ExchangeMerchantViewModel.h"
#include "merchants/models/ImportExportBid.h"
#include "merchants/models/MerchantModel.h"
#include "planet/controllers/PlanetController.h"
#include "player/controllers/PlayerController.h"

namespace zorna {
namespace {

void Bind(Container& services) {
    services.Bind<MerchantModel>();
    services.Bind<MerchantController>();
    services.Bind<ExchangeMerchantViewModel>();
    services.Bind<ImportExportBid>();
}

}  // namespace

Feature MerchantsFeature() {
    return {.Bind = Bind,
        .Panels = {
            {Game_HomePlanet_Overview_Merchant, "MerchantView",
                {"merchant", "BottomPanel.Merchant", ButtonType::MENU_MERCHANT}, DisplayOption::Development},
            {Game_HomePlanet_Overview_Resource_Merchant, "ResourceMerchantView"},
            {Game_HomePlanet_Overview_Scrap_Merchant, "ScrapMerchantView"},
            {Game_HomePlanet_Overview_ImportExport_Merchant, "ImportExportMerchantView"},
            {Game_HomePlanet_Overview_Auctioneer_Merchant, "AuctioneerMerchantView"},
        }};
}

}  // namespace zorna
