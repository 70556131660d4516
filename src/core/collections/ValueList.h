#pragma once

#include <vector>

namespace zorna {

/// A list that models publish. It compares by content, so that a refresh with the same elements wakes no screen.
template <class T>
using ValueList = std::vector<T>;

}  // namespace zorna
