#pragma once

#include <algorithm>

namespace zorna::NumberExtensions {

/// The nearest value between two bounds, whichever of them is the larger.
template <class T>
constexpr T Clamp(const T& value, const T& min, const T& max) {
    return max < min ? std::clamp(value, max, min) : std::clamp(value, min, max);
}

}  // namespace zorna::NumberExtensions
