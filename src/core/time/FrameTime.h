#pragma once

#include <algorithm>

#include "core/time/Clock.h"

namespace zorna {

/// The seconds between two frames, for what moves by itself. After a pause, or when the clock was put
/// back, it goes on as if nothing had been.
class FrameTime {
public:
    void Begin() { m_last = Clock::Current().UtcNow(); }
    double Next() {
        const TimePoint now = Clock::Current().UtcNow();
        return std::clamp(std::chrono::duration<double>(now - std::exchange(m_last, now)).count(), 0.0, kLongest);
    }

private:
    static constexpr double kLongest = 0.05;

    TimePoint m_last;
};

}  // namespace zorna
