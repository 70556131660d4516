#pragma once

#include "api/requests/Controller.h"
#include "core/results/Report.h"

namespace zorna {

enum class HighscoreSubType;

class PlayerEndpoints;
class PlayerModel;
struct HighscoreAdt;

/// Reads the highscore in pages. With the id of a player or an alliance, the page on which it stands.
class HighscoreController final : public Controller {
public:
    HighscoreController(ICancellationTokenFactory& tokens, PlayerEndpoints& api, const PlayerModel& player)
        : Controller(tokens)
        , m_api(api)
        , m_player(player) {}

    Observable<SuccessOrError<HighscoreAdt>> FetchHighscore(
        std::int64_t limit, std::int64_t page, std::int64_t playerId, HighscoreSubType subType);
    Observable<SuccessOrError<HighscoreAdt>> FetchAllianceHighscore(
        std::int64_t limit, std::int64_t page, std::int64_t allianceId, HighscoreSubType subType);

private:
    PlayerEndpoints& m_api;
    const PlayerModel& m_player;
};

}  // namespace zorna
