#include "planet/models/ResourceManager.h"

#include <algorithm>

#include "api/staticdata/StaticSettingsModel.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/ResourcesModel.h"

namespace zorna {

void ResourceManager::ProcessResources() {
    const auto& planet = m_planet.CurrentSpaceObject().Value();
    if (!planet) {
        return;
    }
    const std::chrono::duration<double> passed = Clock::Current().UtcNow() - m_resources.LastResourcesUpdate().Value();
    // The device's clock may have been set, too.
    if (passed > std::chrono::seconds(1)) {
        const bool isInhabited = planet->Type != SpaceObjectType::Moon && planet->Lifeform &&
                                 planet->Lifeform->Type != LifeformTypes::Unknown;
        for (const auto& property : m_resources.Resources()) {
            if (const std::optional<Resource> resource = property.Value()) {
                if (resource->Type != ResourceType::Population && resource->Type != ResourceType::Food) {
                    Grow(*resource, passed.count());
                } else if (isInhabited && m_settings.IsLifeformEnabled().Value()) {
                    GrowLife(*resource, passed.count());
                }
            }
        }
    }
    m_resources.SetUpdated();
}

void ResourceManager::Grow(const Resource& resource, double seconds) {
    const bool isStill = resource.Production == 0 && resource.Consumption == 0;
    if (isStill || resource.Type == ResourceType::Energy || resource.Amount >= resource.StorageCapacity) {
        return;
    }
    const double grown = resource.Amount + (resource.Production - resource.Consumption) / 3600 * seconds;
    m_resources.SetCalculatedResourceAmount(resource.Type, std::min(grown, resource.StorageCapacity), seconds);
}

void ResourceManager::GrowLife(const Resource& resource, double seconds) {
    const auto& population = m_resources.Population().Value();
    const auto& food = m_resources.Food().Value();
    if (!population || !food) {
        return;
    }
    LifeformProduction& production = m_resources.Production();
    production.Calculate(*population, *food, seconds);
    const double change = resource.Type == ResourceType::Population ? production.Population() : production.Food();
    const double grown = resource.Amount < resource.StorageCapacity
                             ? std::min(resource.Amount + change, resource.StorageCapacity)
                             : resource.Amount;
    m_resources.SetCalculatedResourceAmount(resource.Type, grown, seconds);
}

}  // namespace zorna
