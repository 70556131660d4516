#include "planet/controllers/ConstructionManager.h"

#include <algorithm>
#include <cmath>

#include "api/staticdata/records/Technology.h"
#include "core/enums/BuildingTypes.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/Units.h"
#include "core/formatting/Coordinates.h"
#include "core/formatting/Dates.h"
#include "core/formatting/Markup.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/streams/Combine.h"
#include "planet/controllers/BuildListController.h"
#include "planet/controllers/BuildListsResponse.h"
#include "planet/controllers/IConstructionDialogs.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/ResourcesModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/BuildListCost.h"
#include "player/models/PlayerModel.h"
#include "shell/dialogs/IQuestions.h"

namespace zorna {
namespace {

const std::vector<Cost>& CostsOf(const PlanetTechnology& technology) {
    static const std::vector<Cost> kNone;
    const auto& option = technology.Upgrade ? technology.Upgrade : technology.Build;
    return option && option->Costs ? *option->Costs : kNone;
}

/// In an hour. People are not produced, they multiply.
double GrowthOf(const Resource& resource) {
    return resource.Growth ? resource.Growth->Rate * 3600 : resource.Production - resource.Consumption;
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

Observable<std::optional<ConstructionQuestion>> ConstructionManager::WhileQueued(
    const BuildListEntry& entry, std::function<ConstructionQuestion(const BuildListEntry&)> ask) const {
    const auto isIt = [id = entry.ListId, technology = entry.Technology](const BuildListEntry* held) {
        return held->ListId == id && held->Technology && held->Technology->Id == technology->Id;
    };
    const auto asked = m_planet.BuildList.Map([isIt, ask = std::move(ask)](const std::optional<BuildList>& queues) {
        const auto entries = queues ? queues->All() : std::vector<const BuildListEntry*>();
        const auto held = std::ranges::find_if(entries, isIt);
        return held != entries.end() ? std::optional(ask(**held)) : std::nullopt;
    });
    if (!entry.IsInProgress() || !entry.EndTime) {
        return asked;
    }
    const auto done = Timer(std::max(entry.RemainingTimeSpan(), Milliseconds::zero())).Map([](std::int64_t) {
        return std::optional<ConstructionQuestion>();
    });
    return Merge<std::optional<ConstructionQuestion>>({asked, done});
}

void ConstructionManager::ShowAccelerateDialog(
    const PlanetTechnology& technology, BuildPage buildPage, bool halve, std::function<void()> onSuccessAction) const {
    const BuildListEntry* entry = m_planet.GetBuildListEntryForTechnology(buildPage, technology.TechnologyId(), true);
    if (entry == nullptr || !entry->Accelerate) {
        return;
    }
    m_dialogs.AskBefore(
        WhileQueued(*entry, [halve](const BuildListEntry& held) { return AccelerateQuestion(held, halve); }),
        [&buildLists = m_buildLists, type = PlanetModel::GetBuildListTypeForEntry(*entry)] {
            return buildLists.AccelerateBuildListEntry(type);
        },
        std::move(onSuccessAction));
}

void ConstructionManager::ShowCancelBuildListEntryDialog(
    const PlanetTechnology& technology, BuildPage buildPage) const {
    if (const BuildListEntry* entry =
            m_planet.GetBuildListEntryForTechnology(buildPage, technology.TechnologyId(), false)) {
        AskToCancel(*entry, "DeleteBuildListEntryModal.MessageResearch");
    }
}

void ConstructionManager::ShowCancelBuildListEntryDialog(const BuildListEntry& entry) const {
    if (entry.Technology) {
        AskToCancel(entry, "DeleteBuildListEntryModal.MessageGlobalResearch");
    }
}

void ConstructionManager::AskToCancel(const BuildListEntry& entry, const char* lifeformResearchKey) const {
    const auto ask = [this, lifeformResearchKey](const BuildListEntry& held) -> Localizable {
        const std::string name = EscapeMarkup(held.Technology->Name);
        if (IsUnit(held.Technology->BuildTypes())) {
            return {"DeleteBuildListEntryModal.MessageProduction", {name, held.Amount, ""}};
        }
        if (!IsResearch(*held.Technology)) {
            return {"DeleteBuildListEntryModal.MessageConstruction", {name, held.Level, ""}};
        }
        // Lifeforms research for their own planet only.
        const bool isShared = held.Technology->BuildTypes() == BuildTypes::Research;
        return {isShared ? "DeleteBuildListEntryModal.MessageResearch" : lifeformResearchKey,
            {name, held.Level, isShared ? PlaceOf(held) : ""}};
    };
    const auto question = [ask](const BuildListEntry& held) {
        return ConstructionQuestion{.Text = ask(held), .IsDestructive = true};
    };
    m_dialogs.AskBefore(WhileQueued(entry, question), [&buildLists = m_buildLists, entry] {
        return buildLists.DeleteBuildListEntry(PlanetModel::GetBuildListTypeForEntry(entry), entry);
    });
}

/// The entry knows the planet as it was called when the queue was read.
std::string ConstructionManager::PlaceOf(const BuildListEntry& entry) const {
    if (!entry.Planet) {
        return {};
    }
    const BasicSpaceObject* now = m_player.GetSpaceObject(entry.Planet->Id);
    const BasicSpaceObject& planet = now != nullptr ? *now : *entry.Planet;
    return EscapeMarkup(planet.Name) + " " + FormatWithBrackets(planet.Coordinates);
}

/// Brief records leave the options out: the last one that was told holds for as long as the level stays.
template <class Option, class Ask>
auto ConstructionManager::WhileAtLevel(const PlanetTechnology& technology, Option option, Ask ask) const {
    return m_technologies.Technologies().Map(
        [this, latest = std::make_shared<Option>(std::move(option)), ask, id = technology.TechnologyId(),
            planet = technology.PlanetId, level = technology.Level](const auto&) {
            const PlanetTechnologyPtr now = m_technologies.GetPlanetaryTechnology(id);
            const bool isIt = now && now->PlanetId == planet && now->Level == level;
            return isIt ? ask(*now, *latest) : std::nullopt;
        });
}

void ConstructionManager::ShowDemolishBuildingDialog(const PlanetTechnology& technology) const {
    if (!technology.Demolish || !technology.Technology) {
        return;
    }
    const auto latest = [](const PlanetTechnology& now, DemolishOption& option) {
        option = now.Demolish.value_or(option);
        return std::optional(option);
    };
    m_dialogs.AskBeforeTearingDown(technology.Technology->Name, WhileAtLevel(technology, *technology.Demolish, latest),
        [&buildLists = m_buildLists, building = technology.Technology] {
            return buildLists.DemolishBuilding(*building);
        });
}

void ConstructionManager::ShowPurchaseTechnologyDialog(
    const BuildListCost& cost, const PlanetTechnology& technology) const {
    if (!technology.Technology) {
        return;
    }
    const StaticTechnologyPtr bought = technology.Technology;
    const std::string name = EscapeMarkup(bought->Name);
    // Who only lacks Dide Zizara is asked: the question leads to where there is more.
    if (!cost.Possible && m_resources.HasEnoughDarkMatter(cost.DarkMatterCost)) {
        m_dialogs.Tell({"Technology.Purchase.Impossible", {name}});
        return;
    }
    const char* key = IsUnit(bought->BuildTypes()) ? "PurchaseProductionListEntryModal.Message"
                                                   : "PurchaseBuildListEntryModal.Message";
    // The server takes no other price than the one that the player has seen.
    const auto price = std::make_shared<std::int64_t>(cost.DarkMatterCost);
    const auto latest = [key, name, price](const PlanetTechnology& now, std::int64_t& told) {
        const auto& option = now.Upgrade ? now.Upgrade : now.Build;
        if (option && option->DarkMatterCost != told) {
            told = option->DarkMatterCost;
            *price = told;
        }
        return *price > 0 ? std::optional(ConstructionQuestion{.Text = {key, {name, *price}}, .Price = *price})
                          : std::nullopt;
    };
    const auto& option = technology.Upgrade ? technology.Upgrade : technology.Build;
    m_dialogs.AskBefore(WhileAtLevel(technology, option ? option->DarkMatterCost : cost.DarkMatterCost, latest),
        [&buildLists = m_buildLists, bought, price] {
            return IsUnit(bought->BuildTypes())
                       ? buildLists.BuildProductionItem(*bought, 1, *price)
                       : buildLists.BuildConstructionOrResearch(*bought, *price, BuildListAction::Upgrade);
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
