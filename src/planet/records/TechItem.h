/*
 * Holds the effects of one level of a technology as plain data that the Wire tables bind to JSON.
 * TechItem gathers them: single values as optionals, amounts by resource as lists of
 * ResourceAmountMapper, and other effects as lists of the small structs above it. Optionals and
 * lists start empty, so a default item has no effects.
 */
#pragma once

#include <memory>

#include "planet/records/ResourceAmountMapper.h"

namespace zorna {

// The fixed underlying type makes the enum complete here, so it can be a member by value without
// its enumerators.
enum class PlayerClassTypes : std::int32_t;

namespace Static {
// A declaration is enough for a shared_ptr member; code that looks into the technology needs the
// full type.
struct Technology;
}

struct StorageCapacity {
    std::string Type;
    // Value-initialised, so it starts as the enumerator with value 0, if there is one.
    ResourceType Resource{};
    std::int64_t Amount = 0;
};
template <>
const RecordTable& Wire<StorageCapacity>();

/// By how many percent the values of a unit grow.
struct BaseStatBoost {
    // The bare id of the unit; finding the technology is left to the user of the record.
    std::int64_t TechId = 0;
    float Armor = 0;
    float Shield = 0;
    float Weapon = 0;
    float Cargo = 0;
    float Speed = 0;
};

struct CharacterClassBonus {
    PlayerClassTypes CharacterClassId{};
    float Percentage = 0;
};
template <>
const RecordTable& Wire<CharacterClassBonus>();

struct ShipFuelConsumptionReduction {
    // Shared and read-only: the record keeps the technology alive but cannot change it. It is null
    // until one is set.
    std::shared_ptr<const Static::Technology> Technology;
    float Percentage = 0;
};

/// What a technology does at one level. Percentages are shown as they come.
struct TechItem {
    // The only member that equality looks at, so items of two different technologies at level 5
    // are equal. StorageCapacity and the other small structs here have no operator==, so comparing
    // all members would not compile without adding it to them.
    std::int32_t Level = 0;
    std::int32_t Colonies = 0;
    std::int32_t Expeditions = 0;
    std::vector<ResourceAmountMapper> Production;
    std::vector<ResourceAmountMapper> Consumption;
    // The zorna:: is needed because the member has the name of its type and hides it inside the
    // struct. The same holds for the other lists written this way.
    std::vector<zorna::StorageCapacity> StorageCapacity;
    std::vector<ResourceAmountMapper> Protection;
    std::vector<ResourceAmountMapper> Protected;
    std::vector<ResourceAmountMapper> ConversionRate;
    std::vector<ResourceAmountMapper> ResourceBonus;
    std::vector<ResourceAmountMapper> StorageCapacityBonus;
    std::vector<ResourceAmountMapper> ResourceConsumptionBonus;
    std::vector<ResourceAmountMapper> ProtectionBonus;
    // An empty optional means that no value is there, which is not the same as a bonus of 0. Test
    // it before use.
    std::optional<float> TechnologyTreeBonusPercentage;
    std::optional<float> DiscoveryShipSpeedBonus;
    std::optional<float> RecyclePercentage;
    std::optional<float> PlanetFieldBonus;
    // A list among single values: the reduction is held per resource.
    std::vector<ResourceAmountMapper> ResourceRequirementReduction;
    std::optional<float> MoonChancePercentageBonus;
    std::optional<float> MoonSizePercentageBonus;
    std::optional<float> BuildCostReduction;
    std::optional<float> BuildTimeReduction;
    std::optional<float> ProductionBuildTimeReduction;
    std::optional<float> BuildCostReductionMilitaryTechnologies;
    std::optional<float> BuildCostReductionCivilTechnologies;
    // Lists of resource amounts, unlike BuildCostReduction and BuildTimeReduction above, which
    // hold one number each.
    std::vector<ResourceAmountMapper> BuildCostReductionPerTechnology;
    std::vector<ResourceAmountMapper> BuildTimeReductionPerTechnology;
    std::vector<zorna::BaseStatBoost> BaseStatBoost;
    std::optional<float> ResearchBuildTimeReduction;
    std::optional<float> LifeformResearchBuildTimeReduction;
    std::optional<float> FleetRecallDeuteriumReturnPercentage;
    std::optional<float> ExpeditionResultDarkMatterBoostPercentage;
    std::optional<float> ExpeditionResultShipwrecksBoostPercentage;
    std::optional<float> ExpeditionResultResourcesBoostPercentage;
    std::optional<float> ExpeditionEnemyReductionPercentage;
    std::optional<float> ExpeditionFleetLostReductionPercentage;
    std::optional<float> ExpeditionFlightSpeedBonusPercentage;
    std::optional<float> PhalanxRangeBonusPercentage;
    std::optional<float> CrawlerBonusPercentage;
    std::optional<float> CrawlerEnergyConsumptionReductionPercentage;
    std::vector<zorna::CharacterClassBonus> CharacterClassBonus;
    std::vector<zorna::ShipFuelConsumptionReduction> ShipFuelConsumptionReduction;
    std::optional<float> WrackFieldRepairPercentage;
    std::optional<float> FleetRecallFuelReturnPercentage;

    /// Two items are equal when their levels are.
    bool operator==(const TechItem& other) const { return Level == other.Level; }
};
template <>
const RecordTable& Wire<TechItem>();

}  // namespace zorna
