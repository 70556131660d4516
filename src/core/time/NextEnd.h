#pragma once

#include <functional>
#include <optional>

#include "core/time/Clock.h"

namespace zorna {

/// Says when something should have ended by the server's clock, and then ever more rarely until it has: whoever is told
/// asks the server, and waits anew for what comes next.
class NextEnd {
public:
    explicit NextEnd(std::function<void()> ended)
        : m_ended(std::move(ended)) {}

    /// In place of what has been waited for. Nothing ends: nobody is told.
    void WaitFor(std::optional<TimePoint> end);
    void Stop() { m_timer.Dispose(); }

private:
    void Tell();

    std::function<void()> m_ended;
    Milliseconds m_retry{};
    Subscription m_timer;
};

}  // namespace zorna
