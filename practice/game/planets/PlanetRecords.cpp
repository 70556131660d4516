#include <algorithm>

#include "core/enums/Technologies.h"
#include "practice/World.h"
#include "practice/game/planets/Economy.h"
#include "practice/game/planets/Records.h"

namespace zorna::practice {
namespace {

Json RecordOf(const World& world, const Order& order, const std::string& queue, bool isFirst) {
    const Technology& technology = TechnologyOf(order.Technology);
    Json entry{
        {"type", technology.Type + (queue == "productionextended" ? "_2nd" : "")},
        {"mode", order.Mode},
        {"technologyId", order.Technology},
        {"listId", order.Id},
        {"state", isFirst ? "in-progress" : "Pending"},
        {"startTime", UnixTime(order.Start)},
        {"endTime", UnixTime(order.End)},
        {"spaceObjectId", order.PlanetId},
        {IsUnit(technology) ? "amount" : "level", order.Work.Amount},
    };
    if (IsUnit(technology)) {
        entry["buildTimePerUnit"] = (order.Work.Duration / order.Work.Amount).count();
    }
    if (isFirst) {
        const std::int64_t price = AccelerationPrice(order);
        entry["accelerate"] = {{"acceleratedOnce", order.WasAccelerated}, {"darkMatterCost", price},
            {"sufficientDarkMatter", world.Player.DarkMatter() >= price}};
    }
    return entry;
}

Json Siblings(const World& world, const Planet& planet) {
    Json siblings = Json::array();
    for (const Planet& other : world.Planets.All) {
        if (other.Id != planet.Id && other.Record.at("coordinates") == planet.Record.at("coordinates")) {
            siblings.push_back({{"id", other.Id}, {"type", other.Record.at("type")}});
        }
    }
    return siblings;
}

Json StatusOf(const World& world, const Planet& planet) {
    Json status = Json::array();
    for (const auto& [name, queue] : planet.Queues) {
        if (!queue.empty() && name.ends_with("onstruction")) {
            status.push_back(
                {{"type", "Construction"}, {"mode", queue.front().Mode}, {"technologyId", queue.front().Technology}});
        }
    }
    if (IsUnderAttack(world, planet.Where())) {
        status.push_back({{"type", "IncomingHostileFleet"}});
    }
    if (!planet.WreckField.is_null()) {
        status.push_back({{"type", "WreckField"}});
    }
    if (!planet.RepairOrder.is_null()) {
        status.push_back({{"type", "WreckFieldRepair"}});
    }
    return status;
}

/// The part that the list of planets and the planet's own record have in common.
Json Common(const World& world, const Planet& planet) {
    Json record = planet.Record;
    record["id"] = planet.Id;
    record["fields"] = {{"used", UsedFields(planet)}, {"total", FieldsOf(planet)}};
    record["siblingSpaceObjects"] = Siblings(world, planet);
    return record;
}

}  // namespace

Json BuildListsOf(const World& world, const Planet& planet) {
    Json lists = Json::object();
    for (const std::string name : kQueues) {
        if (name.starts_with("lifeform") && !planet.Lifeform) {
            continue;
        }
        lists[name] = Json::array();
        const auto own = planet.Queues.find(name);
        for (const Order& order : name == "research"           ? world.Planets.Research
                                  : own != planet.Queues.end() ? own->second
                                                               : Queue()) {
            lists[name].push_back(RecordOf(world, order, name, lists[name].empty()));
        }
    }
    return lists;
}

Json CurrentPlanetOf(const World& world) {
    const Planet& planet = world.CurrentPlanet();
    Json record = Common(world, planet);
    record["resources"] = ResourcesOf(world, planet);
    record["hasJumpGate"] = planet.Level(kJumpGate) > 0;
    record["buffs"] = Json::array();
    for (const Buff& buff : planet.Buffs) {
        record["buffs"].push_back({{"itemId", buff.Item}, {"effectEndTime", UnixTime(buff.End)}});
    }
    // A lifeform that has lived there has left buildings. Without any, the record says nothing of lifeforms.
    const bool wasInhabited = planet.Has.upper_bound(10000) != planet.Has.end();
    if (planet.Lifeform || wasInhabited) {
        constexpr std::pair<const char*, int> kTiers[] = {{"TierOne", 100}, {"TierTwo", 38}, {"TierThree", 12}};
        Json tiers = Json::array();
        for (const auto& [tier, share] : kTiers) {
            tiers.push_back({{"tier", tier}, {"populationPercentage", share}});
        }
        record["lifeform"] = {{"id", planet.Lifeform}, {"tiers", tiers}};
    }
    for (const auto& [name, value] : {std::pair("wreckfield", &planet.WreckField),
             std::pair("repairOrder", &planet.RepairOrder), std::pair("relocation", &planet.Relocation)}) {
        if (!value->is_null()) {
            record[name] = *value;
        }
    }
    return record;
}

Json OwnedPlanetsOf(const World& world) {
    Json all = Json::array();
    for (const Planet& planet : world.Planets.All) {
        all.push_back(Common(world, planet));
        all.back()["status"] = StatusOf(world, planet);
    }
    return all;
}

}  // namespace zorna::practice
