/*
 * Ties the JSON names of four lifeform records to their members, one table per record. A table is
 * built on the first call of its Wire function and returned by reference from then on, so the
 * bindings are the same for every caller.
 */
#include "planet/records/Lifeforms.h"

#include "core/enums/Lifeforms.h"
#include "core/json/Record.h"

namespace zorna {

// The header does not declare this specialisation, so it has to stand before code that would
// instantiate Wire for the type.
template <>
const RecordTable& Wire<LifeformExperience>() {
    static const RecordTable table = TableFor<LifeformExperience>(
        {{"current", &LifeformExperience::Current}, {"needed", &LifeformExperience::Needed}});
    return table;
}

template <>
const RecordTable& Wire<Lifeform>() {
    static const RecordTable table = TableFor<Lifeform>({
        {"lifeformId", &Lifeform::Type},
        {"level", &Lifeform::Level},
        {"nextLevelExperience", &Lifeform::NextLevelExperience, SkipNull()},
        {"technologyBonusPercentage", &Lifeform::TechologyBonusPercentage},
    });
    return table;
}

template <>
const RecordTable& Wire<Artifacts>() {
    static const RecordTable table =
        TableFor<Artifacts>({{"current", &Artifacts::Current}, {"storageCapacity", &Artifacts::StorageCapacity}});
    return table;
}

template <>
const RecordTable& Wire<Lifeforms>() {
    static const RecordTable table =
        TableFor<Lifeforms>({{"discovered", &Lifeforms::Discovered}, {"artifacts", &Lifeforms::Artifacts, SkipNull()}});
    return table;
}

}  // namespace zorna
