#pragma once

#include "practice/game/UnixTime.h"
#include "practice/game/planets/Amounts.h"

namespace zorna::practice {

struct Planet;

/// A field of wrecks as it travels.
Json WrecksOf(const Units& ships, Moment now);

/// Wrecks burn up in time; a dock repairs ships one after the other and hands them out itself in the end; gives
/// how many it has handed out.
std::int64_t TendWrecks(Planet& planet, Moment now);

}  // namespace zorna::practice
