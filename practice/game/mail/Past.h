#pragma once

#include "practice/game/Galaxy.h"
#include "practice/game/Mail.h"

namespace zorna::practice {

/// A planet or moon that has seen a fight.
struct Ruin {
    Units Before;
    Site After;
};

/// What has happened to the first player before today.
struct Past {
    /// The oldest first.
    std::vector<Letter> Letters;
    /// What his fights have left of others' planets, and in space.
    std::map<Spot, Ruin> Ruins;
    std::map<Place, Amounts> Debris;
};

/// Fourteen days, of which no two are alike. They are lived through once, when somebody first asks.
const Past& LastFortnight();

}  // namespace zorna::practice
