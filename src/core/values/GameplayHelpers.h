#pragma once

#include <string>

namespace zorna::GameplayHelpers {

/// The bounds of a player name's length that the server accepts.
inline constexpr std::size_t kShortestPlayerName = 3;
inline constexpr std::size_t kLongestPlayerName = 20;

/// A title and a name, such as "Admiral Vega", to begin with.
std::string GetRandomPlayerName();

}  // namespace zorna::GameplayHelpers
