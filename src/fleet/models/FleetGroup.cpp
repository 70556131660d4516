#include "fleet/models/FleetGroup.h"

#include <algorithm>

#include "core/enums/Missions.h"
#include "core/time/ServerDateTime.h"

namespace zorna {

using OperationType = FleetOperation::OperationType;

namespace {

Milliseconds Duration(const FleetOperation& leg) { return leg.OperationCompletionTime - leg.OperationStartTime; }

}  // namespace

FleetGroup::Targets FleetGroup::CurrentTarget() const {
    switch (Current().Operation) {
        case OperationType::Unknown:
            return Targets::None;
        case OperationType::Return:
            return Targets::StartPlanet;
        default:
            return Targets::TargetPlanet;
    }
}

const FleetOperation::Origin& FleetGroup::Origin(Targets end) const {
    return end == Targets::StartPlanet ? Current().Start : Current().Target;
}

float FleetGroup::Progress() const {
    const FleetOperation& leg = Current();
    if (leg.IsStaying()) {
        return 1;
    }
    const Milliseconds total = Duration(leg);
    if (leg.OperationStartTime == TimePoint() || total <= Milliseconds::zero()) {
        return 0.5F;
    }
    const auto elapsed = ServerDateTime::UtcNow() - leg.OperationStartTime;
    return std::clamp(static_cast<float>(elapsed.count()) / static_cast<float>(total.count()), 0.0F, 1.0F);
}

float FleetGroup::Place() const {
    return CurrentTarget() == Targets::StartPlanet ? TurnedAt * (1 - Progress()) : Progress();
}

void FleetGroup::Remember(const FleetGroup& before) {
    const FleetOperation& out = before.Current();
    if (CurrentTarget() != Targets::StartPlanet) {
        return;
    }
    if (before.CurrentTarget() == Targets::StartPlanet) {
        TurnedAt = before.TurnedAt;
    } else if (before.Progress() < 1 && out.OperationStartTime != TimePoint()) {
        // A fleet that was called back flies home for as long as it has flown.
        TurnedAt =
            std::min(1.0F, static_cast<float>(Duration(Current()).count()) / static_cast<float>(Duration(out).count()));
    }
}

const FleetOperation* FleetGroup::Leg(Targets leg) const {
    if (Legs.size() == 1 && leg != CurrentTarget()) {
        return nullptr;
    }
    return leg == Targets::StartPlanet ? &Legs.front() : &Legs.back();
}

std::optional<TimePoint> FleetGroup::ArrivalTime(Targets leg) const {
    const FleetOperation* found = Leg(leg);
    return found != nullptr ? std::optional(found->OperationCompletionTime) : std::nullopt;
}

std::optional<Milliseconds> FleetGroup::WayHome() const {
    const FleetOperation& last = Legs.back();
    const bool isThere = Current().IsStaying();
    if ((isThere ? last : Current()).OperationStartTime == TimePoint() || (isThere && Legs.size() == 1)) {
        return {};
    }
    // A fleet on its way out needs as long for the way home as it has flown.
    return isThere ? last.OperationCompletionTime - last.OperationStartTime
                   : ServerDateTime::UtcNow() - Current().OperationStartTime;
}

std::string ToneOf(const FleetOperation& fleet) {
    if (fleet.OwnFleet) {
        return "chosen";
    }
    switch (fleet.MissionType) {
        case FleetOperationType::Friendly:
            return "good";
        case FleetOperationType::Neutral:
            return "warning";
        default:
            return "hostile";
    }
}

std::string SideKeyOf(const FleetGroup& fleet) {
    return fleet.Current().MissionType == FleetOperationType::Hostile ? GetHostileKey(fleet.Current().Type())
           : fleet.CurrentTarget() == FleetGroup::Targets::StartPlanet
               ? "Messages.FleetReturn"
               : "";
}

FleetGroups Grouped(const FleetOperations& operations) {
    FleetGroups groups;
    for (const FleetOperation& leg : operations) {
        if (leg.TimeUntilArrival() <= Milliseconds::zero()) {
            continue;
        }
        const auto group = std::ranges::find(groups, leg.FleetId, &FleetGroup::FleetId);
        if (group != groups.end()) {
            group->Legs.push_back(leg);
        } else {
            groups.push_back({{leg}});
        }
    }
    return groups;
}

}  // namespace zorna
