/*
 * Lays down how the effects of a technology at one level are named in JSON. TechItem is the outer
 * record, and the four smaller tables describe structs that its lists are made of. Each table is a
 * local static that is built on the first call of its Wire function and shared by later callers,
 * so a binding is changed here and nowhere else.
 */
#include "planet/records/TechItem.h"

#include "api/staticdata/IdConverters.h"
#include "core/enums/Classes.h"
#include "core/enums/Resources.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<StorageCapacity>() {
    using T = StorageCapacity;
    // The type stays text while the resource becomes an enum value. The amount is a whole number,
    // unlike the float percentages of the other small records.
    static const RecordTable table =
        TableFor<T>({{"type", &T::Type}, {"resource", &T::Resource}, {"amount", &T::Amount}});
    return table;
}

// The header does not declare this specialisation, nor the one for ShipFuelConsumptionReduction.
// Both have to stay ahead of the TechItem table, whose lists are made of these types.
template <>
const RecordTable& Wire<BaseStatBoost>() {
    using T = BaseStatBoost;
    // The key technologyId is bound to the plain number TechId. No converter is given, so a reader
    // of this record gets an id and not a technology.
    static const RecordTable table = TableFor<T>({
        {"technologyId", &T::TechId},
        {"armor", &T::Armor},
        {"shield", &T::Shield},
        {"weapon", &T::Weapon},
        {"cargo", &T::Cargo},
        {"speed", &T::Speed},
    });
    return table;
}

template <>
const RecordTable& Wire<CharacterClassBonus>() {
    using T = CharacterClassBonus;
    static const RecordTable table =
        TableFor<T>({{"characterClassId", &T::CharacterClassId}, {"percentage", &T::Percentage}});
    return table;
}

template <>
const RecordTable& Wire<ShipFuelConsumptionReduction>() {
    using T = ShipFuelConsumptionReduction;
    // Here the same key, technologyId, leads to a shared pointer. TechnologyConverter() stands
    // between the id in JSON and the technology in the member, so the entry needs it where TechId
    // above does not.
    static const RecordTable table =
        TableFor<T>({{"technologyId", &T::Technology, TechnologyConverter()}, {"percentage", &T::Percentage}});
    return table;
}

template <>
const RecordTable& Wire<TechItem>() {
    using T = TechItem;
    // The type of the member decides the JSON shape of an entry, so similar keys can differ:
    // buildCostReduction is a single optional number, but buildCostReductionPerTechnology is a
    // list. No entry here carries SkipNull(). A new effect needs both a member in TechItem and a
    // row here, since an unlisted member is not bound to JSON. It does not change equality, which
    // looks at the level alone.
    static const RecordTable table = TableFor<T>({
        {"level", &T::Level},
        {"colonies", &T::Colonies},
        {"expeditions", &T::Expeditions},
        {"production", &T::Production},
        {"consumption", &T::Consumption},
        {"storageCapacity", &T::StorageCapacity},
        {"protection", &T::Protection},
        {"protected", &T::Protected},
        {"conversionRate", &T::ConversionRate},
        {"resourceBonus", &T::ResourceBonus},
        {"storageCapacityBonus", &T::StorageCapacityBonus},
        {"resourceConsumptionBonus", &T::ResourceConsumptionBonus},
        {"protectionBonus", &T::ProtectionBonus},
        {"technologyTreeBonusPercentage", &T::TechnologyTreeBonusPercentage},
        {"discoveryShipSpeedBonus", &T::DiscoveryShipSpeedBonus},
        {"recyclePercentage", &T::RecyclePercentage},
        {"planetFieldBonus", &T::PlanetFieldBonus},
        {"resourceRequirementReduction", &T::ResourceRequirementReduction},
        {"moonChancePercentageBonus", &T::MoonChancePercentageBonus},
        {"moonSizePercentageBonus", &T::MoonSizePercentageBonus},
        {"buildCostReduction", &T::BuildCostReduction},
        {"buildTimeReduction", &T::BuildTimeReduction},
        {"productionBuildTimeReduction", &T::ProductionBuildTimeReduction},
        {"buildCostReductionMilitaryTechnologies", &T::BuildCostReductionMilitaryTechnologies},
        {"buildCostReductionCivilTechnologies", &T::BuildCostReductionCivilTechnologies},
        {"buildCostReductionPerTechnology", &T::BuildCostReductionPerTechnology},
        {"buildTimeReductionPerTechnology", &T::BuildTimeReductionPerTechnology},
        {"baseStatBoost", &T::BaseStatBoost},
        {"researchBuildTimeReduction", &T::ResearchBuildTimeReduction},
        {"lifeformResearchBuildTimeReduction", &T::LifeformResearchBuildTimeReduction},
        {"fleetRecallDeuteriumReturnPercentage", &T::FleetRecallDeuteriumReturnPercentage},
        {"expeditionResultDarkMatterBoostPercentage", &T::ExpeditionResultDarkMatterBoostPercentage},
        {"expeditionResultShipwrecksBoostPercentage", &T::ExpeditionResultShipwrecksBoostPercentage},
        {"expeditionResultResourcesBoostPercentage", &T::ExpeditionResultResourcesBoostPercentage},
        {"expeditionEnemyReductionPercentage", &T::ExpeditionEnemyReductionPercentage},
        {"expeditionFleetLostReductionPercentage", &T::ExpeditionFleetLostReductionPercentage},
        {"expeditionFlightSpeedBonusPercentage", &T::ExpeditionFlightSpeedBonusPercentage},
        {"phalanxRangeBonusPercentage", &T::PhalanxRangeBonusPercentage},
        {"crawlerBonusPercentage", &T::CrawlerBonusPercentage},
        {"crawlerEnergyConsumptionReductionPercentage", &T::CrawlerEnergyConsumptionReductionPercentage},
        {"characterClassBonus", &T::CharacterClassBonus},
        {"shipFuelConsumptionReduction", &T::ShipFuelConsumptionReduction},
        {"wrackFieldRepairPercentage", &T::WrackFieldRepairPercentage},
        {"fleetRecallFuelReturnPercentage", &T::FleetRecallFuelReturnPercentage},
    });
    return table;
}

}  // namespace zorna
