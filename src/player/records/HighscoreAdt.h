#pragma once

#include "api/records/Pages.h"
#include "core/enums/Unknown.h"
#include "player/records/Player.h"
#include "social/records/AllianceDetailed.h"

namespace zorna {

namespace Highscores {

struct Alliance {
    std::int64_t Id = 0;
    std::string NameOfAlliance;
    std::string TagOfAlliance;
    bool operator==(const Alliance&) const = default;
};

/// Somebody in the highscore.
struct Player {
    /// The player's id; 0 for somebody to whom nobody can write.
    std::int64_t Id = 0;
    /// The player's id in the lobby.
    std::string PlatformUserId;
    zorna::PlayerName PlayerName;
    std::optional<std::int64_t> HonorScore;
    std::vector<OccupierStatusType> PlayerStatus;
    HPRankType PlayerRank = kUnknown<HPRankType>;
    std::optional<Alliance> AllianceInfo;
    std::optional<std::string> Avatar;
    bool IsAnimated = false;

    RemoteImageData ImageData() const;
};

}  // namespace Highscores
template <>
const RecordTable& Wire<Highscores::Alliance>();
template <>
const RecordTable& Wire<Highscores::Player>();

/// A player or an alliance in the highscore.
struct HighScoreResult : ShortResult {
    /// The position before; 0 for those who are new in the highscore.
    std::int64_t PreviousPosition = 0;
    std::int64_t ShipCount = 0;
    std::int64_t AveragePoints = 0;
    std::optional<Highscores::Player> PlayerInfo;
    std::optional<AllianceDetailed> Alliance;
    std::vector<Player::Action> Actions;

    std::vector<ActionType> ActionTypes() const;
};
template <>
const RecordTable& Wire<HighScoreResult>();

/// A page of the highscore.
struct HighscoreAdt {
    zorna::Pages Pages;
    std::vector<HighScoreResult> Results;
};
template <>
const RecordTable& Wire<HighscoreAdt>();

}  // namespace zorna
