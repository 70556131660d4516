#include "shell/platform/QtClock.h"

#include <QTimer>

#include "core/logging/Log.h"

namespace zorna {

TimePoint QtClock::UtcNow() const { return std::chrono::floor<Milliseconds>(std::chrono::system_clock::now()); }

Link QtClock::After(Milliseconds delay, std::function<void()> action) {
    const auto timer = std::make_shared<QTimer>();
    timer->setSingleShot(true);
    timer->callOnTimeout([timer = std::weak_ptr(timer), action = std::move(action)] {
        // The action may dispose the link, and with it the timer, while it runs.
        const auto held = timer.lock();
        try {
            action();
        } catch (...) {
            LogException(std::current_exception());
        }
    });
    timer->start(delay);
    return MakeLink([timer] { timer->stop(); });
}

}  // namespace zorna
