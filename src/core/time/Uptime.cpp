#include "core/time/Uptime.h"

#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"

namespace zorna {

Uptime::Uptime(SignalBus& signalBus) {
    signalBus
        .Subscribe<ApplicationHaltSignal>([this](const auto&) {
            m_isAway = true;
            m_sinceBackground.reset();
        })
        .AddTo(m_lifetime);
    signalBus
        .Subscribe<ApplicationResumedSignal>([this](const auto&) {
            if (std::exchange(m_isAway, false)) {
                m_sinceBackground = Clock::Current().UtcNow();
            }
        })
        .AddTo(m_lifetime);
}

Milliseconds Uptime::SinceBackground() const {
    return m_sinceBackground ? Clock::Current().UtcNow() - *m_sinceBackground : Milliseconds::max();
}

}  // namespace zorna
