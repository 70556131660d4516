#pragma once

#include <functional>
#include <optional>

#include "core/time/Clock.h"

namespace zorna {

class SignalBus;

/// Says when something should have ended by the server's clock, and then ever more rarely until it has: whoever is told
/// asks the server, and waits anew for what comes next.
class NextEnd {
public:
    explicit NextEnd(std::function<void()> ended)
        : m_ended(std::move(ended)) {}
    /// For what is asked of the server: it rests while the app is paused or on the way to another scene.
    NextEnd(SignalBus& signalBus, std::function<void()> ended);

    /// In place of what has been waited for. Nothing ends: nobody is told.
    void WaitFor(std::optional<TimePoint> end);

private:
    void Tell();

    std::function<void()> m_ended;
    std::optional<TimePoint> m_end;
    Milliseconds m_retry{};
    bool m_rests = false;
    Subscription m_timer;
    Lifetime m_lifetime;
};

}  // namespace zorna
