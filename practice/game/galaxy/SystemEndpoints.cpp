#include <algorithm>
#include <cmath>

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/Perks.h"
#include "practice/game/fleets/SendRules.h"
#include "practice/game/fleets/Sending.h"
#include "practice/game/fleets/Ships.h"
#include "practice/game/galaxy/Faces.h"
#include "practice/game/galaxy/Ground.h"
#include "practice/game/galaxy/Relocations.h"
#include "practice/game/social/Presence.h"
#include "practice/game/staticdata/Resources.h"

namespace zorna::practice {
namespace {

Json Reason(const char* reason) { return {{"reason", reason}}; }

/// An action and what is in its way.
Json SlotAction(const char* type, const char* obstacle = nullptr) {
    return {{"type", type}, {"notPossibleReasons", obstacle ? Json::array({Reason(obstacle)}) : Json::array()}};
}

Json WithCosts(Json action, const Amounts& price, const Amounts& stock) {
    for (const Resource& resource : AllResources()) {
        if (const auto cost = price.find(resource.Type); cost != price.end()) {
            const auto there = stock.find(resource.Type);
            const double missing = cost->second - (there == stock.end() ? 0 : there->second);
            action["costs"].push_back({{"resource", resource.Type}, {"amount", cost->second},
                {"missing", std::ceil(std::max(missing, 0.0))}});
        }
    }
    return action;
}

Json ActionsAt(const World& world, const Place& at, bool isFree) {
    if (at.Position == kDeepSpace) {
        return Json::array({SlotAction("Expedition")});
    }
    const Planet& planet = world.CurrentPlanet();
    const DiscoveryObstacle* discovery = ObstacleToDiscovery(world, at);
    Json actions = Json::array(
        {WithCosts(SlotAction("Discover", discovery ? discovery->Reason : nullptr), PriceOfDiscovery(), planet.Stock)});
    if (isFree) {
        const bool isTooExtreme = world.Planets.Level(planet, kAstrophysics) < AstrophysicsToSettle(at);
        actions.push_back(SlotAction("Colonize",
            world.Galaxy.Reserved.contains(at) ? "positionAlreadyReserved"
            : isTooExtreme                     ? "astrophysicsLevelLow"
            : planet.Level(kColonyShip) < 1    ? "noColonyShip"
                                               : nullptr));
        const RelocationObstacle* relocation = ObstacleToRelocation(world, planet, at);
        actions.push_back(WithCosts(SlotAction("RelocatePlanet", relocation ? relocation->Reason : nullptr),
            {{"darkMatter", PriceOfRelocation(world)}},
            {{"darkMatter", static_cast<double>(world.Player.DarkMatter())}}));
    }
    return actions;
}

Json ActivityOf(const World& world, const Spot& spot, std::int64_t owner) {
    const std::int64_t idle = IdleAt(world, spot, owner).count();
    return {{"displayType", idle == 0 ? "Star" : idle < 60 ? "IdleTime" : "None"}, {"idleTime", idle < 60 ? idle : 0}};
}

Json MissionsTo(World& world, const Spot& spot) {
    // The missions are those that would be possible if every ship flew along.
    const Voyage voyage{.In = world,
        .From = world.CurrentPlanet(),
        .To = spot,
        .Ships = {{202, 1}, {208, 1}, {209, 1}, {210, 1}, {214, 1}}};
    Json missions = Json::array();
    for (const int mission : MissionsFor(voyage)) {
        missions.push_back({{"missionId", mission}});
    }
    return missions;
}

Json DebrisAt(World& world, const Place& at, const Amounts& amounts) {
    const int gatherer = at.Position == kDeepSpace ? 219 : 209;
    Json debris = FaceOf(world, {at, "debris"});
    debris["id"] = ((at.Galaxy * 1000 + at.System) * 100 + at.Position) * 10 + 2;
    debris["resources"] = ToJson(amounts);
    debris["requiredShips"] = {{{"technologyId", gatherer}, {"amount", ShipsToCarry(world, amounts, gatherer)}}};
    debris["availableMissions"] = MissionsTo(world, {at, "debris"});
    return debris;
}

Json OccupierOf(const World& world, std::int64_t id) {
    Json occupier = FaceOf(world, id);
    occupier["type"] = occupier.at("type") == "npc" ? "Npc" : "Player";
    occupier["highscorePosition"] = occupier.at("highscore").at("position");
    occupier["actions"] = ActionsOn(world, id);
    occupier.erase("highscore");
    return occupier;
}

Json PositionOf(World& world, const Place& at) {
    Json objects = Json::array();
    std::int64_t occupier = 0;
    for (const char* type : {"planet", "moon"}) {
        const Spot spot{at, type};
        const auto ground = GroundAt(world, spot);
        if (!ground) {
            continue;
        }
        occupier = ground->OwnerId;
        objects.push_back(FaceOf(world, spot));
        objects.back().update(
            {{"availableMissions", MissionsTo(world, spot)}, {"activity", ActivityOf(world, spot, occupier)}});
        if (spot.Type == "moon" && world.Settings.Record.at("galaxy").value("showOldMoonIconInGalaxy", false)) {
            objects.back()["imageInformation"] = "moon-1";
        }
    }
    if (const auto debris = world.Galaxy.Debris.find(at); debris != world.Galaxy.Debris.end()) {
        objects.push_back(DebrisAt(world, at, debris->second));
    }
    Json position{{"position", at.Position}, {"type", at.Position == kDeepSpace ? "InfiniteSpace" : "Regular"},
        {"actions", ActionsAt(world, at, occupier == 0)}, {"spaceObjects", objects}};
    if (occupier) {
        position["occupier"] = OccupierOf(world, occupier);
    }
    for (const Planet& planet : world.Planets.All) {
        if (!planet.Relocation.is_null() && planet.Relocation.value("targetCoordinates", Place()) == at) {
            position["relocation"] = planet.Relocation;
        }
    }
    return position;
}

Json SystemObstacles(const World& world, const Place& system) {
    Json reasons{{"phalanxSystem", Json::array()}, {"spySystem", Json::array()}, {"discoverSystem", Json::array()}};
    for (const char* action : {"phalanxSystem", "spySystem"}) {
        if (!IsInAllianceOf(world, kWarriors)) {
            reasons[action].push_back({{"reason", "AllianceClassRequired"}, {"allianceClass", kWarriors}});
        }
    }
    if (world.CurrentPlanet().Level(kPhalanx) < 1) {
        reasons["phalanxSystem"].push_back(Reason("NoSensorPhalanx"));
    }
    const DiscoveryObstacle* first = nullptr;
    for (std::int64_t position = 1; position < kDeepSpace; ++position) {
        const DiscoveryObstacle* obstacle = ObstacleToDiscovery(world, {system.Galaxy, system.System, position});
        if (!obstacle) {
            return reasons;
        }
        first = first ? first : obstacle;
    }
    std::string name = first->Reason;
    name.front() = static_cast<char>(std::toupper(name.front()));
    Json resources = Json::array();
    for (const char* resource : {"metal", "crystal", "deuterium"}) {
        resources.push_back({{"resource", resource}});
    }
    reasons["discoverSystem"].push_back({{"reason", name}, {"resources", resources}});
    return reasons;
}

Answer PostSystem(const Request& request, World& world) {
    const Json& limits = world.StaticData.Settings.at("galaxy");
    Place at{std::stoll(request.Captures[0]), std::stoll(request.Captures[1]), 1};
    if (at.Galaxy < 1 || at.Galaxy > limits.at("maxGalaxy") || at.System < 1 || at.System > limits.at("maxSystem")) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "System"}}};
    }
    Json positions = Json::array();
    for (; at.Position <= kDeepSpace; ++at.Position) {
        positions.push_back(PositionOf(world, at));
    }
    return {200, {{"version", "2.0.0"}, {"actions", {"PhalanxSystem", "SpySystem", "DiscoverSystem"}},
                     {"notPossibleReasons", SystemObstacles(world, at)}, {"positions", positions}}};
}

}  // namespace

std::vector<Endpoint> SystemViewEndpoints() { return {{"POST", "galaxy/{}/system/{}", PostSystem}}; }

}  // namespace zorna::practice
