#include "planet/models/ResourcesModel.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "api/staticdata/StaticData.h"
#include "core/enums/Lifeforms.h"
#include "core/enums/RefusalReasons.h"
#include "core/enums/ResourceKinds.h"
#include "core/enums/SpaceObjects.h"
#include "core/logging/CrashHandler.h"
#include "planet/models/PlanetModel.h"
#include "planet/records/BuildOptions.h"

namespace zorna {
namespace {

void ReportUnknown(const char* kind, ResourceType type) {
    CrashHandler::CaptureMessage(kind + ToEnumMemberString(type));
}

/// Rounds off the noise of many small sums, which could take a whole unit from what the player sees.
double Tidy(double amount) {
    constexpr double kFinest = 1e6;
    const double tidy = std::round(amount * kFinest) / kFinest;
    return std::isfinite(tidy) ? tidy : amount;
}

}  // namespace

ResourcesModel::ResourcesModel(const PlanetModel& planet, const StaticData& staticData)
    : m_planet(planet)
    , m_staticData(staticData)
    , m_resources(ResourceKinds::kOnPlanets.size()) {}

const ResourcesModel::ResourceProperty& ResourcesModel::Metal() const { return *GetResource(ResourceType::Metal); }
const ResourcesModel::ResourceProperty& ResourcesModel::Crystal() const { return *GetResource(ResourceType::Crystal); }
const ResourcesModel::ResourceProperty& ResourcesModel::Deuterium() const {
    return *GetResource(ResourceType::Deuterium);
}
const ResourcesModel::ResourceProperty& ResourcesModel::Energy() const { return *GetResource(ResourceType::Energy); }
const ResourcesModel::ResourceProperty& ResourcesModel::Population() const {
    return *GetResource(ResourceType::Population);
}
const ResourcesModel::ResourceProperty& ResourcesModel::Food() const { return *GetResource(ResourceType::Food); }

const ResourcesModel::ResourceProperty* ResourcesModel::GetResource(ResourceType type) const {
    const auto place = std::ranges::find(ResourceKinds::kOnPlanets, type) - ResourceKinds::kOnPlanets.begin();
    return static_cast<std::size_t>(place) < m_resources.size()
               ? &m_resources[static_cast<std::size_t>(place)]
               : nullptr;
}

ResourcesModel::ResourceProperty* ResourcesModel::FindResource(ResourceType type) {
    return const_cast<ResourceProperty*>(GetResource(type));
}

double ResourcesModel::GetResourceAmount(ResourceType type) const {
    const ResourceProperty* resource = GetResource(type);
    return resource != nullptr && resource->Value() ? resource->Value()->Amount : 0;
}

std::int64_t ResourcesModel::GetMissingAmount(ResourceType type, std::int64_t cost) const {
    const ResourceProperty* resource = GetResource(type);
    if (cost <= 0 || resource == nullptr || !resource->Value()) {
        return 0;
    }
    const double stock = type == ResourceType::Energy ? resource->Value()->Production : resource->Value()->Amount;
    return stock >= static_cast<double>(cost) ? 0 : cost - static_cast<std::int64_t>(std::max(stock, 0.0));
}

std::int64_t ResourcesModel::GetDarkMatterAmount() const {
    const auto& darkMatter = m_darkMatter.Value();
    return darkMatter ? darkMatter->Owned() : 0;
}

bool ResourcesModel::Covers(ResourceType type, std::int64_t amount) const {
    const ResourceProperty* resource = GetResource(type);
    return resource == nullptr || !resource->Value() || resource->Value()->Amount >= static_cast<double>(amount);
}

bool ResourcesModel::CanCoverCosts(const std::vector<Cost>& costs) const {
    return std::ranges::all_of(
        costs, [this](const Cost& cost) { return cost.Amount <= 0 || Covers(cost.Resource, cost.Amount); });
}

bool ResourcesModel::CanCoverConsumption(const std::vector<Consumption>& consumptions) const {
    return std::ranges::all_of(consumptions,
        [this](const Consumption& consumption) { return Covers(consumption.Resource, consumption.Amount); });
}

bool ResourcesModel::CanCoverCostsForBuildOption(const std::optional<BuildOption>& option) const {
    return option && option->Costs && CanCoverCosts(*option->Costs);
}

bool ResourcesModel::HasEnoughStorageCapacityForBuildOption(const std::optional<BuildOption>& option) const {
    if (!option || Contains(option->NotPossibleReasons, NotPossibleReason::CapacityFull)) {
        return false;
    }
    return !option->Costs || std::ranges::all_of(*option->Costs, [this](const Cost& cost) {
        if (cost.Resource == ResourceType::Energy) {
            // Energy is never stored.
            return true;
        }
        const ResourceProperty* resource = GetResource(cost.Resource);
        const double capacity = resource != nullptr && resource->Value() ? resource->Value()->StorageCapacity : 0;
        return capacity >= static_cast<double>(cost.Amount);
    });
}

bool ResourcesModel::HasEnoughFuel(std::int64_t fuelConsumption) const {
    return std::floor(GetResourceAmount(ResourceType::Deuterium)) > static_cast<double>(fuelConsumption);
}

double ResourcesModel::PopulationShare(double amount, LifeformTierTypes tier) const {
    const auto& lifeform = m_planet.Lifeform().Value();
    if (lifeform) {
        const auto share = std::ranges::find(lifeform->Tiers, tier, &v2::LifeformTier::Tier);
        if (share != lifeform->Tiers.end()) {
            return amount / 100 * share->PopulationPercentage;
        }
    }
    return std::numeric_limits<double>::max();
}

double ResourcesModel::T2LifeFormAmount() const {
    return PopulationShare(GetResourceAmount(ResourceType::Population), LifeformTierTypes::TierTwo);
}

double ResourcesModel::T3LifeFormAmount() const {
    return PopulationShare(T2LifeFormAmount(), LifeformTierTypes::TierThree);
}

double ResourcesModel::GetPopulationAmountForTier(LifeformTierTypes tier) const {
    switch (tier) {
        case LifeformTierTypes::TierOne:
            return GetResourceAmount(ResourceType::Population);
        case LifeformTierTypes::TierTwo:
            return T2LifeFormAmount();
        case LifeformTierTypes::TierThree:
            return T3LifeFormAmount();
        default:
            return 0;
    }
}

bool ResourcesModel::StaticResourcesContainFood() const {
    return std::ranges::any_of(m_staticData.StaticResources.Value(),
        [](const auto& resource) { return resource->Type == ResourceType::Food; });
}

void ResourcesModel::SetResources(const std::vector<Resource>& resources) {
    const std::int64_t spaceObjectId = m_planet.CurrentSpaceObjectId();
    // Resources that this place does not have are emptied, as a moon has no people even if the planet before has them.
    if (std::exchange(m_spaceObjectId, spaceObjectId) != spaceObjectId) {
        for (std::size_t place = 0; place < m_resources.size(); ++place) {
            if (std::ranges::find(resources, ResourceKinds::kOnPlanets[place], &Resource::Type) == resources.end()) {
                m_resources[place] = std::nullopt;
            }
        }
    }
    for (const Resource& resource : resources) {
        if (ResourceProperty* held = FindResource(resource.Type)) {
            Resource tidy = resource;
            tidy.Amount = Tidy(resource.Amount);
            *held = std::move(tidy);
        } else {
            ReportUnknown("Unknown resource ", resource.Type);
        }
    }
    ++m_answers;
    // The result of the last growth is dropped: it is part of this answer, and may belong to another planet.
    UpdatePopulation(0);
    SetUpdated();
}

void ResourcesModel::SetResources(const std::vector<ResourceAmount>& amounts) {
    for (const ResourceAmount& amount : amounts) {
        if (ResourceProperty* held = FindResource(amount.ResourceType)) {
            held->Change([fresh = static_cast<double>(amount.Amount)](std::optional<Resource>& resource) {
                return resource && std::exchange(resource->Amount, fresh) != fresh;
            });
        } else if (amount.ResourceType != ResourceType::DarkMatter) {
            ReportUnknown("Unknown resource ", amount.ResourceType);
        }
    }
    ++m_answers;
    SetUpdated();
}

void ResourcesModel::SetPlayerResources(const std::vector<PlayerResource>& resources) {
    for (const PlayerResource& resource : resources) {
        if (resource.ResourceType == ResourceType::DarkMatter) {
            m_darkMatter = resource;
        } else if (resource.ResourceType == ResourceType::HonorScore) {
            m_honorScore = resource;
        } else {
            ReportUnknown("Unknown player resource ", resource.ResourceType);
        }
    }
    m_lastPlayerResourcesUpdate = Clock::Current().UtcNow();
}

void ResourcesModel::SetUpdated() { m_lastResourcesUpdate.SetValueAndNotify(Clock::Current().UtcNow()); }

void ResourcesModel::SetCalculatedResourceAmount(ResourceType type, double amount, double seconds) {
    ResourceProperty* held = FindResource(type);
    if (held == nullptr || !held->Value()) {
        return;
    }
    const double before = held->Value()->Amount;
    const double after = Tidy(std::max(amount, 0.0));
    held->Change([after](std::optional<Resource>& resource) {
        resource->Amount = after;
        return true;
    });
    if (type == ResourceType::Population && std::floor(before) != std::floor(after)) {
        UpdatePopulation(seconds);
    }
}

void ResourcesModel::UpdatePopulation(double seconds) {
    const auto& current = m_planet.CurrentSpaceObject().Value();
    if (current && current->IsInhabited() && Population().Value() && Food().Value()) {
        m_production.Calculate(*Population().Value(), *Food().Value(), seconds);
    }
}

}  // namespace zorna
