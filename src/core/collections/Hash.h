#pragma once

#include <concepts>
#include <cstdint>
#include <functional>
#include <ranges>
#include <tuple>
#include <type_traits>

#include "core/collections/Nullable.h"

namespace zorna {

template <std::ranges::input_range R>
constexpr std::uint32_t GetSequenceEqualHashCode(R&& source);

/// Equal values hash equal; what is absent hashes to 0. A type of our own takes part through an overload beside it,
/// most simply as the tuple of its members.
template <class T>
constexpr std::uint32_t HashOf(const T& value) {
    if constexpr (std::is_enum_v<T>) {
        return HashOf(static_cast<std::underlying_type_t<T>>(value));
    } else if constexpr (std::integral<T> && sizeof(T) > sizeof(std::uint32_t)) {
        return static_cast<std::uint32_t>(value) ^ static_cast<std::uint32_t>(value >> 32);
    } else if constexpr (std::integral<T>) {
        return static_cast<std::uint32_t>(value);
    } else if constexpr (Nullable<T>) {
        return value ? HashOf(*value) : 0;
    } else if constexpr (std::ranges::input_range<const T&>) {
        return GetSequenceEqualHashCode(value);
    } else if constexpr (requires { std::tuple_size<T>::value; }) {
        std::uint32_t hash = 0;
        std::apply([&](const auto&... members) { ((hash = hash * 397 ^ HashOf(members)), ...); }, value);
        return hash;
    } else if constexpr (requires { value.time_since_epoch(); }) {
        return HashOf(value.time_since_epoch().count());
    } else {
        return HashOf(std::hash<T>()(value));
    }
}

/// The hash of a list: of its elements in their order.
template <std::ranges::input_range R>
constexpr std::uint32_t GetSequenceEqualHashCode(R&& source) {
    std::uint32_t hash = 0;
    for (const auto& element : source) {
        hash = hash * 397 ^ HashOf(element);
    }
    return hash * 397;
}

}  // namespace zorna
