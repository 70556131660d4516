#pragma once

#include <functional>

#include "api/requests/Fate.h"

namespace zorna {

class PlanetModel;
class TechnologyModel;
enum class BuildListType : std::uint8_t;
struct BuildListEntry;

/// Recognises orders to the queues of the current planet that were carried out without a word. Each function remembers
/// how things are before an order; what it gives tells, once queues and technologies have been read anew, what has
/// become of it.
class QueueTraces {
public:
    using Judge = std::function<Fate()>;

    QueueTraces(const PlanetModel& planet, const TechnologyModel& technologies)
        : m_planet(planet)
        , m_technologies(technologies) {}

    /// For an order of so many units; `amount` is 0 for a technology with levels.
    Judge OfOrder(std::int64_t technologyId, std::int64_t amount) const;
    Judge OfDestroyedRockets(std::int64_t interceptors, std::int64_t interplanetary) const;
    Judge OfCancellation(const BuildListEntry& entry) const;
    /// Whether what runs in that list now has been accelerated.
    Judge OfAcceleration(BuildListType listType) const;

    /// The entry that runs in that list; null when none does.
    const BuildListEntry* Running(BuildListType listType) const;

private:
    /// While the player is at another planet, nobody can tell what has become of the order.
    Judge WhileHere(Judge judge) const;
    /// Only those of just so many units, unless `amount` is 0.
    std::vector<std::int64_t> EntriesOf(std::int64_t technologyId, std::int64_t amount = 0) const;
    std::int64_t AmountOf(std::int64_t technologyId) const;

    const PlanetModel& m_planet;
    const TechnologyModel& m_technologies;
};

}  // namespace zorna
