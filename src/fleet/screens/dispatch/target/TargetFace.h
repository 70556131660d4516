#pragma once

#include "ui/cells/places/WorldFace.h"

namespace zorna {

class GalaxyModel;
class ISendFleetViewModel;
class PlayerModel;

/// What is shown of a fleet's target: the player's own worlds and those of the solar system that he has seen last by
/// their names and pictures, all others by the sign of their kind.
WorldFace FaceOfTarget(const ISendFleetViewModel& fleet, const PlayerModel& player, const GalaxyModel& galaxy);

}  // namespace zorna
