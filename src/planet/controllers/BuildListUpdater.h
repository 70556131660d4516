#pragma once

#include "core/streams/Subscription.h"
#include "core/time/Clock.h"

namespace zorna {

class PlanetController;
class PlanetModel;
class SignalBus;
struct BuildListEntry;

/// Reads the queues again when something in them should be finished, and then ever more rarely until it is.
class BuildListUpdater {
public:
    BuildListUpdater(SignalBus& signalBus, PlanetController& planets, const PlanetModel& planet);

private:
    /// Nothing when all queues are empty.
    const BuildListEntry* NextFinishing() const;
    void OnBuildListChanged();
    void OnTimerElapsed();
    void Wait(Milliseconds wait, void (BuildListUpdater::*then)());

    PlanetController& m_planets;
    const PlanetModel& m_planet;
    Milliseconds m_retry{};
    Subscription m_timer;
    Lifetime m_lifetime;
};

}  // namespace zorna
