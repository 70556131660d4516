#pragma once

#include "api/records/ResourceAmount.h"
#include "api/records/TechnologyAmounts.h"
#include "planet/records/Cost.h"

namespace zorna {

/// What the scrap merchant pays for ships, defences and missiles.
struct ScrapMerchantOffer {
    /// How much of the units' cost the merchant pays.
    float Percentage = 0;
    std::vector<ResourceAmount> Resources;
    std::vector<TechnologyAmountMapper> Technologies;
    /// What it costs to ask for a better offer.
    std::vector<Cost> BargainPrice;
    /// The merchant takes other amounts than he was offered.
    bool TechAmountChanged = false;
    bool operator==(const ScrapMerchantOffer&) const = default;
};
template <>
const RecordTable& Wire<ScrapMerchantOffer>();

}  // namespace zorna
