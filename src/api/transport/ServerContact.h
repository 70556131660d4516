#pragma once

#include "core/streams/ReactiveProperty.h"
#include "core/streams/Subscription.h"

namespace zorna {

class SignalBus;

/// Whether the game's server can be reached. Once the player is in the game, reads wait for it, as they wait for the
/// device's network, and everybody else can see that they do.
class ServerContact {
public:
    explicit ServerContact(SignalBus& signalBus);
    ServerContact(const ServerContact&) = delete;
    ServerContact& operator=(const ServerContact&) = delete;

    /// Whether the player is in the game. If not, no read waits for the server.
    bool IsPlaying() const { return m_isPlaying; }
    const ReactiveProperty<bool>& IsLost() const { return *m_isLost; }

    /// A read waits for the server, which counts as lost until it answers or nobody waits any more.
    class Outage;
    std::shared_ptr<const Outage> Lose();
    /// The server has answered somebody, so it is not lost.
    void Find();
    /// How many answers the server has given so far.
    std::int64_t Answers() const { return m_answers; }

private:
    bool m_isPlaying = false;
    std::int64_t m_answers = 0;
    std::shared_ptr<ReactiveProperty<bool>> m_isLost = std::make_shared<ReactiveProperty<bool>>(false);
    std::weak_ptr<Outage> m_outage;
    Lifetime m_lifetime;
};

}  // namespace zorna
