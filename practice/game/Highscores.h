#pragma once

#include "practice/endpoints/Answer.h"

namespace zorna::practice {

struct World;

/// Where an alliance stands among all, and with how many points.
Json StandingOf(const World& world, std::int64_t allianceId);

}  // namespace zorna::practice
