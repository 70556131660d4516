#pragma once

#include <cstdint>
#include <string>

namespace zorna::GameplayHelpers {

/// The bounds of a player name's length that the server accepts.
inline constexpr std::size_t kShortestPlayerName = 3;
inline constexpr std::size_t kLongestPlayerName = 20;

/// A title and a name, such as "Admiral Vega", to begin with.
std::string GetRandomPlayerName();

/// What a badge shows: "7", or "99+" above the threshold.
std::string GetMessageUnreadCountAbbreviated(std::int64_t count, std::int64_t threshold = 99);

}  // namespace zorna::GameplayHelpers
