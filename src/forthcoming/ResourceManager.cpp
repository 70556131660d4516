#include "forthcoming/ResourceManager.h"

#include <algorithm>

#include "forthcoming/Controllers.h"

namespace zorna {
namespace {

bool GrowsByItself(const Resource& resource) {
    return resource.Type == ResourceType::Metal || resource.Type == ResourceType::Crystal ||
           resource.Type == ResourceType::Deuterium;
}

}  // namespace

ResourceManager::ResourceManager(PlanetController& planets)
    : m_planets(planets) {
    planets.CurrentSpaceObject.Subscribe([this](const auto&) { m_lastUpdate = Clock::Current().UtcNow(); })
        .AddTo(m_lifetime);
}

void ResourceManager::ProcessResources() {
    if (!m_planets.CurrentSpaceObject.Value()) {
        return;
    }
    const TimePoint now = Clock::Current().UtcNow();
    const double hours =
        std::chrono::duration<double, std::ratio<3600>>(now - std::exchange(m_lastUpdate, now)).count();
    SpaceObject planet = *m_planets.CurrentSpaceObject.Value();
    for (Resource& resource : planet.Resources) {
        if (hours > 0 && GrowsByItself(resource) && !resource.IsOverCapacity()) {
            const double grown = resource.Amount + (resource.Production - resource.Consumption) * hours;
            resource.Amount = std::clamp(grown, 0.0, resource.StorageCapacity);
        }
    }
    m_planets.CurrentSpaceObject = std::move(planet);
}

}  // namespace zorna
