#include "fleet/controllers/Departures.h"

#include <algorithm>
#include <set>

#include "core/time/Clock.h"
#include "fleet/models/FleetModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"

namespace zorna {
namespace {

/// No flight there and back takes less. Later, ships that are at home may have flown and come back.
constexpr Milliseconds kShortestJourney = std::chrono::minutes(2);

/// Orders for a whole solar system name no position.
bool IsThere(const Coordinate& place, const Coordinate& target) {
    return place.Galaxy == target.Galaxy && place.System == target.System &&
           (place.Position == target.Position || place.Position == 0 || target.Position == 0);
}

std::int64_t AmountOf(std::int64_t ship, const FleetOperation& fleet) {
    const auto held = std::ranges::find(fleet.Ships, ship, &Ship::TechnologyId);
    return held != fleet.Ships.end() ? held->Amount.value_or(0) : 0;
}

}  // namespace

std::function<Fate()> Departures::Expect(const Coordinate& target, const std::vector<Ship>& ships) {
    std::vector<std::pair<std::int64_t, std::int64_t>> before;
    for (const Ship& ship : ships) {
        before.emplace_back(ship.TechnologyId, AtHome(ship.TechnologyId));
    }
    std::set<std::int64_t> known;
    for (const auto& [id, fleet] : OwnFleets()) {
        known.insert(id);
    }
    return [=, this, sentThere = Counted(target), sent = m_counted.size(), planet = m_technologies.CurrentPlanetId(),
               time = Clock::Current().UtcNow()] {
        std::map<std::int64_t, const FleetOperation*> begun = OwnFleets();
        std::erase_if(begun, [&](const auto& fleet) { return known.contains(fleet.first); });
        const auto isThere = [&](const auto& fleet) { return IsThere(fleet.second->Target.Coordinates, target); };
        if (std::ranges::count_if(begun, isThere) > Counted(target) - sentThere) {
            return Fate::Done;
        }
        // Ships that another device has sent elsewhere meanwhile do not count as missing.
        const auto hasLeft = [&](const auto& ship) {
            std::int64_t found = AtHome(ship.first);
            for (const auto& [id, fleet] : begun) {
                found += fleet->Start.Id == planet ? AmountOf(ship.first, *fleet) : 0;
            }
            return found < ship.second;
        };
        const bool canTell = planet == m_technologies.CurrentPlanetId() && sent == m_counted.size() &&
                             Clock::Current().UtcNow() - time < kShortestJourney;
        return canTell ? DoneIf(std::ranges::any_of(before, hasLeft)) : Fate::Unknown;
    };
}

std::map<std::int64_t, const FleetOperation*> Departures::OwnFleets() const {
    std::map<std::int64_t, const FleetOperation*> fleets;
    for (const FleetOperation& leg : m_fleets.FleetOperations().Value()) {
        if (leg.OwnFleet) {
            fleets.try_emplace(leg.FleetId, &leg);
        }
    }
    return fleets;
}

std::int64_t Departures::AtHome(std::int64_t ship) const {
    const PlanetTechnologyPtr held = m_technologies.GetPlanetaryTechnology(ship);
    return held ? held->Amount : 0;
}

std::int64_t Departures::Counted(const Coordinate& target) const {
    return std::ranges::count_if(m_counted, [&](const Coordinate& place) { return IsThere(place, target); });
}

}  // namespace zorna
