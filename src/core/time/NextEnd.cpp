#include "core/time/NextEnd.h"

#include <algorithm>

#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/time/ServerDateTime.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

constexpr Milliseconds kAtOnce = 500ms;
constexpr Milliseconds kFirstRetry = 1s;
constexpr Milliseconds kLongestRetry = 60s;
/// Timers are not made for months.
constexpr Milliseconds kLongestWait = 24h;

}  // namespace

NextEnd::NextEnd(SignalBus& signalBus, std::function<void()> ended)
    : NextEnd(std::move(ended)) {
    signalBus
        .Subscribe<ApplicationResumedSignal>([this](const auto&) {
            m_rests = false;
            WaitFor(m_end);
        })
        .AddTo(m_lifetime);
    signalBus
        .Subscribe<ApplicationHaltSignal>([this](const auto&) {
            m_rests = true;
            m_timer.Dispose();
        })
        .AddTo(m_lifetime);
    signalBus.Subscribe<OnSceneLoading>([this](const auto&) { m_timer.Dispose(); }).AddTo(m_lifetime);
}

void NextEnd::WaitFor(std::optional<TimePoint> end) {
    const bool isOverdue = end && *end <= ServerDateTime::UtcNow();
    if (isOverdue && end == m_end && !m_timer.IsDisposed()) {
        // Who has just been told asks ever more rarely, whatever the server still says.
        return;
    }
    m_end = end;
    m_timer.Dispose();
    // An answer that was under way may still come while the app rests.
    if (!end || m_rests) {
        return;
    }
    m_retry = kFirstRetry;
    const Milliseconds left = *end - ServerDateTime::UtcNow();
    if (left > kLongestWait) {
        m_timer = Timer(kLongestWait).Subscribe([this, end](std::int64_t) { WaitFor(end); });
    } else {
        m_timer = Timer(left > Milliseconds::zero() ? left : kAtOnce).Subscribe([this](std::int64_t) { Tell(); });
    }
}

void NextEnd::Tell() {
    m_timer = Timer(m_retry).Subscribe([this](std::int64_t) { Tell(); });
    m_retry = std::min(2 * m_retry, kLongestRetry);
    m_ended();
}

}  // namespace zorna
