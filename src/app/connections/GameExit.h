#pragma once

#include "core/streams/Subscription.h"

namespace zorna {

class GameManager;
class SignalBus;

/// Leaves the game for the lobby when a menu says so.
class GameExit {
public:
    GameExit(SignalBus& signalBus, GameManager& game);

private:
    Lifetime m_lifetime;
};

}  // namespace zorna
