#pragma once

#include <chrono>
#include <map>
#include <string>

#include "practice/game/UnixTime.h"

namespace zorna::practice {

struct World;

/// What one player has from the shop.
struct ShopState {
    /// How many of each item the player holds.
    std::map<std::string, std::int64_t> Inventory{{"metal-30", 3}, {"building-10", 2}, {"class-3", 1}};
    std::int64_t PriceOfAClass = 5000;
    /// The price of resources, as a share of the usual one.
    double PackagePrices = 1;
    /// How many changes of class cost nothing.
    int FreeClasses = 0;
    /// Until then the player cannot change his class.
    Moment ClassLockedUntil{};
};

/// Lets an officer serve for so much longer.
void Employ(World& world, int officer, std::chrono::seconds time);

}  // namespace zorna::practice
