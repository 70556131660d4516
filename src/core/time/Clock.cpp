#include "core/time/Clock.h"

namespace zorna {
namespace {

struct Ticks : std::enable_shared_from_this<Ticks> {
    Ticks(Observer<std::int64_t> follower, Milliseconds time)
        : observer(std::move(follower))
        , period(time) {}

    void Wait(Milliseconds delay) {
        wait = Clock::Current().After(delay, [self = shared_from_this()] { self->Signal(); });
    }
    void Signal() {
        if (period > Milliseconds::zero()) {
            Wait(period);
        }
        observer.OnNext(count++);
    }

    Observer<std::int64_t> observer;
    Milliseconds period;
    Subscription wait;
    std::int64_t count = 0;
};

}  // namespace

Observable<std::int64_t> Timer(Milliseconds delay, Milliseconds period) {
    const auto signals = Observable<std::int64_t>::Create([delay, period](Observer<std::int64_t> observer) {
        const auto ticks = std::make_shared<Ticks>(std::move(observer), period);
        ticks->Wait(delay);
        return MakeLink([waiting = std::weak_ptr(ticks)] {
            if (const auto held = waiting.lock()) {
                held->wait.Dispose();
            }
        });
    });
    return period > Milliseconds::zero() ? signals : signals.Take(1);
}

}  // namespace zorna
