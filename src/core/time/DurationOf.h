#pragma once

#include <algorithm>

#include "core/time/Clock.h"

namespace zorna {

/// So many seconds, hours or days, as a server says. One that is too long to reckon with is cut.
///
///     FormatTimeSpan(DurationOf<std::chrono::days>(reward.Days))
template <class Unit>
constexpr Milliseconds DurationOf(std::int64_t count) {
    // The limit is so low that a time plus this duration is still a time.
    constexpr std::int64_t kMost = std::chrono::duration_cast<Unit>(Milliseconds::max() / 2).count();
    return Unit(std::clamp(count, -kMost, kMost));
}

}  // namespace zorna
