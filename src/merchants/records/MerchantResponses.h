#pragma once

#include "core/results/Report.h"
#include "merchants/records/ExchangeOffer.h"
#include "merchants/records/ImportExportOffer.h"
#include "merchants/records/MerchantErrors.h"
#include "merchants/records/ScrapOffer.h"

namespace zorna {

using ResourceExchangeOfferResponse = Report<ResourceExchangeOffer, Merchants::Exchange::GamePlayError,
    General::ForbiddenError, InvalidError, General::Error>;

/// The success is what the player has received.
using ResourceExchangeTradeResponse = Report<std::vector<ResourceAmount>, Merchants::Exchange::GamePlayError,
    General::ForbiddenError, InvalidError, General::Error>;

using ScrapMerchantOfferResponse = Report<ScrapMerchantOffer, General::ForbiddenError, Merchants::Scrap::GameplayError,
    RequiredLockError, General::Error>;

using ImportExportMerchantResponse = Report<MerchantImportExportOffer, General::ForbiddenError,
    Merchants::ImportExport::GameplayError, RequiredLockError, General::Error>;

using ImportExportMerchantBuyActionsResponse = Report<MerchantImportExportBuyActions, General::ForbiddenError,
    Merchants::ImportExport::GameplayError, RequiredLockError, General::Error>;

}  // namespace zorna
