#include "fleet/controllers/Departures.h"

#include <algorithm>
#include <iterator>

#include "core/time/Clock.h"
#include "core/values/NumberExtensions.h"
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

std::int64_t ShipsFrom(std::int64_t planet, const FleetGroups& fleets, std::int64_t type) {
    std::int64_t count = 0;
    for (const FleetGroup& fleet : fleets) {
        const std::vector<Ship>& ships = fleet.Current().Ships;
        const auto found = std::ranges::find(ships, type, &Ship::TechnologyId);
        if (fleet.Current().Start.Id == planet && found != ships.end()) {
            count = NumberExtensions::SaturatingAdd(count, found->Amount.value_or(0));
        }
    }
    return count;
}

}  // namespace

std::function<Fate()> Departures::Expect(const Coordinate& target, const std::vector<Ship>& ships) {
    std::vector<std::pair<std::int64_t, std::int64_t>> before;
    for (const Ship& ship : ships) {
        before.emplace_back(ship.TechnologyId, AtHome(ship.TechnologyId));
    }
    std::vector<std::int64_t> known;
    std::ranges::transform(m_fleets.Grouped().Value(), std::back_inserter(known), &FleetGroup::FleetId);
    return [=, this, sentThere = Counted(target), sent = m_counted.size(), planet = m_technologies.CurrentPlanetId(),
               time = Clock::Current().UtcNow()] {
        FleetGroups left = m_fleets.Grouped().Value();
        std::erase_if(left, [&](const FleetGroup& fleet) {
            return !fleet.Current().OwnFleet || std::ranges::count(known, fleet.FleetId()) > 0;
        });
        const auto isThere = [&](const FleetGroup& fleet) {
            return IsThere(fleet.Current().Target.Coordinates, target);
        };
        if (std::ranges::count_if(left, isThere) > Counted(target) - sentThere) {
            return Fate::Done;
        }
        // Another device may have sent them elsewhere meanwhile.
        const auto hasLeft = [&](const auto& ship) {
            return AtHome(ship.first) + ShipsFrom(planet, left, ship.first) < ship.second;
        };
        const bool canTell = planet == m_technologies.CurrentPlanetId() && sent == m_counted.size() &&
                             Clock::Current().UtcNow() - time < kShortestJourney;
        return canTell ? DoneIf(std::ranges::any_of(before, hasLeft)) : Fate::Unknown;
    };
}

std::int64_t Departures::AtHome(std::int64_t ship) const {
    const PlanetTechnologyPtr held = m_technologies.GetPlanetaryTechnology(ship);
    return held ? held->Amount : 0;
}

std::int64_t Departures::Counted(const Coordinate& target) const {
    return std::ranges::count_if(m_counted, [&](const Coordinate& place) { return IsThere(place, target); });
}

}  // namespace zorna
