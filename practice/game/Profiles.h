#pragma once

#include "practice/endpoints/Answer.h"

namespace zorna::practice {

struct ProfileState {
    /// What the player has saved; null for who has saved nothing yet.
    Json Saved;
    /// The name of the title that he wears.
    std::string Title = "Cartographer of the Rim";
};

}  // namespace zorna::practice
