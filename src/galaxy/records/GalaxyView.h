#pragma once

#include "api/records/spaceobjects/SpaceObject.h"
#include "core/values/SemanticVersion.h"
#include "galaxy/records/NotPossibleReasons.h"
#include "galaxy/records/Occupier.h"
#include "galaxy/records/SystemAction.h"

namespace zorna {

enum class SpaceObjectType : std::uint8_t;

enum class PositionType : std::uint8_t { Regular, InfiniteSpace, Unknown };
template <>
const EnumTable& TableOf<PositionType>();

/// What a position of a solar system is for the player.
enum class SlotType { Unknown, Unoccupied, Occupied, InfiniteSpace };

/// One position of a solar system with all that is there.
struct SystemObject {
    std::int64_t Position = 0;
    PositionType Type = PositionType::Regular;
    std::vector<SystemAction> SlotActions;
    std::vector<SpaceObject> SpaceObjects;
    std::optional<zorna::Occupier> Occupier;
    /// The planet that is about to move to this position.
    std::optional<zorna::Relocation> Relocation;
    /// The server does not send the coordinates; they are filled in from what it was asked for.
    zorna::Coordinate Coordinate;

    /// The planet, moon or debris field there; nothing when there is none.
    const SpaceObject* Find(SpaceObjectType type) const;
    const SpaceObject* Moon() const;
    bool HasMoon() const { return Moon() != nullptr; }
    const SpaceObject* Debris() const;
    const SystemAction* Find(PositionActionType type) const;
    const SystemAction* DiscoverAction() const;
    bool HasNotPossibleSlotAction(PositionActionType action, NotPossibleReasonType reason) const;
    SlotType Slot() const;
    bool operator==(const SystemObject&) const = default;
};
template <>
const RecordTable& Wire<SystemObject>();

/// One solar system as the player sees it now.
struct GalaxyView {
    SemanticVersion Version{1, 0, 0};
    std::vector<SystemActionType> PossibleActions;
    zorna::Galaxy::NotPossibleReasons NotPossibleReasons;
    std::vector<SystemObject> Positions;
    /// The server sends neither these two nor the coordinates of the positions.
    std::int64_t Galaxy = 0;
    std::int64_t System = 0;

    /// What lies at a position; nothing when the system has no such position.
    const SystemObject* Find(std::int64_t position) const;
    bool IsOf(const Coordinate& place) const { return Galaxy == place.Galaxy && System == place.System; }
    /// Leaves out what may not stand in the way of an action any more: `FleetLimit` or `MissingResources`.
    void Forget(zorna::Galaxy::NotPossibleReasons::Reason::ReasonType obstacle);
    bool operator==(const GalaxyView&) const = default;
};
template <>
const RecordTable& Wire<GalaxyView>();

}  // namespace zorna
