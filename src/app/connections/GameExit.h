#pragma once

#include "core/streams/Subscription.h"
#include "core/time/Clock.h"

namespace zorna {

class CancellationTokenFactory;
class GameClient;
class GameManager;
class ModalFactory;
class PlayerModel;
class ServerContact;
class SignalBus;
class SupportController;
class ZornaCanvas;

/// Leads out of the game when the player says so, to the lobby or to the people who help, and when there is no player
/// to play it.
class GameExit {
public:
    GameExit(SignalBus& signalBus, GameManager& game, SupportController& support, const PlayerModel& player,
        const ZornaCanvas& canvas, ModalFactory& modals, GameClient& client, const CancellationTokenFactory& tokens,
        const ServerContact& server);

private:
    /// Leads to the lobby once the server has answered all orders of the player, or nothing for a long time. Until then
    /// the player sees that something loads. `answers` have come until `since`.
    void LeaveWhenAnswered(std::int64_t answers, TimePoint since);

    GameManager& m_game;
    const ZornaCanvas& m_canvas;
    const GameClient& m_client;
    const CancellationTokenFactory& m_tokens;
    const ServerContact& m_server;
    Subscription m_leaving;
    Lifetime m_lifetime;
};

}  // namespace zorna
