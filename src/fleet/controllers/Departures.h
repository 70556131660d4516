#pragma once

#include <functional>
#include <map>
#include <vector>

#include "api/records/TechnologyAmounts.h"
#include "api/requests/Fate.h"
#include "core/values/Coordinate.h"

namespace zorna {

class FleetModel;
class TechnologyModel;
struct FleetOperation;

/// Finds out whether a fleet has set off although its answer was lost: it is under way, or its ships have left the
/// planet and may have arrived by now.
class Departures {
public:
    Departures(const FleetModel& fleets, const TechnologyModel& technologies)
        : m_fleets(fleets)
        , m_technologies(technologies) {}

    /// Remembers fleets and ships before a fleet is sent. Each time they have been read again, the function that this
    /// returns tells whether that fleet has left.
    std::function<Fate()> Expect(const Coordinate& target, const std::vector<Ship>& ships);
    /// The server has confirmed a fleet to this target, which then counts for no other that is expected.
    void Count(const Coordinate& target) { m_counted.push_back(target); }

private:
    /// A leg of each of the player's fleets under way, by the fleets' ids.
    std::map<std::int64_t, const FleetOperation*> OwnFleets() const;
    std::int64_t AtHome(std::int64_t ship) const;
    std::int64_t Counted(const Coordinate& target) const;

    const FleetModel& m_fleets;
    const TechnologyModel& m_technologies;
    std::vector<Coordinate> m_counted;
};

}  // namespace zorna
