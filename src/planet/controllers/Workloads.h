#pragma once

#include <map>

#include "core/results/Report.h"
#include "core/streams/Subject.h"

namespace zorna {

class PlanetController;
class PlanetModel;
class PlayerController;
class TechnologyModel;
struct PlanetTechnology;

/// How much of its capacity each mine is to use. What the player has chosen last is what the server gets, also when he
/// changes his mind while an answer is on its way, or leaves.
class Workloads final {
public:
    Workloads(PlayerController& players, PlanetController& planets, const PlanetModel& planet,
        const TechnologyModel& technologies)
        : m_players(players)
        , m_planets(planets)
        , m_planet(planet)
        , m_technologies(technologies) {}

    /// The workload of a mine in percent: what was chosen last or, once the server has answered, what it has told.
    std::int64_t Of(const PlanetTechnology& technology) const;
    /// Sets a workload. If this fails, the player is told.
    Observable<SuccessOrError<>> Choose(const PlanetTechnology& technology, std::int64_t workload);
    /// Each time the last choice has been answered, however that went.
    Observable<Unit> OnAnswered() const { return m_answers; }

private:
    using Identity = std::pair<std::int64_t, std::int64_t>;
    struct Choice {
        std::int64_t Workload = 0;
        std::int64_t Number = 0;
    };
    void Keep(const Identity& technology, std::int64_t workload);

    PlayerController& m_players;
    PlanetController& m_planets;
    const PlanetModel& m_planet;
    const TechnologyModel& m_technologies;
    std::map<Identity, Choice> m_choices;
    std::int64_t m_lastNumber = 0;
    Subject<Unit> m_answers;
    Lifetime m_lifetime;
};

}  // namespace zorna
