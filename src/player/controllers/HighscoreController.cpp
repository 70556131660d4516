#include "player/controllers/HighscoreController.h"

#include "api/endpoints/PlayerEndpoints.h"
#include "core/enums/Highscores.h"
#include "core/enums/Players.h"
#include "player/models/PlayerModel.h"
#include "player/records/HighscoreAdt.h"

namespace zorna {
namespace {

/// Adds what can be done with those on the page, where the server leaves that to the client. In the highscore of
/// trophies nothing can be done.
void AddActions(HighscoreAdt& page, ActionType action, HighscoreSubType subType) {
    if (!IsAvatarType(subType)) {
        for (HighScoreResult& result : page.Results) {
            result.Actions.push_back({action});
        }
    }
}

}  // namespace

Observable<SuccessOrError<HighscoreAdt>> HighscoreController::FetchHighscore(
    std::int64_t limit, std::int64_t page, std::int64_t playerId, HighscoreSubType subType) {
    RequestOptions<HighscoreAdt> options;
    options.Map = [subType](HighscoreAdt read) {
        for (HighScoreResult& result : read.Results) {
            if (result.PlayerInfo && IsAvatarType(subType)) {
                result.PlayerInfo->HonorScore.reset();
            }
        }
        AddActions(read, ActionType::Ignore, subType);
        return read;
    };
    return Request<SuccessOrError<HighscoreAdt>>(
        [=, this](std::stop_token ct) { return m_api.GetHighscorePlayerAsync(limit, page, playerId, subType, ct); })
        .WithResponse<HighscoreAdt>(200, std::move(options))
        .Execute();
}

Observable<SuccessOrError<HighscoreAdt>> HighscoreController::FetchAllianceHighscore(
    std::int64_t limit, std::int64_t page, std::int64_t allianceId, HighscoreSubType subType) {
    RequestOptions<HighscoreAdt> options;
    options.Map = [this, subType](HighscoreAdt read) {
        if (!m_player.HasAlliance()) {
            AddActions(read, ActionType::Apply, subType);
        }
        return read;
    };
    return Request<SuccessOrError<HighscoreAdt>>(
        [=, this](std::stop_token ct) { return m_api.GetHighscoreAllianceAsync(limit, page, allianceId, subType, ct); })
        .WithResponse<HighscoreAdt>(200, std::move(options))
        .Execute();
}

}  // namespace zorna
