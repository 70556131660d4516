#pragma once

#include "core/time/Clock.h"

namespace zorna {

/// Remembers when the server has last told something. Nobody takes up another device, changes it there and comes back
/// within a few seconds. For so long an order needs no second look, and the player can give one after the other.
class JustTold {
public:
    void Renew() { m_at = Clock::Current().UtcNow(); }
    bool IsTrue() const { return Clock::Current().UtcNow() - m_at < std::chrono::seconds(5); }

private:
    TimePoint m_at;
};

}  // namespace zorna
