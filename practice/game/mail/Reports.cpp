#include "practice/game/mail/Reports.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>

#include "practice/World.h"
#include "practice/game/fleets/Ships.h"
#include "practice/game/galaxy/Faces.h"
#include "practice/game/galaxy/Ground.h"
#include "practice/game/planets/Orders.h"
#include "practice/game/planets/Yields.h"
#include "practice/game/social/Presence.h"

namespace zorna::practice {
namespace {

const char* SideOf(bool isAttacker) { return isAttacker ? "attacker" : "defender"; }

std::string CodeOf(const char* kind, const Spot& spot, Moment time) {
    return fmt::format("{}-{}-{}-{}-{}", kind, spot.At.Galaxy, spot.At.System, spot.At.Position, UnixTime(time));
}

/// The units of a fighter before a round, and what is left of them.
Json UnitsOf(const Units& start, const Units& before, const Units& left) {
    Json list = Json::array();
    for (const auto& [id, amount] : start) {
        const auto count = [id](const Units& units) {
            const auto found = units.find(id);
            return found == units.end() ? 0 : found->second;
        };
        list.push_back({{"technologyId", id}, {"amount", amount}, {"destroyed", count(before) - count(left)},
            {"destroyedTotal", amount - count(left)}, {"remaining", count(left)}});
    }
    return list;
}

Json FleetOf(World& world, const Fighter& fighter) {
    const Seat* seat = world.FindSeat(fighter.PlayerId);
    Json research = Json::array();
    for (const int id : {109, 110, 111}) {
        const auto percent =
            seat ? 10 * seat->Planets.Level(seat->Planets.All.front(), id) : std::llround(fighter.Bonus * 100);
        research.push_back({{"id", id}, {"percentage", percent}});
    }
    return {{"side", SideOf(fighter.IsAttacker)}, {"fleetId", fighter.FleetId},
        {"player", FaceOf(world, fighter.PlayerId)}, {"spaceObject", FaceOf(world, fighter.Home)},
        {"combatResearchPercentage", research},
        {"combatTechnologies", UnitsOf(fighter.Before, fighter.Before, fighter.Left)}};
}

Json StatisticOf(const Volley& volley, bool isAttacker) {
    return {{"side", SideOf(isAttacker)}, {"strength", volley.Strength}, {"hits", volley.Hits},
        {"absorbedDamage", volley.Absorbed}};
}

Json RoundsOf(const Battle& battle) {
    Json rounds = Json::array();
    for (std::size_t i = 0; i < battle.Rounds.size(); ++i) {
        const Round& round = battle.Rounds[i];
        Json fleets = Json::array();
        for (std::size_t k = 0; k < battle.Fighters.size(); ++k) {
            const Fighter& fighter = battle.Fighters[k];
            const Units& before = i == 0 ? fighter.Before : battle.Rounds[i - 1].Left[k];
            fleets.push_back({{"side", SideOf(fighter.IsAttacker)}, {"fleetId", fighter.FleetId},
                {"technologies", UnitsOf(fighter.Before, before, round.Left[k])}});
        }
        rounds.push_back({{"statistics", {StatisticOf(round.Attackers, true), StatisticOf(round.Defenders, false)}},
            {"fleets", fleets}});
    }
    return rounds;
}

Json ResultOf(const World& world, const Assault& assault) {
    const Battle& battle = assault.Fought;
    // What is left there may be more than the battle has made.
    const auto field = world.Galaxy.Debris.find(assault.At.At);
    const Amounts there = SumOf(assault.Debris) < 1 || field == world.Galaxy.Debris.end() ? Amounts() : field->second;
    Json debris = ToJson(there);
    for (Json& each : debris) {
        const auto made = assault.Debris.find(each.at("resource"));
        each = {{"resource", each.at("resource")}, {"total", made == assault.Debris.end() ? 0 : made->second},
            {"recycled", 0}, {"remaining", each.at("amount")}};
    }
    const Json recyclers = {{{"technologyId", 209}, {"amount", ShipsToCarry(world, there, 209)}}};
    Json result{
        {"winner", battle.HasWon(true)    ? "attacker"
                   : battle.HasWon(false) ? "defender"
                                          : "none"},
        {"loot", {{"percentage", 50}, {"resources", ToJson(assault.Loot)}}},
        {"totalValueOfUnitsLost", Json::array()},
        {"honor", Json::array()},
        {"repairedTechnologies", ToJson(assault.Repaired)},
        {"moonCreation", {{"chance", assault.MoonChance}, {"size", assault.MoonSize}}},
        {"deathStarDestroyed", false},
    };
    if (!debris.empty()) {
        result["debris"] = {{"resources", debris}, {"requiredShips", recyclers}, {"totalRequiredShips", recyclers},
            {"shipsUsedForRecycling", Json::array()}};
    }
    for (const bool isAttacker : {true, false}) {
        result["totalValueOfUnitsLost"].push_back({{"side", SideOf(isAttacker)},
            {"value", static_cast<std::int64_t>(SumOf(WorthOf(battle.Lost(isAttacker))))}});
        result["honor"].push_back({{"side", SideOf(isAttacker)}, {"points", assault.Honour.at(isAttacker)}});
    }
    if (assault.Supremacy > 0) {
        result["tacticalRetreat"] = {{"by", "defender"}, {"supremacy", std::round(assault.Supremacy * 10) / 10}};
    }
    return result;
}

Json LevelsIn(const Units& units, int first, int last) {
    Json levels = Json::array();
    for (const auto& [id, level] : units) {
        if (id >= first && id <= last && level > 0) {
            levels.push_back({{"technologyId", id}, {"level", level}});
        }
    }
    return levels;
}

Units Between(const Units& units, int first, int last) { return {units.lower_bound(first), units.upper_bound(last)}; }

double EnergyFrom(const Units& units) {
    double sum = 0;
    for (const Yield& yield : Productions()) {
        const auto source = units.find(yield.Technology);
        if (std::string_view(yield.Resource) == "energy" && source != units.end()) {
            sum += yield.At(source->second);
        }
    }
    return sum;
}

/// The ships that are being repaired: one in ten.
Units InRepair(const Units& units) {
    Units ships;
    for (const auto& [id, amount] : Between(units, 202, 207)) {
        if (amount >= 10) {
            ships[id] = amount / 10;
        }
    }
    return ships;
}

}  // namespace

Json ReportedPlace(World& world, const Spot& spot) {
    Json place{{"name", ""}, {"type", spot.Type}, {"coordinates", spot.At}};
    if (const auto ground = GroundAt(world, spot)) {
        place["name"] = ground->Name;
        place["owner"] = FaceOf(world, ground->OwnerId);
        const std::int64_t idle = IdleAt(world, spot, ground->OwnerId).count();
        // He was there less than so many minutes ago.
        place["activity"] = idle < 60 ? idle + 1 : 0;
    }
    return place;
}

Json CombatReport(World& world, const Assault& assault) {
    Json fleets = Json::array();
    for (const Fighter& fighter : assault.Fought.Fighters) {
        fleets.push_back(FleetOf(world, fighter));
    }
    return {{"type", "combatReport"}, {"time", UnixTime(assault.Time)},
        {"spaceObject", ReportedPlace(world, assault.At)}, {"fleets", fleets},
        {"combatRounds", RoundsOf(assault.Fought)}, {"result", ResultOf(world, assault)},
        {"hashCode", CodeOf("cr", assault.At, assault.Time)}};
}

void UpdateDebris(World& world, const Place& at) {
    static const Json::json_pointer place("/result/debris");
    const auto update = [&](MailState& mail) {
        for (Letter& letter : mail.Letters) {
            if (letter.Body->at("type") != "combatReport" || !letter.Body->contains(place) ||
                letter.Body->at("spaceObject").at("coordinates").get<Place>() != at) {
                continue;
            }
            const auto field = world.Galaxy.Debris.find(at);
            Amounts left = field == world.Galaxy.Debris.end() ? Amounts() : field->second;
            Json body = *letter.Body;
            for (Json& each : body[place]["resources"]) {
                const double amount = std::floor(left[each.at("resource")]);
                const double gone = std::max(each.at("total").get<double>() - amount, 0.0);
                each.update({{"recycled", gone}, {"remaining", amount}});
            }
            body[place]["requiredShips"][0]["amount"] = ShipsToCarry(world, left, 209);
            letter.Body = std::make_shared<const Json>(std::move(body));
        }
    };
    update(world.Mail);
    for (auto& [id, seat] : world.Others) {
        update(seat.Mail);
    }
}

namespace {

/// The researches of a player. Of most, only his points and what his planets could not have without them are known.
Units StudiedBy(const World& world, std::int64_t playerId) {
    if (const Seat* seat = world.FindSeat(playerId)) {
        return seat->Planets.Researches;
    }
    const Neighbour* player = world.Galaxy.FindPlayer(playerId);
    Units levels;
    for (const int research : {106, 108, 113, 115, 117}) {
        levels[research] = 1 + std::min<std::int64_t>(player ? player->Score / 30000 : 0, 8) + research % 3;
    }
    for (const int drill : {109, 110, 111}) {
        levels[drill] = std::llround(10 * LearnedBy(world, playerId));
    }
    for (const auto& [spot, site] : world.Galaxy.Sites) {
        for (const auto& [technology, amount] : site.OwnerId == playerId ? site.Has : Units()) {
            const auto& needs = TechnologyOf(technology).Needs;
            for (std::size_t i = 0; i < needs.size() && amount > 0; ++i) {
                if (TechnologyOf(needs[i]).Type == "research") {
                    levels[needs[i]] = std::max(levels[needs[i]], NeededLevel(i));
                }
            }
        }
    }
    return levels;
}

}  // namespace

Json EspionageReport(World& world, const Flight& flight) {
    const Ground ground = *GroundAt(world, flight.To);
    const std::int64_t sight = SumOf(flight.Ships);
    Amounts resources = ground.Stock;
    resources["energy"] = EnergyFrom(ground.Has);
    Json report{{"type", "espionageReport"}, {"time", UnixTime(world.Now())},
        {"spaceObject", ReportedPlace(world, flight.To)}, {"lootPercentage", 50},
        {"spyResistancePercentage", std::max<std::int64_t>(40 - 8 * sight, 0)}, {"resources", ToJson(resources)},
        {"hashCode", CodeOf("sr", flight.To, world.Now())}};
    if (const auto debris = world.Galaxy.Debris.find(flight.To.At); debris != world.Galaxy.Debris.end()) {
        report["debrisField"] = ToJson(debris->second);
    }
    if (sight >= 2) {
        report["ships"] = ToJson(Between(ground.Has, 200, 299));
        const bool hasDock = flight.To.At.Position % 2 == 0;
        report["repairOrder"] = ToJson(hasDock ? InRepair(ground.Has) : Units());
    }
    if (sight >= 3) {
        report["defense"] = ToJson(Between(ground.Has, 400, 599));
    }
    if (sight >= 4) {
        report["buildings"] = LevelsIn(ground.Has, 1, 99);
    }
    if (sight >= 6) {
        report["research"] = LevelsIn(StudiedBy(world, ground.OwnerId), 100, 199);
    }
    return report;
}

Json MissileReport(World& world, const Flight& flight, const Units& before, const Units& after, std::int64_t fired) {
    const auto participant = [&](const char* side, const Spot& spot, std::int64_t playerId, int missile,
                                 std::int64_t amount) {
        const Json face = FaceOf(world, playerId);
        return Json{{"side", side}, {"spaceObject", ReportedPlace(world, spot)},
            {"player",
                {{"id", playerId}, {"name", NameOf(world, playerId)}, {"characterClass", face.value("classId", 0)}}},
            {"missiles", {{{"technologyId", missile}, {"amount", amount}}}}};
    };
    const std::int64_t defender = GroundAt(world, flight.To)->OwnerId;
    const auto count = [](const Units& units, int id) {
        const auto found = units.find(id);
        return found == units.end() ? 0 : found->second;
    };
    Json technologies = Json::array();
    for (const auto& [id, amount] : Between(before, 401, 408)) {
        const std::int64_t left = count(after, id);
        technologies.push_back({{"technologyId", id}, {"amount", left}, {"destroyed", amount - left}});
    }
    return {{"type", "missileAttackReport"}, {"technologies", technologies},
        {"participants",
            {participant("attacker", flight.From, flight.OwnerId, 503, fired),
                participant("defender", flight.To, defender, 502, count(before, 502) - count(after, 502))}},
        {"hashCode", CodeOf("mr", flight.To, world.Now())}};
}

Json FleetNews(World& world, const char* type, const Flight& flight, const Json& more) {
    Json news{{"type", type}, {"spaceObject", ReportedPlace(world, flight.To)},
        {"sourceSpaceObject", ReportedPlace(world, flight.From)}, {"resources", ToJson(flight.Cargo)}};
    news.update(more);
    return news;
}

Json FinishedOrder(World& world, const Order& order) {
    const Technology& technology = TechnologyOf(order.Technology);
    static const std::map<std::string, const char*> types{{"building", "buildListBuildingFinished"},
        {"research", "buildListResearchFinished"}, {"lfbuilding", "buildListLifeformBuildingFinished"},
        {"lfresearch", "buildListLifeformResearchFinished"}, {"ship", "buildListShipsFinished"},
        {"defense", "buildListDefenseFinished"}, {"missile", "buildListDefenseFinished"}};
    return {{"type", types.at(technology.Type)}, {"action", order.Mode}, {"technologyId", order.Technology},
        {"level", order.Work.Amount},
        {"spaceObject", ReportedPlace(world, world.Planets.Find(order.PlanetId).Where())}};
}

}  // namespace zorna::practice
