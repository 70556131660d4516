#pragma once

#include "core/streams/Subscription.h"
#include "core/time/Clock.h"

namespace zorna {

class GameClient;
class GameManager;
class ModalFactory;
class PlayerModel;
class SignalBus;
class SupportController;

/// Leads out of the game when a menu says so, to the lobby or to the people who help, and when there is no player to
/// play it.
class GameExit {
public:
    GameExit(SignalBus& signalBus, GameManager& game, SupportController& support, const PlayerModel& player,
        ModalFactory& modals, GameClient& client);

private:
    /// Leads to the lobby once the server has answered all orders of the player, but no later than `latest`.
    void LeaveBy(TimePoint latest);

    GameManager& m_game;
    const GameClient& m_client;
    Subscription m_leaving;
    Lifetime m_lifetime;
};

}  // namespace zorna
