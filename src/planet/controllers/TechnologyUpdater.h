#pragma once

#include <functional>

#include "core/streams/Subscription.h"

namespace zorna {

class EnableTrigger;
class PlanetController;
class PlanetModel;
struct PlanetTechnology;
namespace Static {
struct Technology;
}

/// Brings the details of the one technology that a screen shows: answers for a whole planet leave them out.
class TechnologyUpdater {
public:
    TechnologyUpdater(PlanetController& planets, const PlanetModel& planet, EnableTrigger& screen)
        : m_planets(planets)
        , m_planet(planet)
        , m_screen(screen) {}

    bool AllowFetchDuringPlanetSwitch = false;

    static bool ShouldFetch(const PlanetTechnology& technology);
    /// The level that is offered here is there by now, or ordered: the next one has another price.
    bool IsTaken(const PlanetTechnology& offered, std::int64_t levelNow) const;
    /// The same technology once a second at most. Nobody hears of an answer that a later question has overtaken.
    void FetchTechnologyUpdate(const Static::Technology& technology, std::function<void()> onSuccess);
    /// What was fetched last is no longer true.
    void Renew() { m_lastFetchedTechId = kNone; }
    /// Every three seconds until `Terminate`.
    void SetBuildableTechnologyPolling(std::function<void()> onNext);
    void Terminate();

private:
    static constexpr std::int64_t kNone = -1;

    PlanetController& m_planets;
    const PlanetModel& m_planet;
    EnableTrigger& m_screen;
    /// Until a second after its fetch has begun.
    std::int64_t m_lastFetchedTechId = kNone;
    std::int64_t m_fetches = 0;
    Subscription m_threshold;
    Subscription m_polling;
};

}  // namespace zorna
