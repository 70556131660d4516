#pragma once

#include <cmath>
#include <concepts>
#include <stdexcept>
#include <vector>

namespace zorna {

/// Where the value lies between the bounds, from 0 to 1; beyond them it goes on.
constexpr float Map01(float value, float min, float max) { return (value - min) / (max - min); }

constexpr float Map(float value, float fromMin, float fromMax, float toMin, float toMax) {
    return (value - fromMin) * (toMax - toMin) / (fromMax - fromMin) + toMin;
}

/// The nearest of the values; of two that are equally near, the later one.
template <class V, class T>
T Approximate(V value, const std::vector<T>& values) {
    using Common = std::common_type_t<V, T>;
    const auto distanceTo = [target = static_cast<Common>(value)](T candidate) {
        const auto other = static_cast<Common>(candidate);
        if constexpr (std::integral<Common>) {
            // Two far ends are further apart than the signed type can tell.
            using Distance = std::make_unsigned_t<Common>;
            return static_cast<Distance>(std::max(target, other)) - static_cast<Distance>(std::min(target, other));
        } else {
            return std::abs(target - other);
        }
    };
    if (values.empty()) {
        throw std::invalid_argument("Sequence contains no elements");
    }
    T nearest = values.front();
    for (const T candidate : values) {
        if (distanceTo(candidate) <= distanceTo(nearest)) {
            nearest = candidate;
        }
    }
    return nearest;
}

}  // namespace zorna
