#pragma once

#include "core/enums/Highscores.h"
#include "core/streams/ReactiveProperty.h"

namespace zorna {

enum class RankingType { Player, Alliance };

/// What the player compares himself in. It outlives the screen.
struct HighscoreModel {
    ReactiveProperty<RankingType> Ranking{RankingType::Player};
    ReactiveProperty<HighscoreSubType> SelectedHighScoreSubType{HighscoreSubType::Total};
};

}  // namespace zorna
