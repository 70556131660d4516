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
    /// The last offer that could be read; a failure leaves it as it was. None while the next item is still unknown.
    const ReactiveProperty<std::optional<MerchantImportExportOffer>>& ImportExport() const { return m_importExport; }

private:
    ReactiveProperty<std::optional<MerchantImportExportOffer>> m_importExport;
    Lifetime m_lifetime;
};

}  // namespace zorna
