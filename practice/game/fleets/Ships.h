#pragma once

#include "practice/game/fleets/Flight.h"

namespace zorna::practice {

struct World;

/// How many ships are among some units. What never leaves its place, such as satellites, is none.
std::int64_t ShipsIn(const Units& units);
/// How many ships anybody has, on his planets and under way.
std::int64_t ShipsOwned(const World& world, std::int64_t playerId);

/// How much stronger research has made the units of another player, as a share.
double LearnedBy(const World& world, std::int64_t playerId);

// What a fleet can do, whoever sent it.
std::int64_t SpeedOf(World& world, const Flight& flight);
/// How much more its holds take.
double RoomIn(World& world, const Flight& flight);
/// How many ships of a kind the player needs, from where he is, to take something along.
std::int64_t ShipsToCarry(const World& world, const Amounts& load, int ship);
/// How long it needs from where it starts to its target.
std::chrono::seconds WayOf(World& world, const Flight& flight);

}  // namespace zorna::practice
