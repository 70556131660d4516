#pragma once

#include "practice/endpoints/Answer.h"
#include "practice/game/staticdata/Technologies.h"

namespace zorna::practice {

struct Planet;
struct Seat;

/// What a technology does at each of some levels on a planet, as it travels.
Json LevelsOf(
    const Seat& seat, const Planet& planet, const Technology& technology, std::int64_t first, std::int64_t count);

// What astrophysics allows.
std::int64_t ColoniesAt(std::int64_t level);
std::int64_t ExpeditionsAt(std::int64_t level);

}  // namespace zorna::practice
