#pragma once

#include "api/endpoints/ZornaApiService.h"
#include "api/records/PlayerActivity.h"
#include "api/requests/Controller.h"
#include "core/streams/ReactiveProperty.h"
#include "player/records/Player.h"
#include "social/records/Alliance.h"

namespace zorna {

class PlayerModel;

/// A friend of the player.
struct Buddy {
    std::int64_t Id = 0;
    std::string Name;
    std::optional<zorna::Alliance> Alliance;
    /// Below 0 it is not known.
    std::int64_t HighscorePosition = -1;
    std::optional<General::Activity> Activity;
    bool operator==(const Buddy&) const = default;
};
template <>
const RecordTable& Wire<Buddy>();

class BuddiesModel final {
public:
    ReactiveProperty<std::vector<Buddy>> Buddies;
};

class BuddiesController final : public Controller {
public:
    BuddiesController(ICancellationTokenFactory& tokens, ZornaApiService& api, BuddiesModel& model)
        : Controller(tokens)
        , m_api(api)
        , m_model(model) {}

    Observable<SuccessOrError<>> UpdateBuddies();
    Observable<SuccessOrError<>> SendBuddyRequest(std::int64_t receiverId, const std::string& message);

private:
    ZornaApiService& m_api;
    BuddiesModel& m_model;
};

/// Players from whom the player wants to hear nothing. `PlayerModel` has them.
class IgnoredPlayersController final : public Controller {
public:
    IgnoredPlayersController(ICancellationTokenFactory& tokens, ZornaApiService& api, PlayerModel& player)
        : Controller(tokens)
        , m_api(api)
        , m_player(player) {}

    Observable<SuccessOrError<>> UpdateIgnoredPlayers();
    Observable<SuccessOrError<>> IgnorePlayer(std::int64_t playerId);
    Observable<SuccessOrError<>> RemoveIgnoredPlayer(std::int64_t playerId);

private:
    ZornaApiService& m_api;
    PlayerModel& m_player;
};

class AllianceController final : public Controller {
public:
    AllianceController(ICancellationTokenFactory& tokens, ZornaApiService& api)
        : Controller(tokens)
        , m_api(api) {}

    Observable<SuccessOrError<>> ApplyToAlliance(std::int64_t allianceId, const std::string& text);

private:
    ZornaApiService& m_api;
};

}  // namespace zorna
