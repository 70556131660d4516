#pragma once

#include <functional>
#include <optional>
#include <vector>

#include "core/time/Clock.h"

namespace zorna {

class SignalBus;

/// Says when something should have ended by the server's clock, and then ever more rarely until it has: whoever is told
/// asks the server, and waits anew for what comes next. What ends while the device sleeps is told when the player is
/// back.
class NextEnd {
public:
    explicit NextEnd(std::function<void()> ended);
    /// For what is asked of the server: it rests while the app is paused or on the way to another scene.
    NextEnd(SignalBus& signalBus, std::function<void()> ended);

    /// Waits for this end in place of the one before. Without an end nobody is told.
    void WaitFor(std::optional<TimePoint> end);
    /// The same for several ends: one that is overdue keeps nobody from hearing of the next.
    void WaitForEach(std::vector<TimePoint> ends);

private:
    void WaitForNext(TimePoint now);
    void End(TimePoint end);
    void Tell();
    void Rest();

    std::function<void()> m_ended;
    std::vector<TimePoint> m_ends;
    /// The latest end that has passed, though the server has not said so.
    std::optional<TimePoint> m_overdue;
    Milliseconds m_retry{};
    bool m_rests = false;
    Subscription m_nextEnd;
    Subscription m_nextRetry;
    Lifetime m_lifetime;
};

}  // namespace zorna
