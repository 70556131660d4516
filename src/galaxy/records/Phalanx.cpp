#include "galaxy/records/Phalanx.h"

#include "core/enums/Missions.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<Galaxy::Phalanx::Fleet>() {
    using T = Galaxy::Phalanx::Fleet;
    static const RecordTable table = TableFor<T>({
        {"sourceSpaceObject", &T::Source, SkipNull()},
        {"fleetSpeed", &T::Speed},
        {"ships", &T::Ships},
        {"cargo", &T::Cargo},
    });
    return table;
}

template <>
const RecordTable& Wire<Galaxy::Phalanx>() {
    using T = Galaxy::Phalanx;
    static const RecordTable table = TableFor<T>({
        {"timestamp", &T::Timestamp, UnixTime()},
        {"operation", &T::Operation},
        {"missionId", &T::MissionType},
        {"totalUnitCount", &T::TotalUnitCount},
        {"fleets", &T::Fleets},
        {"spaceObject", &T::Target, SkipNull()},
    });
    return table;
}

template <>
const RecordTable& Wire<Galaxy::MissileAttack>() {
    using T = Galaxy::MissileAttack;
    static const RecordTable table = TableFor<T>({{"flightDuration", &T::FlightDuration}});
    return table;
}

}  // namespace zorna
