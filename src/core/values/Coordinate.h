#pragma once

#include <compare>
#include <cstdint>

namespace zorna {

/// A place in the universe.
struct Coordinate {
    std::int64_t Galaxy = 0;
    std::int64_t System = 0;
    std::int64_t Position = 0;
    auto operator<=>(const Coordinate&) const = default;
};

}  // namespace zorna
