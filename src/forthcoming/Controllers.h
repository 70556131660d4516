#pragma once

#include "api/requests/Controller.h"
#include "core/json/TextOrForm.h"
#include "core/streams/ReactiveProperty.h"

namespace zorna {

class PlayerModel;
class ZornaApiService;
enum class ProfileVisibilityType;

/// Keeps answers that nobody reads yet.
class ForthcomingController : public Controller {
public:
    using Unread = ReactiveProperty<UnreadObject>;

protected:
    ForthcomingController(ICancellationTokenFactory& tokens, ZornaApiService& api)
        : Controller(tokens)
        , m_api(api) {}

    Observable<SuccessOrError<>> Fetch(std::function<ApiTask(std::stop_token)> call, Unread& answer);
    ZornaApiService& Api() const { return m_api; }

private:
    ZornaApiService& m_api;
};

class PlanetController final : public ForthcomingController {
public:
    PlanetController(ICancellationTokenFactory& tokens, ZornaApiService& api, const PlayerModel& player)
        : ForthcomingController(tokens, api)
        , m_player(player) {}

    Observable<SuccessOrError<>> UpdateBuildList();
    Observable<SuccessOrError<>> UpdateTechnologies();

    Unread BuildLists;
    Unread Technologies;

private:
    const PlayerModel& m_player;
};

class FleetController final : public ForthcomingController {
public:
    FleetController(ICancellationTokenFactory& tokens, ZornaApiService& api)
        : ForthcomingController(tokens, api) {}

    Observable<SuccessOrError<>> UpdateFleetOperations();

    Unread FleetOperations;
};

class MessageController final : public ForthcomingController {
public:
    MessageController(ICancellationTokenFactory& tokens, ZornaApiService& api)
        : ForthcomingController(tokens, api) {}

    Observable<SuccessOrError<>> UpdateMessageCategories();
    Observable<SuccessOrError<>> UpdateDirectConversationStats();

    Unread MessageCategories;
    Unread DirectConversationStats;
};

class PlayerProfileController final : public ForthcomingController {
public:
    PlayerProfileController(ICancellationTokenFactory& tokens, ZornaApiService& api, const PlayerModel& player)
        : ForthcomingController(tokens, api)
        , m_player(player) {}

    /// The player's own profile; there has to be a player.
    Observable<SuccessOrError<>> UpdatePlayerProfile(ProfileVisibilityType type);

    Unread Profile;

private:
    const PlayerModel& m_player;
};

}  // namespace zorna
