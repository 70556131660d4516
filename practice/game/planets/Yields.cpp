/*
 * Holds what technologies yield and use up, and how much the storages take. The two tables give a
 * first amount and a growth for each technology, and Yield::At turns them into the total at a
 * level. Capacities follow a formula of their own.
 */
#include "practice/game/planets/Yields.h"

#include <cmath>

#include "practice/game/staticdata/Resources.h"

namespace zorna::practice {
namespace {

struct Storage {
    double First;
    double Growth;
    double Step;  ///< capacities are multiples of it
};
constexpr Storage kHall{10840, 1.607, 5000};
constexpr Storage kHomes{2080, 1.2, 10};
constexpr Storage kFarm{68, 1.2, 10};

}  // namespace

double Yield::At(std::int64_t level) const {
    const auto levels = static_cast<double>(level);
    // Sums a geometric series: 20 with growth 1.2 gives 20 + 24 = 44 at level 2. Growth 1 would
    // divide by zero, so it is multiplied out instead. Level 0 yields 0 either way.
    return Growth == 1 ? First * levels : First * (std::pow(Growth, levels) - 1) / (Growth - 1);
}

const std::vector<Yield>& Productions() {
    static const std::vector<Yield> all{
        {1, "metal", 275, 1.12},
        {2, "crystal", 220, 1.12},
        {3, "deuterium", 165, 1.12},
        {4, "energy", 64, 1.1},
        {12, "energy", 43, 1.2},
        {212, "energy", 33, 1},
        {11102, "food", 20, 1.2},
        {12102, "food", 20, 1.2},
        {13102, "food", 20, 1.2},
        {14102, "food", 20, 1.2},
    };
    return all;
}

const std::vector<Yield>& Consumptions() {
    static const std::vector<Yield> all{
        {1, "energy", 35, 1.1},
        {2, "energy", 35, 1.1},
        {3, "energy", 70, 1.1},
        {12, "deuterium", 16, 1.2},
        {217, "energy", 1, 1},
    };
    return all;
}

double CapacityAt(const std::string& resource, std::int64_t level) {
    // A resource without a storage has no capacity; otherwise it would fall through to kHall
    // below.
    if (StorageOf(resource, 0) == 0) {
        return 0;
    }
    const Storage& storage = resource == "population" ? kHomes : resource == "food" ? kFarm : kHall;
    const double room = storage.First * std::pow(storage.Growth, static_cast<double>(level));
    // Rounds to the nearest step: a hall at level 0 has 10840, which becomes 10000, and a farm's
    // 68 becomes 70.
    return std::round(room / storage.Step) * storage.Step;
}

int StorageOf(const std::string& resource, int lifeform) {
    if (resource == "population" || resource == "food") {
        return resource == "food" ? FarmOf(lifeform) : HomesOf(lifeform);
    }
    const Resource* found = FindResource(resource);
    return found != nullptr ? found->Storage : 0;
}

}  // namespace zorna::practice
