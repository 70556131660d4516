#pragma once

#include "core/time/ManualClock.h"

namespace zorna {

/// Timers of a second and more wait until the test lets the time pass; all others run by themselves.
class HeldClock : public Clock {
public:
    HeldClock(Clock& real, ManualClock& held)
        : m_real(real)
        , m_held(held)
        , m_start(held.UtcNow()) {}
    TimePoint UtcNow() const override { return m_real.UtcNow() + (m_held.UtcNow() - m_start); }
    Subscription After(Milliseconds delay, std::function<void()> action) override {
        return delay < std::chrono::seconds(1) ? m_real.After(delay, std::move(action))
                                               : m_held.After(delay, std::move(action));
    }

private:
    Clock& m_real;
    ManualClock& m_held;
    TimePoint m_start;
};

/// A clock on which not even a moment passes by itself.
class StillClock final : public HeldClock {
public:
    StillClock(Clock& real, ManualClock& held)
        : HeldClock(real, held)
        , m_now(held) {}
    TimePoint UtcNow() const override { return m_now.UtcNow(); }

private:
    ManualClock& m_now;
};

}  // namespace zorna
