#include "fleet/records/FleetTemplate.h"

#include <tuple>

#include "core/enums/Missions.h"
#include "core/json/OneLine.h"
#include "core/json/Record.h"

namespace zorna {

bool FleetTemplate::operator==(const FleetTemplate& other) const {
    const auto compared = [](const FleetTemplate& each) {
        return std::tie(each.Id, each.Name, each.Ships, each.ExpeditionTime, each.FleetSpeed);
    };
    return compared(*this) == compared(other);
}

template <>
const RecordTable& Wire<FleetTemplate>() {
    using T = FleetTemplate;
    static const RecordTable table = TableFor<T>({
        {"id", &T::Id, SkipNull()},
        {"name", &T::Name, OneLine()},
        {"ships", &T::Ships},
        {"expeditionTime", &T::ExpeditionTime},
        {"fleetSpeed", &T::FleetSpeed},
    });
    return table;
}

}  // namespace zorna
