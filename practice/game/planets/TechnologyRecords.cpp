/*
 * Describes technologies as JSON, with what a planet has of them and what the next step would
 * bring. RecordsOf picks the technologies that suit the planet and the filters, and RecordOf
 * describes each. A full record wraps two plans, one for building and, for buildings, one for
 * tearing down, and takes price, time and obstacles from them. Nothing is kept between calls, so a
 * record shows the world at the moment it is built.
 */
#include <algorithm>

#include "core/enums/Technologies.h"
#include "practice/World.h"
#include "practice/game/planets/Economy.h"
#include "practice/game/planets/Prices.h"
#include "practice/game/planets/Records.h"
#include "practice/game/planets/Yields.h"
#include "practice/game/staticdata/Resources.h"

namespace zorna::practice {
namespace {

std::int64_t Whole(double amount) { return std::llround(amount); }

Json CostsOf(const Plan& plan) {
    const Amounts missing = plan.Missing();
    Json costs = Json::array();
    const Amounts price = plan.Price();
    // Goes through the list of resources rather than the price, so that the costs come in the
    // order of that list. Resources that the price does not name are left out.
    for (const Resource& resource : AllResources()) {
        if (const auto cost = price.find(resource.Type); cost != price.end()) {
            const auto lack = missing.find(resource.Type);
            costs.push_back({{"resource", resource.Type}, {"amount", Whole(cost->second)},
                {"missing", lack == missing.end() ? 0 : Whole(lack->second)}});
        }
    }
    return costs;
}

Json ReasonsOf(const Plan& plan, const std::vector<Obstacle>& obstacles) {
    Json reasons = Json::array();
    for (const Obstacle& obstacle : obstacles) {
        Json reason{{"reason", obstacle.Reason}};
        // Only this obstacle carries details. The key "resources" comes into being with the first
        // entry and is absent from the other reasons.
        if (obstacle == kMissingResources) {
            for (const auto& [resource, amount] : plan.Missing()) {
                reason["resources"].push_back({{"resource", resource}, {"amount", Whole(amount)}});
            }
        }
        reasons.push_back(std::move(reason));
    }
    return reasons;
}

/// How the yields change from what is there to what is planned. "production" and "consumption" are the sides' names.
Json ChangesOf(const Plan& plan, const std::vector<Yield>& yields, const std::string& side) {
    const std::int64_t now = plan.On.Level(plan.What.Id);
    const bool isUnit = IsUnit(plan.What);
    const std::string capital = side == "production" ? "Production" : "Consumption";
    Json changes = Json::array();
    for (const Yield& yield : yields) {
        if (yield.Technology != plan.What.Id) {
            continue;
        }
        // Units are compared with one more of them, levels with the one the plan leads to, past
        // all that is queued. With 35 energy and growth 1.1, a mine at level 1 with one upgrade
        // waiting leads to level 3: 35 * 3.31 gives 116.
        const double after = yield.At(isUnit ? now + 1 : plan.Level());
        Json change{{"resource", yield.Resource}, {"amount", Whole(after)}};
        // Both sides are rounded before they are subtracted, so the difference fits the whole
        // amounts shown: 116 - 35 = 81 in the case above.
        change[side + "Difference"] = Whole(after) - Whole(yield.At(now));
        if (isUnit) {
            change["singleUnit" + capital] = Whole(yield.First);
        }
        changes.push_back(std::move(change));
    }
    return changes;
}

Json YieldsOf(const Plan& plan, const std::vector<Yield>& yields, const char* singleUnit) {
    Json all = Json::array();
    for (const Yield& yield : yields) {
        if (yield.Technology == plan.What.Id) {
            all.push_back({{"resource", yield.Resource}, {"amount", Whole(yield.At(plan.On.Level(plan.What.Id)))}});
            if (IsUnit(plan.What)) {
                all.back()[singleUnit] = Whole(yield.First);
            }
        }
    }
    return all;
}

Json WarningsOf(const Plan& plan) {
    // Warns when exactly one field is free, such as 162 claimed of 163. On a full planet the
    // obstacle from IsPlanetFull takes over.
    const bool isLast = plan.What.Type == "building" && ClaimedFields(plan.On) + 1 == FieldsOf(plan.On);
    return isLast ? Json::array({{{"type", "lastField"}, {"buyFieldsItemId", "fields-10"}}}) : Json::array();
}

Json OptionOf(const Plan& plan) {
    const auto obstacles = ObstaclesTo(plan);
    const Amounts missing = plan.Missing();
    // Dark matter helps only if missing resources are the sole obstacle, hence the comparison with
    // a list of exactly one. Each missing resource must also pass IsPaid, because a lack of energy
    // cannot be bought off.
    const bool isBuyable =
        obstacles == std::vector{kMissingResources} &&
        std::ranges::all_of(missing, IsPaid, [](const auto& each) -> const auto& { return each.first; });
    Json option{
        {"possible", obstacles.empty()},
        {"duration", plan.Duration().count()},
        {"costs", CostsOf(plan)},
        {"purchasable", isBuyable},
        {"darkMatterCost", isBuyable ? InDarkMatter(plan.In, missing) : 0},
        {"cancelable", !IsUnit(plan.What)},
        {"production", ChangesOf(plan, ProductionsOf(plan.In, plan.On), "production")},
        {"consumption", ChangesOf(plan, Consumptions(), "consumption")},
        {"notPossibleReasons", ReasonsOf(plan, obstacles)},
        {"warnings", WarningsOf(plan)},
    };
    if (!IsUnit(plan.What)) {
        option["level"] = plan.Level();
    }
    return option;
}

Json DemolitionOf(const Plan& plan) {
    const auto obstacles = ObstaclesTo(plan);
    const std::int64_t discount = DemolitionDiscount(plan.In.Planets);
    return {
        {"possible", obstacles.empty()},
        {"duration", plan.Level() < 1 ? 0 : plan.Duration().count()},
        {"costs", CostsOf(plan)},
        {"costReduction", Json::array({{{"type", "research"}, {"technologyId", 121}, {"percentage", discount}}})},
        {"notPossibleReasons", ReasonsOf(plan, obstacles)},
    };
}

Json WorkloadOf(const World& world, const Planet& planet, const Technology& technology) {
    const auto found = planet.Workloads.find(technology.Id);
    Json options = Json::array();
    // Options run from 0 in steps of 10, to 150 for crawlers and to 100 for the rest. Those above
    // 100 are listed for every player but marked by class, and PatchWorkload refuses the ones
    // marked "ClassRequired".
    for (int value = 0; value <= (technology.Id == kCrawler ? 150 : 100); value += 10) {
        const bool isCollector = world.Player.Record.at("classId") == 1;
        options.push_back({{"value", value}, {"overload", value <= 100  ? "None"
                                                          : isCollector ? "Possible"
                                                                        : "ClassRequired"}});
    }
    // Until a workload has been chosen, the technology runs at 100.
    return {{"current", found == planet.Workloads.end() ? 100 : found->second}, {"options", options}};
}

// Decides what is listed, not what can be built. Research of the planet's own lifeform is listed
// even when no slot holds it, and IsOfOtherPeople then reports it as not selected. Research of
// another lifeform appears only once the tree holds it.
bool CanHave(const Planet& planet, const Technology& technology) {
    const bool isNpc = std::ranges::count(technology.SubTypes, "Npc") > 0;
    return !isNpc && std::ranges::count(technology.Places, planet.IsMoon() ? "moon" : "planet") > 0 &&
           (!technology.Lifeform || technology.Lifeform == planet.Lifeform || planet.Tree.Holds(technology.Id));
}

}  // namespace

Json RecordOf(const World& world, const Planet& planet, const Technology& technology, bool isShort) {
    const Plan plan{world, planet, technology};
    const bool isUnit = IsUnit(technology);
    Json record{
        {"id", technology.Id},
        {"planetId", planet.Id},
        {"type", technology.Type},
        {"requirementsMet", HasPrerequisites(plan)},
        {"buildingPossible", ObstaclesTo(plan).empty()},
        {"subTypes", technology.SubTypes},
        {isUnit ? "amount" : "level", world.Planets.Level(planet, technology.Id)},
    };
    // A list of many technologies stops here and is spared the prices, times and yields below.
    if (isShort) {
        return record;
    }
    record[isUnit ? "build" : "upgrade"] = OptionOf(plan);
    record["production"] = YieldsOf(plan, ProductionsOf(world, planet), "singleUnitProduction");
    record["consumption"] = YieldsOf(plan, Consumptions(), "singleUnitConsumption");
    if (technology.Type.ends_with("building")) {
        // The same plan with IsDemolition set, which switches Level, Price and ObstaclesTo to
        // their rules for tearing down.
        record["demolish"] = DemolitionOf({world, planet, technology, true});
    }
    if (HasWorkload(technology)) {
        record["workload"] = WorkloadOf(world, planet, technology);
    }
    if (technology.Type == "research") {
        record["researchNetwork"] = {{"researchLaboratoryLevelSum", LaboratoriesFor(world.Planets, planet)}};
    }
    return record;
}

Json RecordsOf(
    const World& world, const Planet& planet, bool isShort, const std::string& type, const std::string& subType) {
    Json records = Json::array();
    // Records keep the order of AllTechnologies. An empty type or subtype lets everything through.
    for (const Technology& technology : AllTechnologies()) {
        const bool isWanted = (type.empty() || type == technology.Type) &&
                              (subType.empty() || std::ranges::count(technology.SubTypes, subType) > 0);
        if (isWanted && CanHave(planet, technology)) {
            records.push_back(RecordOf(world, planet, technology, isShort));
        }
    }
    return records;
}

}  // namespace zorna::practice
