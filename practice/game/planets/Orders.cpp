#include "practice/game/planets/Orders.h"

#include <algorithm>

#include "core/enums/Technologies.h"
#include "practice/World.h"
#include "practice/endpoints/Refusal.h"
#include "practice/game/Standings.h"
#include "practice/game/planets/Rules.h"

namespace zorna::practice {

const Technology& TechnologyOf(std::int64_t id) {
    const auto found = std::ranges::find(AllTechnologies(), id, &Technology::Id);
    if (found == AllTechnologies().end()) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "technology"}}};
    }
    return *found;
}

const char* QueueFor(const Technology& technology, bool isSecondShipyard) {
    if (IsUnit(technology)) {
        return isSecondShipyard ? "productionextended" : "production";
    }
    static const std::map<std::string, const char*> queues{{"building", "construction"}, {"research", "research"},
        {"lfbuilding", "lifeformConstruction"}, {"lfresearch", "lifeformResearch"}};
    return queues.at(technology.Type);
}

void Schedule(Queue& queue, Moment now) {
    for (auto order = queue.begin(); order != queue.end(); ++order) {
        const bool isUnderWay = order == queue.begin() && order->Start != Moment() && order->Start <= now;
        if (!isUnderWay) {
            order->Start = order == queue.begin() ? now : std::prev(order)->End;
            order->End = order->Start + order->Work.Duration;
        }
    }
}

std::int64_t FinishedUnits(const Order& order, Moment now) {
    const auto perUnit = order.Work.Duration / order.Work.Amount;
    const auto left = std::max(order.End - now, std::chrono::seconds(0));
    return order.Work.Amount - (left + perUnit - std::chrono::seconds(1)) / perUnit;
}

void Deliver(PlanetState& planets, Order& order, Moment now) {
    Planet& planet = planets.Find(order.PlanetId);
    const Technology& technology = TechnologyOf(order.Technology);
    if (IsUnit(technology)) {
        const std::int64_t finished = std::max(FinishedUnits(order, now), order.Delivered);
        planet.Has[order.Technology] += finished - std::exchange(order.Delivered, finished);
    } else if (order.End <= now) {
        (technology.Type == "research" ? planets.Researches : planet.Has)[order.Technology] = order.Work.Amount;
    }
}

void Give(World& world, Planet& planet, int technology, std::int64_t amount) {
    std::int64_t& has = planet.Has[technology];
    CountAsGiven(world, world.Player.Id(), technology, has, has + amount);
    has += amount;
    for (Order& order : planet.Queues["construction"]) {
        order.Work.Amount += order.Technology == technology ? amount : 0;
    }
    planet.Fields += static_cast<int>(std::max<std::int64_t>(ClaimedFields(planet) - FieldsOf(planet), 0));
}

std::int64_t AccelerationPrice(const Order& order) {
    constexpr std::int64_t kAnHour = 250;
    return kAnHour * (1 + order.Work.Duration / std::chrono::hours(1));
}

}  // namespace zorna::practice
