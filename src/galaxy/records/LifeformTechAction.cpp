#include "galaxy/records/LifeformTechAction.h"

#include "api/staticdata/IdConverters.h"
#include "core/enums/Galaxy.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<LifeformTechSlotMapper>() {
    using T = LifeformTechSlotMapper;
    static const RecordTable table = TableFor<T>({
        {"slot", &T::SlotId},
        {"technologyId", &T::Technology, TechnologyConverter()},
    });
    return table;
}

template <>
const RecordTable& Wire<LifeformTechAction>() {
    using T = LifeformTechAction;
    static const RecordTable table = TableFor<T>({
        {"type", &T::Type},
        {"notPossibleReasons", &T::NotPossibleReasons},
        {"costs", &T::Costs},
        {"possibleUntil", &T::PossibleUntil, UnixTime()},
        {"technologies", &T::Technologies},
    });
    return table;
}

}  // namespace zorna
