#pragma once

#include "core/streams/ReactiveProperty.h"

namespace zorna {

enum class HighscoreSubType;

enum class RankingType { Player, Alliance };

/// The ranking and the category that the player looks at. They outlive the screen.
struct HighscoreModel {
    ReactiveProperty<RankingType> Ranking{RankingType::Player};
    ReactiveProperty<HighscoreSubType> SelectedHighScoreSubType;
};

}  // namespace zorna
