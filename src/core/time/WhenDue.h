#pragma once

#include "core/streams/Combine.h"
#include "core/time/ApplicationEvent.h"
#include "core/time/Clock.h"

namespace zorna {

/// One signal when that time has passed, or earlier when the player is back, as timers stand still while the device
/// sleeps. A follower that waits for a time of day has to look then what time it is.
inline Observable<Unit> WhenDue(Milliseconds delay) {
    const auto passed = Timer(delay).AsUnit();
    const auto* device = ApplicationEvent::FindCurrent();
    return device != nullptr ? WhenAny(passed, device->OnApplicationResumed()).Take(1) : passed;
}

}  // namespace zorna
