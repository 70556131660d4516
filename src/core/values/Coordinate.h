#pragma once

#include <compare>

#include "core/json/JsonForm.h"

namespace zorna {

/// A place in the universe.
struct Coordinate {
    std::int64_t Galaxy = 0;
    std::int64_t System = 0;
    std::int64_t Position = 0;

    bool IsValid() const { return IsValidSystem() && Position >= 1; }
    bool IsValidSystem() const { return Galaxy >= 1 && System >= 1; }
    auto operator<=>(const Coordinate&) const = default;
};

template <>
const RecordTable& Wire<Coordinate>();

std::uint32_t HashOf(const Coordinate& place);

}  // namespace zorna
