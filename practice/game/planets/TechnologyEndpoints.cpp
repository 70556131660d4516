#include <algorithm>

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/planets/Prices.h"
#include "practice/game/planets/Records.h"

namespace zorna::practice {
namespace {

Answer GetTechnologies(const Request& request, World& world) {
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
    if (missing.contains("energy")) {
        throw Refusal{409, {"PRODUCTION_NOT_HIGH_ENOUGH"}};
    }
    Json resources = Json::array();
    for (const auto& [resource, amount] : missing) {
        resources.push_back({{"resource", resource}, {"amount", amount}});
    }
    const std::int64_t price = InDarkMatter(missing);
    return {200,
        {{"possible", price <= world.Player.DarkMatter()}, {"darkMatterCost", price}, {"missingResources", resources}}};
}

Answer PatchWorkload(const Request& request, World& world) {
    const Json wanted = request.Content();
    const Technology& technology = TechnologyOf(std::stoll(request.Captures[0]));
    Planet& planet = world.CurrentPlanet();
    const Json options = RecordOf(world, planet, technology, false).value("workload", Json::object());
    const Json offered = options.value("options", Json::array());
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

std::vector<Endpoint> TechnologyEndpoints() {
    return {
        {"GET", "player/me/spaceObject/{}/technologies/minimal", GetTechnologies},
        {"GET", "player/me/spaceObject/{}/technology/{}", GetTechnology},
        {"GET", "player/me/spaceObject/current/technology/{}/purchase", GetPurchase},
        {"PATCH", "player/me/spaceObject/current/technology/{}/workload", PatchWorkload},
    };
}

}  // namespace zorna::practice
