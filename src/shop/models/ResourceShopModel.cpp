#include "shop/models/ResourceShopModel.h"

#include <algorithm>

namespace zorna {
namespace {

std::optional<ResourcePackage> Find(const ResourcePackages& packages, BoughtResourceType type) {
    const auto package = std::ranges::find(packages, type, &ResourcePackage::Type);
    return package != packages.end() ? std::optional(*package) : std::nullopt;
}

}  // namespace

ResourceShopModel::ResourceShopModel() {
    ResourceResponse
        .Subscribe([this](const auto& response) {
            m_packages = IsSuccess(response) ? response->Success() : zorna::ResourcePackages();
        })
        .AddTo(m_lifetime);
    m_packages
        .Subscribe([this](const zorna::ResourcePackages& packages) {
            m_metal = Find(packages, BoughtResourceType::Metal);
            m_crystal = Find(packages, BoughtResourceType::Crystal);
            m_deuterium = Find(packages, BoughtResourceType::Deuterium);
            m_bulk = Find(packages, BoughtResourceType::AllLocalResources);
        })
        .AddTo(m_lifetime);
}

const ResourceShopModel::Package* ResourceShopModel::GetPackage(BoughtResourceType type) const {
    switch (type) {
        case BoughtResourceType::Metal:
            return &m_metal;
        case BoughtResourceType::Crystal:
            return &m_crystal;
        case BoughtResourceType::Deuterium:
            return &m_deuterium;
        case BoughtResourceType::AllLocalResources:
            return &m_bulk;
        default:
            return nullptr;
    }
}

}  // namespace zorna
