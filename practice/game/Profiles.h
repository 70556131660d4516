#pragma once

#include "practice/endpoints/Answer.h"

namespace zorna::practice {

struct World;

struct ProfileState {
    /// What the player has saved; null for who has saved nothing yet.
    Json Saved;
    /// The name of the title that he wears.
    std::string Title = "Cartographer of the Rim";
};

/// The name of the picture that a player has chosen.
std::string PortraitOf(const World& world, std::int64_t playerId);

}  // namespace zorna::practice
