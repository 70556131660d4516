#pragma once

#include "core/streams/Combine.h"
#include "core/time/TimerWithFocus.h"

namespace zorna {

/// When a screen looks anew for what changes without a word of the server's: each minute, and when the player is back.
inline Observable<Unit> EachMinute() {
    constexpr Milliseconds kMinute = std::chrono::minutes(1);
    const auto minutes = TimerWithFocus(kMinute, kMinute).AsUnit();
    const auto* device = ApplicationEvent::FindCurrent();
    return device != nullptr ? WhenAny(minutes, device->OnApplicationResumed()) : minutes;
}

}  // namespace zorna
