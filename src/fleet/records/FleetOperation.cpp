#include "fleet/records/FleetOperation.h"

#include <algorithm>

#include "api/staticdata/IdConverters.h"
#include "core/enums/EnumTable.h"
#include "core/enums/Missions.h"
#include "core/enums/Players.h"
#include "core/enums/SpaceObjects.h"
#include "core/json/OneLine.h"
#include "core/json/Record.h"
#include "core/json/TimeForms.h"
#include "core/time/ServerDateTime.h"

namespace zorna {

MissionTypes FleetOperation::Type() const { return MissionDetail ? MissionDetail->Type() : MissionTypes::None; }

bool FleetOperation::Offers(ActionType action) const {
    return std::ranges::find(PossibleActions, action) != PossibleActions.end();
}

Milliseconds FleetOperation::TimeUntilArrival() const { return OperationCompletionTime - ServerDateTime::UtcNow(); }

template <>
const EnumTable& TableOf<FleetOperation::OperationType>() {
    using enum FleetOperation::OperationType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown"},
            {Leave, "Leave"},
            {Return, "Return"},
            {Hold, "Hold"},
            {Search, "Search"},
            {MissileAttack, "MissileAttack"},
            {FederationAttack, "FederationAttack"},
        });
    return table;
}

template <>
const EnumTable& TableOf<FleetOperation::ActionType>() {
    using enum FleetOperation::ActionType;
    static const EnumTable table(Unknown,
        {
            {None, "None"},
            {Message, "Message"},
            {Recall, "Recall"},
            {Spy, "Spy"},
            {CreateUnion, "CreateUnion"},
            {EditUnion, "EditUnion"},
            {JoinUnion, "JoinUnion"},
            {DisplayEspionageReport, "DisplayEspionageReport"},
            {DisplayCombatReport, "DisplayCombatReport"},
            {Unknown, "Unknown"},
        });
    return table;
}

template <>
const RecordTable& Wire<FleetOperation::Origin>() {
    using T = FleetOperation::Origin;
    static const RecordTable table = TableFor<T>({
        {"planetId", &T::Id},
        {"planetName", &T::Name, OneLine()},
        {"playerId", &T::PlayerId},
        {"playerName", &T::PlayerName, OneLine()},
        {"coordinates", &T::Coordinates},
        {"type", &T::Type},
        {"imageInformation", &T::ImageInformation},
        {"achievementSkin", &T::AchievementSkin},
        {"isSkinAnimated", &T::IsSkinAnimated},
    });
    return table;
}

template <>
const RecordTable& Wire<FleetOperation>() {
    using T = FleetOperation;
    static const RecordTable table = TableFor<T>({
        {"eventId", &T::EventId},
        {"fleetId", &T::FleetId},
        {"operationCompletionTime", &T::OperationCompletionTime, UnixTime()},
        {"operationStartTime", &T::OperationStartTime, UnixTime()},
        {"operation", &T::Operation},
        {"ownFleet", &T::OwnFleet},
        {"missionId", &T::MissionDetail, MissionConverter()},
        {"missionType", &T::MissionType},
        {"totalUnitCount", &T::TotalUnitCount},
        {"actions", &T::PossibleActions},
        {"union", &T::Union},
        {"origin", &T::Start},
        {"target", &T::Target},
        {"cargo", &T::Cargo},
        {"ships", &T::Ships},
    });
    return table;
}

}  // namespace zorna
