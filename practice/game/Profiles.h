#pragma once

#include "practice/endpoints/Answer.h"

namespace zorna::practice {

struct World;

struct ProfileState {
    /// The profile that the player has saved; null when he has saved none yet.
    Json Saved;
    /// The name of the title that he wears.
    std::string Title = "Cartographer of the Rim";
};

/// The name of the picture that a player has chosen.
std::string PortraitOf(const World& world, std::int64_t playerId);
/// The name of the title that a player wears.
std::string TitleOf(const World& world, std::int64_t playerId);

}  // namespace zorna::practice
