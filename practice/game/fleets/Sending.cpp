#include "practice/game/fleets/Sending.h"

#include <algorithm>

#include "practice/World.h"
#include "practice/game/Perks.h"
#include "practice/game/Standings.h"
#include "practice/game/fleets/Launch.h"
#include "practice/game/fleets/SendRules.h"
#include "practice/game/galaxy/Ground.h"

namespace zorna::practice {
namespace {

Spot TargetIn(const Json& wanted) {
    const Json& target = wanted.at("target");
    return {target.at("coordinates"), target.at("spaceObjectType")};
}

std::vector<Flight> SendNormally(World& world, const Json& wanted) {
    const Json options = wanted.value("options", Json::object());
    Voyage voyage{.In = world,
        .From = world.CurrentPlanet(),
        .To = TargetIn(wanted),
        .Mission = wanted.value("missionId", 0),
        .Ships = UnitsIn(wanted.value("ships", Json::array())),
        .Cargo = AmountsIn(wanted.value("cargo", Json::array())),
        .Speed = options.value("speed", 100),
        .Hours = options.value("holdingtime", 0),
        .UnionId = options.value("unionId", std::int64_t{0})};
    const auto isNegative = [](const auto& each) { return each.second < 0; };
    if (std::ranges::any_of(voyage.Ships, isNegative) || std::ranges::any_of(voyage.Cargo, isNegative)) {
        throw Refusal{400, {"INPUT_VALIDATION_FAILURE"}};
    }
    RequirePossible(voyage);
    return {Launch(voyage, wanted)};
}

bool CanBeFiredAt(const World& world, const Neighbour& owner, const char*& reason) {
    reason = owner.Is("vacation")       ? "TARGET_PLAYER_VACATION_MODE"
             : owner.Is("admin")        ? "TARGET_PLAYER_IS_ADMIN"
             : owner.Is("noob")         ? "TARGET_PLAYER_NOOB_PROTECTED"
             : world.System.AttackBlock ? "ATTACK_BAN"
                                        : nullptr;
    return reason == nullptr;
}

std::vector<Flight> SendMissiles(World& world, const Json& wanted) {
    Planet& from = world.CurrentPlanet();
    const Spot to = TargetIn(wanted);
    const std::int64_t amount = wanted.at("missileAmount");
    const int primary = wanted.value("primaryMissileTargetId", 0);
    const Neighbour* owner = OwnerAt(world, to);
    if (!owner) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "SpaceObject"}}};
    }
    const char* reason = nullptr;
    if (CanBeFiredAt(world, *owner, reason)) {
        const Place here = from.Where().At;
        const bool isNear = here.Galaxy == to.At.Galaxy && std::abs(here.System - to.At.System) <= MissileRange(world);
        reason = !isNear                                            ? "MISSILE_OUT_OF_RANGE"
                 : primary != 0 && (primary < 401 || primary > 408) ? "MISSILE_INVALID_PRIMARY_TARGET"
                 : amount < 1 || amount > from.Level(kInterplanetary)
                     ? "NOT_ENOUGH_MISSILES"
                     : nullptr;
    }
    if (reason) {
        throw Refusal{409, {reason}};
    }
    Flight flight{.OwnerId = world.Player.Id(),
        .Mission = kMissiles,
        .From = from.Where(),
        .To = to,
        .Ships = {{kInterplanetary, amount}},
        .PrimaryTarget = primary};
    flight.Schedule(world.Planets.Now, MissileWay(world, to.At));
    from.Has[kInterplanetary] -= amount;
    CountAsGiven(world, world.Player.Id(), kInterplanetary, amount, 0);
    return {SetOut(world, std::move(flight))};
}

/// Sends probes to everybody in a system whom the player's settings name.
std::vector<Flight> SpyOnSystem(World& world, const Json& wanted) {
    if (!IsInAllianceOf(world, kWarriors)) {
        throw Refusal{409, {"NO_SPY_SYSTEM_BONUS"}};
    }
    const Json& settings = world.Settings.Record.at("espionageProbeSystem");
    const Place system = TargetIn(wanted).At;
    std::vector<Flight> sent;
    for (const auto& [spot, site] : world.Galaxy.Sites) {
        const Neighbour* owner = world.Galaxy.FindPlayer(site.OwnerId);
        const Json& wantedStatus = settings.at("targetPlayerStatus");
        const bool isWanted =
            spot.At.Galaxy == system.Galaxy && spot.At.System == system.System &&
            std::ranges::count(settings.at("targetSpaceObjectType"), Json(spot.Type)) &&
            (wantedStatus.empty() || std::ranges::any_of(wantedStatus, [&](const Json& status) {
                return owner->Is(status.get<std::string>().c_str());
            }));
        Voyage voyage{.In = world,
            .From = world.CurrentPlanet(),
            .To = spot,
            .Mission = kEspionage,
            .Ships = {{kProbe, settings.at("amount").get<std::int64_t>()}}};
        if (!isWanted || !std::ranges::count(MissionsFor(voyage), static_cast<int>(kEspionage))) {
            continue;
        }
        try {
            RequirePossible(voyage);
        } catch (const Refusal&) {
            if (sent.empty()) {
                throw;
            }
            break;
        }
        sent.push_back(Launch(voyage));
    }
    return sent;
}

Flight StartDiscovery(World& world, const Place& at) {
    Planet& from = world.CurrentPlanet();
    for (const auto& [resource, amount] : PriceOfDiscovery()) {
        from.Stock[resource] -= amount;
    }
    world.Plans.Searched[at] = world.Planets.Now;
    Flight flight{.OwnerId = world.Player.Id(), .Mission = kDiscovery, .From = from.Where(), .To = {at, "planet"}};
    const Voyage way{.In = world, .From = from, .To = flight.To, .Mission = kDiscovery, .Ships = {{kProbe, 1}}};
    flight.Schedule(world.Planets.Now, way.Way() * 4);
    return SetOut(world, std::move(flight));
}

std::vector<Flight> Discover(World& world, const Json& wanted) {
    const Place at = TargetIn(wanted).At;
    if (const auto* obstacle = ObstacleToDiscovery(world, at)) {
        throw Refusal{409, {obstacle->ErrorType}, {{"resources", ToJson(world.CurrentPlanet().Stock)}}};
    }
    return {StartDiscovery(world, at)};
}

/// Searches for lifeforms at as many places of a system as possible. Refuses when there is no such place.
std::vector<Flight> DiscoverSystem(World& world, const Json& wanted) {
    Place at = TargetIn(wanted).At;
    std::vector<Flight> sent;
    const DiscoveryObstacle* first = nullptr;
    for (at.Position = 1; at.Position < kDeepSpace; ++at.Position) {
        if (const auto* obstacle = ObstacleToDiscovery(world, at)) {
            first = first ? first : obstacle;
        } else {
            sent.push_back(StartDiscovery(world, at));
        }
    }
    if (sent.empty()) {
        throw Refusal{409, {first->ErrorType}};
    }
    return sent;
}

}  // namespace

std::vector<Flight> Send(World& world, const Json& wanted) {
    static const std::map<std::string, std::vector<Flight> (*)(World&, const Json&)> modes{
        {"normal", SendNormally},
        {"missileAttack", SendMissiles},
        {"spySystem", SpyOnSystem},
        {"discover", Discover},
        {"discoverSystem", DiscoverSystem},
    };
    const auto mode = modes.find(wanted.at("mode"));
    if (mode == modes.end()) {
        throw Refusal{400, {"INPUT_VALIDATION_FAILURE"}};
    }
    return mode->second(world, wanted);
}

std::chrono::seconds MissileWay(const World& world, const Place& to) {
    const auto systems = std::abs(world.CurrentPlanet().Where().At.System - to.System);
    return std::chrono::seconds(
        std::max<std::int64_t>(static_cast<std::int64_t>((30.0 + 60.0 * systems) / world.Planets.Speed), 1));
}

std::int64_t MissileRange(const World& world) {
    return std::max<std::int64_t>(5 * world.Planets.Level(world.CurrentPlanet(), kImpulseDrive) - 1, 0);
}

const DiscoveryObstacle* ObstacleToDiscovery(const World& world, const Place& at) {
    static const DiscoveryObstacle kLocked{"missionDiscoverNotUnlocked", "MISSION_DISCOVERY_NOT_UNLOCKED"};
    static const DiscoveryObstacle kUnderway{"missionDiscoverAlreadyUnderway", "MISSION_DISCOVER_ALREADY_UNDERWAY"};
    static const DiscoveryObstacle kRecent{"missionDiscoverRecentlyScanned", "MISSION_DISCOVER_RECENTLY_SCANNED"};
    static const DiscoveryObstacle kLimit{"fleetLimit", "FLEET_LIMIT"};
    static const DiscoveryObstacle kPoor{"missingResources", "INSUFFICIENT_RESOURCES"};
    const Planet& planet = world.CurrentPlanet();
    const auto& flights = world.Fleets.Flights;
    const auto isSearch = [](const Flight& flight) { return flight.Mission == kDiscovery; };
    const auto isOwn = [&](const Flight& flight) { return flight.OwnerId == world.Player.Id(); };
    const auto searched = world.Plans.Searched.find(at);
    const bool isRecent =
        searched != world.Plans.Searched.end() && searched->second > world.Planets.Now - std::chrono::days(7);
    const bool isPoor = std::ranges::any_of(PriceOfDiscovery(), [&](const auto& price) {
        const auto there = planet.Stock.find(price.first);
        return there == planet.Stock.end() || there->second < price.second;
    });
    return planet.Lifeform == 0 ? &kLocked
           : std::ranges::any_of(flights, [&](const Flight& each) { return isSearch(each) && each.To.At == at; })
               ? &kUnderway
           : isRecent ? &kRecent
           : std::ranges::count_if(flights, isSearch) >=
                       world.Player.Record.at("discoveryMissionsLimit").get<std::int64_t>() ||
                   std::ranges::count_if(flights, isOwn) >= FleetSlots(world)
               ? &kLimit
           : isPoor ? &kPoor
                    : nullptr;
}

const Amounts& PriceOfDiscovery() {
    static const Amounts price{{"metal", 5000}, {"crystal", 1000}, {"deuterium", 500}};
    return price;
}

}  // namespace zorna::practice
