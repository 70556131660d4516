#pragma once

#include "core/time/NextEnd.h"

namespace zorna {

class PlanetController;
class PlanetModel;
class PlayerModel;

/// Reads the queues again when something in them should be finished, when they are missing, or when the player's record
/// tells that they were changed on another device, and the planet when an item's effect should end.
class BuildListUpdater {
public:
    BuildListUpdater(
        SignalBus& signalBus, PlanetController& planets, const PlanetModel& planet, const PlayerModel& player);

private:
    NextEnd m_nextOrder;
    NextEnd m_nextEffect;
    Lifetime m_lifetime;
};

}  // namespace zorna
