#include "api/records/spaceobjects/Lifeform.h"

#include "core/enums/Lifeforms.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<v2::LifeformTier>() {
    static const RecordTable table = TableFor<v2::LifeformTier>({
        {"tier", &v2::LifeformTier::Tier},
        {"populationPercentage", &v2::LifeformTier::PopulationPercentage},
    });
    return table;
}

template <>
const RecordTable& Wire<v2::Lifeform>() {
    static const RecordTable table = TableFor<v2::Lifeform>({
        {"id", &v2::Lifeform::Type},
        {"tiers", &v2::Lifeform::Tiers},
    });
    return table;
}

}  // namespace zorna
