#include "core/time/ManualClock.h"

#include <algorithm>

namespace zorna {

void ManualClock::Advance(Milliseconds time) {
    const TimePoint end = m_now + time;
    for (auto next = m_waits.Next(); next && *next <= end; next = m_waits.Next()) {
        m_now = std::max(m_now, *next);
        const auto action = m_waits.TakeNext();
        action();
    }
    m_now = end;
}

}  // namespace zorna
