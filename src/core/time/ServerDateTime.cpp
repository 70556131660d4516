#include "core/time/ServerDateTime.h"

namespace zorna {

TimePoint ServerDateTime::UtcNow() {
    const ServerDateTime* server = FindCurrent();
    return Clock::Current().UtcNow() + (server != nullptr ? server->m_timeOffset : Milliseconds::zero());
}

void ServerDateTime::SetServerTime(TimePoint serverTime) { m_timeOffset = serverTime - Clock::Current().UtcNow(); }

}  // namespace zorna
