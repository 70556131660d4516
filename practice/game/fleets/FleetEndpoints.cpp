#include <algorithm>

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/fleets/Assaults.h"
#include "practice/game/fleets/FleetRecords.h"
#include "practice/game/fleets/SendRules.h"
#include "practice/game/fleets/Sending.h"
#include "practice/game/galaxy/Ground.h"

namespace zorna::practice {
namespace {

Answer GetFleetOperations(const Request&, World& world) { return {200, OperationsOf(world)}; }

Json SpeedsFor(const Voyage& voyage) {
    Json speeds = Json::array();
    for (int speed = 10; speed <= 100; speed += 10) {
        Voyage each = voyage;
        each.Speed = speed;
        Json fuel = Json::array();
        for (const int stay : voyage.HoursOffered()) {
            each.Hours = stay;
            fuel.push_back({{"holdingTime", stay}, {"amount", each.Fuel()}});
        }
        speeds.push_back({{"speed", speed}, {"flightDuration", each.Way().count()}, {"fuelConsumptions", fuel}});
    }
    return speeds;
}

Json TargetOf(const Voyage& voyage) {
    Json target{{"type", voyage.To.Type}, {"name", ""}};
    const auto ground = GroundAt(voyage.In, voyage.To);
    if (ground) {
        target["name"] = ground->Name;
        const Neighbour* owner = voyage.In.Galaxy.FindPlayer(ground->OwnerId);
        target["owner"] = {{"id", ground->OwnerId}, {"name", NameOf(voyage.In, ground->OwnerId)},
            {"type", owner ? owner->Type : "player"}, {"rankId", owner ? owner->Rank : "unknown"},
            {"status", owner ? Json(owner->Status) : Json::array()}};
        if (owner && owner->AllianceId) {
            target["owner"]["alliance"] = {{"id", owner->AllianceId}};
        }
    }
    return target;
}

Answer PostCheckTarget(const Request& request, World& world) {
    const Json content = request.Content();
    const auto& at = request.Captures;
    Voyage voyage{.In = world,
        .From = world.CurrentPlanet(),
        .To = {{std::stoll(at[0]), std::stoll(at[1]), std::stoll(at[2])}, at[3]},
        .Ships = UnitsIn(content.at("ships"))};
    if (const Json wanted = content.at("options").value("unionId", Json()); wanted.is_number()) {
        voyage.UnionId = wanted;
    }
    RequireTarget(voyage);
    Json missions = Json::array();
    const bool isWarned = world.Settings.Record.at("warning").at("outlawWarning");
    for (const int mission : MissionsFor(voyage)) {
        voyage.Mission = mission;
        const Neighbour* owner = OwnerAt(world, voyage.To);
        missions.push_back({{"missionId", mission}, {"speeds", SpeedsFor(voyage)},
            {"showOutlawWarning", isWarned && MissionOf(mission).IsHostile && owner && owner->Is("strong")}});
    }
    return {200, {{"availableMissions", missions}, {"target", TargetOf(voyage)},
                     {"briefing", {{"distance", voyage.Distance()}, {"cargoCapacity", voyage.CargoCapacity()},
                                      {"fuelCapacity", voyage.FuelCapacity()}, {"maxSpeed", voyage.MaxSpeed()},
                                      {"bashingLimitReached", IsBashingLimitReached(world, voyage.To)}}}}};
}

Answer PostFleets(const Request& request, World& world) {
    if (world.Settings.Record.at("vacation").at("enabled")) {
        throw Refusal{403, {"VACATION_MODE"}};
    }
    const Json wanted = request.Content();
    Json fleets = Json::array();
    for (const Flight& flight : Send(world, wanted)) {
        fleets.push_back({{"target", {{"coordinates", flight.To.At}, {"spaceObjectType", flight.To.Type}}},
            {"ships", ToJson(flight.Ships)}});
    }
    std::string name = wanted.at("mode");
    name.front() = static_cast<char>(std::toupper(name.front()));
    return {201, {{"mode", name}, {"fleets", fleets}}};
}

Answer PostRecall(const Request& request, World& world) {
    auto& flights = world.Fleets.Flights;
    const auto flight = std::ranges::find(flights, std::stoll(request.Captures[0]), &Flight::Id);
    if (flight == flights.end()) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "fleetUnion"}}};
    }
    if (flight->OwnerId != world.Player.Id()) {
        throw Refusal{403, {"RESOURCE_NOT_OWNED"}, {{"resourceType", "fleetUnion"}}};
    }
    if (flight->Now == Leg::Return || flight->Mission == kMissiles) {
        throw Refusal{409, {"FLEET_NOT_RECALLABLE"}};
    }
    TurnBack(world, *flight);
    return {200};
}

Answer GetRetreat(const Request&, World& world) {
    return {200, {{"retreatStates", {{{"state", 0}}, {{"state", 3}}, {{"state", 5}}}},
                     {"fuelConsumption", kRetreatCosts}, {"currentSelectedState", world.Plans.RetreatFrom}}};
}

Answer PatchRetreat(const Request& request, World& world) {
    const int state = request.Content().at("state");
    if (state != 0 && state != 3 && state != 5) {
        throw Refusal{400, {"INPUT_VALIDATION_FAILURE"}};
    }
    world.Plans.RetreatFrom = state;
    return {204};
}

}  // namespace

std::vector<Endpoint> FleetEndpoints() {
    return {
        {"GET", "player/me/fleetOperations", GetFleetOperations},
        {"POST", "galaxy/{}/system/{}/position/{}/spaceObject/{}/checkTarget", PostCheckTarget},
        {"POST", "player/me/fleets", PostFleets},
        {"POST", "player/me/fleet/{}/recall", PostRecall},
        {"GET", "player/me/fleets/tacticalRetreat", GetRetreat},
        {"PATCH", "player/me/fleets/tacticalRetreat", PatchRetreat},
    };
}

}  // namespace zorna::practice
