#pragma once

#include <algorithm>
#include <concepts>
#include <limits>

namespace zorna::NumberExtensions {

/// The nearest value between two bounds, whichever of them is the larger.
template <class T>
constexpr T Clamp(const T& value, const T& min, const T& max) {
    return max < min ? std::clamp(value, max, min) : std::clamp(value, min, max);
}

/// The sum, or the nearest number that there is.
template <std::signed_integral T>
constexpr T SaturatingAdd(T left, T right) {
    T sum{};
    if (!__builtin_add_overflow(left, right, &sum)) {
        return sum;
    }
    return left < 0 ? std::numeric_limits<T>::min() : std::numeric_limits<T>::max();
}

}  // namespace zorna::NumberExtensions
