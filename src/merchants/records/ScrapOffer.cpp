#include "merchants/records/ScrapOffer.h"

#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<ScrapMerchantOffer>() {
    using T = ScrapMerchantOffer;
    static const RecordTable table = TableFor<T>({
        {"percentage", &T::Percentage},
        {"resources", &T::Resources},
        {"technologies", &T::Technologies},
        {"bargainPrice", &T::BargainPrice},
        {"techAmountChanged", &T::TechAmountChanged},
    });
    return table;
}

}  // namespace zorna
