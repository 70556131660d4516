#pragma once

#include "core/enums/Shop.h"
#include "shop/records/ShopItem.h"

namespace zorna {

/// One resource of a package.
struct PurchasableResource {
    BoughtResourceType Type = BoughtResourceType::None;
    std::int64_t Amount = 0;
    /// How much of it the player has room for now.
    std::int64_t PurchasableAmount = 0;
    /// The price of that amount.
    ShopPrice Price;
    bool operator==(const PurchasableResource&) const = default;
};

/// Resources that the shop sells together.
struct ResourcePackage {
    BoughtResourceType Type = BoughtResourceType::None;
    std::vector<PurchasableResource> Resources;
    /// The least that the package costs, however little is bought.
    ShopPrice MinPrice;

    /// This resource of the package; nothing when it holds none of it.
    const PurchasableResource* Resource(BoughtResourceType type) const;
    bool operator==(const ResourcePackage&) const = default;
};
template <>
const RecordTable& Wire<ResourcePackage>();

using ResourcePackages = std::vector<ResourcePackage>;

/// The price of a part of what can be bought: its part of the whole price, but no less than the least price of the
/// package.
std::int64_t CalculatePrice(std::int64_t amount, const ResourcePackage& package, BoughtResourceType resource);
/// Whether the resource is cheaper than usual, by a hundredth at least; less may be rounding.
bool IsDiscounted(const PurchasableResource& resource);

struct PurchaseResource {
    BoughtResourceType Type = BoughtResourceType::None;
    std::int64_t Amount = 0;
    bool operator==(const PurchaseResource&) const = default;
};

/// What is bought, and the price that the player has seen: no other is paid.
struct BoughtResources {
    std::vector<PurchaseResource> Resources;
    std::int64_t DisplayedCost = 0;
    bool operator==(const BoughtResources&) const = default;
};
template <>
const RecordTable& Wire<BoughtResources>();

}  // namespace zorna
