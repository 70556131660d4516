#pragma once

#include <memory>
#include <span>
#include <vector>

#include "api/records/spaceobjects/Resource.h"
#include "core/streams/ReactiveProperty.h"
#include "core/time/Clock.h"
#include "planet/models/LifeformProduction.h"
#include "planet/records/PlayerResource.h"

namespace zorna {

enum class LifeformTierTypes;

class PlanetModel;
class StaticData;
struct BuildOption;
struct Consumption;
struct Cost;

/// What the player has, on the current planet and beyond the planets: as the server told it last, and as it has grown
/// since then.
class ResourcesModel final {
public:
    using ResourceProperty = ReactiveProperty<std::optional<Resource>>;
    using PlayerResourceProperty = ReactiveProperty<std::optional<PlayerResource>>;

    ResourcesModel(const PlanetModel& planet, const StaticData& staticData);

    // On the planet
    const ResourceProperty& Metal() const;
    const ResourceProperty& Crystal() const;
    const ResourceProperty& Deuterium() const;
    const ResourceProperty& Energy() const;
    const ResourceProperty& Population() const;
    const ResourceProperty& Food() const;
    /// All resources of a planet, as `ResourceKinds` lists them.
    std::span<const ResourceProperty> Resources() const { return m_resources; }
    /// A resource of the planet; nothing for one that planets do not hold.
    const ResourceProperty* GetResource(ResourceType type) const;
    double GetResourceAmount(ResourceType type) const;
    /// How much of a cost the planet lacks; for energy, how much it does not make. 0 for a resource that the planet
    /// does not know.
    std::int64_t GetMissingAmount(ResourceType type, std::int64_t cost) const;

    // Of the player
    const PlayerResourceProperty& DarkMatter() const { return m_darkMatter; }
    const PlayerResourceProperty& HonorScore() const { return m_honorScore; }
    std::int64_t GetDarkMatterAmount() const;
    bool HasEnoughDarkMatter(std::int64_t amount) const { return GetDarkMatterAmount() >= amount; }

    /// When the amounts were last changed, by the device's clock. Followers are told each time, once all amounts are up
    /// to date.
    const ReactiveProperty<TimePoint>& LastResourcesUpdate() const { return m_lastResourcesUpdate; }
    /// How often the server has told the amounts.
    int Answers() const { return m_answers; }
    const ReactiveProperty<TimePoint>& LastPlayerResourcesUpdate() const { return m_lastPlayerResourcesUpdate; }

    // Whether the planet can pay this. A resource that it does not know counts as paid, but has no storage.
    bool CanCoverCosts(const std::vector<Cost>& costs) const;
    bool CanCoverConsumption(const std::vector<Consumption>& consumptions) const;
    bool CanCoverCostsForBuildOption(const std::optional<BuildOption>& option) const;
    bool HasEnoughStorageCapacityForBuildOption(const std::optional<BuildOption>& option) const;
    /// Whether the planet has more deuterium than that: something has to be left.
    bool HasEnoughFuel(std::int64_t fuelConsumption) const;

    // The people of the planet
    double GetPopulationAmountForTier(LifeformTierTypes tier) const;
    /// How many people tiers two and three may use: any number where they have no share of their own.
    double T2LifeFormAmount() const;
    double T3LifeFormAmount() const;
    bool StaticResourcesContainFood() const;
    LifeformProduction& Production() { return m_production; }
    const LifeformProduction& Production() const { return m_production; }

    /// The planet's resources with all that belongs to them.
    void SetResources(const std::vector<Resource>& resources);
    /// Takes over the amounts alone; all else stays.
    void SetResources(const std::vector<ResourceAmount>& amounts);
    void SetPlayerResources(const std::vector<PlayerResource>& resources);
    /// Sets an amount that has grown by itself, without an answer of the server.
    void SetCalculatedResourceAmount(ResourceType type, double amount, double seconds);
    void SetUpdated();

private:
    ResourceProperty* FindResource(ResourceType type);
    bool Covers(ResourceType type, std::int64_t amount) const;
    double PopulationShare(double amount, LifeformTierTypes tier) const;
    void UpdatePopulation(double seconds);

    const PlanetModel& m_planet;
    const StaticData& m_staticData;
    std::vector<ResourceProperty> m_resources;
    /// The planet or moon whose resources these are.
    std::int64_t m_spaceObjectId = 0;
    int m_answers = 0;
    PlayerResourceProperty m_darkMatter;
    PlayerResourceProperty m_honorScore;
    ReactiveProperty<TimePoint> m_lastResourcesUpdate;
    ReactiveProperty<TimePoint> m_lastPlayerResourcesUpdate;
    LifeformProduction m_production;
};

}  // namespace zorna
