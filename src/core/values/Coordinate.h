#pragma once

#include <compare>

#include "core/collections/Hash.h"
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

constexpr std::uint32_t HashOf(const Coordinate& place) {
    return HashOf(std::tuple(place.Galaxy, place.System, place.Position));
}

}  // namespace zorna
