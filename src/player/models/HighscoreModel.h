#pragma once

#include "core/streams/ReactiveProperty.h"

namespace zorna {

enum class HighscoreSubType;

enum class RankingType { Player, Alliance };

/// What the player compares himself in. It outlives the screen.
struct HighscoreModel {
    ReactiveProperty<RankingType> Ranking{RankingType::Player};
    ReactiveProperty<HighscoreSubType> SelectedHighScoreSubType;
};

}  // namespace zorna
