#include "planet/screens/construction/ConstructionManager.h"

#include <algorithm>
#include <cmath>

#include "api/staticdata/records/Technology.h"
#include "core/enums/BuildingTypes.h"
#include "core/enums/Technologies.h"
#include "core/enums/Units.h"
#include "core/formatting/Dates.h"
#include "core/localization/ILocalizationProvider.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/ResourcesModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {
namespace {

const std::vector<Cost>& CostsOf(const PlanetTechnology& technology) {
    static const std::vector<Cost> kNone;
    const auto& option = technology.Upgrade ? technology.Upgrade : technology.Build;
    return option && option->Costs ? *option->Costs : kNone;
}

/// How much of a resource comes in an hour. People are not produced, they multiply.
double GrowthOf(const Resource& resource) {
    return resource.Growth ? resource.Growth->Rate * 3600 : resource.Production - resource.Consumption;
}

}  // namespace

std::string ConstructionManager::CalculateAvailabilityTime(const PlanetTechnology& technology) const {
    std::int64_t longest = 0;
    for (const Cost& cost : CostsOf(technology)) {
        const auto* property = m_resources.GetResource(cost.Resource);
        if (cost.Amount == 0 || cost.Missing == 0 || property == nullptr || !property->Value()) {
            continue;
        }
        const Resource& resource = *property->Value();
        const auto needed = static_cast<double>(cost.Amount);
        const double growth = GrowthOf(resource);
        const bool isFed = !resource.Growth || m_resources.Production().SustainableAmount() >= needed;
        if (resource.StorageCapacity < needed || ((growth <= 0 || !isFed) && resource.Amount < needed)) {
            return m_texts.LocalizeKey("UpgradeAvailable.Unknown");
        }
        longest = std::max(longest, CalculateSecondsRequiredForResource(needed, resource.Amount, growth));
    }
    return FormatTimeSpan(std::chrono::seconds(longest));
}

std::int64_t ConstructionManager::CalculateSecondsRequiredForResource(
    double neededAmount, double depotAmount, double productionAmountPerHour) {
    // No wait is longer than this: it is more than anybody waits, and can still be written as a time.
    constexpr double kMost = 1e12;
    const double missing = neededAmount - std::floor(depotAmount);
    if (missing <= 0 || productionAmountPerHour <= 0) {
        return 0;
    }
    return static_cast<std::int64_t>(std::min(std::ceil(missing * 3600 / productionAmountPerHour), kMost));
}

std::int64_t ConstructionManager::CalculateMaxBuildAmount(const PlanetTechnology& technology) const {
    if (!technology.Build || !technology.Build->Costs) {
        return 0;
    }
    double most = MaxBuildableAmount;
    for (const Cost& cost : *technology.Build->Costs) {
        if (cost.Amount > 0) {
            const double stock = m_resources.GetResourceAmount(cost.Resource);
            most = std::min(most, std::floor(stock / static_cast<double>(cost.Amount)));
        }
    }
    const auto affordable = static_cast<std::int64_t>(std::max(most, 0.0));
    const std::int64_t id = technology.TechnologyId();
    if (id == static_cast<std::int64_t>(DefenseTypes::ShieldDomeSmall) ||
        id == static_cast<std::int64_t>(DefenseTypes::ShieldDomeLarge)) {
        return std::min<std::int64_t>(affordable, 1);
    }
    const auto missile = static_cast<MissileTypes>(id);
    const bool isMissile =
        missile == MissileTypes::MissileInterceptor || missile == MissileTypes::InterplanetaryMissile;
    return isMissile ? std::min(affordable, FreeRoomInSilo(missile)) : affordable;
}

/// How many missiles of this type the silo can still take. An interplanetary one needs the room of two interceptors.
std::int64_t ConstructionManager::FreeRoomInSilo(MissileTypes missileType) const {
    constexpr std::int64_t kRoomOfALevel = 10;
    const bool isInterceptor = missileType == MissileTypes::MissileInterceptor;
    const std::int64_t level =
        m_technologies.CurrentTechLevelForPlanet(static_cast<std::int64_t>(BuildingTypes::MissileSilo));
    if (level < (isInterceptor ? 3 : 4)) {
        return 0;
    }
    const std::int64_t room = kRoomOfALevel * level - GetMissileCountForType(MissileTypes::MissileInterceptor) -
                              2 * GetMissileCountForType(MissileTypes::InterplanetaryMissile);
    return std::max<std::int64_t>(isInterceptor ? room : room / 2, 0);
}

std::int64_t ConstructionManager::GetMissileCountForType(MissileTypes missileType) const {
    const PlanetTechnologyPtr missiles = m_technologies.GetPlanetaryTechnology(static_cast<std::int64_t>(missileType));
    return missiles ? missiles->Amount : 0;
}

bool ConstructionManager::HasSpaceForTechnology(const PlanetTechnology& technology) const {
    const bool isInSpace = technology.Technology && technology.Technology->IsSpaceBuilding();
    if (isInSpace || technology.Types != BuildTypes::Building) {
        return isInSpace || technology.Types != BuildTypes::Unknown;
    }
    const auto& planet = m_planet.CurrentSpaceObject().Value();
    return planet && planet->Fields && planet->Fields->HasSpaceLeftForBuildings();
}

void ConstructionManager::CheckQueueAddedTooltip(BuildTypes types) const {
    if (m_planet.IsQueued(types)) {
        m_toasts.ShowInfoForKey("BuildButton.AddedToBuildList");
    }
}

}  // namespace zorna
