#include "planet/controllers/ConstructionManager.h"

#include <algorithm>
#include <cmath>

#include "api/staticdata/records/Technology.h"
#include "core/formatting/Coordinates.h"
#include "core/formatting/Dates.h"
#include "core/formatting/Markup.h"
#include "core/localization/ILocalizationProvider.h"
#include "planet/controllers/BuildListController.h"
#include "planet/controllers/BuildListsResponse.h"
#include "planet/controllers/IConstructionDialogs.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/ResourcesModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/BuildListCost.h"
#include "shell/dialogs/IQuestions.h"

namespace zorna {
namespace {

constexpr const char* kPurchaseImpossible = "Technology.Purchase.Impossible";

const std::vector<Cost>& CostsOf(const PlanetTechnology& technology) {
    static const std::vector<Cost> kNone;
    const auto& option = technology.Upgrade ? technology.Upgrade : technology.Build;
    return option && option->Costs ? *option->Costs : kNone;
}

bool IsUnit(const Static::Technology& technology) {
    const BuildTypes type = technology.BuildTypes();
    return type == BuildTypes::Ship || type == BuildTypes::Defense || type == BuildTypes::Missile;
}

bool IsResearch(const Static::Technology& technology) {
    return technology.BuildTypes() == BuildTypes::Research || technology.BuildTypes() == BuildTypes::LifeformResearch;
}

ConstructionQuestion AccelerateQuestion(const BuildListEntry& entry, bool halve) {
    const bool isResearch = IsResearch(*entry.Technology);
    const char* key =
        halve ? (isResearch ? "AccelerateBuildListEntryModal.MessageResearch"
                            : "AccelerateBuildListEntryModal.MessageBuilding")
              : (isResearch ? "AccelerateBuildListEntryModal.MessageFinishResearch"
                            : "AccelerateBuildListEntryModal.MessageFinishBuilding");
    const Milliseconds duration = entry.StartTime && entry.EndTime ? *entry.EndTime - *entry.StartTime : Milliseconds();
    const std::int64_t price = entry.Accelerate->DarkMatterCost;
    return {.Text = {key, {std::int64_t{halve ? 50 : 0}, FormatTimeSpan(duration / 2), price}}, .Price = price};
}

Localizable CancelQuestion(const BuildListEntry& entry) {
    const std::string& name = entry.Technology->Name;
    if (IsUnit(*entry.Technology)) {
        return {"DeleteBuildListEntryModal.MessageProduction", {name, entry.Amount, ""}};
    }
    if (!IsResearch(*entry.Technology)) {
        return {"DeleteBuildListEntryModal.MessageConstruction", {name, entry.Level, ""}};
    }
    // Lifeforms research for their own planet only.
    const bool hasPlace = entry.Planet && entry.Technology->BuildTypes() == BuildTypes::Research;
    const std::string place =
        hasPlace ? EscapeMarkup(entry.Planet->Name) + " " + FormatWithBrackets(entry.Planet->Coordinates) : "";
    return {"DeleteBuildListEntryModal.MessageResearch", {name, entry.Level, place}};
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
        const double growth = resource.Production - resource.Consumption;
        if (resource.StorageCapacity < needed || (growth <= 0 && resource.Amount < needed)) {
            return m_texts.LocalizeKey("UpgradeAvailable.Unknown");
        }
        longest = std::max(longest, CalculateSecondsRequiredForResource(needed, resource.Amount, growth));
    }
    return FormatTimeSpan(std::chrono::seconds(longest));
}

std::int64_t ConstructionManager::CalculateSecondsRequiredForResource(
    double neededAmount, double depotAmount, double productionAmountPerHour) {
    // Longer than anybody waits, and a time that can still be written.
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

/// An interplanetary missile takes the room of two interceptors.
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
        m_dialogs.ShowInfoToast({"BuildButton.AddedToBuildList"});
    }
}

void ConstructionManager::ShowAccelerateDialog(
    const PlanetTechnology& technology, BuildPage buildPage, bool halve, std::function<void()> onSuccessAction) const {
    const BuildListEntry* entry = m_planet.GetBuildListEntryForTechnology(buildPage, technology.TechnologyId(), true);
    if (entry == nullptr || !entry->Accelerate) {
        return;
    }
    if (!entry->Accelerate->SufficientDarkMatter) {
        m_dialogs.Tell({kPurchaseImpossible, {entry->Technology->Name}});
        return;
    }
    m_dialogs.AskBefore(
        AccelerateQuestion(*entry, halve),
        [&buildLists = m_buildLists, type = PlanetModel::GetBuildListTypeForEntry(*entry)] {
            return buildLists.AccelerateBuildListEntry(type);
        },
        std::move(onSuccessAction));
}

void ConstructionManager::ShowCancelBuildListEntryDialog(
    const PlanetTechnology& technology, BuildPage buildPage) const {
    if (const BuildListEntry* entry =
            m_planet.GetBuildListEntryForTechnology(buildPage, technology.TechnologyId(), false)) {
        m_dialogs.AskBefore({.Text = CancelQuestion(*entry), .IsDestructive = true}, [&buildLists = m_buildLists, entry = *entry] {
            return buildLists.DeleteBuildListEntry(PlanetModel::GetBuildListTypeForEntry(entry), entry);
        });
    }
}

void ConstructionManager::ShowDemolishBuildingDialog(const PlanetTechnology& technology) const {
    if (technology.Demolish && technology.Technology) {
        m_dialogs.AskBeforeTearingDown(technology.Technology->Name, *technology.Demolish,
            [&buildLists = m_buildLists, building = technology.Technology] {
                return buildLists.DemolishBuilding(*building);
            });
    }
}

void ConstructionManager::ShowPurchaseTechnologyDialog(
    const BuildListCost& cost, const PlanetTechnology& technology) const {
    if (!technology.Technology) {
        return;
    }
    const Static::Technology& bought = *technology.Technology;
    if (!cost.Possible) {
        m_dialogs.Tell({kPurchaseImpossible, {bought.Name}});
        return;
    }
    const char* key =
        IsUnit(bought) ? "PurchaseProductionListEntryModal.Message" : "PurchaseBuildListEntryModal.Message";
    m_dialogs.AskBefore({.Text = {key, {bought.Name, cost.DarkMatterCost}}, .Price = cost.DarkMatterCost},
        [&buildLists = m_buildLists, held = technology.Technology, price = cost.DarkMatterCost] {
            return IsUnit(*held) ? buildLists.BuildProductionItem(*held, 1, price)
                                 : buildLists.BuildConstructionOrResearch(*held, price, BuildListAction::Upgrade);
        });
}

void ConstructionManager::CanBuildOrImprove(std::function<void()> onYesPressed) const {
    const auto& planet = m_planet.CurrentSpaceObject().Value();
    const bool isPlanet = planet && planet->Type == SpaceObjectType::Planet;
    m_questions.AskYesNo(
        {isPlanet ? "LOCA_BUILDLIST_LAST_SLOT_WARNING_PLANET" : "LOCA_BUILDLIST_LAST_SLOT_WARNING_MOON"},
        std::move(onYesPressed), [] {});
}

}  // namespace zorna
