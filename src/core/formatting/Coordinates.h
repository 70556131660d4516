#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "core/values/Coordinate.h"

namespace zorna {

/// "1:2:3"; empty without a place.
std::string Format(const std::optional<Coordinate>& coordinate);
/// "[1:2:3]"; empty without a place.
std::string FormatWithBrackets(const std::optional<Coordinate>& coordinate);
/// Reads "1:2:3". Whether the universe has such a place is not looked at.
std::optional<Coordinate> TryParseCoordinate(std::string_view text);

}  // namespace zorna
