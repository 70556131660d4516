#pragma once

#include <string_view>
#include <vector>

namespace zorna {

enum class OccupierStatusType : std::uint8_t;

/// What players see of a status. This is the one place where it gets its colour, and there is always a word with it.
struct PlayerStatus {
    OccupierStatusType Type;
    /// A colour of the theme.
    std::string_view Tone;
    std::string_view WordKey;
    /// Only the player's buddies show it.
    bool IsOfBuddies = false;
};

/// Those that are shown of a player, the one that colours the name first.
std::vector<const PlayerStatus*> ShownOf(const std::vector<OccupierStatusType>& status, bool isBuddy = false);

}  // namespace zorna
