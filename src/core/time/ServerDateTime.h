#pragma once

#include "core/time/Clock.h"

namespace zorna {

/// The server's clock, as far as its answers have told: the device's time and the difference between the two.
class ServerDateTime : public AppWide<ServerDateTime> {
public:
    static TimePoint UtcNow();
    /// Learns the difference from what the server's clock shows at this moment.
    void SetServerTime(TimePoint serverTime);

private:
    Milliseconds m_timeOffset{};
};

}  // namespace zorna
