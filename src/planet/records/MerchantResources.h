/*
 * Holds plain numbers for metal, crystal and deuterium and nests them into one offer per resource
 * and one for all local resources. The numbers start at 0.
 */
#pragma once

#include "core/json/JsonForm.h"

namespace zorna {

/// What the merchant offers of the resources of a planet.
struct BuyAmounts {
    std::int64_t Metal = 0;
    std::int64_t Crystal = 0;
    std::int64_t Deuterium = 0;
};
template <>
const RecordTable& Wire<BuyAmounts>();

struct MerchantResource {
    BuyAmounts Amounts;
    BuyAmounts UncappedAmounts;
    BuyAmounts IsResourceCapped;
    BuyAmounts SinglePrices;
    // This and the three members below are integers, not bool, so a value such as 2 stays distinct
    // from 1.
    std::int64_t IsBuyable = 0;
    std::int64_t DisplayCosts = 0;
    std::int64_t IsCapped = 0;
    std::int64_t ProductionLowered = 0;
};
template <>
const RecordTable& Wire<MerchantResource>();

struct MerchantResources {
    MerchantResource Metal;
    MerchantResource Crystal;
    MerchantResource Deuterium;
    MerchantResource AllLocalResources;
};
template <>
const RecordTable& Wire<MerchantResources>();

}  // namespace zorna
