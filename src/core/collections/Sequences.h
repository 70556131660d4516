#pragma once

#include <algorithm>
#include <cstdint>
#include <functional>
#include <iterator>
#include <ranges>
#include <utility>
#include <vector>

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

/// The element at an index, or the default value when the list has no such place.
template <class T>
T GetOrDefault(const std::vector<T>& target, std::int64_t index) {
    return index >= 0 && std::cmp_less(index, target.size()) ? target[static_cast<std::size_t>(index)] : T();
}

/// An order of preference: the elements that the first predicate selects which selects any.
template <std::ranges::forward_range R, class... Predicates>
std::vector<std::ranges::range_value_t<R>> WhereAny(R&& source, Predicates... predicates) {
    std::vector<std::ranges::range_value_t<R>> selected;
    [[maybe_unused]] const auto selectsAny = [&](auto& predicate) {
        std::ranges::copy_if(source, std::back_inserter(selected), std::ref(predicate));
        return !selected.empty();
    };
    static_cast<void>((selectsAny(predicates) || ...));
    return selected;
}

/// Pairs by position up to the end of the longer sequence; default values fill the shorter one.
template <std::ranges::input_range First, std::ranges::input_range Second>
auto ZipWithPadding(First&& first, Second&& second) {
    const auto takeNext = []<class At>(At& at, const auto& end) {
        return at == end ? std::iter_value_t<At>() : std::iter_value_t<At>(*at++);
    };
    std::vector<std::pair<std::ranges::range_value_t<First>, std::ranges::range_value_t<Second>>> pairs;
    auto left = std::ranges::begin(first);
    auto right = std::ranges::begin(second);
    while (left != std::ranges::end(first) || right != std::ranges::end(second)) {
        pairs.emplace_back(takeNext(left, std::ranges::end(first)), takeNext(right, std::ranges::end(second)));
    }
    return pairs;
}

}  // namespace zorna
