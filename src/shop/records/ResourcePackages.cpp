#include "shop/records/ResourcePackages.h"

#include <algorithm>

#include "core/json/Record.h"

namespace zorna {

const PurchasableResource* ResourcePackage::Resource(BoughtResourceType type) const {
    const auto resource = std::ranges::find(Resources, type, &PurchasableResource::Type);
    return resource != Resources.end() ? &*resource : nullptr;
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
