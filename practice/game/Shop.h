#pragma once

#include <chrono>
#include <map>
#include <string>

#include "practice/game/UnixTime.h"

namespace zorna::practice {

struct World;

/// What one player has from the shop.
struct ShopState {
    /// How many of each item are held.
    std::map<std::string, std::int64_t> Inventory{{"metal-30", 3}, {"building-10", 2}, {"class-3", 1}};
    std::int64_t PriceOfAClass = 5000;
    /// Of resources, as a share of the usual ones.
    double PackagePrices = 1;
    /// Changes of class that cost nothing.
    int FreeClasses = 0;
    /// Until then the class stays as it is.
    Moment ClassLockedUntil{};
};

/// An officer serves for that much longer.
void Employ(World& world, int officer, std::chrono::seconds time);

}  // namespace zorna::practice
