#include "shop/models/ResourceShopModel.h"

#include "core/enums/Shop.h"

#include <algorithm>

namespace zorna {

ResourceShopModel::ResourceShopModel() {
    ResourceResponse
        .Subscribe([this](const auto& response) {
            m_packages = IsSuccess(response) ? response->Success() : zorna::ResourcePackages();
        })
        .AddTo(m_lifetime);
    m_packages
        .Subscribe([this](const zorna::ResourcePackages& packages) {
            for (std::size_t type = 0; type < m_byType.size(); ++type) {
                const auto package =
                    std::ranges::find(packages, static_cast<BoughtResourceType>(type), &ResourcePackage::Type);
                m_byType[type] = package != packages.end() ? std::optional(*package) : std::nullopt;
            }
        })
        .AddTo(m_lifetime);
}

const ResourceShopModel::Package* ResourceShopModel::GetPackage(BoughtResourceType type) const {
    const auto place = static_cast<std::size_t>(type);
    return place < m_byType.size() ? &m_byType[place] : nullptr;
}

}  // namespace zorna
