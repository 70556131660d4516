#include <algorithm>
#include <cstdlib>

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/Perks.h"
#include "practice/game/fleets/FleetRecords.h"
#include "practice/game/fleets/Sending.h"
#include "practice/game/fleets/Ships.h"
#include "practice/game/galaxy/Faces.h"
#include "practice/game/galaxy/Ground.h"
#include "practice/game/lifeforms/Gifts.h"

namespace zorna::practice {
namespace {

Place PlaceIn(const Request& request) {
    const auto& at = request.Captures;
    return {std::stoll(at[0]), std::stoll(at[1]), at.size() > 2 ? std::stoll(at[2]) : 1};
}

/// The freight of other players among themselves. They fly by a timetable, so that each scan shows the same ones a
/// little farther on.
std::vector<Flight> Traffic(World& world, const Spot& to) {
    std::vector<Flight> flights;
    const std::int64_t seed = to.At.System * 100 + to.At.Position;
    const std::int64_t owner = world.Galaxy.Sites.at(to).OwnerId;
    const auto home = std::ranges::find_if(world.Galaxy.Sites, [&](const auto& each) {
        return each.first.At.Galaxy == to.At.Galaxy && each.first.At.System >= to.At.System && each.first.At != to.At;
    });
    for (std::int64_t i = 0; i < seed % 4 && home != world.Galaxy.Sites.end(); ++i) {
        Flight flight{.Id = 9000000 + seed * 10 + i,
            .OwnerId = home->second.OwnerId,
            .Mission = home->second.OwnerId == owner ? kDeployment : kTransport,
            .From = home->first,
            .To = to,
            .Ships = {{202, 10 + seed % 90}, {204, 40 * i}}};
        // Each sets out again as soon as it has arrived.
        const auto way = WayOf(world, flight);
        const std::chrono::seconds late(seed * 37 + i * 611);
        flight.Schedule(Moment((world.Now().time_since_epoch() - late) / way * way + late), way);
        flights.push_back(std::move(flight));
    }
    return flights;
}

Json Seen(World& world, const Flight& flight) {
    Json leg = PresentLegOf(world, flight);
    const auto& [from, to] =
        flight.Now == Leg::Return ? std::tie(flight.To, flight.From) : std::tie(flight.From, flight.To);
    leg["sourceSpaceObject"] = FaceOf(world, from);
    leg["fleetSpeed"] = SpeedOf(world, flight);
    std::string side = SideOf(world, flight);
    side.front() = static_cast<char>(std::toupper(side.front()));
    return {{"timestamp", UnixTime(flight.NextStop())}, {"operation", side}, {"missionId", flight.Mission},
        {"totalUnitCount", SumOf(flight.Ships)}, {"fleets", {leg}}, {"spaceObject", FaceOf(world, to)}};
}

/// Shows the fleets from and to the planets in sight; moons hide theirs.
Answer Scan(World& world, const std::function<bool(const Spot&)>& isInSight) {
    Json seen = Json::array();
    std::vector<Flight> flights = world.Fleets.Flights;
    for (const auto& [spot, site] : world.Galaxy.Sites) {
        if (isInSight(spot)) {
            const std::vector<Flight> traffic = Traffic(world, spot);
            flights.insert(flights.end(), traffic.begin(), traffic.end());
        }
    }
    std::ranges::sort(flights, {}, &Flight::NextStop);
    for (const Flight& flight : flights) {
        if (isInSight(flight.To) || isInSight(flight.From)) {
            seen.push_back(Seen(world, flight));
        }
    }
    return {200, seen};
}

const char* ObstacleToScan(const World& world, const Place& at) {
    const Planet& moon = world.CurrentPlanet();
    const Place here = moon.Where().At;
    const std::int64_t level = moon.Level(kPhalanx);
    const Planet* below = world.Planets.FindAt({here});
    const double people = below ? GiftsOf(world, *below, "phalanxRangeBonusPercentage") : 1;
    return level < 1                  ? "TECHNOLOGY_REQUIRED"
           : here.Galaxy != at.Galaxy ? "PHALANX_GALAXY_NOT_SAME"
           : static_cast<double>(std::abs(here.System - at.System)) > people * static_cast<double>(level * level - 1)
               ? "PHALANX_OUT_OF_RANGE"
               : nullptr;
}

void PayForScan(World& world, const char* obstacle) {
    constexpr double kPrice = 5000;
    double& deuterium = world.CurrentPlanet().Stock["deuterium"];
    if (!obstacle && deuterium < kPrice) {
        obstacle = "MISSING_RESOURCES";
    }
    if (obstacle) {
        throw Refusal{409, {obstacle}, {{"missingResources", {{{"name", "deuterium"}}}}}};
    }
    deuterium -= kPrice;
}

Answer PostPlanetScan(const Request& request, World& world) {
    const Spot spot{PlaceIn(request), request.Captures[3]};
    const Neighbour* owner = OwnerAt(world, spot);
    if (!owner && !world.Planets.FindAt(spot)) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "SpaceObject"}}};
    }
    PayForScan(world, !owner               ? "PHALANX_SELF_NOT_POSSIBLE"
                      : owner->Is("admin") ? "TARGET_PLAYER_IS_ADMIN"
                                           : ObstacleToScan(world, spot.At));
    return Scan(world, [&](const Spot& each) { return each == spot; });
}

Answer PostSystemScan(const Request& request, World& world) {
    const Place at = PlaceIn(request);
    PayForScan(
        world, IsInAllianceOf(world, kWarriors) ? ObstacleToScan(world, at) : "PHALANX_GALAXY_BOOSTER_NOT_ACTIVE");
    return Scan(world, [&](const Spot& each) {
        return each.At.Galaxy == at.Galaxy && each.At.System == at.System && each.Type == "planet";
    });
}

Answer GetMissileAttack(const Request& request, World& world) {
    const Place at = PlaceIn(request);
    const Planet& planet = world.CurrentPlanet();
    const Place here = planet.Where().At;
    const Neighbour* owner = OwnerAt(world, {at});
    if (!owner) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "SpaceObject"}}};
    }
    const char* obstacle =
        planet.Level(kSilo) < 1         ? "TECHNOLOGY_REQUIRED"
        : world.Fleets.AreShipsOccupied ? "FLEET_OCCUPIED"
        : owner->Is("admin")            ? "TARGET_PLAYER_IS_ADMIN"
        : here.Galaxy != at.Galaxy || std::abs(here.System - at.System) > MissileRange(world)
            ? "MISSILE_TARGET_OUT_OF_RANGE"
            : nullptr;
    if (obstacle) {
        throw Refusal{409, {obstacle}};
    }
    return {200, {{"flightDuration", MissileWay(world, at).count()}}};
}

}  // namespace

std::vector<Endpoint> ScanEndpoints() {
    return {
        {"POST", "galaxy/{}/system/{}/position/{}/spaceObject/{}/phalanx", PostPlanetScan},
        {"POST", "galaxy/{}/system/{}/phalanx", PostSystemScan},
        {"GET", "galaxy/{}/system/{}/position/{}/spaceObject/{}/missileAttack", GetMissileAttack},
    };
}

}  // namespace zorna::practice
