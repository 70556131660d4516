#pragma once

#include <string_view>
#include <vector>

namespace zorna {

enum class OccupierStatusType : std::uint8_t;

/// How a status is shown to players. This is the one place where it gets its colour, and there is always a word with
/// it.
struct PlayerStatus {
    OccupierStatusType Type;
    /// A colour of the theme.
    std::string_view Tone;
    std::string_view WordKey;
    /// Whether only the player's buddies show this status.
    bool IsOfBuddies = false;
};

/// The statuses that are shown of a player; the first one colours his name.
std::vector<const PlayerStatus*> ShownOf(const std::vector<OccupierStatusType>& status, bool isBuddy = false);

}  // namespace zorna
