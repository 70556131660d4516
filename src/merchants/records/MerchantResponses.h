#pragma once

#include "core/results/Report.h"
#include "merchants/records/ExchangeOffer.h"
#include "merchants/records/ImportExportOffer.h"
#include "merchants/records/MerchantErrors.h"
#include "merchants/records/ScrapOffer.h"

namespace zorna {

struct ResourceExchangeOfferResponse : Report<ResourceExchangeOffer, Merchants::Exchange::GamePlayError,
                                           General::ForbiddenError, InvalidError, General::Error> {
    using Report::Report;
};

/// What the player has received.
struct ResourceExchangeTradeResponse : Report<std::vector<ResourceAmount>, Merchants::Exchange::GamePlayError,
                                           General::ForbiddenError, InvalidError, General::Error> {
    using Report::Report;
};

struct ScrapMerchantOfferResponse : Report<ScrapMerchantOffer, General::ForbiddenError, Merchants::Scrap::GameplayError,
                                        RequiredLockError, General::Error> {
    using Report::Report;
};

struct ImportExportMerchantResponse : Report<MerchantImportExportOffer, General::ForbiddenError,
                                          Merchants::ImportExport::GameplayError, RequiredLockError, General::Error> {
    using Report::Report;
};

struct ImportExportMerchantBuyActionsResponse
    : Report<MerchantImportExportBuyActions, General::ForbiddenError, Merchants::ImportExport::GameplayError,
          RequiredLockError, General::Error> {
    using Report::Report;
};

}  // namespace zorna
