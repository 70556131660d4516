/*
 * Works out what ships can do and how many somebody has. CrewsOf turns a flight into pairs of ship
 * count and value per ship, and speed and free hold space are both read from these pairs. WayOf
 * then feeds the speed into WayFor. The counts rest on ShipsIn, which ShipsOwned applies to
 * planets, sites and flights in turn.
 */
#include "practice/game/fleets/Ships.h"

#include <algorithm>
#include <cmath>

#include "practice/World.h"
#include "practice/game/Standings.h"
#include "practice/game/fleets/Voyages.h"
#include "practice/game/galaxy/Ground.h"
#include "practice/game/planets/UnitValues.h"

namespace zorna::practice {
namespace {

struct Crew {
    std::int64_t Ships;
    std::int64_t Value;  ///< of each
};

/// What the ships of a fleet can do, by the value's name in the combat details.
std::vector<Crew> CrewsOf(World& world, const Flight& flight, std::string_view detail) {
    const Turn turn(world, flight.OwnerId);
    // Stays null for a fleet of somebody else, or when its start is not among the player's
    // planets. The values then come from the base value times the learned factor instead of from a
    // planet.
    const Planet* home = flight.OwnerId == world.Player.Id() ? world.Planets.FindAt(flight.From) : nullptr;
    const double learned = 1 + LearnedBy(world, flight.OwnerId);
    std::vector<Crew> crews;
    for (const auto& [id, amount] : flight.Ships) {
        const Technology& ship = TechnologyOf(id);
        // An entry with no ships must stay out, or its speed could become that of the whole fleet.
        if (amount > 0) {
            crews.push_back({amount,
                home ? ValueOf(world, *home, ship, detail) : std::llround(learned * BaseValueOf(ship, detail))});
        }
    }
    return crews;
}

}  // namespace

std::int64_t ShipsIn(const Units& units) {
    std::int64_t ships = 0;
    for (const auto& [id, amount] : units) {
        ships += CanFly(TechnologyOf(id)) ? amount : 0;
    }
    return ships;
}

std::int64_t ShipsOwned(const World& world, std::int64_t playerId) {
    std::int64_t ships = 0;
    if (const Seat* seat = world.FindSeat(playerId)) {
        for (const Planet& planet : seat->Planets.All) {
            ships += ShipsIn(planet.Has);
        }
    }
    for (const auto& [spot, site] : world.Galaxy.Sites) {
        ships += site.OwnerId == playerId ? ShipsIn(site.Has) : 0;
    }
    for (const Flight& flight : world.Fleets.Flights) {
        ships += flight.OwnerId == playerId ? ShipsIn(flight.Ships) : 0;
    }
    // Whoever lives beyond the known systems is only known by his points.
    return HomeOf(world, playerId) ? ships : ships + PointsOf(world, playerId, "military") / 12;
}

// Counts a tenth for each full 20000 points, up to 1.5. A score of 130000 gives 6 steps and so
// 0.6; somebody unknown gets 0.
double LearnedBy(const World& world, std::int64_t playerId) {
    const Neighbour* neighbour = world.Galaxy.FindPlayer(playerId);
    return neighbour ? static_cast<double>(std::min<std::int64_t>(neighbour->Score / 20000, 15)) / 10 : 0;
}

// A fleet without ships gets 0, since the minimum of an empty range is undefined.
std::int64_t SpeedOf(World& world, const Flight& flight) {
    const auto crews = CrewsOf(world, flight, "speed");
    return crews.empty() ? 0 : std::ranges::min(crews, {}, &Crew::Value).Value;
}

// Starts below zero by the cargo already loaded, then adds the holds. An overloaded fleet has room
// for 0, not for less.
double RoomIn(World& world, const Flight& flight) {
    double room = -SumOf(flight.Cargo);
    for (const auto& [ships, each] : CrewsOf(world, flight, "cargoCapacity")) {
        room += static_cast<double>(ships * each);
    }
    return std::max(room, 0.0);
}

// Rounds up, so that a part of a load gets a ship of its own: 25001 units in holds of 5000 take 6
// ships.
std::int64_t ShipsToCarry(const World& world, const Amounts& load, int ship) {
    const std::int64_t hold = ValueOf(world, world.CurrentPlanet(), TechnologyOf(ship), "cargoCapacity");
    return static_cast<std::int64_t>(std::ceil(SumOf(load) / static_cast<double>(hold)));
}

std::chrono::seconds WayOf(World& world, const Flight& flight) {
    return WayFor(world, flight.Mission, DistanceBetween(flight.From.At, flight.To.At), SpeedOf(world, flight));
}

}  // namespace zorna::practice
