#pragma once

#include <array>

namespace zorna {

/// A point or a distance by axis: 0 to the right, 1 downwards.
using AxisPair = std::array<double, 2>;

}  // namespace zorna
