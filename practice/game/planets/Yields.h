#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace zorna::practice {

/// What a building gives or takes an hour, or what a unit does. Each level adds more than the one before.
struct Yield {
    int Technology;
    const char* Resource;
    double First;
    double Growth;

    double At(std::int64_t level) const;
};

const std::vector<Yield>& Productions();
const std::vector<Yield>& Consumptions();

/// How much of a resource a planet with this storage has room for.
double CapacityAt(const std::string& resource, std::int64_t level);

/// The building that stores a resource; 0 for one that needs none. Lifeforms have their own homes and farms.
int StorageOf(const std::string& resource, int lifeform);

/// The first building of a lifeform gives homes, the second food, and in the third they study.
inline int HomesOf(int lifeform) { return 10101 + 1000 * lifeform; }
inline int FarmOf(int lifeform) { return 10102 + 1000 * lifeform; }
inline int SchoolOf(int lifeform) { return 10103 + 1000 * lifeform; }

}  // namespace zorna::practice
