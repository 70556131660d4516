#include "practice/game/planets/Economy.h"

#include <algorithm>
#include <cmath>

#include "practice/game/planets/Yields.h"
#include "practice/game/staticdata/Resources.h"

namespace zorna::practice {
namespace {

/// The share of a storage that an attacker cannot take.
constexpr double kSafeShare = 0.15;
/// How much food one person eats in a second.
constexpr double kMeal = 0.00001;
/// In how many seconds empty homes would fill.
constexpr double kToFillHomes = 360000;

double WorkloadOf(const Planet& planet, int technology) {
    const auto found = planet.Workloads.find(technology);
    return found == planet.Workloads.end() ? 1 : found->second / 100.0;
}

/// Items such as "metal-10" make the mine of their resource yield that many percent more.
double BoostOf(const Planet& planet, const std::string& resource) {
    double boost = 1;
    for (const Buff& buff : planet.Buffs) {
        if (buff.Item.starts_with(resource + "-")) {
            boost += std::stod(buff.Item.substr(resource.size() + 1)) / 100;
        }
    }
    return boost;
}

struct Life {
    double Growth;       ///< how many are born in a second
    double Meal;         ///< what each eats in a second
    double Sustainable;  ///< how many the farm feeds
};

Life LifeOf(const std::map<std::string, Flow>& flows, const PlanetState& planets) {
    const double meal = kMeal * planets.Speed;
    const double growth = std::round(flows.at("population").Capacity / kToFillHomes * 100) / 100;
    return {growth * planets.Speed * planets.Haste, meal, flows.at("food").Production / 3600 / meal};
}

void GrowLife(Planet& planet, const std::map<std::string, Flow>& flows, const PlanetState& planets, double seconds) {
    const auto [growth, meal, sustainable] = LifeOf(flows, planets);
    const double homes = flows.at("population").Capacity;
    const Flow& farm = flows.at("food");
    double& people = planet.Stock["population"];
    double& food = planet.Stock["food"];
    const double satisfied = std::min(sustainable, homes);
    if (people < satisfied) {
        people = std::min(people + growth * seconds, satisfied);
    } else {
        // People whom the farm cannot feed live on the store, which has to last a while before anybody else is born.
        const double eaten = std::max(people - sustainable, 0.0) * meal;
        const double left = food - eaten * seconds;
        const double fed = left <= 0 ? 0 : eaten == 0 ? seconds : std::min(std::floor(left / eaten), seconds);
        const double born = std::min(growth * fed, std::max(homes - people, 0.0));
        people += born - std::min(growth * (seconds - fed), people + born - satisfied);
    }
    food = std::clamp(food + (farm.Production / 3600 - people * meal) * seconds, 0.0, farm.Capacity);
}

}  // namespace

std::map<std::string, Flow> FlowsOf(const PlanetState& planets, const Planet& planet) {
    std::map<std::string, Flow> flows{{"energy", {}}};
    for (const std::string& resource : MinedResources()) {
        flows[resource] = {};
    }
    if (planet.Lifeform) {
        flows.insert({{"population", {}}, {"food", {}}});
    }
    const auto add = [&](const std::vector<Yield>& yields, double Flow::* side) {
        for (const Yield& yield : yields) {
            if (const auto level = planet.Level(yield.Technology)) {
                flows[yield.Resource].*side += yield.At(level) * WorkloadOf(planet, yield.Technology);
            }
        }
    };
    add(Productions(), &Flow::Production);
    add(Consumptions(), &Flow::Consumption);
    Flow& energy = flows.at("energy");
    const double engineer = planets.HasOfficer(kEngineer) ? 1.1 : 1;
    const double geologist = planets.HasOfficer(kGeologist) ? 1.1 : 1;
    energy.Production *= BoostOf(planet, "energy") * engineer;
    // If there is too little energy, the mines work as far as it reaches.
    const double power = std::min(energy.Consumption > 0 ? energy.Production / energy.Consumption : 1, 1.0);
    for (const std::string& resource : MinedResources()) {
        Flow& flow = flows[resource];
        flow.Production *= power * BoostOf(planet, resource) * geologist;
        if (planets.AreAsleep) {
            flow = {};
        }
    }
    for (auto& [resource, flow] : flows) {
        const double pace = resource == "energy" ? 1 : planets.Speed;
        flow = {std::round(flow.Production * pace), std::round(flow.Consumption * pace),
            CapacityAt(resource, planet.Level(StorageOf(resource, planet.Lifeform)))};
    }
    return flows;
}

double AmountOf(const PlanetState& planets, const Planet& planet, const std::string& resource) {
    if (resource == "energy") {
        const Flow energy = FlowsOf(planets, planet).at(resource);
        return energy.Production - energy.Consumption;
    }
    const auto found = planet.Stock.find(resource);
    return found == planet.Stock.end() ? 0 : found->second;
}

void Grow(const PlanetState& planets, Planet& planet, std::chrono::seconds time) {
    const auto flows = FlowsOf(planets, planet);
    const auto seconds = static_cast<double>(time.count());
    for (const std::string& resource : MinedResources()) {
        const Flow& flow = flows.at(resource);
        double& stock = planet.Stock[resource];
        if (stock < flow.Capacity) {
            stock = std::clamp(stock + (flow.Production - flow.Consumption) / 3600 * seconds, 0.0, flow.Capacity);
        }
    }
    if (planet.Lifeform) {
        // People who are born begin to eat at once, so the time passes in small steps, but never in endlessly many.
        const double step = std::max(5.0, seconds / 1000);
        for (double left = seconds; left > 0; left -= step) {
            GrowLife(planet, flows, planets, std::min(step, left));
        }
    }
}

Json ResourcesOf(const PlanetState& planets, const Planet& planet) {
    const auto flows = FlowsOf(planets, planet);
    Json all = Json::array();
    for (const Resource& each : AllResources()) {
        const std::string& resource = each.Type;
        const auto found = flows.find(resource);
        if (found == flows.end()) {
            continue;
        }
        const auto& [production, consumption, capacity] = found->second;
        all.push_back({{"resource", resource}, {"amount", AmountOf(planets, planet, resource)},
            {"production", production}, {"consumption", consumption}, {"storageCapacity", capacity},
            {"safeCapacity", std::round(capacity * kSafeShare)}});
        if (found->first == "population") {
            const auto [growth, perHead, sustainable] = LifeOf(flows, planets);
            const Json meal{
                {"resource", "food"}, {"perUnitConsumption", perHead}, {"sustainableAmount", std::floor(sustainable)}};
            all.back()["growth"] = {{"minimumAmount", 0}, {"rate", growth}, {"consumes", {meal}}};
        } else if (found->first == "food") {
            all.back()["growthConsumers"] = {"population"};
        }
    }
    return all;
}

}  // namespace zorna::practice
