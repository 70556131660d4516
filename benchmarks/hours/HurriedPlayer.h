#pragma once

#include <random>

#include "core/streams/Subscription.h"
#include "core/time/Clock.h"
#include "tests/PracticeClient.h"

namespace zorna {

/// Goes from screen to screen, taps what is there, gives orders, looks away or leaves the game now and then, and always
/// comes back.
class HurriedPlayer {
public:
    HurriedPlayer(PracticeClient& client, std::uint32_t seed)
        : m_client(client)
        , m_dice(seed) {}

    /// From the lobby into the game, when he is not there.
    void Enter();
    void PlayUntil(TimePoint end);
    /// From now on he leaves the game only where a button leads him out.
    void Stay() { m_stays = true; }
    /// Every screen is made when it is first seen.
    void SeeAll();
    /// Looks at his planet, with nothing open.
    void Rest(Milliseconds time);

private:
    int Roll(int sides) { return std::uniform_int_distribution<int>(0, sides - 1)(m_dice); }
    bool IsInGame() const;
    void Wait(Milliseconds time);
    void TapSomething();
    void GiveOrder();
    void LookAway();

    PracticeClient& m_client;
    std::mt19937 m_dice;
    bool m_stays = false;
    Lifetime m_orders;
};

}  // namespace zorna
