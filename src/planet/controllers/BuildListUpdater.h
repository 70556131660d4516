#pragma once

#include "core/time/NextEnd.h"

namespace zorna {

class PlanetController;
class PlanetModel;
class SignalBus;

/// Reads the queues again when something in them should be finished.
class BuildListUpdater {
public:
    BuildListUpdater(SignalBus& signalBus, PlanetController& planets, const PlanetModel& planet);

private:
    void OnBuildListChanged();

    const PlanetModel& m_planet;
    NextEnd m_next;
    Lifetime m_lifetime;
};

}  // namespace zorna
