#include "planet/screens/construction/actions/BuildDecisions.h"

#include <algorithm>

#include "api/staticdata/StaticSettingsModel.h"
#include "api/staticdata/records/Technology.h"
#include "core/enums/BuildingTypes.h"
#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/IGameFacts.h"
#include "core/enums/Officers.h"
#include "core/enums/RefusalReasons.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/Technologies.h"
#include "core/enums/Units.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/ResourcesModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"
#include "planet/screens/construction/ConstructionManager.h"
#include "player/models/PlayerModel.h"

namespace zorna {
namespace {

using enum BuildButtonState;

BuildButtonState Enabled(const PlanetTechnology& technology) {
    if (IsUnit(technology.Types)) {
        return BuildEnabled;
    }
    return technology.IsResearch() ? ResearchEnabled : technology.IsBuilding() ? UpgradeEnabled : Unknown;
}

bool NeedsOthersFirst(const BuildOption& option) {
    const auto& reasons = option.NotPossibleReasons;
    return !reasons.empty() && reasons.front().Reason == NotPossibleReason::MissingPrerequisites;
}

/// The state as far as a record without options tells it.
BuildButtonState ByRequirements(const PlanetTechnology& technology) {
    return technology.RequirementsMet ? Enabled(technology) : ShowTechTree;
}

BuildingTypes BuildingOf(const PlanetTechnology& technology) {
    return static_cast<BuildingTypes>(technology.TechnologyId());
}

}  // namespace

BuildDecisions::Offer BuildDecisions::Build(const PlanetTechnology& technology) const {
    if (!technology.Upgrade && (technology.Build || IsUnit(technology.Types))) {
        return Order(technology);
    }
    if (!m_construction.HasSpaceForTechnology(technology)) {
        const auto& place = m_planet.CurrentSpaceObject().Value();
        return {place && place->Type == SpaceObjectType::Moon ? MoonFull : PlanetFull};
    }
    return Upgrade(technology);
}

BuildDecisions::Offer BuildDecisions::Upgrade(const PlanetTechnology& technology) const {
    const bool isLaboratoryBusy = technology.Types == BuildTypes::Research &&
                                  m_planet.IsConstructionCurrentlyInProgress(BuildingTypes::ResearchLaboratory);
    if (isLaboratoryBusy || (technology.Types == BuildTypes::LifeformResearch && IsLifeformBuilding(3))) {
        return {ResearchUpgradeProgress};
    }
    if (const auto acceleration = Acceleration(technology)) {
        return {*acceleration, ByUpgrade(technology)};
    }
    const BuildButtonState busy = WhatKeepsItBusy(technology);
    return {busy != Unknown ? busy : ByUpgrade(technology)};
}

BuildDecisions::Offer BuildDecisions::Order(const PlanetTechnology& technology) const {
    if (!IsUnit(technology.Types)) {
        return {BuildDisabled};
    }
    if (!CanBeBuilt(static_cast<ShipTypes>(technology.TechnologyId()))) {
        return {RequiresCharacterClass};
    }
    if (m_planet.IsConstructionCurrentlyInProgress(BuildingTypes::Shipyard) ||
        m_planet.IsConstructionCurrentlyInProgress(BuildingTypes::NaniteFactory)) {
        return {ConstructionInProgress};
    }
    if (const auto acceleration = Acceleration(technology)) {
        return {*acceleration, ByOrder(technology)};
    }
    return {ByOrder(technology)};
}

std::optional<BuildButtonState> BuildDecisions::Acceleration(const PlanetTechnology& technology) const {
    const BuildListEntry* entry = m_planet.GetBuildListEntryForTechnology(
        m_technologies.CurrentBuildPage.Value(), technology.TechnologyId(), false);
    if (entry == nullptr || !entry->CanBeAccelerated()) {
        return std::nullopt;
    }
    const bool wasHalved = entry->Accelerate && entry->Accelerate->AcceleratedOnce;
    return wasHalved || entry->CompletionPercentage() < 0.5F ? AccelerateFinish : AccelerateHalveTime;
}

BuildButtonState BuildDecisions::ByUpgrade(const PlanetTechnology& technology) const {
    if (!technology.Upgrade) {
        return ByRequirements(technology);
    }
    const BuildOption& option = *technology.Upgrade;
    if (option.Possible) {
        return Enabled(technology);
    }
    if (NeedsOthersFirst(option)) {
        return ShowTechTree;
    }
    if (IsQueueFull(technology.Types)) {
        const auto& player = m_player.Player().Value();
        return player && HasOfficer(player->Officers, StaticOfficerType::Commander)
                   ? BuildListQueueFull
                   : HireCommander;
    }
    const bool isCovered = m_resources.CanCoverCostsForBuildOption(option);
    if (option.Purchasable && option.DarkMatterCost > 0) {
        if (m_resources.HasEnoughStorageCapacityForBuildOption(option)) {
            return BuyWithDarkMatter;
        }
        return isCovered ? UpgradeStorage : MissingResources;
    }
    return !isCovered ? MissingResources : technology.IsBuilding() ? UpgradeDisabled : ResearchDisabled;
}

BuildButtonState BuildDecisions::ByOrder(const PlanetTechnology& technology) const {
    if (!technology.Build) {
        return ByRequirements(technology);
    }
    const BuildOption& option = *technology.Build;
    if (option.Possible) {
        return Enabled(technology);
    }
    if (NeedsOthersFirst(option)) {
        return ShowTechTree;
    }
    if (!m_resources.HasEnoughStorageCapacityForBuildOption(option)) {
        return UpgradeStorage;
    }
    if (option.Purchasable && option.DarkMatterCost > 0) {
        return BuyWithDarkMatter;
    }
    const BuildButtonState busy = WhatKeepsItBusy(technology);
    return busy != Unknown ? busy : BuildDisabled;
}

BuildButtonState BuildDecisions::WhatKeepsItBusy(const PlanetTechnology& technology) const {
    if (technology.Types == BuildTypes::LifeformBuilding &&
        m_planet.IsConstructionCurrentlyInProgress(BuildingTypes::NaniteFactory)) {
        return ConstructionInProgress;
    }
    const std::int64_t id = technology.TechnologyId();
    if (id == static_cast<std::int64_t>(DefenseTypes::ShieldDomeSmall) ||
        id == static_cast<std::int64_t>(DefenseTypes::ShieldDomeLarge)) {
        const PlanetTechnologyPtr dome = m_technologies.GetPlanetaryTechnology(id);
        return dome && dome->Amount > 0 ? MaximumReached : Unknown;
    }
    switch (BuildingOf(technology)) {
        case BuildingTypes::Shipyard:
            return m_planet.IsShipProductionInProgress() ? ShipProductionInProgress : Unknown;
        case BuildingTypes::ResearchLaboratory:
            return m_planet.IsResearchInProgress() && !m_planet.IsConstructionInProgress()
                       ? ResearchInProgress
                       : Unknown;
        case BuildingTypes::RoboticsFactory:
            return IsLifeformBuilding(2) ? LifeFormConstructionInProgress : Unknown;
        case BuildingTypes::NaniteFactory:
            if (m_planet.IsShipProductionInProgress()) {
                return ShipProductionInProgress;
            }
            return IsLifeformBuilding(2) ? LifeFormConstructionInProgress : Unknown;
        default:
            return Unknown;
    }
}

BuildButtonState BuildDecisions::TearDown(const PlanetTechnology& technology) const {
    const BuildingTypes building = BuildingOf(technology);
    const bool isShipyardBusy = (building == BuildingTypes::NaniteFactory || building == BuildingTypes::Shipyard) &&
                                m_planet.IsShipProductionInProgress();
    const bool isLaboratoryBusy = building == BuildingTypes::ResearchLaboratory && m_planet.IsResearchInProgress();
    if (IsUnit(technology.Types) || isShipyardBusy || isLaboratoryBusy) {
        return Hide;
    }
    if (m_planet.GetBuildListEntryForTechnology(
            m_technologies.CurrentBuildPage.Value(), technology.TechnologyId(), true) != nullptr) {
        return Cancel;
    }
    if (technology.Level <= 0 || technology.IsResearch()) {
        return Hide;
    }
    return technology.CanDemolish() ? TearDownEnabled : CannotDemolish(building) ? Hide : TearDownDisabled;
}

bool BuildDecisions::IsQueueFull(BuildTypes type) const {
    const auto& player = m_player.Player().Value();
    return m_planet.GetQueueOccupiedSlotCount(type) >= (player ? player->BuildListSlots : 0);
}

/// Whether a building of this slot is being built for the lifeform. Those in the second and third slot have a part in
/// what the planet builds and researches.
bool BuildDecisions::IsLifeformBuilding(std::int32_t slot) const {
    return m_rules.IsLifeformEnabled().Value() && m_planet.IsLifeFormConstructionInProgress(BuildTypes::Building, slot);
}

}  // namespace zorna
