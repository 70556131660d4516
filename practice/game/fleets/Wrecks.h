#pragma once

#include "practice/game/UnixTime.h"
#include "practice/game/planets/Amounts.h"

namespace zorna::practice {

struct Planet;

/// A field of wrecks as it travels.
Json WrecksOf(const Units& ships, Moment now);

/// Lets wrecks burn up in time. A dock repairs ships one after the other and hands them out by itself in the end. Gives
/// how many it has handed out.
std::int64_t TendWrecks(Planet& planet, Moment now);

}  // namespace zorna::practice
