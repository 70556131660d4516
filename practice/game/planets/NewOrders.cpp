#include "practice/World.h"
#include "practice/game/planets/Prices.h"
#include "practice/game/planets/Rules.h"

namespace zorna::practice {
namespace {

using namespace std::chrono_literals;

/// An order that has begun, and how much of its time is left. Without a time it waits for the one before. Whatever has
/// levels gets its next one.
struct Begun {
    int PlanetId;
    int Technology;
    std::chrono::seconds Left{0};
    std::int64_t Units = 0;
    bool IsSecondShipyard = false;
};

constexpr Begun kBegun[] = {
    {1, 1, 12min},
    {1, 4},
    {1, 22},
    {1, 122, 1h + 5min},
    {1, 109},
    {1, 204, 25min, 120},
    {1, 206, 0s, 40},
    {1, 401, 0s, 200},
    {1, 203, 5min, 10, true},
    {1, 13102, 15min},
    {1, 13208, 4min + 17s},
    {3, 21, 10min},
    {4, 41, 50min},
    {5, 2, 6min},
};

}  // namespace

void BeginOrders(World& world) {
    PlanetState& planets = world.Planets;
    for (const Begun& begun : kBegun) {
        const Technology& technology = TechnologyOf(begun.Technology);
        Planet& planet = planets.Find(begun.PlanetId);
        const bool isUnit = IsUnit(technology);
        const std::int64_t amount = isUnit ? begun.Units : planets.Level(planet, begun.Technology) + 1;
        const Amounts price = PriceOf(technology, isUnit ? 1 : amount);
        const auto takes = TimeFor(world, planet, technology, price) * (isUnit ? amount : 1);
        Order order{.Id = ++planets.LastOrder,
            .Technology = begun.Technology,
            .Mode = isUnit ? "Build" : "Upgrade",
            .PlanetId = begun.PlanetId,
            .Work = {amount, takes, price}};
        if (begun.Left > 0s) {
            order.End = planets.Now + begun.Left;
            order.Start = order.End - takes;
            // The units that are finished already stand among those of the planet.
            order.Delivered = isUnit ? FinishedUnits(order, planets.Now) : 0;
        }
        for (auto& [resource, paid] : order.Work.Paid) {
            paid *= isUnit ? static_cast<double>(amount - order.Delivered) : 1;
        }
        Queue& queue = planets.QueueOf(planet, QueueFor(technology, begun.IsSecondShipyard));
        queue.push_back(std::move(order));
        Schedule(queue, planets.Now);
    }
}

}  // namespace zorna::practice
