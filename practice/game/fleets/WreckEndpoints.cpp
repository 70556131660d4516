/*
 * Takes lost ships from wreck field to repair order and back to a planet. WreckFieldOf builds the
 * field, PostRepair turns it into an order, and TendWrecks works out by the clock how many ships
 * are ready. Claim hands these out, either on request or by itself once the time for claiming is
 * over. Field and order are JSON members of the planet, and null means that there is none.
 */
#include <algorithm>

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/Standings.h"
#include "practice/game/fleets/Wrecks.h"
#include "practice/game/planets/Orders.h"
#include "practice/game/planets/Records.h"

namespace zorna::practice {
namespace {

using namespace std::chrono_literals;

/// The planet in whose dock wrecks are repaired. A moon uses that of its planet.
Planet& DockOf(World& world) {
    // Looks for the planet at the same coordinates, so the dock is found from a moon as well.
    Planet* planet = world.Planets.FindAt({world.CurrentPlanet().Where().At, "planet"});
    if (!planet || planet->Level(kRepairDock) < 1) {
        throw Refusal{409, {"TECHNOLOGY_REQUIRED"}, {{"technologyId", kRepairDock}}};
    }
    // Only the front of the queue blocks the dock; an upgrade further back does not.
    const auto building = planet->Queues.find("construction");
    if (building != planet->Queues.end() && !building->second.empty() &&
        building->second.front().Technology == kRepairDock) {
        throw Refusal{409, {"TECHNOLOGY_IS_BUSY"}};
    }
    if (world.Fleets.AreShipsOccupied) {
        throw Refusal{409, {"FLEET_OCCUPIED"}};
    }
    return *planet;
}

Json& Existing(Json& record, const char* type) {
    if (record.is_null()) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", type}}};
    }
    return record;
}

Answer PostRepair(const Request&, World& world) {
    Planet& planet = world.CurrentPlanet();
    // A reference into the planet, so setting it to null below removes the field itself.
    Json& wrecks = Existing(planet.WreckField, "wreckfield");
    // Called for its refusals alone. The order is kept at the current place, which may be the
    // moon.
    DockOf(world);
    const Moment now = world.Planets.Now;
    // The speed of the world shortens the repair, but at least one second remains. TendWrecks
    // divides by this span, so it must not be zero.
    const auto takes = std::chrono::seconds(std::max<std::int64_t>(
        static_cast<std::int64_t>(wrecks.at("repairTime").get<double>() / world.Planets.Speed), 1));
    // Claiming opens after a tenth of the repair: with 1000 seconds, after 100. After 72 hours the
    // ships are handed out without a request. TendWrecks fills in the actions and the amounts that
    // are ready.
    planet.RepairOrder = {
        {"actions", Json::array()},
        {"timeToClaim",
            {{"minimumClaimEndTime", UnixTime(now + takes / 10)}, {"automaticClaimEndTime", UnixTime(now + 72h)}}},
        {"remainingRepairEndTime", UnixTime(now + takes)},
        {"repairStartTime", UnixTime(now)},
        {"technologies", Json::array()},
    };
    for (const Json& wreck : wrecks.at("technologies")) {
        planet.RepairOrder["technologies"].push_back({{"technologyId", wreck.at("technologyId")},
            {"amountReadyToClaim", 0}, {"amount", wreck.at("amount")}, {"claimed", 0}});
    }
    // Has to follow the loop, which still reads the ships from this field.
    wrecks = nullptr;
    return {201};
}

Answer DeleteWrecks(const Request&, World& world) {
    Existing(world.CurrentPlanet().WreckField, "wreckfield") = nullptr;
    return {204};
}

/// Gives the ships that are ready to the planet. When none are left, the order ends.
std::int64_t Claim(World& world, Planet& planet) {
    Units claimed;
    bool isDone = true;
    // Moves what is ready from amount to claimed. Their sum stays the same, and TendWrecks relies
    // on it as the number of ships in the order.
    for (Json& ship : planet.RepairOrder.at("technologies")) {
        const auto ready = ship.at("amountReadyToClaim").get<std::int64_t>();
        planet.Has[ship.at("technologyId")] += ready;
        ship["amountReadyToClaim"] = 0;
        ship["amount"] = ship.at("amount").get<std::int64_t>() - ready;
        ship["claimed"] = ship.at("claimed").get<std::int64_t>() + ready;
        isDone = isDone && ship.at("amount") == 0;
        claimed[ship.at("technologyId")] += ready;
    }
    // Waits until the loop is over, because its references point into the order that is dropped
    // here.
    if (isDone) {
        planet.RepairOrder = nullptr;
    }
    CountAsRepaired(world, world.Player.Id(), claimed);
    return SumOf(claimed);
}

Answer PostClaim(const Request& request, World& world) {
    Planet& planet = world.CurrentPlanet();
    const Json& order = Existing(planet.RepairOrder, "repairOrder");
    DockOf(world);
    // TendWrecks leaves the actions empty while nothing can be claimed, so this list decides and
    // the times are not checked again.
    if (order.at("actions").empty()) {
        throw Refusal{409, {"TECHNOLOGY_IS_BUSY"}};
    }
    Claim(world, planet);
    return AfterChange(world, request, 200);
}

}  // namespace

// Level 10 gives 30 + 15 = 45 percent.
double RepairableAt(std::int64_t level) { return 30 + 1.5 * static_cast<double>(level); }

Units WrecksOf(const Units& lost, double percentage) {
    Units wrecks;
    for (const auto& [id, amount] : lost) {
        // Rounds down, so small losses can leave nothing: 3 ships at 30 percent are 0.9 and make
        // no entry.
        const auto left = static_cast<std::int64_t>(static_cast<double>(amount) * percentage / 100);
        if (TechnologyOf(id).Type == "ship" && left > 0) {
            wrecks[id] = left;
        }
    }
    return wrecks;
}

// A type takes 1800 seconds plus 47 for each ship, at most 12 hours: 100 ships take 6500 seconds,
// and from 881 ships on the limit holds. The field as a whole takes as long as its slowest type,
// not the sum of all.
Json WreckFieldOf(const Units& ships, Moment now) {
    constexpr std::int64_t kEach = 47;
    constexpr std::int64_t kLongest = 12 * 3600;
    Json technologies = Json::array();
    std::int64_t longest = 0;
    for (const auto& [id, amount] : ships) {
        const std::int64_t takes = std::min(1800 + kEach * amount, kLongest);
        longest = std::max(longest, takes);
        technologies.push_back({{"technologyId", id}, {"repairDuration", takes}, {"amount", amount}});
    }
    return {{"actions", {"Repair", "Destroy"}}, {"repairTime", longest}, {"endTime", UnixTime(now + 47h)},
        {"technologies", technologies}};
}

const Units& LastLosses() {
    static const Units ships{{204, 116}, {206, 37}, {207, 10}};
    return ships;
}

std::int64_t TendWrecks(World& world, Planet& planet) {
    const Moment now = world.Now();
    if (!planet.WreckField.is_null() && planet.WreckField.at("endTime") <= UnixTime(now)) {
        planet.WreckField = nullptr;
    }
    if (planet.RepairOrder.is_null()) {
        return 0;
    }
    Json& order = planet.RepairOrder;
    const std::int64_t start = order.at("repairStartTime");
    const std::int64_t end = order.at("remainingRepairEndTime");
    // The part of the repair time that has passed. It exceeds 1 once the repair is over, so it is
    // clamped below.
    const double share = static_cast<double>(UnixTime(now) - start) / static_cast<double>(end - start);
    bool isAnyReady = false;
    for (Json& ship : order.at("technologies")) {
        const double all = ship.at("amount").get<double>() + ship.at("claimed").get<double>();
        // What is finished by now, less what was handed out before. Of 10 ships with 4 claimed, a
        // share of 0.75 finishes 7, so 3 are ready.
        const auto ready =
            static_cast<std::int64_t>(all * std::clamp(share, 0.0, 1.0)) - ship.at("claimed").get<std::int64_t>();
        ship["amountReadyToClaim"] = ready;
        isAnyReady = isAnyReady || ready > 0;
    }
    const Json& times = order.at("timeToClaim");
    // Needs both a finished ship and the end of the minimum wait.
    const bool canClaim = isAnyReady && times.at("minimumClaimEndTime") <= UnixTime(now);
    order["actions"] = canClaim ? Json::array({"Claim"}) : Json::array();
    // Comes after the loop because Claim hands out just what the loop has marked as ready.
    return times.at("automaticClaimEndTime") <= UnixTime(now) ? Claim(world, planet) : 0;
}

std::vector<Endpoint> WreckEndpoints() {
    return {
        {"POST", "player/me/spaceObject/current/wreckfield/repair", PostRepair},
        {"DELETE", "player/me/spaceObject/current/wreckfield", DeleteWrecks},
        {"POST", "player/me/spaceObject/current/technology/{}/repairedTechnologies/claim", PostClaim},
    };
}

}  // namespace zorna::practice
