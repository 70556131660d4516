#pragma once

#include "player/records/Player.h"

namespace zorna {

/// Somebody whom the player does not want to hear, and what can be done about it.
struct IgnoredPlayer {
    zorna::Player Player;
    std::vector<zorna::Player::Action> Actions;
    bool operator==(const IgnoredPlayer&) const = default;
};
template <>
const RecordTable& Wire<IgnoredPlayer>();

}  // namespace zorna
