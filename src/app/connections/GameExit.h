#pragma once

#include "core/streams/Subscription.h"
#include "core/time/Clock.h"

namespace zorna {

class GameClient;
class GameManager;
class ModalFactory;
class PlayerModel;
class ServerContact;
class SignalBus;
class SupportController;
class UserModel;

/// Leads out of the game when a menu says so, to the lobby or to the people who help, and when there is no player to
/// play it.
class GameExit {
public:
    GameExit(SignalBus& signalBus, GameManager& game, SupportController& support, const PlayerModel& player,
        UserModel& user, ModalFactory& modals, GameClient& client, const ServerContact& server);

private:
    /// Leads to the lobby once the server has answered all orders of the player, or nothing for a long time. So many
    /// answers have come until then.
    void LeaveWhenAnswered(std::int64_t answers, TimePoint since);

    GameManager& m_game;
    const GameClient& m_client;
    const ServerContact& m_server;
    Subscription m_leaving;
    Lifetime m_lifetime;
};

}  // namespace zorna
