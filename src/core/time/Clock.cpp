#include "core/time/Clock.h"

namespace zorna {
namespace {

class TimerRun final : public Disposable, public std::enable_shared_from_this<TimerRun> {
public:
    TimerRun(Observer<std::int64_t> observer, Milliseconds period)
        : m_observer(std::move(observer))
        , m_period(period) {}

    void Wait(Milliseconds delay) {
        m_wait = Clock::Current().After(delay, [self = shared_from_this()] { self->Signal(); });
    }
    void Dispose() override {
        m_isDisposed = true;
        if (const auto wait = std::exchange(m_wait, nullptr)) {
            wait->Dispose();
        }
    }
    bool IsDisposed() const override { return m_isDisposed; }

private:
    void Signal() {
        if (m_isDisposed) {
            return;
        }
        if (m_period > Milliseconds::zero()) {
            Wait(m_period);
            m_observer.OnNext(m_count++);
            return;
        }
        m_wait.reset();
        m_observer.OnNext(m_count);
        if (!std::exchange(m_isDisposed, true)) {
            m_observer.Complete();
        }
    }

    Observer<std::int64_t> m_observer;
    Milliseconds m_period;
    Link m_wait;
    std::int64_t m_count = 0;
    bool m_isDisposed = false;
};

}  // namespace

Observable<std::int64_t> Timer(Milliseconds delay, Milliseconds period) {
    return Observable<std::int64_t>::Create([delay, period](Observer<std::int64_t> observer) {
        auto run = std::make_shared<TimerRun>(std::move(observer), period);
        run->Wait(delay);
        return run;
    });
}

}  // namespace zorna
