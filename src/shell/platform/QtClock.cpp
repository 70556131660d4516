#include "shell/platform/QtClock.h"

#include <QTimer>
#include <ctime>

namespace zorna {
namespace {

/// The event loop counts in 32 bits.
constexpr Milliseconds kLongestSleep = std::chrono::days(1);

/// A time that runs evenly, whatever the device's clock is set to.
TimePoint Steady() {
    return TimePoint(std::chrono::floor<Milliseconds>(std::chrono::steady_clock::now().time_since_epoch()));
}

/// How long the device has been running, which also counts the time while it sleeps.
Milliseconds SinceItsStart() {
#ifdef CLOCK_BOOTTIME
    timespec time{};
    if (clock_gettime(CLOCK_BOOTTIME, &time) == 0) {
        return std::chrono::floor<Milliseconds>(
            std::chrono::seconds(time.tv_sec) + std::chrono::nanoseconds(time.tv_nsec));
    }
#endif
    return Steady().time_since_epoch();
}

TimePoint DeviceTime() { return std::chrono::floor<Milliseconds>(std::chrono::system_clock::now()); }

}  // namespace

QtClock::QtClock()
    : m_deviceStart(DeviceTime() - SinceItsStart())
    , m_timer(std::make_unique<QTimer>()) {
    m_timer->setSingleShot(true);
    m_timer->setTimerType(Qt::PreciseTimer);
    m_timer->callOnTimeout([this] { RunNext(); });
}

QtClock::~QtClock() = default;

TimePoint QtClock::UtcNow() const { return m_deviceStart + SinceItsStart(); }

Subscription QtClock::After(Milliseconds delay, std::function<void()> action) {
    Subscription subscription = m_waits.Add(Steady(), delay, std::move(action));
    WaitForNext();
    return subscription;
}

void QtClock::WaitForNext() {
    if (const auto next = m_waits.Next()) {
        m_timer->start(std::clamp(*next - Steady(), Milliseconds::zero(), kLongestSleep));
    }
}

void QtClock::RunNext() {
    const auto next = m_waits.Next();
    const auto action = next && *next <= Steady() ? m_waits.TakeNext() : Waits::Action();
    // The next wait begins before the action runs, for an action may run an event loop of its own.
    WaitForNext();
    if (action) {
        action();
    }
}

}  // namespace zorna
