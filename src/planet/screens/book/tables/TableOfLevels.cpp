#include <algorithm>

#include "api/staticdata/StaticData.h"
#include "core/enums/Classes.h"
#include "core/enums/EnumTexts.h"
#include "core/enums/Resources.h"
#include "core/formatting/Markup.h"
#include "core/formatting/Numbers.h"
#include "core/localization/WordTables.h"
#include "planet/models/ResourcesModel.h"
#include "planet/records/TechLevelItems.h"
#include "planet/screens/book/tables/BookTable.h"

namespace zorna {
namespace {

using Amounts = std::vector<ResourceAmountMapper>;
using Share = std::optional<float>;

constexpr const char* kDifference = "TechLevels.Difference";
constexpr const char* kPerLevel = "TechLevels.DiffPerLevel";

std::string Text(std::string_view key) { return WordTables::Text(key); }

/// What the bonuses of a resource are called; nothing where a column has no title.
struct BonusTitles {
    ResourceType Resource;
    const char* Bonus;
    const char* Protection;
};
constexpr BonusTitles kTitles[] = {
    {ResourceType::Metal, "LOCA_LIFEFORM_TECHINFO_METAL_BONUS", "LOCA_LIFEFORM_TECHINFO_PROTECTED_METAL"},
    {ResourceType::Crystal, "LOCA_LIFEFORM_TECHINFO_CRYSTAL_BONUS", "LOCA_LIFEFORM_TECHINFO_PROTECTED_CRYSTAL"},
    {ResourceType::Deuterium, "LOCA_LIFEFORM_TECHINFO_DEUTERIUM_BONUS", "LOCA_LIFEFORM_TECHINFO_PROTECTED_DEUTERIUM"},
    {ResourceType::Energy, "LOCA_LIFEFORM_TECHINFO_ENERGY_BONUS", ""},
    {ResourceType::Population, "LOCA_LIFEFORM_TECHINFO_POPULATION_BONUS",
        "LOCA_LIFEFORM_TECHINFO_POPULATION_PROTECTION"},
    {ResourceType::Food, "LOCA_LIFEFORM_TECHINFO_FOOD_BONUS", ""},
};

/// The title of a column. A resource without a title of its own goes by its name.
std::string TitleOf(ResourceType resource, const char* BonusTitles::* title) {
    const auto* found = std::ranges::find(kTitles, resource, &BonusTitles::Resource);
    return found != std::end(kTitles) ? Text(found->*title) : Localize(resource);
}

std::string ClassKey(PlayerClassTypes playerClass) {
    switch (playerClass) {
        case PlayerClassTypes::Collector:
            return "LOCA_CHARACTER_CLASS_MINER_BONUS";
        case PlayerClassTypes::General:
            return "LOCA_CHARACTER_CLASS_WARRIOR_BONUS";
        case PlayerClassTypes::Discoverer:
            return "LOCA_CHARACTER_CLASS_EXPLORER_BONUS";
        default:
            return {};
    }
}

/// The amount at the same place of another level, or the given one when it has none.
template <class Entry>
std::int64_t AmountAt(
    const TechItem* level, std::vector<Entry> TechItem::* entries, std::size_t place, std::int64_t otherwise) {
    return level != nullptr && place < (level->*entries).size() ? (level->*entries)[place].Amount : otherwise;
}

int SignOf(double value) { return value > 0 ? 1 : value < 0 ? -1 : 0; }

/// Writes the cells of one level, and names their columns while it does so.
class LevelWriter {
public:
    LevelWriter(const ResourcesModel& resources, const StaticData& staticData)
        : m_resources(resources)
        , m_staticData(staticData) {}

    void Write(const TechItem& level, const TechItem* own, const TechItem* beside);
    void WriteAstrophysics(const TechItem& level);
    /// The cells of this level in the columns that they belong to, as it may tell less than other levels.
    std::vector<CellContent> CellsBelow(const std::vector<std::string>& titles) const;

    std::vector<std::string> Titles;
    std::vector<CellContent> Cells;

private:
    void Add(std::string title, std::string text, int sign = 0) {
        Titles.push_back(std::move(title));
        Cells.push_back({std::move(text), sign});
    }
    template <class Number>
    void AddDifference(const char* titleKey, Number difference, bool isOwn) {
        const double shown = isOwn ? 0 : static_cast<double>(difference);
        Add(Text(titleKey), FormatNumberAbbreviated(shown), SignOf(shown));
    }
    void AddPercentage(std::string title, double value, int decimals) {
        Add(std::move(title), ToStringWithCulture(value, decimals));
    }
    /// A change of costs or times, of which less is better.
    void AddReduction(const char* titleKey, double value) {
        Add(Text(titleKey), ToStringWithCulture(value, 2), -SignOf(value));
    }

    void AddYields(const TechItem& level, const TechItem* own, const TechItem* beside);
    void AddStorages(const TechItem& level, const TechItem* beside, bool isOwn);
    void AddWreckFieldRepair(const TechItem& level, const TechItem* own);
    void AddStats(const std::vector<BaseStatBoost>& boosts);

    template <class Title>
    void AddPercentages(const Amounts& entries, Title title, int decimals) {
        for (const ResourceAmountMapper& entry : entries) {
            AddPercentage(title(entry.ResourceType), entry.Percentage, decimals);
        }
    }
    void AddAmounts(const Amounts& entries, const char* titleKey) {
        for (const ResourceAmountMapper& entry : entries) {
            AddPercentage(Text(titleKey), static_cast<double>(entry.Amount), 0);
        }
    }
    void AddShare(const Share& share, const char* titleKey, int decimals) {
        if (share) {
            AddPercentage(Text(titleKey), *share, decimals);
        }
    }
    void AddShareOfCosts(const Share& share, const char* titleKey) {
        if (share) {
            AddReduction(titleKey, *share);
        }
    }

    /// A name that the server gives to what happens to a resource.
    auto NameIn(std::string Static::ResourceDetail::* name) const {
        return [this, name](ResourceType type) {
            const auto& all = m_staticData.StaticResources.Value();
            const auto found = std::ranges::find(all, type, [](const auto& resource) { return resource->Type; });
            const bool hasName = found != all.end() && !((**found).*name).empty();
            return hasName ? EscapeMarkup((**found).*name) : Text("TechLevels.Unknown");
        };
    }

    const ResourcesModel& m_resources;
    const StaticData& m_staticData;
};

std::vector<CellContent> LevelWriter::CellsBelow(const std::vector<std::string>& titles) const {
    std::vector<CellContent> cells(titles.size());
    std::size_t next = 0;
    for (std::size_t place = 0; place < titles.size() && next < Titles.size(); ++place) {
        if (Titles[next] == titles[place]) {
            cells[place] = Cells[next++];
        }
    }
    return cells;
}

void LevelWriter::AddYields(const TechItem& level, const TechItem* own, const TechItem* beside) {
    const bool isOwn = &level == own;
    const auto nameOf = NameIn(&Static::ResourceDetail::ProductionName);
    for (std::size_t place = 0; place < level.Production.size(); ++place) {
        const std::int64_t amount = level.Production[place].Amount;
        Add(nameOf(level.Production[place].ResourceType), FormatNumberAbbreviated(static_cast<double>(amount)));
        AddDifference(kDifference, amount - AmountAt(own, &TechItem::Production, place, 0), isOwn);
        AddDifference(kPerLevel, amount - AmountAt(beside, &TechItem::Production, place, amount), isOwn);
    }
    for (std::size_t place = 0; place < level.Consumption.size(); ++place) {
        const std::int64_t amount = level.Consumption[place].Amount;
        Add(Text("General.TechInfo.EnergyConsumption"), FormatNumberAbbreviated(static_cast<double>(-amount)));
        AddDifference(kDifference, AmountAt(own, &TechItem::Consumption, place, 0) - amount, isOwn);
    }
}

void LevelWriter::AddStorages(const TechItem& level, const TechItem* beside, bool isOwn) {
    for (std::size_t place = 0; place < level.StorageCapacity.size(); ++place) {
        const StorageCapacity& storage = level.StorageCapacity[place];
        const auto capacity = static_cast<double>(storage.Amount);
        Add(Text("TechLevels.StorageCap"), FormatNumberAbbreviated(capacity));
        AddDifference(kDifference, capacity - m_resources.GetResourceAmount(storage.Resource), isOwn);
        const std::int64_t there = AmountAt(beside, &TechItem::StorageCapacity, place, storage.Amount);
        AddDifference(kPerLevel, storage.Amount - there, isOwn);
    }
}

void LevelWriter::AddWreckFieldRepair(const TechItem& level, const TechItem* own) {
    const float share = level.WrackFieldRepairPercentage.value_or(0);
    if (share <= 0) {
        return;
    }
    const bool isCompared = own != nullptr && own->WrackFieldRepairPercentage && own != &level;
    const double difference = isCompared ? share - *own->WrackFieldRepairPercentage : 0;
    Add(Text("TechLevels.Wreakfield"), ToPlainStringWithCulture(share));
    Add(Text(kDifference), difference == 0 ? "0" : ToStringWithCulture(difference, 2), SignOf(difference));
}

void LevelWriter::AddStats(const std::vector<BaseStatBoost>& boosts) {
    for (const BaseStatBoost& boost : boosts) {
        AddPercentage(Text("LOCA_COMBATREPORT_ARMOR_PERCENT"), boost.Armor, 1);
        AddPercentage(Text("LOCA_COMBATREPORT_SHIELD_PERCENT"), boost.Shield, 1);
        AddPercentage(Text("LOCA_COMBATREPORT_WEAPON_PERCENT"), boost.Weapon, 1);
        AddPercentage(Text("LOCA_FLEET_LOAD_ROOM_PERCENT"), boost.Cargo, 1);
        AddPercentage(Text("LOCA_TECHINFO_BASESPEED_PERCENT"), boost.Speed, 1);
    }
}

void LevelWriter::Write(const TechItem& level, const TechItem* own, const TechItem* beside) {
    const auto always = [](const char* key) { return [key](ResourceType) { return Text(key); }; };
    const auto byResource = [](const char* BonusTitles::* title) {
        return [title](ResourceType type) { return TitleOf(type, title); };
    };
    AddYields(level, own, beside);
    AddStorages(level, beside, &level == own);
    AddPercentages(level.Protection, NameIn(&Static::ResourceDetail::ProtectionName), 2);
    for (const ResourceAmountMapper& entry : level.Protected) {
        Add(NameIn(&Static::ResourceDetail::ProtectedName)(entry.ResourceType),
            FormatNumberAbbreviated(static_cast<double>(entry.Amount)));
    }
    AddPercentages(level.ConversionRate, always("LOCA_LIFEFORM_TECHINFO_CONVERSION"), 0);
    AddPercentages(level.ResourceBonus, byResource(&BonusTitles::Bonus), 2);
    AddAmounts(level.StorageCapacityBonus, "LOCA_LIFEFORM_TECHINFO_POPULATION_STORAGE_BONUS");
    AddAmounts(level.ResourceConsumptionBonus, "LOCA_LIFEFORM_TECHINFO_FOOD_CONSUMPTION");
    AddPercentages(level.ProtectionBonus, byResource(&BonusTitles::Protection), 0);
    AddShare(level.TechnologyTreeBonusPercentage, "LOCA_LIFEFORM_TECHINFO_RESEARCH_BONUS", 0);
    AddShare(level.DiscoveryShipSpeedBonus, "LOCA_LIFEFORM_DISCOVERY_SPEED", 0);
    AddShare(level.RecyclePercentage, "LOCA_LIFEFORM_TECHINFO_RECYCLE_ATTACKER", 0);
    AddShare(level.PlanetFieldBonus, "LOCA_LIFEFORM_TECHINFO_PLANETFIELDS", 0);
    AddAmounts(level.ResourceRequirementReduction, "LOCA_LIFEFORM_TECHINFO_COST_REDUCTION");
    AddShare(level.MoonChancePercentageBonus, "LOCA_LIFEFORM_TECHINFO_MOON_CHANCE", 0);
    AddShare(level.MoonSizePercentageBonus, "LOCA_LIFEFORM_TECHINFO_MOON_SIZE", 0);
    AddShare(level.BuildCostReduction, "LOCA_LIFEFORM_TECHINFO_COST_REDUCTION", 1);
    AddShare(level.BuildTimeReduction, "LOCA_LIFEFORM_TECHINFO_TIME_REDUCTION", 0);
    AddShare(level.ProductionBuildTimeReduction, "LOCA_LIFEFORM_TECHINFO_TIME_REDUCTION", 0);
    AddShare(level.BuildCostReductionMilitaryTechnologies, "LOCA_LIFEFORM_TECHINFO_COST_MILITARY_SHPIS", 0);
    AddShare(level.BuildCostReductionCivilTechnologies, "LOCA_LIFEFORM_TECHINFO_COST_CIVIL_SHPIS", 0);
    for (const ResourceAmountMapper& entry : level.BuildCostReductionPerTechnology) {
        AddReduction("LOCA_ALL_COST_PERCENTAGE", entry.Percentage);
    }
    for (const ResourceAmountMapper& entry : level.BuildTimeReductionPerTechnology) {
        AddReduction("LOCA_ALL_DURATION_PERCENTAGE", entry.Percentage);
    }
    AddStats(level.BaseStatBoost);
    AddShareOfCosts(level.ResearchBuildTimeReduction, "LOCA_LIFEFORM_TECHINFO_RESEARCH_SPEED_GENERAL");
    AddShareOfCosts(level.LifeformResearchBuildTimeReduction, "LOCA_LIFEFORM_TECHINFO_RESEARCH_SPEED_LIFEFORM");
    AddShare(level.FleetRecallDeuteriumReturnPercentage, "TechLevels.RecallDeuterium", 2);
    AddShare(level.ExpeditionResultDarkMatterBoostPercentage, "TechLevels.ExpeditionDarkMatter", 2);
    AddShare(level.ExpeditionResultShipwrecksBoostPercentage, "TechLevels.ExpeditionShipwrecks", 2);
    AddShare(level.ExpeditionResultResourcesBoostPercentage, "TechLevels.ExpeditionResources", 2);
    AddShare(level.ExpeditionEnemyReductionPercentage, "TechLevels.ExpeditionEnemies", 2);
    AddShare(level.ExpeditionFleetLostReductionPercentage, "TechLevels.ExpeditionLosses", 2);
    AddShare(level.ExpeditionFlightSpeedBonusPercentage, "TechLevels.ExpeditionSpeed", 2);
    AddShare(level.PhalanxRangeBonusPercentage, "TechLevels.PhalanxRange", 2);
    AddShare(level.CrawlerBonusPercentage, "LOCA_LIFEFORM_TECHINFO_CRAWLER_BONUS", 2);
    AddShare(level.CrawlerEnergyConsumptionReductionPercentage, "LOCA_LIFEFORM_TECHINFO_CRAWLER_ENERGYCONSUMPTION", 2);
    AddWreckFieldRepair(level, own);
    for (const CharacterClassBonus& bonus : level.CharacterClassBonus) {
        AddPercentage(Text(ClassKey(bonus.CharacterClassId)), bonus.Percentage, 2);
    }
    for (const ShipFuelConsumptionReduction& ship : level.ShipFuelConsumptionReduction) {
        AddPercentage(ship.Technology ? EscapeMarkup(ship.Technology->Name) : "", ship.Percentage, 2);
    }
    AddShare(level.FleetRecallFuelReturnPercentage, "TechLevels.RecallFuel", 2);
}

void LevelWriter::WriteAstrophysics(const TechItem& level) {
    if (level.Colonies >= 0) {
        Add(Text("TechLevels.Colonies"), std::to_string(level.Colonies));
    }
    if (level.Expeditions >= 0) {
        Add(Text("TechLevels.Expeditions"), std::to_string(level.Expeditions));
    }
}

}  // namespace

BookTable TableOfLevels(const TechLevelItems& table, std::int64_t planetLevel, bool isAstrophysics,
    const ResourcesModel& resources, const StaticData& staticData) {
    const std::vector<TechItem>& levels = table.Levels;
    const auto found = std::ranges::find(levels, planetLevel, &TechItem::Level);
    const TechItem* own = found != levels.end() ? &*found : nullptr;
    std::vector<LevelWriter> rows;
    for (std::size_t place = 0; place < levels.size(); ++place) {
        const TechItem& level = levels[place];
        const bool isAbove = level.Level > planetLevel && place > 0;
        const std::size_t beside = isAbove ? place - 1 : place + 1;
        LevelWriter& row = rows.emplace_back(resources, staticData);
        if (isAstrophysics) {
            row.WriteAstrophysics(level);
        } else {
            row.Write(level, own, beside < levels.size() ? &levels[beside] : nullptr);
        }
    }
    BookTable result{{Text("TechLevels.Level")}, {}};
    if (rows.empty()) {
        return result;
    }
    // A later level may have columns that the first one lacks.
    const std::vector<std::string>& titles =
        std::ranges::max_element(rows, {}, [](const LevelWriter& row) { return row.Titles.size(); })->Titles;
    result.Titles.insert(result.Titles.end(), titles.begin(), titles.end());
    for (std::size_t place = 0; place < levels.size(); ++place) {
        const TechItem& level = levels[place];
        std::vector<CellContent> cells = rows[place].CellsBelow(titles);
        cells.insert(cells.begin(), CellContent{std::to_string(level.Level)});
        for (CellContent& cell : cells) {
            cell.In = &level == own               ? CellContent::Row::Chosen
                      : level.Level < planetLevel ? CellContent::Row::Quiet
                                                  : CellContent::Row::Plain;
            result.Cells.push_back(std::move(cell));
        }
    }
    return result;
}

}  // namespace zorna
