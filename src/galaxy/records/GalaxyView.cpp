#include "galaxy/records/GalaxyView.h"

#include <algorithm>

#include "core/enums/EnumTable.h"
#include "core/enums/Galaxy.h"
#include "core/enums/SpaceObjects.h"
#include "core/json/Record.h"
#include "core/json/SemanticVersionForm.h"

namespace zorna {
namespace {

template <class T, class Key, class Member>
const T* FindBy(const std::vector<T>& list, const Key& key, Member member) {
    const auto found = std::ranges::find(list, key, member);
    return found != list.end() ? &*found : nullptr;
}

}  // namespace

template <>
const EnumTable& TableOf<PositionType>() {
    using enum PositionType;
    static const EnumTable table(
        Unknown, {{Regular, "Regular"}, {InfiniteSpace, "InfiniteSpace"}, {Unknown, "Unknown"}});
    return table;
}

const SpaceObject* SystemObject::Find(SpaceObjectType type) const {
    return FindBy(SpaceObjects, type, &SpaceObject::Type);
}

const SystemAction* SystemObject::Find(PositionActionType type) const {
    return FindBy(SlotActions, type, &SystemAction::Type);
}

const SpaceObject* SystemObject::Moon() const { return Find(SpaceObjectType::Moon); }

const SpaceObject* SystemObject::Debris() const { return Find(SpaceObjectType::Debris); }

const SystemAction* SystemObject::DiscoverAction() const { return Find(PositionActionType::Discover); }

bool SystemObject::HasNotPossibleSlotAction(PositionActionType action, NotPossibleReasonType reason) const {
    const SystemAction* offered = Find(action);
    return offered != nullptr &&
           FindBy(offered->NotPossibleReasonList, reason, &Galaxy::NotPossibleReason::Reason) != nullptr;
}

SlotType SystemObject::Slot() const {
    if (Occupier) {
        return SlotType::Occupied;
    }
    return Type == PositionType::InfiniteSpace ? SlotType::InfiniteSpace : SlotType::Unoccupied;
}

const SystemObject* GalaxyView::Find(std::int64_t position) const {
    return FindBy(Positions, position, &SystemObject::Position);
}

void GalaxyView::Forget(zorna::Galaxy::NotPossibleReasons::Reason::ReasonType obstacle) {
    using Reason = zorna::Galaxy::NotPossibleReasons::Reason;
    for (auto& [action, reasons] : {std::pair(SystemActionType::SpySystem, &NotPossibleReasons.SpySystem),
             std::pair(SystemActionType::DiscoverSystem, &NotPossibleReasons.DiscoverSystem)}) {
        if (std::erase_if(*reasons, [&](const Reason& reason) { return reason.Type == obstacle; }) > 0 &&
            reasons->empty()) {
            PossibleActions.push_back(action);
        }
    }
    if (obstacle != Reason::ReasonType::FleetLimit) {
        // Whether there are enough resources for an action at a position is looked at when it is chosen.
        return;
    }
    for (SystemObject& position : Positions) {
        for (SystemAction& action : position.SlotActions) {
            std::erase_if(action.NotPossibleReasonList,
                [](const auto& reason) { return reason.Reason == NotPossibleReasonType::FleetLimit; });
        }
    }
}

template <>
const RecordTable& Wire<SystemObject>() {
    using T = SystemObject;
    static const RecordTable table = TableFor<T>({
        {"position", &T::Position},
        {"type", &T::Type},
        {"actions", &T::SlotActions},
        {"spaceObjects", &T::SpaceObjects},
        {"occupier", &T::Occupier, FieldOption::LeaveOutWhenAbsent},
        {"relocation", &T::Relocation, FieldOption::LeaveOutWhenAbsent},
    });
    return table;
}

template <>
const RecordTable& Wire<GalaxyView>() {
    using T = GalaxyView;
    static const RecordTable table = TableFor<T>({
        {"version", &T::Version},
        {"actions", &T::PossibleActions},
        {"notPossibleReasons", &T::NotPossibleReasons, SkipNull()},
        {"positions", &T::Positions},
    });
    return table;
}

}  // namespace zorna
