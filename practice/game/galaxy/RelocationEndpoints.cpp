#include <algorithm>

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/galaxy/Ground.h"
#include "practice/game/galaxy/Relocations.h"
#include "practice/game/mail/Reports.h"

namespace zorna::practice {
namespace {

constexpr std::chrono::hours kWait(24);

Json& FreeMoves(World& world) { return world.Settings.Record["player"]["planetMovesFree"]; }

std::chrono::seconds Quickened(const World& world) {
    return std::chrono::seconds(std::max<std::int64_t>(
        static_cast<std::int64_t>(std::chrono::seconds(kWait).count() / world.Planets.Speed), 2));
}

const Queue* BusyQueue(const Planet& planet, const char* name) {
    const auto queue = planet.Queues.find(name);
    return queue != planet.Queues.end() && !queue->second.empty() ? &queue->second : nullptr;
}

/// Adds what keeps a planet from moving, on the planet or on the moon that moves with it.
void AddReasons(const World& world, const Planet& planet, Json& reasons) {
    const std::string sibling = planet.IsMoon() ? "SIBLING_" : "";
    const auto add = [&](const std::string& reason, Json details = Json::object()) {
        details["reason"] = reason;
        if (planet.IsMoon()) {
            details["siblingSpaceObjectType"] = "moon";
        }
        reasons.push_back(std::move(details));
    };
    if (const Queue* building = BusyQueue(planet, "construction")) {
        add(sibling + "CONSTRUCTION_IN_PROGRESS", {{"technologyId", building->front().Technology}});
    }
    if (BusyQueue(planet, "production")) {
        add(sibling + "BUILDING_IS_BUSY");
    }
    const auto& research = world.Planets.Research;
    if (const auto order = std::ranges::find(research, planet.Id, &Order::PlanetId); order != research.end()) {
        add("TECHNOLOGY_BUILD_LIST_ACTION_IN_PROGRESS", {{"technologyId", order->Technology}});
    }
    if (const Spot spot = planet.Where(); HasFlights(world, &spot)) {
        add(sibling + "ACTIVE_FLEETS");
    }
}

bool IsOnVacation(const World& world) { return world.Settings.Record.at("vacation").at("enabled"); }

Json ReasonsAgainst(World& world, const Planet& planet) {
    Json reasons = Json::array();
    for (const Planet& each : world.Planets.All) {
        if (each.Where().At == planet.Where().At) {
            AddReasons(world, each, reasons);
        }
    }
    if (IsOnVacation(world)) {
        reasons.push_back({{"reason", "VACATION_MODE"}});
    }
    if (GroundAt(world, {planet.Relocation.at("targetCoordinates")})) {
        reasons.push_back({{"reason", "POSITION_INHABITED"}});
    }
    return reasons;
}

void TellOfMove(World& world, const char* type, const Planet& planet, const char* reason) {
    Tell(world, world.Player.Id(),
        {{"type", type}, {"spaceObject", ReportedPlace(world, planet.Where())}, {"oldCoordinates", planet.Where().At},
            {"newCoordinates", planet.Relocation.at("targetCoordinates")}, {"localizedReason", reason}});
}

void Move(World& world, const Place& from, const Place& to) {
    for (Planet& planet : world.Planets.All) {
        if (planet.Where().At == from) {
            planet.Record.update({{"coordinates", to}, {"temperature", TemperatureAt(to)}});
        }
    }
}

Answer PostRelocation(const Request& request, World& world) {
    Planet& planet = world.CurrentPlanet();
    const Place to = request.Content().at("targetCoordinates");
    if (const RelocationObstacle* obstacle = ObstacleToRelocation(world, planet, to)) {
        throw Refusal{409, {obstacle->ErrorType}};
    }
    planet.MovePrice = PriceOfRelocation(world);
    world.Player.PayDarkMatter(planet.MovePrice);
    FreeMoves(world) = std::max(FreeMoves(world).get<int>() - 1, 0);
    planet.Relocation = {{"state", "pending"}, {"executionTime", UnixTime(world.Planets.Now + Quickened(world))},
        {"targetCoordinates", to}, {"executionBlockingReasons", Json::array()}, {"spaceObjectId", planet.Id}};
    TendRelocations(world);
    return {201};
}

Answer DeleteRelocation(const Request& request, World& world) {
    Planet& planet = world.Planets.Find(std::stoll(request.Captures[0]));
    if (planet.Relocation.is_null() || planet.Relocation.at("state") != "pending") {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "relocation"}}};
    }
    planet.Relocation = nullptr;
    world.Player.FindDarkMatter(planet.MovePrice);
    FreeMoves(world) = FreeMoves(world).get<int>() + (planet.MovePrice == 0 ? 1 : 0);
    return {204};
}

}  // namespace

const RelocationObstacle* ObstacleToRelocation(const World& world, const Planet& planet, const Place& to) {
    static const RelocationObstacle kMoon{"requirementsNotMet", "NOT_POSSIBLE_NOT_PLANET"};
    static const RelocationObstacle kSame{"requirementsNotMet", "TARGET_COORDINATES_SAME_AS_SOURCE"};
    static const RelocationObstacle kMoving{"requirementsNotMet", "RELOCATION_IN_PROGRESS"};
    static const RelocationObstacle kCooling{"cooldown", "RELOCATION_COOLDOWN_ACTIVE"};
    static const RelocationObstacle kInhabited{"requirementsNotMet", "POSITION_INHABITED"};
    static const RelocationObstacle kReserved{"positionAlreadyReserved", "POSITION_RESERVED"};
    static const RelocationObstacle kAttacked{"requirementsNotMet", "MOON_ATTACK_MERCENARIES_ACTIVE"};
    static const RelocationObstacle kPoor{"notEnoughResources", "MISSING_RESOURCES"};
    const Place here = planet.Where().At;
    const bool isInhabited =
        world.Galaxy.Sites.contains({to}) || std::ranges::count(world.Planets.All, Spot{to}, &Planet::Where);
    const bool isMoving = !planet.Relocation.is_null() && planet.Relocation.at("state") == "pending";
    return planet.IsMoon()                        ? &kMoon
           : here == to                           ? &kSame
           : isMoving                             ? &kMoving
           : !planet.Relocation.is_null()         ? &kCooling
           : isInhabited                          ? &kInhabited
           : world.Galaxy.Reserved.contains(to)   ? &kReserved
           : IsUnderAttack(world, {here, "moon"}) ? &kAttacked
           : PriceOfRelocation(world) > world.Player.DarkMatter()
               ? &kPoor
               : nullptr;
}

std::int64_t PriceOfRelocation(const World& world) {
    constexpr std::int64_t kPrice = 2400;
    return world.Settings.Record.at("player").at("planetMovesFree") > 0 ? 0 : kPrice;
}

void TendRelocations(World& world) {
    const std::int64_t now = UnixTime(world.Planets.Now);
    for (Planet& planet : world.Planets.All) {
        Json& relocation = planet.Relocation;
        if (relocation.is_null()) {
            continue;
        }
        if (relocation.at("state") == "cooldown") {
            relocation = relocation.at("endTime") <= now ? Json() : relocation;
            continue;
        }
        relocation["executionBlockingReasons"] = ReasonsAgainst(world, planet);
        if (relocation.at("executionTime") > now) {
            continue;
        }
        if (IsOnVacation(world)) {
            relocation["executionTime"] = UnixTime(world.Planets.Now + Quickened(world));
        } else if (relocation.at("executionBlockingReasons").empty()) {
            TellOfMove(world, "planetMoveSuccess", planet, "");
            Move(world, planet.Where().At, relocation.at("targetCoordinates"));
            relocation = {{"state", "cooldown"}, {"endTime", UnixTime(world.Planets.Now + Quickened(world))},
                {"spaceObjectId", planet.Id}};
        } else {
            TellOfMove(world, "planetMoveError", planet, "Something was still going on there.");
            relocation = nullptr;
        }
    }
}

std::vector<Endpoint> RelocationEndpoints() {
    return {
        {"POST", "player/me/spaceObject/current/relocation", PostRelocation},
        {"DELETE", "player/me/spaceObject/{}/relocation", DeleteRelocation},
    };
}

}  // namespace zorna::practice
