#pragma once

#include <algorithm>
#include <functional>
#include <ranges>

#include "core/collections/Nullable.h"

namespace zorna {

template <std::ranges::input_range R, class... T>
bool ContainsAny(R&& source, const T&... values) {
    return ((std::ranges::find(source, values) != std::ranges::end(source)) || ...);
}

/// The position of the first element that equals the value by the comparer; -1 when there is none.
template <std::ranges::input_range R, class T, class Comparer = std::ranges::equal_to>
int IndexOf(R&& source, const T& value, Comparer equals = {}) {
    int position = 0;
    for (const auto& element : source) {
        if (std::invoke(equals, element, value)) {
            return position;
        }
        ++position;
    }
    return -1;
}

/// The first element that matches. The default stands in when none does, or when the match is itself absent.
template <std::ranges::input_range R, class Predicate>
std::ranges::range_value_t<R> FirstOrDefault(
    R&& source, Predicate predicate, std::ranges::range_value_t<R> defaultValue = {}) {
    const auto found = std::ranges::find_if(source, std::move(predicate));
    if (found == std::ranges::end(source)) {
        return defaultValue;
    }
    if constexpr (Nullable<std::ranges::range_value_t<R>>) {
        if (!*found) {
            return defaultValue;
        }
    }
    return *found;
}

}  // namespace zorna
