#pragma once

#include "core/streams/ReactiveProperty.h"
#include "merchants/records/MerchantResponses.h"

namespace zorna {

/// What the merchants have offered last.
class MerchantModel {
public:
    MerchantModel();

    ReactiveProperty<std::optional<ResourceExchangeOfferResponse>> ExchangeOffer;
    ReactiveProperty<std::optional<ImportExportMerchantResponse>> ImportExportResponse;
    /// None when the server has not told it, or there is another one by now. A failure leaves what was known.
    const ReactiveProperty<std::optional<MerchantImportExportOffer>>& ImportExport() const { return m_importExport; }

private:
    ReactiveProperty<std::optional<MerchantImportExportOffer>> m_importExport;
    Lifetime m_lifetime;
};

}  // namespace zorna
