#pragma once

#include <algorithm>
#include <iterator>
#include <ranges>
#include <vector>

namespace zorna {

/// A list that models publish. It compares by content, so that a refresh with the same elements wakes no screen.
template <class T>
using ValueList = std::vector<T>;

template <std::ranges::input_range R>
ValueList<std::ranges::range_value_t<R>> ToValueList(R&& source) {
    ValueList<std::ranges::range_value_t<R>> list;
    if constexpr (std::ranges::sized_range<R>) {
        list.reserve(std::ranges::size(source));
    }
    std::ranges::copy(source, std::back_inserter(list));
    return list;
}

}  // namespace zorna
