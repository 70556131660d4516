#include "fleet/records/FleetOperation.h"

#include "core/json/Record.h"
#include "core/json/TimeForms.h"

namespace zorna {

template <>
const RecordTable& Wire<FleetOperation::Origin>() {
    static const RecordTable table =
        TableFor<FleetOperation::Origin>({{"planetId", &FleetOperation::Origin::PlanetId}});
    return table;
}

template <>
const RecordTable& Wire<FleetOperation>() {
    using T = FleetOperation;
    static const RecordTable table = TableFor<T>({
        {"fleetId", &T::FleetId},
        {"missionType", &T::MissionType},
        {"operationCompletionTime", &T::OperationCompletionTime, UnixTime()},
        {"target", &T::Target},
        {"union", &T::Union},
    });
    return table;
}

}  // namespace zorna
