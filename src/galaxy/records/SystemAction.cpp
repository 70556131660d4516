#include "galaxy/records/SystemAction.h"

#include <algorithm>

#include "core/enums/EnumTable.h"
#include "core/enums/Galaxy.h"
#include "core/enums/RefusalReasons.h"
#include "core/enums/Resources.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const EnumTable& TableOf<SystemActionType>() {
    using enum SystemActionType;
    static const EnumTable table(Unknown,
        {
            {PhalanxSystem, "PhalanxSystem"},
            {SpySystem, "SpySystem"},
            {DiscoverSystem, "DiscoverSystem"},
            {Unknown, "Unknown"},
        });
    return table;
}

template <>
const EnumTable& TableOf<NotPossibleReasonType>() {
    using enum NotPossibleReasonType;
    static const EnumTable table(None,
        {
            {None, "None", {.locaKey = "None"}},
            {Unknown, "Unknown", {.wire = "unknown", .locaKey = "Unknown"}},
            {NoFreePlanetSlot, "NoFreePlanetSlot",
                {.wire = "noFreePlanetSlot", .locaKey = "Relocation.NotPossible.NoFreePlanetSlot"}},
            {PositionAlreadyReserved, "PositionAlreadyReserved",
                {.wire = "positionAlreadyReserved", .locaKey = "Relocation.NotPossible.PositionAlreadyReserved"}},
            {NoColonyShip, "NoColonyShip", {.wire = "noColonyShip", .locaKey = "Relocation.NotPossible.NoColonyShip"}},
            {RequirementsNotMet, "RequirementsNotMet",
                {.wire = "requirementsNotMet", .locaKey = "Relocation.NotPossible.RequirementsNotMet"}},
            {AstrophysicsLevelLow, "AstrophysicsLevelLow",
                {.wire = "astrophysicsLevelLow", .locaKey = "Relocation.NotPossible.AstrophysicsLevelLow"}},
            {NotEnoughResources, "NotEnoughResources",
                {.wire = "notEnoughResources", .locaKey = "Relocation.NotPossible.NotEnoughResources"}},
            {Cooldown, "Cooldown", {.wire = "cooldown", .locaKey = "Relocation.NotPossible.Cooldown"}},
            {MissionDiscoverNotUnlocked, "MissionDiscoverNotUnlocked",
                {.wire = "missionDiscoverNotUnlocked",
                    .locaKey = "SendFleet.GamePlayError.MissionDiscoverNotUnlocked"}},
            {FleetLimit, "FleetLimit", {.wire = "fleetLimit", .locaKey = "SendFleet.GamePlayError.FleetLimit"}},
            {MissionDiscoverAlreadyUnderway, "MissionDiscoverAlreadyUnderway",
                {.wire = "missionDiscoverAlreadyUnderway",
                    .locaKey = "SendFleet.GamePlayError.MissionDiscoverAlreadyUnderway"}},
            {MissionDiscoverRecentlyScanned, "MissionDiscoverRecentlyScanned",
                {.wire = "missionDiscoverRecentlyScanned",
                    .locaKey = "SendFleet.GamePlayError.MissionDiscoverRecentlyScanned"}},
            {MissingResources, "MissingResources", {.wire = "missingResources", .locaKey = "MissingResources"}},
            {AstrophysicsRequired, "AstrophysicsRequired",
                {.wire = "astrophysicsRequired", .locaKey = "AstrophysicsRequired"}},
            {MissionDiscoverCapReached, "MissionDiscoverCapReached",
                {.wire = "missionDiscoverCapReached", .locaKey = "LOCA_LIFEFORM_DISCOVERY_CAP_REACHED"}},
        });
    return table;
}

const Galaxy::NotPossibleReason* SystemAction::NotPossibleReason() const {
    const auto found = std::ranges::find_if(
        NotPossibleReasonList, [](const auto& reason) { return reason.Reason != zorna::NotPossibleReasonType::None; });
    return found != NotPossibleReasonList.end() ? &*found : nullptr;
}

zorna::NotPossibleReasonType SystemAction::NotPossibleReasonType() const {
    const auto* reason = NotPossibleReason();
    return reason != nullptr ? reason->Reason : zorna::NotPossibleReasonType::None;
}

template <>
const RecordTable& Wire<Galaxy::NotPossibleReason>() {
    using T = Galaxy::NotPossibleReason;
    static const RecordTable table = TableFor<T>({
        {"reason", &T::Reason},
        {"cooldown", &T::Cooldown, SkipNull()},
        {"resources", &T::Resources},
    });
    return table;
}

template <>
const RecordTable& Wire<SystemAction>() {
    using T = SystemAction;
    static const RecordTable table = TableFor<T>({
        {"type", &T::Type},
        {"costs", &T::Costs},
        {"notPossibleReasons", &T::NotPossibleReasonList},
    });
    return table;
}

}  // namespace zorna
