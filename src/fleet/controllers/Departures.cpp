#include "fleet/controllers/Departures.h"

#include <algorithm>

#include "core/time/Clock.h"
#include "fleet/models/FleetModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"

namespace zorna {
namespace {

/// No flight there and back takes less. After that, ships that are at home may have been away.
constexpr Milliseconds kShortestJourney = std::chrono::minutes(2);

/// Orders for a whole solar system name no position.
bool IsThere(const Coordinate& place, const Coordinate& target) {
    return place.Galaxy == target.Galaxy && place.System == target.System &&
           (place.Position == target.Position || place.Position == 0 || target.Position == 0);
}

}  // namespace

std::function<Fate()> Departures::Expect(const Coordinate& target, const std::vector<Ship>& ships) {
    std::vector<std::pair<std::int64_t, std::int64_t>> before;
    for (const Ship& ship : ships) {
        before.emplace_back(ship.TechnologyId, AtHome(ship.TechnologyId));
    }
    return [=, this, known = FleetsTo(target), sentThere = Counted(target), sent = m_counted.size(),
               planet = m_technologies.CurrentPlanetId(), time = Clock::Current().UtcNow()] {
        const auto isNew = [&](std::int64_t id) { return std::ranges::count(known, id) == 0; };
        if (std::ranges::count_if(FleetsTo(target), isNew) > Counted(target) - sentThere) {
            return Fate::Done;
        }
        const auto hasLeft = [this](const auto& ship) { return AtHome(ship.first) < ship.second; };
        const bool canTell = planet == m_technologies.CurrentPlanetId() && sent == m_counted.size() &&
                             Clock::Current().UtcNow() - time < kShortestJourney;
        return canTell ? DoneIf(std::ranges::any_of(before, hasLeft)) : Fate::Unknown;
    };
}

std::vector<std::int64_t> Departures::FleetsTo(const Coordinate& target) const {
    std::vector<std::int64_t> ids;
    for (const FleetOperation& leg : m_fleets.FleetOperations().Value()) {
        if (leg.OwnFleet && IsThere(leg.Target.Coordinates, target) && std::ranges::count(ids, leg.FleetId) == 0) {
            ids.push_back(leg.FleetId);
        }
    }
    return ids;
}

std::int64_t Departures::AtHome(std::int64_t ship) const {
    const PlanetTechnologyPtr held = m_technologies.GetPlanetaryTechnology(ship);
    return held ? held->Amount : 0;
}

std::int64_t Departures::Counted(const Coordinate& target) const {
    return std::ranges::count_if(m_counted, [&](const Coordinate& place) { return IsThere(place, target); });
}

}  // namespace zorna
