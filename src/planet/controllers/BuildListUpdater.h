#pragma once

#include "core/time/NextEnd.h"

namespace zorna {

class PlanetController;
class PlanetModel;

/// Reads the queues again when something in them should be finished or when they are missing.
class BuildListUpdater {
public:
    BuildListUpdater(SignalBus& signalBus, PlanetController& planets, const PlanetModel& planet);

private:
    NextEnd m_nextOrder;
    Lifetime m_lifetime;
};

}  // namespace zorna
