#include "core/time/ManualClock.h"

#include <algorithm>

namespace zorna {

Link ManualClock::After(Milliseconds delay, std::function<void()> action) {
    auto isWaiting = std::make_shared<bool>(true);
    m_entries.push_back({m_now + delay, [isWaiting, action = std::move(action)] {
                             if (std::exchange(*isWaiting, false)) {
                                 action();
                             }
                         }});
    return MakeLink([isWaiting] { *isWaiting = false; });
}

void ManualClock::Advance(Milliseconds time) {
    const TimePoint end = m_now + time;
    while (true) {
        const auto next = std::ranges::min_element(m_entries, {}, &Entry::due);
        if (next == m_entries.end() || next->due > end) {
            break;
        }
        const Entry entry = std::move(*next);
        m_entries.erase(next);
        m_now = std::max(m_now, entry.due);
        entry.action();
    }
    m_now = end;
}

}  // namespace zorna
