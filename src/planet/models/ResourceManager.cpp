#include "planet/models/ResourceManager.h"

#include <algorithm>

#include "api/staticdata/StaticSettingsModel.h"
#include "core/enums/Lifeforms.h"
#include "core/enums/Resources.h"
#include "core/enums/SpaceObjects.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/ResourcesModel.h"

namespace zorna {
namespace {

/// The amount after a change. What has reached its capacity stays until the server says otherwise.
double Changed(const Resource& resource, double change) {
    return resource.Amount < resource.StorageCapacity
               ? std::min(resource.Amount + change, resource.StorageCapacity)
               : resource.Amount;
}

}  // namespace

void ResourceManager::ProcessResources() {
    const auto& planet = m_planet.CurrentSpaceObject().Value();
    if (!planet) {
        return;
    }
    const std::chrono::duration<double> passed = Clock::Current().UtcNow() - m_resources.LastResourcesUpdate().Value();
    // Nothing grows within a second after an answer, nor when the device's clock was set back.
    if (passed > std::chrono::seconds(1)) {
        for (const auto& property : m_resources.Resources()) {
            if (const std::optional<Resource> resource = property.Value()) {
                Grow(*resource, passed.count());
            }
        }
        if (planet->IsInhabited() && m_settings.IsLifeformEnabled().Value()) {
            GrowLife(passed.count());
        }
    }
    m_resources.SetUpdated();
}

void ResourceManager::Grow(const Resource& resource, double seconds) {
    const bool isMined = resource.Type != ResourceType::Energy && resource.Type != ResourceType::Population &&
                         resource.Type != ResourceType::Food;
    const bool isStill = resource.Production == 0 && resource.Consumption == 0;
    if (!isMined || isStill || resource.Amount >= resource.StorageCapacity) {
        return;
    }
    const double grown = resource.Amount + (resource.Production - resource.Consumption) / 3600 * seconds;
    m_resources.SetCalculatedResourceAmount(resource.Type, std::min(grown, resource.StorageCapacity), seconds);
}

void ResourceManager::GrowLife(double seconds) {
    const std::optional<Resource> population = m_resources.Population().Value();
    const std::optional<Resource> food = m_resources.Food().Value();
    if (!population || !food) {
        return;
    }
    LifeformProduction& production = m_resources.Production();
    production.Calculate(*population, *food, seconds);
    const double people = Changed(*population, production.Population());
    const double stock = Changed(*food, production.Food());
    m_resources.SetCalculatedResourceAmount(ResourceType::Population, people, seconds);
    m_resources.SetCalculatedResourceAmount(ResourceType::Food, stock, seconds);
}

}  // namespace zorna
