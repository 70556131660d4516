#pragma once

#include <array>

#include "core/enums/Shop.h"
#include "core/results/Report.h"
#include "core/streams/ReactiveProperty.h"
#include "shop/records/ResourcePackages.h"

namespace zorna {

/// The packages of resources that the shop sells. A fetch that fails leaves none: their prices may have changed.
class ResourceShopModel {
public:
    using Package = ReactiveProperty<std::optional<ResourcePackage>>;

    ResourceShopModel();

    /// What the server has answered last.
    ReactiveProperty<std::optional<SuccessOrError<zorna::ResourcePackages>>> ResourceResponse;
    const ReactiveProperty<zorna::ResourcePackages>& ResourcePackages() const { return m_packages; }
    /// The package of this type; nothing for `None`.
    const Package* GetPackage(BoughtResourceType type) const;

private:
    ReactiveProperty<zorna::ResourcePackages> m_packages;
    /// The packages in the order of their types.
    std::array<Package, static_cast<std::size_t>(BoughtResourceType::None)> m_byType;
    Lifetime m_lifetime;
};

}  // namespace zorna
