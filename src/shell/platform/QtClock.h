#pragma once

#include "core/time/Clock.h"

namespace zorna {

/// The device's clock, with timers of the event loop.
class QtClock final : public Clock {
public:
    TimePoint UtcNow() const override;
    Link After(Milliseconds delay, std::function<void()> action) override;
};

}  // namespace zorna
