#pragma once

namespace zorna {

class PlanetModel;
class ResourcesModel;
class StaticSettingsModel;
struct Resource;

/// Lets what the current planet produces grow between two answers of the server.
class ResourceManager {
public:
    ResourceManager(const StaticSettingsModel& settings, const PlanetModel& planet, ResourcesModel& resources)
        : m_settings(settings)
        , m_planet(planet)
        , m_resources(resources) {}

    void ProcessResources();

private:
    void Grow(const Resource& resource, double seconds);
    /// Lets the people of the planet and their food change.
    void GrowLife(double seconds);

    const StaticSettingsModel& m_settings;
    const PlanetModel& m_planet;
    ResourcesModel& m_resources;
};

}  // namespace zorna
