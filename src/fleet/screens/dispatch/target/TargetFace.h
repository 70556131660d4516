#pragma once

#include "ui/cells/places/WorldFace.h"

namespace zorna {

class ISendFleetViewModel;
class PlayerModel;

/// What is shown of a fleet's target: the player's own worlds by their pictures, all others by the sign of their kind.
WorldFace FaceOfTarget(const ISendFleetViewModel& fleet, const PlayerModel& player);

}  // namespace zorna
