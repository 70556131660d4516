/*
 * Answers the requests about technologies. Each handler reads ids from the path, finds the planet
 * and leaves the figures to Plan or to the functions that build records, levels and bonuses; a
 * refusal is thrown instead of returned. Two handlers take the planet from the path, the others
 * work on the current one. PatchWorkload is the one that assigns something to the planet, and it
 * checks the wish against the same record that GetTechnology would show.
 */
#include <algorithm>

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/planets/LevelTables.h"
#include "practice/game/planets/Prices.h"
#include "practice/game/planets/Records.h"
#include "practice/game/planets/UnitValues.h"

namespace zorna::practice {
namespace {

Answer GetTechnologies(const Request& request, World& world) {
    // An absent parameter becomes an empty text, which RecordsOf takes as no filter.
    const auto parameter = [&](const char* name) {
        const auto found = request.Parameters.find(name);
        return found == request.Parameters.end() ? std::string() : found->second;
    };
    const Planet& planet = world.Planets.Find(std::stoll(request.Captures[0]));
    return {200, RecordsOf(world, planet, true, parameter("type"), parameter("subType"))};
}

Answer GetTechnology(const Request& request, World& world) {
    const Planet& planet = world.Planets.Find(std::stoll(request.Captures[0]));
    return {200, RecordOf(world, planet, TechnologyOf(std::stoll(request.Captures[1])), false)};
}

Answer GetPurchase(const Request& request, World& world) {
    const Plan plan{world, world.CurrentPlanet(), TechnologyOf(std::stoll(request.Captures[0]))};
    const Amounts missing = plan.Missing();
    // Energy cannot be bought, so a lack of it ends the request before any price is worked out.
    if (missing.contains("energy")) {
        throw Refusal{409, {"PRODUCTION_NOT_HIGH_ENOUGH"}};
    }
    Json resources = Json::array();
    for (const auto& [resource, amount] : missing) {
        resources.push_back({{"resource", resource}, {"amount", amount}});
    }
    const std::int64_t price = InDarkMatter(world, missing);
    // "possible" tells only whether the dark matter suffices. Other obstacles, such as a full
    // queue, are found by ObstaclesTo, which is not asked here.
    return {200,
        {{"possible", price <= world.Player.DarkMatter()}, {"darkMatterCost", price}, {"missingResources", resources}}};
}

Answer GetLevels(const Request& request, World& world) {
    return {200, LevelsOf(world, world.CurrentPlanet(), TechnologyOf(std::stoll(request.Captures[0])),
                     std::stoll(request.Parameter("offset")), std::stoll(request.Parameter("limit")))};
}

Answer GetBonuses(const Request& request, World& world) {
    return {200, BonusesOf(world, world.CurrentPlanet(), TechnologyOf(std::stoll(request.Captures[0])))};
}

Answer GetCombatDetails(const Request&, World& world) { return {200, CombatDetailsOf(world, world.CurrentPlanet())}; }

Answer PatchWorkload(const Request& request, World& world) {
    const Json wanted = request.Content();
    const Technology& technology = TechnologyOf(std::stoll(request.Captures[0]));
    Planet& planet = world.CurrentPlanet();
    // A technology without a workload has no such entry in its record. The defaults then lead to
    // an empty list of options, and the request is refused below.
    const Json options = RecordOf(world, planet, technology, false).value("workload", Json::object());
    const Json offered = options.value("options", Json::array());
    // The value must equal one of the options, so 105 fails because they go in steps of 10. Those
    // marked "ClassRequired" are listed for display but cannot be chosen.
    const bool isOffered = std::ranges::any_of(offered, [&](const Json& option) {
        return option.at("value") == wanted.at("workload") && option.at("overload") != "ClassRequired";
    });
    if (!isOffered) {
        throw Refusal{400, {"INPUT_VALIDATION_FAILURE"}};
    }
    planet.Workloads[technology.Id] = wanted.at("workload");
    return {200};
}

}  // namespace

// Captures are numbered by the placeholders in the path. Where the planet is named it is capture 0
// and the technology capture 1; in the paths with "current" the technology is capture 0. A changed
// path needs its handler changed too.
std::vector<Endpoint> TechnologyEndpoints() {
    return {
        {"GET", "player/me/spaceObject/{}/technologies/minimal", GetTechnologies},
        {"GET", "player/me/spaceObject/{}/technology/{}", GetTechnology},
        {"GET", "player/me/spaceObject/current/technology/{}/purchase", GetPurchase},
        {"GET", "player/me/spaceObject/current/technology/{}/levels", GetLevels},
        {"GET", "player/me/spaceObject/current/technology/{}/bonuses", GetBonuses},
        {"GET", "player/me/spaceObject/current/technologies/combatDetails", GetCombatDetails},
        {"PATCH", "player/me/spaceObject/current/technology/{}/workload", PatchWorkload},
    };
}

}  // namespace zorna::practice
