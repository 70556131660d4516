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
    /// Whether the offered level is reached or ordered by now, so that the next one has another price.
    bool IsTaken(const PlanetTechnology& offered, std::int64_t levelNow) const;
    /// Fetches the details of a technology, the same one at most once a second. If another question has overtaken the
    /// answer, nobody hears of it.
    void FetchTechnologyUpdate(const Static::Technology& technology, std::function<void()> onSuccess);
    /// The next fetch asks at once, as the last answer is no longer true.
    void Renew() { m_lastFetchedTechId = kNone; }
    /// Calls `onNext` every three seconds until `Terminate`.
    void SetBuildableTechnologyPolling(std::function<void()> onNext);
    void Terminate();

private:
    static constexpr std::int64_t kNone = -1;

    PlanetController& m_planets;
    const PlanetModel& m_planet;
    EnableTrigger& m_screen;
    /// The technology that was fetched less than a second ago.
    std::int64_t m_lastFetchedTechId = kNone;
    std::int64_t m_fetches = 0;
    Subscription m_threshold;
    Subscription m_polling;
};

}  // namespace zorna
