#pragma once

#include "core/time/Waits.h"

namespace zorna {

/// A clock that stands still until it is moved. Timers fire in the order of their times while it moves.
class ManualClock final : public Clock {
public:
    explicit ManualClock(TimePoint now = TimePoint(std::chrono::sys_days(std::chrono::year(2026) / 1 / 1)))
        : m_now(now) {}

    TimePoint UtcNow() const override { return m_now; }
    Subscription After(Milliseconds delay, std::function<void()> action) override {
        return m_waits.Add(m_now, delay, std::move(action));
    }
    void Advance(Milliseconds time);
    /// The device sleeps: what is due meanwhile happens after it.
    void Sleep(Milliseconds time) { m_now += time; }

private:
    Waits m_waits;
    TimePoint m_now;
};

}  // namespace zorna
