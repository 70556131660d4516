/*
 * Describes the merchant's offer to the JSON layer in three nested levels: four MerchantResource
 * entries, each with four BuyAmounts, each with three numbers. The tables are built once, on first
 * use.
 */
#include "planet/records/MerchantResources.h"

#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<BuyAmounts>() {
    // All three entries carry SkipNull(), unlike those of the two outer tables.
    static const RecordTable table = TableFor<BuyAmounts>({
        {"metal", &BuyAmounts::Metal, SkipNull()},
        {"crystal", &BuyAmounts::Crystal, SkipNull()},
        {"deuterium", &BuyAmounts::Deuterium, SkipNull()},
    });
    return table;
}

template <>
const RecordTable& Wire<MerchantResource>() {
    using T = MerchantResource;
    // isResourceCapped is bound to a BuyAmounts and so holds one number per resource, while
    // isCapped is a single number.
    static const RecordTable table = TableFor<T>({
        {"amounts", &T::Amounts},
        {"uncappedAmounts", &T::UncappedAmounts},
        {"isResourceCapped", &T::IsResourceCapped},
        {"singlePrices", &T::SinglePrices},
        {"isBuyable", &T::IsBuyable},
        {"displayCosts", &T::DisplayCosts},
        {"isCapped", &T::IsCapped},
        {"productionLowered", &T::ProductionLowered},
    });
    return table;
}

template <>
const RecordTable& Wire<MerchantResources>() {
    using T = MerchantResources;
    static const RecordTable table = TableFor<T>({
        {"metal", &T::Metal},
        {"crystal", &T::Crystal},
        {"deuterium", &T::Deuterium},
        {"allLocalResources", &T::AllLocalResources},
    });
    return table;
}

}  // namespace zorna
