#include "fleet/records/SendFleetPostADT.h"

#include "core/enums/Resources.h"
#include "core/enums/SpaceObjects.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<SendFleetTarget>() {
    using T = SendFleetTarget;
    static const RecordTable table =
        TableFor<T>({{"coordinates", &T::Coordinates}, {"spaceObjectType", &T::SpaceObjectType}});
    return table;
}

template <>
const RecordTable& Wire<LootPriority>() {
    static const RecordTable table =
        TableFor<LootPriority>({{"resource", &LootPriority::Resource}, {"priority", &LootPriority::Priority}});
    return table;
}

template <>
const RecordTable& Wire<FleetSendOptions>() {
    using T = FleetSendOptions;
    static const RecordTable table = TableFor<T>({
        {"lootPriority", &T::LootPriority, FieldOption::LeaveOutWhenAbsent},
        {"holdingtime", &T::Holdingtime},
        {"retreatAfterDefenderRetreat", &T::RetreatAfterDefenderRetreat},
        {"speed", &T::Speed},
        {"unionId", &T::UnionId, FieldOption::LeaveOutWhenAbsent},
    });
    return table;
}

template <>
const RecordTable& Wire<SendFleetPostADT>() {
    using T = SendFleetPostADT;
    static const RecordTable table = TableFor<T>({
        {"mode", &T::Mode},
        {"target", &T::Target},
        {"missionId", &T::MissionId, FieldOption::LeaveOutWhenAbsent},
        {"ships", &T::Ships, FieldOption::LeaveOutWhenAbsent},
        {"options", &T::Options, FieldOption::LeaveOutWhenAbsent},
        {"missileAmount", &T::MissileAmount, FieldOption::LeaveOutWhenAbsent},
        {"primaryMissileTargetId", &T::PrimaryMissileTargetId, FieldOption::LeaveOutWhenAbsent},
    });
    return table;
}

}  // namespace zorna
