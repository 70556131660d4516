#include "planet/records/BuildOptions.h"

#include <algorithm>
#include <tuple>

#include "api/staticdata/IdConverters.h"
#include "core/enums/BuildLists.h"
#include "core/enums/RefusalReasons.h"
#include "core/enums/Resources.h"
#include "core/json/Record.h"

namespace zorna {

bool BuildOption::HasWarning(UpgradeWarningType type) const {
    return std::ranges::find(Warnings, type, &BuildWarning::Type) != Warnings.end();
}

bool BuildOption::HasLastSlotWarning() const { return HasWarning(UpgradeWarningType::LastField); }

bool BuildOption::operator==(const BuildOption& other) const {
    const auto compared = [](const BuildOption& option) {
        return std::tie(option.Possible, option.TargetLevel, option.Duration, option.Purchasable, option.DarkMatterCost,
            option.Cancelable, option.Production, option.Consumption, option.NotPossibleReasons, option.Warnings);
    };
    static const std::vector<Cost> kNone;
    const auto costs = [](const BuildOption& option) -> const auto& { return option.Costs ? *option.Costs : kNone; };
    return compared(*this) == compared(other) && costs(*this) == costs(other);
}

template <>
const RecordTable& Wire<Consumption>() {
    using T = Consumption;
    static const RecordTable table = TableFor<T>({
        {"resource", &T::Resource},
        {"amount", &T::Amount, SkipNull()},
        {"productionDifference", &T::ProductionDifference, SkipNull()},
        {"singleUnitProduction", &T::SingleUnitProduction, SkipNull()},
        {"consumptionDifference", &T::ConsumptionDifference, SkipNull()},
        {"singleUnitConsumption", &T::SingleUnitConsumption, SkipNull()},
    });
    return table;
}

template <>
const RecordTable& Wire<UpgradeProduction>() {
    using T = UpgradeProduction;
    static const RecordTable table = TableFor<T>({
        {"resource", &T::Resource},
        {"amount", &T::Amount},
        {"productionDifference", &T::ProductionDifference, SkipNull()},
        {"singleUnitProduction", &T::SingleUnitProduction, SkipNull()},
    });
    return table;
}

template <>
const RecordTable& Wire<UpgradeConsumption>() {
    using T = UpgradeConsumption;
    static const RecordTable table = TableFor<T>({
        {"resource", &T::Resource},
        {"amount", &T::Amount},
        {"consumptionDifference", &T::ConsumptionDifference, SkipNull()},
        {"singleUnitConsumption", &T::SingleUnitConsumption, SkipNull()},
    });
    return table;
}

template <>
const RecordTable& Wire<BuildWarning>() {
    static const RecordTable table = TableFor<BuildWarning>({
        {"type", &BuildWarning::Type},
        {"buyFieldsItemId", &BuildWarning::BuyFieldsItemId},
    });
    return table;
}

template <>
const RecordTable& Wire<BuildOption>() {
    using T = BuildOption;
    static const RecordTable table = TableFor<T>({
        {"possible", &T::Possible},
        {"level", &T::TargetLevel, SkipNull()},
        {"duration", &T::Duration},
        {"costs", &T::Costs},
        {"purchasable", &T::Purchasable},
        {"darkMatterCost", &T::DarkMatterCost},
        {"cancelable", &T::Cancelable},
        {"production", &T::Production},
        {"consumption", &T::Consumption},
        {"notPossibleReasons", &T::NotPossibleReasons},
        {"warnings", &T::Warnings},
    });
    return table;
}

template <>
const RecordTable& Wire<CostReduction>() {
    using T = CostReduction;
    static const RecordTable table = TableFor<T>({
        {"type", &T::Type},
        {"technologyId", &T::Technology, TechnologyConverter()},
        {"percentage", &T::Percentage},
    });
    return table;
}

template <>
const RecordTable& Wire<DemolishOption>() {
    using T = DemolishOption;
    static const RecordTable table = TableFor<T>({
        {"possible", &T::Possible},
        {"duration", &T::Duration},
        {"costs", &T::Costs},
        {"costReduction", &T::CostReduction},
        {"notPossibleReasons", &T::NotPossibleReasons},
    });
    return table;
}

}  // namespace zorna
