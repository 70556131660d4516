#include "fleet/screens/dispatch/target/TargetFace.h"

#include <algorithm>

#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/SpaceObjects.h"
#include "core/formatting/Coordinates.h"
#include "fleet/models/ISendFleetViewModel.h"
#include "galaxy/models/GalaxyModel.h"
#include "player/models/PlayerModel.h"

namespace zorna {

WorldFace FaceOfTarget(const ISendFleetViewModel& fleet, const PlayerModel& player, const GalaxyModel& galaxy) {
    const auto& place = fleet.ToLocation.Value();
    const SpaceObjectType type = fleet.ToLocationType.Value();
    const auto& worlds = player.SpaceObjects().Value();
    const auto own = std::ranges::find_if(
        worlds, [&](const auto& world) { return world.Coordinates == place && world.Type == type; });
    if (own != worlds.end()) {
        return WorldFace(static_cast<const BasicSpaceObject&>(*own));
    }
    WorldFace face;
    const auto& seen = galaxy.Galaxy().Value();
    const SystemObject* position = place && seen && seen->IsOf(*place) ? seen->Find(place->Position) : nullptr;
    if (const SpaceObject* world = position != nullptr ? position->Find(type) : nullptr) {
        face = WorldFace(static_cast<const BasicSpaceObject&>(*world));
    }
    face.Kind = QString::fromStdString(GetSpriteName(type));
    face.Place = place ? QString::fromStdString(FormatWithBrackets(*place)) : QString();
    return face;
}

}  // namespace zorna
