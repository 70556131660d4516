#pragma once

#include "practice/game/UnixTime.h"
#include "practice/game/planets/Amounts.h"

namespace zorna::practice {

struct Planet;
struct World;

/// The share of lost ships that a dock can repair, in percent, by its level.
double RepairableAt(std::int64_t level);

/// What is left of lost ships to be repaired.
Units WrecksOf(const Units& lost, double percentage);

/// A field of wrecks as it travels.
Json WreckFieldOf(const Units& ships, Moment now);

/// The fleet that the player has lost the day before he comes. Its wrecks lie where it came from.
const Units& LastLosses();
inline constexpr std::chrono::hours kSinceLastLosses{20};

/// Lets wrecks burn up in time. A dock repairs ships one after the other and hands them out by itself in the end. Gives
/// how many it has handed out.
std::int64_t TendWrecks(World& world, Planet& planet);

}  // namespace zorna::practice
