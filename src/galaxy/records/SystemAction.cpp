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
            {Unknown, "Unknown", {.locaKey = "Unknown"}},
            {NoFreePlanetSlot, "NoFreePlanetSlot", {.locaKey = "Relocation.NotPossible.NoFreePlanetSlot"}},
            {PositionAlreadyReserved, "PositionAlreadyReserved",
                {.locaKey = "Relocation.NotPossible.PositionAlreadyReserved"}},
            {NoColonyShip, "NoColonyShip", {.locaKey = "Relocation.NotPossible.NoColonyShip"}},
            {RequirementsNotMet, "RequirementsNotMet", {.locaKey = "Relocation.NotPossible.RequirementsNotMet"}},
            {AstrophysicsLevelLow, "AstrophysicsLevelLow", {.locaKey = "Relocation.NotPossible.AstrophysicsLevelLow"}},
            {NotEnoughResources, "NotEnoughResources", {.locaKey = "Relocation.NotPossible.NotEnoughResources"}},
            {Cooldown, "Cooldown", {.locaKey = "Relocation.NotPossible.Cooldown"}},
            {MissionDiscoverNotUnlocked, "MissionDiscoverNotUnlocked",
                {.locaKey = "SendFleet.GamePlayError.MissionDiscoverNotUnlocked"}},
            {FleetLimit, "FleetLimit", {.locaKey = "SendFleet.GamePlayError.FleetLimit"}},
            {MissionDiscoverAlreadyUnderway, "MissionDiscoverAlreadyUnderway",
                {.locaKey = "SendFleet.GamePlayError.MissionDiscoverAlreadyUnderway"}},
            {MissionDiscoverRecentlyScanned, "MissionDiscoverRecentlyScanned",
                {.locaKey = "SendFleet.GamePlayError.MissionDiscoverRecentlyScanned"}},
            {MissingResources, "MissingResources", {.locaKey = "MissingResources"}},
            {AstrophysicsRequired, "AstrophysicsRequired", {.locaKey = "AstrophysicsRequired"}},
            {MissionDiscoverCapReached, "MissionDiscoverCapReached",
                {.locaKey = "LOCA_LIFEFORM_DISCOVERY_CAP_REACHED"}},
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
