#pragma once

#include <chrono>
#include <functional>

#include "core/container/AppWide.h"
#include "core/streams/Observable.h"

namespace zorna {

using TimePoint = std::chrono::sys_time<std::chrono::milliseconds>;
using Milliseconds = std::chrono::milliseconds;

/// The device's time and its timers. The app's clock runs by itself; tests move theirs by hand.
class Clock : public AppWide<Clock> {
public:
    virtual ~Clock() = default;

    virtual TimePoint UtcNow() const = 0;
    /// Runs an action once after a delay, however long, unless the subscription ends before.
    virtual Subscription After(Milliseconds delay, std::function<void()> action) = 0;
};

/// Counts from 0: the first signal after `delay`, then one every `period`. Without a period the stream ends after the
/// first signal.
Observable<std::int64_t> Timer(Milliseconds delay, Milliseconds period = Milliseconds::zero());

}  // namespace zorna
