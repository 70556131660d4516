#include "practice/World.h"
#include "practice/game/planets/Prices.h"
#include "practice/game/planets/Rules.h"

namespace zorna::practice {
namespace {

using namespace std::chrono_literals;

/// An order that has begun, and how much of its time is left. Without a time it waits for the one before.
struct Begun {
    int PlanetId;
    int Technology;
    std::int64_t Amount;
    std::chrono::seconds Left{0};
    bool IsSecondShipyard = false;
};

constexpr Begun kBegun[] = {
    {1, 1, 25, 12min},
    {1, 4, 26},
    {1, 22, 12},
    {1, 122, 10, 1h + 5min},
    {1, 109, 13},
    {1, 204, 120, 25min},
    {1, 206, 40},
    {1, 401, 200},
    {1, 203, 10, 5min, true},
    {1, 13102, 42, 15min},
    {1, 13208, 3, 4min + 17s},
    {3, 21, 9, 10min},
    {4, 41, 4, 50min},
    {5, 2, 17, 6min},
};

}  // namespace

void BeginOrders(World& world) {
    PlanetState& planets = world.Planets;
    for (const Begun& begun : kBegun) {
        const Technology& technology = TechnologyOf(begun.Technology);
        Planet& planet = planets.Find(begun.PlanetId);
        const bool isUnit = IsUnit(technology);
        const Amounts price = PriceOf(technology, isUnit ? 1 : begun.Amount);
        const auto takes = TimeFor(world, planet, technology, price) * (isUnit ? begun.Amount : 1);
        Order order{.Id = ++planets.LastOrder,
            .Technology = begun.Technology,
            .Mode = isUnit ? "Build" : "Upgrade",
            .PlanetId = begun.PlanetId,
            .Work = {begun.Amount, takes, price}};
        if (begun.Left > 0s) {
            order.End = planets.Now + begun.Left;
            order.Start = order.End - takes;
            // The units that are finished already stand among those of the planet.
            order.Delivered = isUnit ? FinishedUnits(order, planets.Now) : 0;
        }
        for (auto& [resource, amount] : order.Work.Paid) {
            amount *= isUnit ? static_cast<double>(begun.Amount - order.Delivered) : 1;
        }
        Queue& queue = planets.QueueOf(planet, QueueFor(technology, begun.IsSecondShipyard));
        queue.push_back(std::move(order));
        Schedule(queue, planets.Now);
    }
}

}  // namespace zorna::practice
