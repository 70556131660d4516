#include "merchants/screens/hub/Merchant.h"

#include "core/enums/panels/MerchantsPanels.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {

void Merchant::OnClickResourceMerchant() { m_panels->GoTo(Game_HomePlanet_Overview_Resource_Merchant); }
void Merchant::OnClickScrapMerchant() { m_panels->GoTo(Game_HomePlanet_Overview_Scrap_Merchant); }
void Merchant::OnClickImportExportMerchant() { m_panels->GoTo(Game_HomePlanet_Overview_ImportExport_Merchant); }
void Merchant::OnClickAuctioneerMerchant() { m_panels->GoTo(Game_HomePlanet_Overview_Auctioneer_Merchant); }

}  // namespace zorna

#include "moc_Merchant.cpp"
