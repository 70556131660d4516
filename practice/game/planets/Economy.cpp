#include "practice/game/planets/Economy.h"

#include <algorithm>
#include <cmath>

#include "practice/World.h"
#include "practice/game/Perks.h"
#include "practice/game/lifeforms/Gifts.h"
#include "practice/game/planets/Orders.h"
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

/// How many times the usual amount of a resource a planet yields.
double BoostOf(const Seat& seat, const Planet& planet, const std::string& resource) {
    constexpr double kEachCrawler = 0.0002;
    const double people = GiftsOf(seat, planet, "resourceBonus", {{"resource", resource}});
    if (resource == "food" || resource == "population") {
        return people;
    }
    const double usual = people * (1 + ItemsGive(planet, resource));
    const double crawlers = static_cast<double>(planet.Level(kCrawler)) * WorkloadOf(planet, kCrawler);
    return usual * (resource == "energy" ? TimesOf(seat, Perk::Energy)
                                         : TimesOf(seat, Perk::Mines) * (1 + kEachCrawler * crawlers));
}

struct Life {
    double Growth;       ///< how many are born in a second
    double Meal;         ///< what each eats in a second
    double Sustainable;  ///< how many the farm feeds
};

Life LifeOf(const std::map<std::string, Flow>& flows, const PlanetState& planets) {
    const double meal = kMeal * planets.Speed;
    const double born = std::round(flows.at("population").Capacity / kToFillHomes * 100) / 100;
    const double growth = planets.AreAsleep ? 0 : born;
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
    food = std::clamp(food + (farm.Production / 3600 - people * meal) * seconds, 0.0, std::max(farm.Capacity, food));
}

}  // namespace

double ItemsGive(const Planet& planet, const std::string& kind) {
    double share = 0;
    for (const Buff& buff : planet.Buffs) {
        if (buff.Item.starts_with(kind + "-")) {
            share += std::stod(buff.Item.substr(kind.size() + 1)) / 100;
        }
    }
    return share;
}

std::vector<Yield> ProductionsOf(const Seat& seat, const Planet& planet) {
    std::vector<Yield> yields = Productions();
    for (Yield& yield : yields) {
        yield.First *= BoostOf(seat, planet, yield.Resource);
    }
    return yields;
}

std::map<std::string, Flow> FlowsOf(const Seat& seat, const Planet& planet) {
    const PlanetState& planets = seat.Planets;
    std::map<std::string, Flow> flows{{"energy", {}}};
    for (const std::string& resource : MinedResources()) {
        flows[resource] = {};
    }
    if (planet.Lifeform) {
        flows.insert({{"population", {}}, {"food", {}}});
    } else if (planet.Stock.contains("food")) {
        flows["food"] = {};
    }
    const auto add = [&](const std::vector<Yield>& yields, double Flow::* side) {
        for (const Yield& yield : yields) {
            // Who has left does not work here any more.
            const int people = TechnologyOf(yield.Technology).Lifeform;
            const auto level = people == 0 || people == planet.Lifeform ? planet.Level(yield.Technology) : 0;
            if (level > 0) {
                flows[yield.Resource].*side += yield.At(level) * WorkloadOf(planet, yield.Technology);
            }
        }
    };
    add(ProductionsOf(seat, planet), &Flow::Production);
    add(Consumptions(), &Flow::Consumption);
    const Flow& energy = flows.at("energy");
    // If there is too little energy, the mines work as far as it reaches.
    const double power = std::min(energy.Consumption > 0 ? energy.Production / energy.Consumption : 1, 1.0);
    for (const std::string& resource : MinedResources()) {
        flows[resource].Production *= power;
    }
    for (auto& [resource, flow] : flows) {
        if (planets.AreAsleep && resource != "energy") {
            // The farm brings what the people eat, so that nothing changes.
            flow = {
                .Production = resource == "food" ? std::ceil(AmountOf(seat, planet, "population") * kMeal * 3600) : 0};
        }
        const double pace = resource == "energy" ? 1 : planets.Speed;
        flow = {std::round(flow.Production * pace), std::round(flow.Consumption * pace),
            CapacityOn(seat, planet, resource, planet.Level(StorageOf(resource, planet.Lifeform)))};
    }
    return flows;
}

double CapacityOn(const Seat& seat, const Planet& planet, const std::string& resource, std::int64_t level) {
    const double more = resource == "population" ? BoostOf(seat, planet, resource) : 1;
    return std::round(CapacityAt(resource, level) * more);
}

double AmountOf(const Seat& seat, const Planet& planet, const std::string& resource) {
    if (resource == "energy") {
        const Flow energy = FlowsOf(seat, planet).at(resource);
        return energy.Production - energy.Consumption;
    }
    const auto found = planet.Stock.find(resource);
    return found == planet.Stock.end() ? 0 : found->second;
}

void Grow(const Seat& seat, Planet& planet, std::chrono::seconds time) {
    const auto flows = FlowsOf(seat, planet);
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
            GrowLife(planet, flows, seat.Planets, std::min(step, left));
        }
    }
}

Json ResourcesOf(const Seat& seat, const Planet& planet) {
    const auto flows = FlowsOf(seat, planet);
    Json all = Json::array();
    for (const Resource& each : AllResources()) {
        const std::string& resource = each.Type;
        const auto found = flows.find(resource);
        if (found == flows.end()) {
            continue;
        }
        const auto& [production, consumption, capacity] = found->second;
        all.push_back({{"resource", resource}, {"amount", AmountOf(seat, planet, resource)}, {"production", production},
            {"consumption", consumption}, {"storageCapacity", capacity},
            {"safeCapacity",
                std::round(capacity * kSafeShare * GiftsOf(seat, planet, "protection", {{"resource", resource}}))}});
        if (found->first == "population") {
            const auto [growth, perHead, sustainable] = LifeOf(flows, seat.Planets);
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
