#include "practice/game/fleets/Assaults.h"

#include <algorithm>
#include <cmath>

#include "practice/World.h"
#include "practice/game/Perks.h"
#include "practice/game/Standings.h"
#include "practice/game/fleets/Ships.h"
#include "practice/game/fleets/Wrecks.h"
#include "practice/game/galaxy/Faces.h"
#include "practice/game/galaxy/Ground.h"
#include "practice/game/lifeforms/Gifts.h"
#include "practice/game/planets/Orders.h"

namespace zorna::practice {
namespace {

bool IsShip(int id) { return TechnologyOf(id).Type == "ship"; }

/// How much stronger research makes a player's units, by his weapons technology or, for neighbours, by their score.
double BonusOf(const World& world, std::int64_t playerId) {
    if (const Seat* seat = world.FindSeat(playerId)) {
        const auto weapons = seat->Planets.Researches.find(109);
        return weapons == seat->Planets.Researches.end() ? 0 : 0.1 * static_cast<double>(weapons->second);
    }
    return LearnedBy(world, playerId);
}

/// What the people of his home have taught a player's units.
std::map<int, double> DrillsOf(const World& world, std::int64_t playerId, const Spot& home, const Units& units) {
    std::map<int, double> drills;
    const Seat* seat = world.FindSeat(playerId);
    const Planet* planet = seat ? seat->Planets.FindAt(home) : nullptr;
    for (const auto& [id, amount] : planet ? units : Units()) {
        drills[id] = GiftsOf(*seat, *planet, "baseStatBoost", {{"technologyId", id}, {"weapon", nullptr}}) - 1;
    }
    return drills;
}

Fighter FighterOf(const World& world, const Flight& flight, bool isAttacker) {
    return {.IsAttacker = isAttacker,
        .FleetId = flight.Id,
        .PlayerId = flight.OwnerId,
        .Home = flight.From,
        .Bonus = BonusOf(world, flight.OwnerId),
        .Drills = DrillsOf(world, flight.OwnerId, flight.From, flight.Ships),
        .Before = flight.Ships};
}

Units FightingUnits(const Units& all) {
    Units units;
    for (const auto& [id, amount] : all) {
        if (id > 200 && id < 500 && amount > 0) {
            units[id] = amount;
        }
    }
    return units;
}

Amounts DebrisOf(const World& world, const Units& lost) {
    const Json& settings = world.StaticData.Settings.at("debris");
    Amounts debris;
    for (const auto& [id, amount] : lost) {
        const double share = settings.at(IsShip(id) ? "debrisFleet" : "debrisDefense").get<double>() / 100;
        for (const auto& [resource, worth] : WorthOf({{id, amount}})) {
            if (resource != "deuterium" || settings.at("debrisDeuterium")) {
                debris[resource] += std::floor(worth * share);
            }
        }
    }
    return debris;
}

/// Takes half of the resources on the ground, as far as the holds have room.
Amounts Plunder(World& world, Flight& flight, Ground& ground) {
    double room = RoomIn(world, flight);
    Amounts loot;
    for (const std::string& resource : flight.LootFirst) {
        const auto stock = ground.Stock.find(resource);
        const double half = stock == ground.Stock.end() ? 0 : stock->second / 2;
        const double taken = std::floor(std::clamp(half, 0.0, std::max(room, 0.0)));
        if (taken > 0) {
            stock->second -= taken;
        }
        loot[resource] = taken;
        room -= taken;
    }
    Add(flight.Cargo, loot);
    return loot;
}

/// May form a moon from the debris: the more there is, the likelier.
void FormMoon(World& world, Assault& assault) {
    const Spot moon{assault.At.At, "moon"};
    if (GroundAt(world, moon)) {
        return;
    }
    const double debris = SumOf(assault.Debris);
    assault.MoonChance = std::min<std::int64_t>(static_cast<std::int64_t>(debris / 100000), 20);
    if (static_cast<std::int64_t>(debris / 7) % 100 >= assault.MoonChance) {
        return;
    }
    assault.MoonSize = 3000 + 250 * assault.MoonChance;
    if (const Planet* planet = world.Planets.FindAt({assault.At.At, "planet"})) {
        world.Planets.All.push_back({.Id = world.Planets.NewId(),
            .Record = MoonOf(planet->Record, "Moon", "moon-1", assault.MoonSize),
            .Fields = 1});
    } else if (const auto site = world.Galaxy.Sites.find({assault.At.At}); site != world.Galaxy.Sites.end()) {
        world.Galaxy.Sites[moon] = {site->second.Id + 1, site->second.OwnerId, moon, "Moon", "moon-1"};
    }
}

/// Leaves what a dock can repair of the player's lost ships, beside the wrecks that lie there already.
void LeaveWrecks(World& world, const Fighter& fighter, const Spot& at) {
    Planet* planet = world.Planets.FindAt({at.At, "planet"});
    if (!planet || fighter.PlayerId != world.Player.Id()) {
        return;
    }
    Units wrecks = WrecksOf(fighter.Lost(),
        RepairableAt(planet->Level(kRepairDock)) * GiftsOf(world, *planet, "wrackFieldRepairPercentage"));
    if (wrecks.empty()) {
        return;
    }
    if (!planet->WreckField.is_null()) {
        Add(wrecks, UnitsIn(planet->WreckField.at("technologies")));
    }
    planet->WreckField = WreckFieldOf(wrecks, world.Planets.Now);
}

/// All attacking fleets of the union, which arrives as one.
std::vector<Flight*> AttackersWith(World& world, Flight& flight) {
    std::vector<Flight*> attackers{&flight};
    for (Flight& other : world.Fleets.Flights) {
        if (flight.UnionId && other.UnionId == flight.UnionId && other.Now == Leg::Leave) {
            attackers.push_back(&other);
        }
    }
    return attackers;
}

/// How much stronger attackers have to be before somebody's ships flee; 0: they never do.
int RetreatLimitOf(const World& world, std::int64_t playerId) {
    const Neighbour* neighbour = world.Galaxy.FindPlayer(playerId);
    return playerId == world.Player.Id() ? world.Plans.RetreatFrom
           : neighbour && neighbour->ClassId == kDiscoverer
               ? 5
               : 0;
}

/// Mends most of the defences after a battle.
Units Repair(const Fighter& ground) {
    Units repaired;
    for (const auto& [id, amount] : ground.Lost()) {
        if (!IsShip(id) && amount > 0) {
            repaired[id] = (amount * 7 + 9) / 10;
        }
    }
    return repaired;
}

/// Whether it is an honour to fight this player, as the galaxy shows him.
bool IsHonourable(const World& world, std::int64_t playerId) {
    const Json face = FaceOf(world, playerId);
    const Json& status = face.at("status");
    return std::ranges::count(status, Json("honorable-target")) || std::ranges::count(status, Json("bandit")) ||
           face.at("rankId").get<std::string>().starts_with("rank_bandit");
}

/// The honour that a side earns: the more, the more its honourable opponents have lost.
std::int64_t HonourOf(const World& world, const Battle& fought, bool areAttackers) {
    constexpr double kWorthOfAPoint = 100000;
    double worth = 0;
    for (const Fighter& fighter : fought.Fighters) {
        if (fighter.IsAttacker != areAttackers && IsHonourable(world, fighter.PlayerId)) {
            worth += SumOf(WorthOf(fighter.Lost()));
        }
    }
    return static_cast<std::int64_t>(worth / kWorthOfAPoint);
}

}  // namespace

Assault Attack(World& world, Flight& flight) {
    Ground ground = *GroundAt(world, flight.To);
    Assault assault{.At = flight.To, .Time = world.Planets.Now, .Fought = {}};
    const std::vector<Flight*> attackers = AttackersWith(world, flight);
    std::vector<Fighter> fighters;
    Units strength;
    for (const Flight* attacker : attackers) {
        fighters.push_back(FighterOf(world, *attacker, true));
        Add(strength, attacker->Ships);
    }
    Fighter home{.PlayerId = ground.OwnerId,
        .Home = flight.To,
        .Bonus = BonusOf(world, ground.OwnerId),
        .Drills = DrillsOf(world, ground.OwnerId, flight.To, ground.Has),
        .Before = FightingUnits(ground.Has)};
    Units ships = home.Before;
    std::erase_if(ships, [](const auto& unit) { return !IsShip(unit.first); });
    const double supremacy = Supremacy(strength, ships);
    const int limit = RetreatLimitOf(world, ground.OwnerId);
    if (limit > 0 && SumOf(ships) > 0 && supremacy >= limit) {
        assault.Supremacy = supremacy;
        double& tank = ground.Stock["deuterium"];
        tank = std::max(tank - kRetreatCosts, 0.0);
        if (flight.FleesWithDefender) {
            return assault;
        }
        Take(home.Before, ships);
    }
    fighters.push_back(home);
    std::vector<Flight*> defenders;
    for (Flight& other : world.Fleets.Flights) {
        if (other.Mission == kHolding && other.Now == Leg::Hold && other.To == flight.To) {
            fighters.push_back(FighterOf(world, other, false));
            defenders.push_back(&other);
        }
    }
    assault.Fought = Fight(std::move(fighters));
    const auto& fought = assault.Fought.Fighters;
    for (std::size_t i = 0; i < attackers.size(); ++i) {
        attackers[i]->Ships = fought[i].Left;
    }
    const Fighter& grounded = fought[attackers.size()];
    for (std::size_t i = 0; i < defenders.size(); ++i) {
        defenders[i]->Ships = fought[attackers.size() + 1 + i].Left;
    }
    Take(ground.Has, grounded.Lost());
    assault.Repaired = Repair(grounded);
    Add(ground.Has, assault.Repaired);
    for (const bool side : {true, false}) {
        Add(assault.Debris, DebrisOf(world, assault.Fought.Lost(side)));
        assault.Honour[side] = HonourOf(world, assault.Fought, side);
    }
    if (assault.Fought.HasWon(true)) {
        for (Flight* attacker : attackers) {
            Add(assault.Loot, Plunder(world, *attacker, ground));
        }
    }
    if (SumOf(assault.Debris) >= 1) {
        Add(world.Galaxy.Debris[flight.To.At], assault.Debris);
    }
    for (const Fighter& fighter : fought) {
        CountAsFought(world, fighter, assault.Fought);
        LeaveWrecks(world, fighter, fighter.FleetId && fighter.IsAttacker ? fighter.Home : flight.To);
    }
    CountAsRepaired(world, ground.OwnerId, assault.Repaired);
    // Pointers to the ground may be wrong from here on, as a new moon joins the planets.
    FormMoon(world, assault);
    return assault;
}

Battle FightInSpace(World& world, Flight& flight, std::int64_t enemyId, const Units& enemies) {
    Fighter enemy{.IsAttacker = false,
        .PlayerId = enemyId,
        .Home = flight.To,
        .Bonus = BonusOf(world, enemyId),
        .Before = enemies};
    Battle battle = Fight({FighterOf(world, flight, true), std::move(enemy)});
    flight.Ships = battle.Fighters.front().Left;
    CountAsFought(world, battle.Fighters.front(), battle);
    return battle;
}

}  // namespace zorna::practice
