#pragma once

#include "api/endpoints/Endpoints.h"
#include "api/records/ResourceAmount.h"
#include "api/records/TechnologyAmounts.h"

namespace zorna {

/// The merchants and what they offer.
class MerchantEndpoints : Endpoints {
public:
    using Endpoints::Endpoints;

    ApiTask GetImportExportMerchant(std::stop_token ct);
    ApiTask PostBargainImportExportMerchant(std::stop_token ct);
    ApiTask PostClaimImportExportMerchant(std::stop_token ct);
    ApiTask PostBuyImportExportMerchant(RequestBody payload, std::stop_token ct);
    ApiTask PostGetScrapMerchantOffer(const std::vector<TechnologyAmountMapper>& technologies, bool bargain,
        std::int64_t lastTechId, std::stop_token ct);
    ApiTask PostScrapTechnologies(
        const std::vector<TechnologyAmountMapper>& technologies, std::int64_t lastTechId, std::stop_token ct);
    ApiTask GetExchangeOffer(ResourceType resource, std::stop_token ct);
    ApiTask PostRerollExchangeRatios(std::stop_token ct);
    ApiTask PostExchangeResources(const std::vector<ResourceAmount>& resources, std::stop_token ct);
    ApiTask PostCallResourceTrader(ResourceType resourceType, std::stop_token ct);
};

}  // namespace zorna
