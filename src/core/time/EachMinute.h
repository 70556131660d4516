#pragma once

#include "core/streams/Combine.h"
#include "core/time/TimerWithFocus.h"

namespace zorna {

/// Says when to look for what comes with the server's next day, wherever that begins: each minute, and when the player
/// is back.
inline Observable<Unit> LookForNextDay() {
    constexpr Milliseconds kEach = std::chrono::minutes(1);
    return WhenAny(TimerWithFocus(kEach, kEach), ApplicationEvent::Current().OnApplicationResumed());
}

}  // namespace zorna
