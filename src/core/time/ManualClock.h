#pragma once

#include <vector>

#include "core/time/Clock.h"

namespace zorna {

/// A clock that stands still until it is moved. Timers fire in the order of their times while it moves.
class ManualClock final : public Clock {
public:
    explicit ManualClock(TimePoint now = TimePoint(std::chrono::sys_days(std::chrono::year(2026) / 1 / 1)))
        : m_now(now) {}

    TimePoint UtcNow() const override { return m_now; }
    Link After(Milliseconds delay, std::function<void()> action) override;
    void Advance(Milliseconds time);

private:
    struct Entry {
        TimePoint due;
        std::function<void()> action;
    };
    std::vector<Entry> m_entries;
    TimePoint m_now;
};

}  // namespace zorna
