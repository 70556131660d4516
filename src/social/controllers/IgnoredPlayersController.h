#pragma once

#include "api/requests/AnswersInOrder.h"
#include "api/requests/Controller.h"
#include "core/time/Clock.h"
#include "social/records/BuddyResponses.h"
#include "social/records/IgnoredPlayer.h"

namespace zorna {

class PlayerModel;
class SocialEndpoints;

/// Reads and changes whom the player ignores. When a result arrives, `PlayerModel` has the new list.
class IgnoredPlayersController final : public Controller {
public:
    IgnoredPlayersController(ICancellationTokenFactory& tokens, SocialEndpoints& api, PlayerModel& player)
        : Controller(tokens)
        , m_api(api)
        , m_player(player) {}

    /// Unless forced, gives what has been loaded a moment ago, or what is on its way.
    Observable<SuccessOrError<ValueList<IgnoredPlayer>>> UpdateIgnoredPlayers(bool force = false);
    Observable<BuddyRequestResponse> IgnorePlayer(std::int64_t playerId);
    Observable<BuddyRequestResponse> RemoveIgnoredPlayer(std::int64_t playerId);

private:
    using PlayerCall = ApiTask (SocialEndpoints::*)(std::int64_t, std::stop_token);
    Observable<BuddyRequestResponse> Change(
        PlayerCall call, std::int64_t playerId, std::int64_t success, bool isIgnored);

    SocialEndpoints& m_api;
    PlayerModel& m_player;
    AnswersInOrder m_answers;
    std::optional<Observable<SuccessOrError<ValueList<IgnoredPlayer>>>> m_reading;
    std::optional<TimePoint> m_updated;
};

}  // namespace zorna
