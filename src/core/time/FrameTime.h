#pragma once

#include <algorithm>

#include "core/time/Clock.h"

namespace zorna {

/// The seconds between two frames, for what moves by itself. After a pause it goes on as if there had been none.
class FrameTime {
public:
    void Begin() { m_last = Clock::Current().UtcNow(); }
    double Next() {
        const TimePoint now = Clock::Current().UtcNow();
        return std::min(kLongest, std::chrono::duration<double>(now - std::exchange(m_last, now)).count());
    }

private:
    static constexpr double kLongest = 0.05;

    TimePoint m_last;
};

}  // namespace zorna
