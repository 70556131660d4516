#pragma once

#include "core/streams/Subscription.h"

namespace zorna {

class GameManager;
class SignalBus;
class SupportController;

/// Leads out of the game when a menu says so: to the lobby, or to the people who help.
class GameExit {
public:
    GameExit(SignalBus& signalBus, GameManager& game, SupportController& support);

private:
    Lifetime m_lifetime;
};

}  // namespace zorna
