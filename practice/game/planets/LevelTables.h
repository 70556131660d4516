#pragma once

#include "practice/endpoints/Answer.h"
#include "practice/game/staticdata/Technologies.h"

namespace zorna::practice {

/// What a technology does at each of some levels, as it travels.
Json LevelsOf(const Technology& technology, std::int64_t first, std::int64_t count);

}  // namespace zorna::practice
