#include "practice/game/fleets/Launch.h"

#include <algorithm>
#include <limits>

#include "practice/World.h"

namespace zorna::practice {
namespace {

/// Joins a fleet to its union, so that all arrive together: a slow one makes the others wait.
void Join(World& world, Flight& flight) {
    Union* joined = world.Fleets.FindUnion(flight.UnionId);
    if (!joined) {
        return;
    }
    joined->Arrival = std::max(joined->Arrival, flight.Arrival);
    const auto arriveTogether = [&](Flight& each) {
        const auto way = each.Home - each.Departure;
        each.Arrival = each.Departure = joined->Arrival;
        each.Home = each.Departure + way;
    };
    arriveTogether(flight);
    for (Flight& other : world.Fleets.Flights) {
        if (other.UnionId == joined->Id) {
            arriveTogether(other);
        }
    }
}

}  // namespace

Flight SetOut(World& world, Flight flight) {
    flight.Id = ++world.Fleets.LastFlight;
    Join(world, flight);
    world.Social.See(flight.OwnerId, flight.Start);
    return world.Fleets.Flights.emplace_back(std::move(flight));
}

Flight Launch(Voyage& voyage, const Json& wanted) {
    World& world = voyage.In;
    const Json options = wanted.value("options", Json::object());
    Flight flight{.OwnerId = world.Player.Id(),
        .Mission = voyage.Mission,
        .From = voyage.From.Where(),
        .To = voyage.To,
        .Ships = voyage.Ships,
        .Cargo = voyage.Cargo,
        .UnionId = voyage.UnionId,
        .FleesWithDefender = options.value("retreatAfterDefenderRetreat", false)};
    std::erase_if(flight.Ships, [](const auto& ship) { return ship.second == 0; });
    std::erase_if(flight.Cargo, [](const auto& load) { return load.second < 1; });
    const Json priorities = wanted.value("lootPriority", options.value("lootPriority", Json::array()));
    std::ranges::stable_sort(flight.LootFirst, {}, [&](const std::string& resource) {
        const auto found =
            std::ranges::find_if(priorities, [&](const Json& each) { return each.at("resource") == resource; });
        return found == priorities.end() ? std::numeric_limits<int>::max() : found->at("priority").get<int>();
    });
    flight.Schedule(world.Planets.Now, voyage.Way(), voyage.Stay());
    Take(voyage.From.Has, voyage.Ships);
    for (const auto& [resource, amount] : flight.Cargo) {
        voyage.From.Stock[resource] -= amount;
    }
    voyage.From.Stock["deuterium"] -= static_cast<double>(voyage.Fuel());
    if (MissionOf(voyage.Mission).IsHostile && voyage.Mission != kEspionage) {
        world.Plans.Attacks.emplace(voyage.To, world.Planets.Now);
    }
    return SetOut(world, std::move(flight));
}

}  // namespace zorna::practice
