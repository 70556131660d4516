#pragma once

#include <concepts>
#include <cstdint>
#include <functional>
#include <limits>

namespace zorna::NumberExtensions {

/// The sum of two numbers, or the nearest number that there is.
template <std::signed_integral T>
constexpr T SaturatingAdd(T left, T right) {
    T sum{};
    if (!__builtin_add_overflow(left, right, &sum)) {
        return sum;
    }
    return left < 0 ? std::numeric_limits<T>::min() : std::numeric_limits<T>::max();
}

/// The number with the other sign; the lowest one has none.
template <std::signed_integral T>
constexpr T Negated(T number) {
    return number == std::numeric_limits<T>::min() ? std::numeric_limits<T>::max() : -number;
}

/// The sum of a member, or of what a function gives, over all values.
template <class Range, class F>
constexpr std::int64_t SumOf(const Range& values, F numberOf) {
    std::int64_t sum = 0;
    for (const auto& value : values) {
        sum = SaturatingAdd<std::int64_t>(sum, std::invoke(numberOf, value));
    }
    return sum;
}

}  // namespace zorna::NumberExtensions
