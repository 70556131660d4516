#include "practice/game/Planets.h"

#include <algorithm>
#include <cmath>
#include <ranges>

#include "practice/World.h"
#include "practice/game/planets/Economy.h"
#include "practice/game/planets/Orders.h"

namespace zorna::practice {
namespace {

std::vector<Queue*> QueuesOf(PlanetState& planets) {
    std::vector<Queue*> queues{&planets.Research};
    for (Planet& planet : planets.All) {
        for (auto& [name, queue] : planet.Queues) {
            queues.push_back(&queue);
        }
    }
    return queues;
}

/// The next moment at which something else changes than amounts.
Moment NextEnd(PlanetState& planets, Moment latest) {
    Moment next = latest;
    const auto consider = [&](Moment end) {
        if (end > planets.Now) {
            next = std::min(next, end);
        }
    };
    for (const Queue* queue : QueuesOf(planets)) {
        if (!queue->empty()) {
            consider(queue->front().End);
        }
    }
    for (const Planet& planet : planets.All) {
        for (const Buff& buff : planet.Buffs) {
            consider(buff.End);
        }
    }
    return next;
}

/// The duration at this speed, but no unit takes less than a second.
std::chrono::seconds Quickened(std::chrono::seconds duration, double pace, std::int64_t units) {
    const double perUnit = static_cast<double>(duration.count()) * pace / static_cast<double>(units);
    return std::chrono::seconds(std::max<std::int64_t>(std::llround(perUnit), 1) * units);
}

}  // namespace

Planet& PlanetState::Find(std::int64_t id) {
    const auto found = std::ranges::find(All, id, &Planet::Id);
    if (found == All.end()) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "spaceObject"}}};
    }
    return *found;
}

Planet* PlanetState::FindAt(const Spot& spot) {
    const auto found = std::ranges::find(All, spot, &Planet::Where);
    return found == All.end() ? nullptr : &*found;
}

int PlanetState::NewId() const { return std::ranges::max_element(All, {}, &Planet::Id)->Id + 1; }

std::int64_t PlanetState::Level(const Planet& planet, int technology) const {
    const auto found = Researches.find(technology);
    return found == Researches.end() ? planet.Level(technology) : found->second;
}

Moment PlanetState::ServesUntil(int officer) const {
    if (officer == kStaff) {
        return std::ranges::min(kFiveOfficers | std::views::transform([&](int each) { return ServesUntil(each); }));
    }
    const auto found = Officers.find(officer);
    return found != Officers.end() ? found->second : Moment();
}

void PlanetState::LiveUntil(const Seat& owner, Moment moment) {
    while (Now < moment) {
        const Moment next = NextEnd(*this, moment);
        for (Planet& planet : All) {
            Grow(owner, planet, next - Now);
            std::erase_if(planet.Buffs, [&](const Buff& buff) { return buff.End <= next; });
        }
        Now = next;
        FinishOrders();
    }
}

void PlanetState::SetSpeed(double speed) {
    const double pace = std::exchange(Speed, speed) / speed;
    for (Queue* queue : QueuesOf(*this)) {
        for (Order& order : *queue) {
            const std::int64_t units = order.Mode == "Build" ? order.Work.Amount : 1;
            const auto before = std::exchange(order.Work.Duration, Quickened(order.Work.Duration, pace, units));
            const auto scaled = [&](std::chrono::seconds time) {
                return time * order.Work.Duration.count() / before.count();
            };
            order.Start = Now - scaled(Now - order.Start);
            order.End = Now + scaled(order.End - Now);
        }
        Schedule(*queue, Now);
    }
}

void PlanetState::FinishOrders() {
    for (Queue* queue : QueuesOf(*this)) {
        while (!queue->empty()) {
            Deliver(*this, queue->front(), Now);
            if (queue->front().End > Now) {
                break;
            }
            Finished.push_back(queue->front());
            queue->erase(queue->begin());
        }
    }
}

}  // namespace zorna::practice
