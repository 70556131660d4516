/*
 * Prices purchases from a resource package and ties the package and purchase records to their JSON
 * keys. A price belongs to PurchasableAmount, so both calculations divide by that amount and turn
 * away zero or less before they do. Fractions stay in Decimal until the last step, and the
 * package's least price is applied after rounding.
 */
#include "shop/records/ResourcePackages.h"

#include <algorithm>

#include "core/enums/Shop.h"
#include "core/json/Record.h"
#include "core/values/Decimal.h"

namespace zorna {

const PurchasableResource* ResourcePackage::Resource(BoughtResourceType type) const {
    const auto resource = std::ranges::find(Resources, type, &PurchasableResource::Type);
    return resource != Resources.end() ? &*resource : nullptr;
}

// Asking for 250 where 1000 cost 400 gives 250 * 400 / 1000 = 100; with a least price of 150 the
// result is 150. Zero means that nothing can be priced, and the least price does not apply then.
std::int64_t CalculatePrice(std::int64_t amount, const ResourcePackage& package, BoughtResourceType resource) {
    const PurchasableResource* sold = package.Resource(resource);
    if (amount <= 0 || sold == nullptr || sold->PurchasableAmount <= 0) {
        return 0;
    }
    const Decimal price = Decimal(amount) * sold->Price.Amount / sold->PurchasableAmount;
    return std::max(price.Rounded(), package.MinPrice.Amount);
}

bool IsDiscounted(const PurchasableResource& resource) {
    if (resource.PurchasableAmount <= 0 || resource.Amount <= 0) {
        return false;
    }
    // The two prices cover different amounts, so they are compared per unit: the current one over
    // PurchasableAmount, the original one over Amount. With 500 of 1000 purchasable and an
    // original price of 200, a price of 98 is a discount (19.6 < 19.8), but 99 is not (19.8 <
    // 19.8).
    const Decimal now = Decimal(resource.Price.Amount) / resource.PurchasableAmount;
    const Decimal usual = Decimal(resource.Price.OriginalAmount) / resource.Amount;
    return now * 100 < usual * 99;
}

template <>
const RecordTable& Wire<PurchasableResource>() {
    using T = PurchasableResource;
    static const RecordTable table = TableFor<T>({
        {"resource", &T::Type},
        {"amount", &T::Amount},
        {"actualPurchasableAmount", &T::PurchasableAmount},
        {"price", &T::Price},
    });
    return table;
}

template <>
const RecordTable& Wire<ResourcePackage>() {
    using T = ResourcePackage;
    static const RecordTable table =
        TableFor<T>({{"id", &T::Type}, {"resources", &T::Resources}, {"minPrice", &T::MinPrice}});
    return table;
}

template <>
const RecordTable& Wire<PurchaseResource>() {
    using T = PurchaseResource;
    static const RecordTable table = TableFor<T>({{"resource", &T::Type}, {"amount", &T::Amount}});
    return table;
}

template <>
const RecordTable& Wire<BoughtResources>() {
    using T = BoughtResources;
    static const RecordTable table = TableFor<T>({{"resources", &T::Resources}, {"displayedCosts", &T::DisplayedCost}});
    return table;
}

}  // namespace zorna
