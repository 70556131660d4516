#include "practice/game/fleets/Expeditions.h"

#include <algorithm>
#include <cmath>

#include "practice/World.h"
#include "practice/game/Perks.h"
#include "practice/game/fleets/Assaults.h"
#include "practice/game/fleets/Ships.h"
#include "practice/game/galaxy/Faces.h"
#include "practice/game/lifeforms/Gifts.h"
#include "practice/game/mail/Reports.h"
#include "practice/game/planets/Orders.h"
#include "practice/game/staticdata/Resources.h"

namespace zorna::practice {
namespace {

constexpr std::int64_t kRaiders = 90002;
constexpr std::int64_t kSilentOnes = 90003;

struct Outcome {
    const char* Type;
    const char* Text;
    int Weight;
    void (*Happens)(World&, Flight&, Json& result);
};

/// What a find of this size is for the player.
std::int64_t Finds(const World& world, std::int64_t usual) {
    return std::llround(static_cast<double>(usual) * TimesOf(world, Perk::Finds));
}

void FindNothing(World&, Flight&, Json&) {}

void FindResources(World& world, Flight& flight, Json& result) {
    const auto& kinds = MinedResources();
    const Planet* home = world.Planets.FindAt(flight.From);
    const double people = home ? GiftsOf(world, *home, "expeditionResultResourcesBoostPercentage") : 1;
    const double found = std::floor(people * Finds(world, 40000 + 1000 * (flight.Id % 50)));
    const Amounts loaded{{kinds[static_cast<std::size_t>(flight.Id) % kinds.size()],
        std::min(std::floor(RoomIn(world, flight)), found)}};
    Add(flight.Cargo, loaded);
    result["resources"] = ToJson(loaded);
}

void FindDarkMatter(World& world, Flight& flight, Json& result) {
    const std::int64_t found = Finds(world, 120 + flight.Id % 7 * 40);
    world.Player.FindDarkMatter(found);
    result["resources"] = ToJson(Amounts{{"darkMatter", static_cast<double>(found)}});
}

void FindShips(World& world, Flight& flight, Json& result) {
    const Units found{{202, Finds(world, 3 + flight.Id % 5)}, {204, Finds(world, 12 + flight.Id % 20)},
        {206, Finds(world, 1 + flight.Id % 4)}};
    Add(flight.Ships, found);
    for (const auto& [id, amount] : found) {
        CountAsGiven(world, flight.OwnerId, id, 0, amount);
    }
    result["technologies"] = ToJson(found);
}

void LoseFleet(World& world, Flight& flight, Json&) {
    for (const auto& [id, amount] : std::exchange(flight.Ships, {})) {
        CountAsGiven(world, flight.OwnerId, id, amount, 0);
    }
}

void ComeHomeLate(World&, Flight& flight, Json&) { flight.Home += flight.Home - flight.Departure; }
void ComeHomeEarly(World&, Flight& flight, Json&) { flight.Home -= (flight.Home - flight.Departure) / 2; }

/// What the battle has cost stands in a report of its own: the expedition's lists what was found.
void Meet(World& world, Flight& flight, std::int64_t enemy) {
    Units enemies;
    for (const auto& [id, amount] : flight.Ships) {
        enemies[204] += amount / 3 + 1;
    }
    const Battle fought = FightInSpace(world, flight, enemy, enemies);
    Json report = CombatReport(
        world, {.At = flight.To, .Time = world.Now(), .Fought = fought, .Honour = {{true, 0}, {false, 0}}});
    report["spaceObject"]["owner"] = FaceOf(world, enemy);
    Tell(world, flight.OwnerId, report);
}
void MeetPirates(World& world, Flight& flight, Json&) { Meet(world, flight, kRaiders); }
void MeetAliens(World& world, Flight& flight, Json&) { Meet(world, flight, kSilentOnes); }

/// The merchant comes to the planet that has sent the fleet, and costs nothing there.
void FindTrader(World& world, Flight& flight, Json&) {
    if (const Planet* home = world.Planets.FindAt(flight.From)) {
        world.Merchants.Traders.try_emplace(home->Id, MerchantState::Trader{"metal"});
    }
}

void FindItem(World& world, Flight&, Json& result) {
    // The player has some of these, and uses them up: who finds one has one more.
    const std::string found = "building-10";
    ++world.Shop.Inventory[found];
    result["items"] = {{{"id", found}, {"amount", 1}}};
}

const std::vector<Outcome>& OutcomesInSpace() {
    static const std::vector<Outcome> outcomes{
        {"RESULT_RESOURCES", "LOCA_EXP_RESOURCES_T1_N1", 8, FindResources},
        {"RESULT_SHIPWRECKS", "LOCA_EXP_SHIPWRECKS_T1_N2", 5, FindShips},
        {"RESULT_NOTHING", "LOCA_EXP_NOTHING_N3", 4, FindNothing},
        {"RESULT_DARKMATTER", "LOCA_EXP_DARKMATTER_T1_N1", 3, FindDarkMatter},
        {"RESULT_PIRATES", "LOCA_EXP_PIRATES_T1_N1", 3, MeetPirates},
        {"RESULT_ALIENS", "LOCA_EXP_ALIENS_T1_N2", 2, MeetAliens},
        {"RESULT_NAVIGATION", "LOCA_EXP_NAVIGATION_LONG_N2", 2, ComeHomeLate},
        {"RESULT_NAVIGATION", "LOCA_EXP_NAVIGATION_SHORT_N1", 1, ComeHomeEarly},
        {"RESULT_ITEMS", "LOCA_EXP_ITEM_N1", 1, FindItem},
        {"RESULT_TRADER", "LOCA_EXP_TRADER_N1", 1, FindTrader},
        {"RESULT_FLEET_LOST", "LOCA_EXP_FLEETLOST_N2", 1, LoseFleet},
    };
    return outcomes;
}

void FindArtifacts(World& world, Flight& flight, Json& result) {
    const std::int64_t found = 8 + flight.Id % 30;
    Json& artifacts = world.Player.Record["lifeforms"]["artifacts"]["current"];
    artifacts = artifacts.get<std::int64_t>() + found;
    result["artifactsFound"] = found;
}

void LoseSearchers(World&, Flight& flight, Json&) { flight.Home = flight.Departure; }

/// Finds a lifeform that the player has not met yet, as long as there is one.
void FindLifeform(World& world, Flight&, Json& result) {
    constexpr int kLifeforms = 4;
    constexpr int kExperience = 250;
    Json& known = world.Player.Record["lifeforms"]["discovered"];
    int id = 1;
    const auto isKnown = [&](const Json& each) { return each.at("lifeformId") == id; };
    while (id < kLifeforms && std::ranges::any_of(known, isKnown)) {
        ++id;
    }
    const bool isOwned = std::ranges::any_of(known, isKnown);
    result["lifeform"] = {{"id", id}, {"alreadyOwned", isOwned}, {"gainedExperience", kExperience}};
    if (!isOwned) {
        known.push_back(NewLifeform(id));
    }
    Json& lifeform = *std::ranges::find_if(known, isKnown);
    Json& experience = lifeform.at("nextLevelExperience");
    const int needed = experience.at("needed");
    const int gained = experience.at("current").get<int>() + kExperience;
    const int level = lifeform.at("level").get<int>() + gained / needed;
    experience["current"] = gained % needed;
    lifeform.update({{"level", level}, {"technologyBonusPercentage", level / 10.0}});
}

const std::vector<Outcome>& OutcomesOfDiscovery() {
    static const std::vector<Outcome> outcomes{
        {"ARTIFACTS_FOUND", "LOCA_MESSAGE_LIFEFORM_ARTIFACTS_NORMAL", 4, FindArtifacts},
        {"NO_LIFEFORM_FOUND", "LOCA_LIFEFORM_SCAN_NOTHING2", 3, FindNothing},
        {"LIFEFORM_FOUND", "LOCA_LIFEFORM_SCAN_FOUNDNEW1", 2, FindLifeform},
        {"UNDERDEVELOPED_LIFEFORM_FOUND", "LOCA_LIFEFORM_SCAN_UNDERDEVELOPED4", 1, FindNothing},
        {"DISCOVERY_SHIP_LOST", "LOCA_LIFEFORM_SCAN_FLEETLOST1", 1, LoseSearchers},
    };
    return outcomes;
}

/// Chooses what happens to a fleet. It follows from the number of the flight, so that tests know it.
const Outcome& OutcomeOf(const Flight& flight, const std::vector<Outcome>& outcomes) {
    int all = 0;
    for (const Outcome& outcome : outcomes) {
        all += outcome.Weight;
    }
    auto roll = flight.Id * 7 % all;
    return *std::ranges::find_if(outcomes, [&](const Outcome& each) { return (roll -= each.Weight) < 0; });
}

Json Befall(World& world, Flight& flight, const Outcome& outcome) {
    Json result{{"type", outcome.Type}, {"text", outcome.Text}};
    outcome.Happens(world, flight, result);
    return result;
}

/// A newcomer is asked to find a lifeform, so his first search does.
bool IsFirstSearch(const World& world) {
    return world.Planets.Haste > 1 && world.Player.Record.at("lifeforms").at("discovered").size() == 1;
}

}  // namespace

Json NewLifeform(int id) {
    return {{"lifeformId", id}, {"level", 1}, {"technologyBonusPercentage", 0.1},
        {"nextLevelExperience", {{"current", 0}, {"needed", 400}}}};
}

void Explore(World& world, Flight& flight) {
    const Json result = Befall(world, flight, OutcomeOf(flight, OutcomesInSpace()));
    Tell(world, flight.OwnerId, FleetNews(world, "expeditionReport", flight, {{"result", result}}));
}

void Discover(World& world, Flight& flight) {
    const auto& outcomes = OutcomesOfDiscovery();
    const Json result = Befall(world, flight,
        IsFirstSearch(world) ? *std::ranges::find(outcomes, &FindLifeform, &Outcome::Happens)
                             : OutcomeOf(flight, outcomes));
    NoticeFind(world, result.at("type"));
    Tell(world, flight.OwnerId, FleetNews(world, "discoverLifeformReport", flight, {{"result", result}}));
}

}  // namespace zorna::practice
