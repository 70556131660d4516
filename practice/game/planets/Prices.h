#pragma once

#include "practice/game/Planets.h"
#include "practice/game/staticdata/Technologies.h"

namespace zorna::practice {

struct Seat;
struct World;

/// The price of a level, or of one unit. Energy and people only have to be there.
Amounts PriceOf(const Technology& technology, std::int64_t level = 1);

inline bool IsPaid(const std::string& resource) { return resource != "energy" && resource != "population"; }

/// The price of the smallest amount of a resource.
inline constexpr std::int64_t kLeastPrice = 1;
/// What somebody pays in dark matter for resources, wherever he buys them.
std::int64_t InDarkMatter(const Seat& buyer, const Amounts& resources);
/// How a refusal names what is missing: the shop does it plainly.
enum class Naming { InObjects, Plain };
/// Takes dark matter from the player; refuses when he has less.
void PayInDarkMatter(World& world, std::int64_t price, Naming naming = Naming::InObjects);

/// The levels of all laboratories that work on a planet's research: its own and, by the research network, the best of
/// others.
std::int64_t LaboratoriesFor(const PlanetState& planets, const Planet& planet);

/// How long a planet takes to build something of this price.
std::chrono::seconds DurationOf(
    const PlanetState& planets, const Planet& planet, const Technology& technology, const Amounts& price);

}  // namespace zorna::practice
