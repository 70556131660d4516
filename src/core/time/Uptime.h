#pragma once

#include <optional>

#include "core/time/Clock.h"

namespace zorna {

class SignalBus;

/// How long ago the app came back from the background.
class Uptime {
public:
    /// A lost connection or session that shows up this soon after the return is taken for a consequence of the pause.
    static constexpr Milliseconds GracePeriod = std::chrono::seconds(100);

    explicit Uptime(SignalBus& signalBus);

    /// How long ago the app came back. The longest time there is while it is in the background, and before it has ever
    /// been there.
    Milliseconds SinceBackground() const;

private:
    std::optional<TimePoint> m_sinceBackground;
    /// The app has been paused. Each scene reports that the app runs, which counts as a return only after a pause.
    bool m_isAway = false;
    Lifetime m_lifetime;
};

}  // namespace zorna
