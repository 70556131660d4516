#pragma once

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

    const Package& Metal() const { return m_metal; }
    const Package& Crystal() const { return m_crystal; }
    const Package& Deuterium() const { return m_deuterium; }
    /// All three at once.
    const Package& Bulk() const { return m_bulk; }
    /// Nothing for `None`.
    const Package* GetPackage(BoughtResourceType type) const;

private:
    ReactiveProperty<zorna::ResourcePackages> m_packages;
    Package m_metal;
    Package m_crystal;
    Package m_deuterium;
    Package m_bulk;
    Lifetime m_lifetime;
};

}  // namespace zorna
