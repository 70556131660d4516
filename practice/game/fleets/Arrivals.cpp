#include "practice/game/fleets/Arrivals.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <set>

#include "practice/World.h"
#include "practice/game/Perks.h"
#include "practice/game/Standings.h"
#include "practice/game/fleets/Assaults.h"
#include "practice/game/fleets/Expeditions.h"
#include "practice/game/fleets/Ships.h"
#include "practice/game/galaxy/Ground.h"
#include "practice/game/mail/Reports.h"
#include "practice/game/planets/Orders.h"

namespace zorna::practice {
namespace {

/// Whether the flight is that of the player whose turn it is. Strangers have no feats to count.
bool IsOwn(const World& world, const Flight& flight) { return flight.OwnerId == world.Player.Id(); }

void Unload(World& world, Flight& flight, const Spot& at) {
    const auto ground = GroundAt(world, at);
    if (!ground) {
        return;
    }
    const bool isOwn = ground->OwnerId == world.Player.Id();
    if (const auto darkMatter = flight.Cargo.extract("darkMatter"); darkMatter && isOwn) {
        world.Player.FindDarkMatter(static_cast<std::int64_t>(darkMatter.mapped()));
    }
    Add(ground->Stock, std::exchange(flight.Cargo, {}));
}

void Land(World& world, Flight& flight, const Spot& at) {
    Unload(world, flight, at);
    if (const auto ground = GroundAt(world, at)) {
        Add(ground->Has, std::exchange(flight.Ships, {}));
    }
}

/// What lies at the target of a flight. A fleet that finds nobody where it was sent to turns back.
std::optional<Ground> Reach(World& world, const Flight& flight) {
    const auto ground = GroundAt(world, flight.To);
    if (!ground) {
        Tell(world, flight.OwnerId, {{"type", "fleetTargetMissing"}, {"coordinates", flight.To.At}});
    }
    return ground;
}

void Transport(World& world, Flight& flight) {
    if (const auto ground = Reach(world, flight)) {
        Tell(world, flight.OwnerId, FleetNews(world, "fleetTransport", flight));
        if (ground->OwnerId != flight.OwnerId) {
            Tell(world, ground->OwnerId,
                FleetNews(world, "fleetTransport", flight, {{"resourcesBefore", ToJson(ground->Stock)}}));
        }
        Unload(world, flight, flight.To);
    }
}

void Deploy(World& world, Flight& flight) {
    Tell(world, flight.OwnerId, FleetNews(world, "fleetTransport", flight));
    Land(world, flight, flight.To);
}

void TellOfAssault(World& world, const Flight& flight, const Assault& assault) {
    if (assault.Fought.Fighters.empty()) {
        Tell(world, flight.OwnerId, FleetNews(world, "tacticalRetreatAttacker", flight));
        return;
    }
    std::set<std::int64_t> told;
    const Json report = CombatReport(world, assault);
    for (const Fighter& fighter : assault.Fought.Fighters) {
        if (told.insert(fighter.PlayerId).second) {
            Tell(world, fighter.PlayerId, report);
            const Turn turn(world, fighter.PlayerId);
            if (world.Player.Id() == fighter.PlayerId) {
                world.Player.EarnHonour(assault.Honour.at(fighter.IsAttacker));
            }
        }
        if (assault.Supremacy > 0 && !fighter.IsAttacker && fighter.FleetId == 0) {
            Tell(world, fighter.PlayerId,
                FleetNews(world, "tacticalRetreatDefender", flight,
                    {{"retreatCosts", ToJson(Amounts{{"deuterium", kRetreatCosts}})}}));
        }
    }
    UpdateDebris(world, assault.At.At);
}

void Raid(World& world, Flight& flight) {
    if (Reach(world, flight)) {
        const Assault assault = Attack(world, flight);
        TellOfAssault(world, flight, assault);
        world.Achievements.Victories +=
            IsOwn(world, flight) && !assault.Fought.Fighters.empty() && assault.Fought.HasWon(true);
    }
    std::erase_if(world.Fleets.Unions, [&](const Union& each) { return each.Id == flight.UnionId; });
    // All fleets of the union turn back with this one.
    for (Flight& other : world.Fleets.Flights) {
        if (flight.UnionId && other.UnionId == flight.UnionId) {
            other.UnionId = 0;
            other.Now = Leg::Return;
        }
    }
    std::erase_if(world.Fleets.Flights, [](const Flight& other) {
        return other.Now == Leg::Return && other.Mission == kUnionAttack && SumOf(other.Ships) == 0;
    });
    flight.UnionId = 0;
}

void Settle(World& world, Flight& flight) {
    const auto planets = std::ranges::count(world.Planets.All, false, &Planet::IsMoon);
    const char* result = GroundAt(world, flight.To)      ? "PositionTaken"
                         : planets >= PlanetSlots(world) ? "NoPlanetSlot"
                                                         : "Success";
    Tell(world, flight.OwnerId, {{"type", "colonisationReport"}, {"result", result}, {"coordinates", flight.To.At}});
    if (std::string_view(result) != "Success") {
        return;
    }
    const std::int64_t position = flight.To.At.Position;
    const std::int64_t middle = 8 - std::abs(8 - position);
    const double larger = TimesOf(world, Perk::NewPlanets);
    Planet colony{.Id = world.Planets.NewId(),
        .Record = {{"name", "Colony"}, {"type", "planet"}, {"coordinates", flight.To.At},
            {"imageInformation", position < 5    ? "desert-9"
                                 : position < 11 ? "terra-9"
                                                 : "ice-3"},
            {"isSkinAnimated", false}, {"size", std::llround((9000.0 + 700.0 * middle) * larger)},
            {"temperature", TemperatureAt(flight.To.At)}},
        .Fields = static_cast<int>((120.0 + 12.0 * middle) * larger),
        // The settlers have begun to dig, by the light of the first solar cells.
        .Has = {{1, 1}, {4, 1}},
        .Stock = {{"metal", 500}, {"crystal", 500}}};
    Add(colony.Stock, std::exchange(flight.Cargo, {}));
    Take(flight.Ships, {{kColonyShip, 1}});
    world.Planets.All.push_back(std::move(colony));
}

void Gather(World& world, Flight& flight) {
    double room = RoomIn(world, flight);
    const auto debris = world.Galaxy.Debris.find(flight.To.At);
    if (debris == world.Galaxy.Debris.end()) {
        return;
    }
    Json gathered = Json::array();
    const auto hold = static_cast<std::int64_t>(room);
    for (const Json& each : ToJson(debris->second)) {
        const std::string resource = each.at("resource");
        const double amount = each.at("amount");
        const double taken = std::clamp(amount, 0.0, std::max(std::floor(room), 0.0));
        gathered.push_back({{"resource", resource}, {"amount", amount}, {"recycled", taken}});
        debris->second.at(resource) -= taken;
        room -= taken;
        flight.Cargo[resource] += taken;
    }
    const char* type = debris->second.contains("darkMatter") ? "fleetRecycleDarkMatter" : "fleetRecycle";
    Tell(world, flight.OwnerId,
        FleetNews(world, type, flight, {{"resources", gathered}, {"ships", ToJson(flight.Ships)}, {"capacity", hold}}));
    if (SumOf(debris->second) < 1) {
        world.Galaxy.Debris.erase(debris);
    }
    UpdateDebris(world, flight.To.At);
}

void BreakMoon(World& world, Flight& flight) {
    Raid(world, flight);
    const std::int64_t chance = std::min<std::int64_t>(10 * flight.Ships[kMoonbreaker], 90);
    const bool isBroken = flight.Id * 37 % 100 < chance;
    Tell(world, flight.OwnerId,
        FleetNews(world, "fleetDestroy", flight,
            {{"destroyed", isBroken ? "Moon" : "None"},
                {"destructionChance", {{{"type", "Moon"}, {"chance", chance}}, {{"type", "Fleet"}, {"chance", 5}}}}}));
    if (isBroken) {
        world.Galaxy.Sites.erase(flight.To);
    }
}

/// Missiles hit a planet. Interceptors meet them; those that come through break defences, the chosen one first.
void Hit(World& world, Flight& flight) {
    const auto ground = Reach(world, flight);
    if (!ground) {
        flight.Ships.clear();
        return;
    }
    const Units before = ground->Has;
    std::int64_t& interceptors = ground->Has[kInterceptor];
    std::int64_t missiles = flight.Ships[kInterplanetary];
    const std::int64_t met = std::min(missiles, interceptors);
    interceptors -= met;
    double damage = 12000.0 * static_cast<double>(missiles - met);
    std::vector<int> targets{flight.PrimaryTarget};
    for (int defence = 401; defence <= 408; ++defence) {
        targets.push_back(defence);
    }
    for (const int target : targets) {
        if (const auto found = ground->Has.find(target); target != 0 && found != ground->Has.end()) {
            const double hull = TechnologyOf(target).Values.at("baseStructuralIntegrity").get<double>() / 10;
            const auto broken = std::min(found->second, static_cast<std::int64_t>(damage / hull));
            found->second -= broken;
            damage -= static_cast<double>(broken) * hull;
        }
    }
    const Battle fought{.Fighters = {{.IsAttacker = true, .PlayerId = flight.OwnerId},
                            {.PlayerId = ground->OwnerId, .Before = before, .Left = ground->Has}}};
    for (const Fighter& fighter : fought.Fighters) {
        CountAsFought(world, fighter, fought);
    }
    const Json report = MissileReport(world, flight, before, ground->Has, missiles);
    Tell(world, flight.OwnerId, report);
    Tell(world, ground->OwnerId, report);
    flight.Ships.clear();
}

/// Spies on a planet. Its owner hears of it, too, but not what was seen.
void Spy(World& world, Flight& flight) {
    const auto ground = Reach(world, flight);
    if (!ground) {
        return;
    }
    const Json report = EspionageReport(world, flight);
    Tell(world, flight.OwnerId, report);
    Tell(world, ground->OwnerId,
        {{"type", "espionageReport"}, {"spaceObject", ReportedPlace(world, flight.To)},
            {"attackerSpaceObject", ReportedPlace(world, flight.From)},
            {"spyResistancePercentage", report.at("spyResistancePercentage")}});
}

/// A fleet that has held at its target goes home, which needs nothing else.
void Leave(World&, Flight&) {}

using Action = void (*)(World&, Flight&);

Action ActionOf(int mission) {
    static const std::map<int, Action> actions{
        {kAttack, Raid},
        {kUnionAttack, Raid},
        {kTransport, Transport},
        {kDeployment, Deploy},
        {kEspionage, Spy},
        {kColonization, Settle},
        {kRecycling, Gather},
        {kMoonDestruction, BreakMoon},
        {kMissiles, Hit},
        {kExpedition, Explore},
        {kDiscovery, Discover},
    };
    const auto found = actions.find(mission);
    return found == actions.end() ? Leave : found->second;
}

}  // namespace

bool Continue(World& world, Flight& flight) {
    if (flight.Now == Leg::Return) {
        Flight back = flight;
        std::swap(back.From, back.To);
        Tell(world, flight.OwnerId, FleetNews(world, "fleetReturn", back));
        Land(world, flight, flight.From);
        world.Achievements.UnderWay += IsOwn(world, flight) ? flight.Home - flight.Start : std::chrono::seconds(0);
        return false;
    }
    const bool stays = flight.Now == Leg::Leave && flight.Departure > flight.Arrival;
    if (stays) {
        flight.Now = Leg::Hold;
        if (flight.Mission == kHolding) {
            Tell(world, flight.OwnerId, FleetNews(world, "fleetHold", flight));
        }
        return true;
    }
    ActionOf(flight.Mission)(world, flight);
    world.Achievements.Flights[flight.Mission] += IsOwn(world, flight);
    flight.Now = Leg::Return;
    // A search for lifeforms is under way without any ship of the player. One that is lost has no way home.
    return SumOf(flight.Ships) > 0 || (flight.Mission == kDiscovery && flight.Home > flight.Departure);
}

}  // namespace zorna::practice
