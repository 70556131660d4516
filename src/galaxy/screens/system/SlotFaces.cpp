#include "galaxy/screens/system/SlotFaces.h"

#include <algorithm>

#include "core/enums/Players.h"
#include "core/enums/SpaceObjects.h"
#include "fleet/models/FleetModel.h"
#include "galaxy/models/GalaxyModel.h"
#include "galaxy/models/GalaxyViewModel.h"
#include "galaxy/screens/actions/RelocationHelper.h"
#include "galaxy/screens/slot/SlotPages.h"
#include "player/models/PlayerModel.h"

namespace zorna {
namespace {

/// The colour of a debris field: the larger, the brighter.
QString ToneOf(const SpaceObject& debris) {
    const std::int64_t amount = GetTotalDebrisAmount(debris);
    return amount >= 10'000'000 ? "heading" : amount >= 1'000'000 ? "label" : "off";
}

PersonFace FaceOf(const SystemObject& position, const PlayerModel& player) {
    const Occupier& occupier = *position.Occupier;
    const SpaceObject* planet = position.Find(SpaceObjectType::Planet);
    const bool isPlayer = occupier.OccupierType == OccupierType::Player;
    PersonFace face(PlayerName(isPlayer || planet == nullptr ? occupier.OccupierName : planet->Name),
        occupier.OccupierStatus, isPlayer ? occupier.OccupierRank : HPRankType::Unknown);
    if (occupier.OccupierAlliance) {
        face.SetAlliance(occupier.OccupierAlliance->Tag, player.IsBelongingToAlliance(occupier.OccupierAlliance->Id));
    }
    return face;
}

}  // namespace

bool SlotFaces::IsAwaited(const Coordinate& place, SpaceObjectType type) const {
    return std::ranges::any_of(m_fleets.Grouped().Value(), [&](const FleetGroup& fleet) {
        const FleetOperation::Origin& end = fleet.Origin(fleet.CurrentTarget());
        return fleet.Current().OwnFleet && end.Coordinates == place && end.Type == type;
    });
}

bool SlotFaces::IsAskedFor(const SystemObject& position) const {
    const SpaceObject* planet = position.Find(SpaceObjectType::Planet);
    const bool isHere = planet != nullptr && planet->Id == m_player.CurrentSpaceObjectId().Value();
    return !isHere && m_pages.IsAskedFor(position);
}

SlotFace SlotFaces::Of(const SystemObject& position) const {
    SlotFace face;
    face.Position = static_cast<int>(position.Position);
    face.IsTaken = position.Slot() == SlotType::Occupied;
    face.IsSpace = position.Slot() == SlotType::InfiniteSpace;
    face.IsFound = m_view.Found == position.Coordinate;
    face.IsMasked = m_model.IsFilteredOut(position);
    const std::int64_t current = m_player.CurrentSpaceObjectId().Value();
    if (const SpaceObject* planet = position.Find(SpaceObjectType::Planet)) {
        face.HasPlanet = true;
        face.Planet = WorldFace(*planet);
        face.IsDestroyed = planet->IsDestroyed();
        face.IsOnPlanet = planet->Id == current;
        face.IsPlanetAwaited = face.IsTaken && IsAwaited(position.Coordinate, SpaceObjectType::Planet);
    }
    if (const SpaceObject* moon = position.Moon()) {
        face.HasMoon = true;
        face.Moon = WorldFace(*moon);
        face.IsMoonDestroyed = face.IsDestroyed || moon->IsDestroyed();
        face.IsOnMoon = moon->Id == current;
        face.IsMoonAwaited = IsAwaited(position.Coordinate, SpaceObjectType::Moon);
    }
    if (position.Occupier && !face.IsDestroyed) {
        face.Person = FaceOf(position, m_player);
        face.IsOfOther = position.Occupier->OccupierType == OccupierType::Player &&
                         position.Occupier->OccupierId != m_player.PlayerId().Value();
    }
    if (m_pages.HasDebris(position)) {
        face.Debris = ToneOf(*position.Debris());
    }
    if (const Relocation* relocation = m_relocations.Awaited(position); relocation != nullptr && !face.IsTaken) {
        face.IsMoving = true;
        face.IsBlocked = !relocation->ExecBlockingReasons.empty();
        face.Arrival = *relocation->ExecutionTime;
    }
    return face;
}

}  // namespace zorna
