#include "core/time/NextEnd.h"

#include <algorithm>

#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/time/ApplicationEvent.h"
#include "core/time/ServerDateTime.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

constexpr Milliseconds kAtOnce = 500ms;
constexpr Milliseconds kFirstRetry = 1s;
constexpr Milliseconds kLongestRetry = 60s;
/// A timer waits no longer than this; a later end is looked for again then.
constexpr Milliseconds kLongestWait = 24h;

}  // namespace

NextEnd::NextEnd(std::function<void()> ended)
    : m_ended(std::move(ended)) {
    // The ends are looked at when the player is back, as timers stand still while the device sleeps.
    if (const auto* device = ApplicationEvent::FindCurrent()) {
        device->OnApplicationResumed()
            .Subscribe([this](Unit) {
                if (!m_rests) {
                    WaitForEach(m_ends);
                }
            })
            .AddTo(m_lifetime);
    }
}

NextEnd::NextEnd(SignalBus& signalBus, std::function<void()> ended)
    : NextEnd(std::move(ended)) {
    signalBus
        .Subscribe<ApplicationResumedSignal>([this](const auto&) {
            m_rests = false;
            WaitForEach(m_ends);
        })
        .AddTo(m_lifetime);
    signalBus
        .Subscribe<ApplicationHaltSignal>([this](const auto&) {
            m_rests = true;
            Rest();
        })
        .AddTo(m_lifetime);
    signalBus.Subscribe<OnSceneLoading>([this](const auto&) { Rest(); }).AddTo(m_lifetime);
}

void NextEnd::Rest() {
    m_nextEnd.Dispose();
    m_nextRetry.Dispose();
}

void NextEnd::WaitFor(std::optional<TimePoint> end) { WaitForEach(end ? std::vector{*end} : std::vector<TimePoint>()); }

void NextEnd::WaitForEach(std::vector<TimePoint> ends) {
    const TimePoint now = ServerDateTime::UtcNow();
    m_ends = std::move(ends);
    std::optional<TimePoint> overdue;
    for (const TimePoint end : m_ends) {
        overdue = end <= now ? std::max(overdue, std::optional(end)) : overdue;
    }
    // If the same thing is still overdue, the next question comes later than the one before, whatever the server still
    // says.
    if (overdue != m_overdue || m_nextRetry.IsDisposed()) {
        m_overdue = overdue;
        m_retry = kFirstRetry;
        m_nextRetry.Dispose();
        // An answer that was under way may still come while the app is paused. Nobody is told then.
        if (overdue && !m_rests) {
            m_nextRetry = Timer(kAtOnce).Subscribe([this](std::int64_t) { Tell(); });
        }
    }
    WaitForNext(now);
}

void NextEnd::WaitForNext(TimePoint now) {
    m_nextEnd.Dispose();
    std::optional<TimePoint> next;
    for (const TimePoint end : m_ends) {
        next = end > now ? std::min(next.value_or(end), end) : next;
    }
    if (!next || m_rests) {
        return;
    }
    if (*next - now > kLongestWait) {
        m_nextEnd = Timer(kLongestWait).Subscribe([this](std::int64_t) { WaitForNext(ServerDateTime::UtcNow()); });
    } else {
        m_nextEnd = Timer(*next - now).Subscribe([this, end = *next](std::int64_t) { End(end); });
    }
}

void NextEnd::End(TimePoint end) {
    m_overdue = end;
    m_retry = kFirstRetry;
    WaitForNext(end);
    Tell();
}

void NextEnd::Tell() {
    m_nextRetry = Timer(m_retry).Subscribe([this](std::int64_t) { Tell(); });
    m_retry = std::min(2 * m_retry, kLongestRetry);
    m_ended();
}

}  // namespace zorna
