#pragma once

#include "core/time/Clock.h"

namespace zorna {

class PlanetController;

/// Lets what the current planet produces grow between two answers of the server.
class ResourceManager {
public:
    explicit ResourceManager(PlanetController& planets);
    void ProcessResources();

private:
    PlanetController& m_planets;
    TimePoint m_lastUpdate;
    Lifetime m_lifetime;
};

}  // namespace zorna
