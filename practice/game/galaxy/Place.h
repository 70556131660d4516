#pragma once

#include <compare>
#include <string>

#include "practice/endpoints/Answer.h"

namespace zorna::practice {

struct Place {
    std::int64_t Galaxy = 0;
    std::int64_t System = 0;
    std::int64_t Position = 0;

    auto operator<=>(const Place&) const = default;
};

// The library finds them by these names.
// NOLINTBEGIN(readability-identifier-naming)
inline void to_json(Json& json, const Place& place) {
    json = {{"galaxy", place.Galaxy}, {"system", place.System}, {"position", place.Position}};
}
inline void from_json(const Json& json, Place& place) {
    place = {json.at("galaxy"), json.at("system"), json.at("position")};
}
// NOLINTEND(readability-identifier-naming)

/// What a fleet can fly to: the "planet", the "moon" or the "debris" at a place.
struct Spot {
    Place At;
    std::string Type = "planet";

    auto operator<=>(const Spot&) const = default;
};

/// The position to which expeditions fly, behind the planets of each system.
inline constexpr std::int64_t kDeepSpace = 16;

}  // namespace zorna::practice
