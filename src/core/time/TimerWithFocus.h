#pragma once

#include "core/time/ApplicationEvent.h"
#include "core/time/Clock.h"

namespace zorna {

/// A `Timer` that is silent while the app is paused, for screens that ask the server again and again: nobody sees what
/// it answers.
inline Observable<std::int64_t> TimerWithFocus(Milliseconds delay, Milliseconds period) {
    return Timer(delay, period).Filter([](std::int64_t) {
        const auto* device = ApplicationEvent::FindCurrent();
        return device == nullptr || device->HasFocus();
    });
}

}  // namespace zorna
