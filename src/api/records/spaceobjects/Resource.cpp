#include "api/records/spaceobjects/Resource.h"

#include "core/enums/Resources.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<ResourceConsumable>() {
    static const RecordTable table = TableFor<ResourceConsumable>({
        {"resource", &ResourceConsumable::Type},
        {"perUnitConsumption", &ResourceConsumable::PerUnitConsumption},
        {"sustainableAmount", &ResourceConsumable::SustainableAmount},
    });
    return table;
}

template <>
const RecordTable& Wire<ResourceGrowth>() {
    static const RecordTable table = TableFor<ResourceGrowth>({
        {"minimumAmount", &ResourceGrowth::MinimumAmount, SkipNull()},
        {"rate", &ResourceGrowth::Rate, SkipNull()},
        {"consumes", &ResourceGrowth::Consumables},
    });
    return table;
}

template <>
const RecordTable& Wire<Resource>() {
    static const RecordTable table = TableFor<Resource>({
        {"resource", &Resource::Type},
        {"amount", &Resource::Amount},
        {"production", &Resource::Production, SkipNull()},
        {"consumption", &Resource::Consumption, SkipNull()},
        {"storageCapacity", &Resource::StorageCapacity, SkipNull()},
        {"safeCapacity", &Resource::SafeCapacity, SkipNull()},
        {"growth", &Resource::Growth, FieldOption::LeaveOutWhenAbsent},
        {"growthConsumers", &Resource::GrowthConsumers},
    });
    return table;
}

}  // namespace zorna
