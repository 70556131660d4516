#include <algorithm>

#include "core/enums/Technologies.h"
#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/planets/Economy.h"
#include "practice/game/planets/Prices.h"
#include "practice/game/planets/Records.h"
#include "practice/game/planets/Yields.h"

namespace zorna::practice {
namespace {

constexpr std::string_view kSecond = "_2nd";

Refusal Refuse(const Plan& plan, std::string_view errorType) {
    Json missing = Json::array();
    for (const auto& [resource, amount] : plan.Missing()) {
        missing.push_back({{"name", resource}});
    }
    const std::string queue = QueueFor(plan.What);
    return {409, {std::string(errorType)},
        {{"technologyId", plan.What.Id}, {"lifeformId", plan.What.Lifeform}, {"missingResources", missing},
            {"buildListType", queue == "research" ? "Research"
                              : IsUnit(plan.What) ? "Production"
                                                  : "Construction"},
            {"action", plan.IsDemolition ? "Demolish" : "Upgrade"}, {"limit", 1}}};
}

/// Buys what is missing, if the player has agreed to its price.
void BuyMissing(World& world, Planet& planet, const Plan& plan, std::int64_t agreed) {
    const Amounts missing = plan.Missing();
    if (missing.empty()) {
        throw Refuse(plan, "NOT_BUYABLE_ENOUGH_RESOURCES");
    }
    if (plan.Units > 1) {
        throw Refuse(plan, "PURCHASABLE_LIMIT_EXCEEDED");
    }
    if (InDarkMatter(world, missing) != agreed) {
        throw Refuse(plan, "PRICE_CHANGED");
    }
    if (!std::ranges::all_of(missing, [](const auto& each) { return IsPaid(each.first); }) ||
        world.Player.DarkMatter() < agreed) {
        throw Refuse(plan, "MISSING_RESOURCES");
    }
    world.Player.PayDarkMatter(agreed);
    for (const auto& [resource, amount] : missing) {
        planet.Stock[resource] += amount;
    }
}

Amounts Pay(Planet& planet, Amounts price) {
    std::erase_if(price, [](const auto& each) { return !IsPaid(each.first); });
    for (const auto& [resource, amount] : price) {
        planet.Stock[resource] -= amount;
    }
    return price;
}

Answer PostOrder(const Request& request, World& world) {
    const Json wanted = request.Content();
    const Technology& technology = TechnologyOf(wanted.at("technologyId"));
    Planet& planet = world.CurrentPlanet();
    const Plan plan{world, planet, technology, wanted.value("action", "") == "demolish", wanted.value("amount", 1)};

    std::string type = wanted.at("type");
    const bool isSecondShipyard = type.ends_with(kSecond);
    if (isSecondShipyard) {
        type.resize(type.size() - kSecond.size());
    }
    if (type != technology.Type || plan.Units < 1) {
        throw Refuse(plan, "TECHNOLOGY_TYPE_MISMATCH");
    }
    if (isSecondShipyard && !HasSecondShipyard(planet)) {
        throw Refuse(plan, "MISSING_PREREQUISITES");
    }
    const std::int64_t agreed = wanted.value("buyMissingResourcesWithDM", 0);
    for (const Obstacle& obstacle : ObstaclesTo(plan)) {
        if (obstacle == kVacation) {
            throw Refusal{403, {std::string(obstacle.ErrorType)}};
        }
        if (agreed == 0 || obstacle != kMissingResources) {
            throw Refuse(plan, agreed != 0 && obstacle == kQueueFull ? "NOT_BUYABLE_QUEUE_BUSY" : obstacle.ErrorType);
        }
    }
    if (agreed != 0) {
        BuyMissing(world, planet, plan, agreed);
    }

    const Amounts price = plan.Price();
    Order order{.Id = ++world.Planets.LastOrder,
        .Technology = technology.Id,
        .Mode = IsUnit(technology)  ? "Build"
                : plan.IsDemolition ? "Demolish"
                                    : "Upgrade",
        .PlanetId = planet.Id};
    order.Work.Amount = IsUnit(technology) ? plan.Units : plan.Level() - (plan.IsDemolition ? 1 : 0);
    order.Work.Duration = plan.Duration();
    order.Work.Paid = Pay(planet, price);
    Queue& queue = world.Planets.QueueOf(planet, QueueFor(technology, isSecondShipyard));
    queue.push_back(std::move(order));
    Schedule(queue, world.Planets.Now);
    return AfterChange(world, request, 201);
}

Queue& NamedQueue(World& world, const std::string& name) {
    if (std::ranges::find(kQueues, name, [](const char* each) { return std::string_view(each); }) ==
        std::end(kQueues)) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "buildList"}}};
    }
    Planet& planet = world.CurrentPlanet();
    return world.Planets.QueueOf(planet, name);
}

Refusal NoSuchEntry() { return {404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "buildListEntry"}}}; }

Answer PostAcceleration(const Request& request, World& world) {
    Queue& queue = NamedQueue(world, request.Captures[0]);
    if (queue.empty()) {
        throw NoSuchEntry();
    }
    Order& order = queue.front();
    PayInDarkMatter(world, AccelerationPrice(order));
    const Moment now = world.Planets.Now;
    const auto half = order.Work.Duration / 2;
    const bool isHalved = !order.WasAccelerated && order.End - now > half;
    order.End = isHalved ? order.End - half : now;
    order.WasAccelerated = true;
    world.Planets.FinishOrders();
    Schedule(queue, now);
    return AfterChange(world, request, 200);
}

Answer DeleteOrder(const Request& request, World& world) {
    Queue& queue = NamedQueue(world, request.Captures[0]);
    const auto cancelled = std::ranges::find(queue, std::stoll(request.Captures[1]), &Order::Id);
    if (cancelled == queue.end()) {
        throw NoSuchEntry();
    }
    if (cancelled->Mode == "Build") {
        throw Refusal{409, {"BUILDING_IS_BUSY"}, {{"technologyId", cancelled->Technology}}};
    }
    // Later levels of the same technology move up, so that none is left out when one is cancelled.
    for (auto later = std::next(cancelled); later != queue.end(); ++later) {
        if (later->Technology == cancelled->Technology) {
            std::swap(later->Work, cancelled->Work);
        }
    }
    Planet& payer = world.Planets.Find(cancelled->PlanetId);
    for (const auto& [resource, amount] : cancelled->Work.Paid) {
        payer.Stock[resource] += amount;
    }
    queue.erase(cancelled);
    Schedule(queue, world.Planets.Now);
    return AfterChange(world, request, 200);
}

Answer PostMissileDemolition(const Request& request, World& world) {
    Planet& planet = world.CurrentPlanet();
    const Json missiles = request.Content().at("technologies");
    std::int64_t sum = 0;
    for (const Json& each : missiles) {
        const std::int64_t amount = each.at("amount");
        if (amount < 0 || amount > planet.Level(each.at("technologyId"))) {
            throw Refusal{409, {"NOT_ENOUGH_MISSILES_TO_DEMOLISH"}};
        }
        sum += amount;
    }
    if (sum == 0) {
        throw Refusal{409, {"NO_MISSILE_SELECTED"}};
    }
    for (const Json& each : missiles) {
        planet.Has[each.at("technologyId")] -= each.at("amount").get<std::int64_t>();
    }
    return AfterChange(world, request, 200);
}

Answer GetBuildLists(const Request&, World& world) { return {200, BuildListsOf(world, world.CurrentPlanet())}; }

}  // namespace

Answer AfterChange(const World& world, const Request& request, int status) {
    const Planet& planet = world.CurrentPlanet();
    const Json object{
        {"resources", ResourcesOf(world, planet)},
        {"buildLists", BuildListsOf(world, planet)},
        {"technologies", RecordsOf(world, planet, request.Parameters.contains("minimalStructure"))},
        {"fields", {{"used", UsedFields(planet)}, {"total", FieldsOf(planet)}}},
    };
    return {status, {{"currentSpaceObject", object}, {"player", {{"resources", world.Player.Record.at("resources")}}}}};
}

std::vector<Endpoint> BuildListEndpoints() {
    return {
        {"GET", "player/me/spaceObject/current/buildLists", GetBuildLists},
        {"POST", "player/me/spaceObject/current/buildLists", PostOrder},
        {"POST", "player/me/spaceObject/current/buildList/{}/current/accelerate", PostAcceleration},
        {"DELETE", "player/me/spaceObject/current/buildList/{}/{}", DeleteOrder},
        {"POST", "player/me/spaceObject/current/technology/44/missiles/demolish", PostMissileDemolition},
    };
}

}  // namespace zorna::practice
