#include "core/tasks/AsyncUtils.h"

namespace zorna {

Task<> Delay(Milliseconds delay, std::stop_token token) {
    ThrowIfCancelled(token);
    const TaskSource<> finished;
    const Link timer = Clock::Current().After(delay, [finished] { finished.SetResult(); });
    const std::stop_callback onCancel(token, [&] {
        timer->Dispose();
        finished.SetCancelled();
    });
    const Task<> waiting = finished.GetTask();
    co_await waiting;
}

Task<> WaitUntilAsync(std::stop_token token, std::function<bool()> condition, Milliseconds pollDelay,
    std::optional<Milliseconds> timeout) {
    if (timeout && token.stop_requested()) {
        co_return;
    }
    const TimePoint end = timeout ? Clock::Current().UtcNow() + *timeout : TimePoint::max();
    while (!condition()) {
        const Milliseconds left = end - Clock::Current().UtcNow();
        if (left <= Milliseconds::zero()) {
            throw TimeoutError();
        }
        try {
            const Task<> delay = Delay(std::min(pollDelay, left), token);
            co_await delay;
        } catch (const OperationCancelled&) {
            co_return;
        }
    }
}

Task<> WaitWhileAsync(std::stop_token token, std::function<bool()> condition, Milliseconds pollDelay,
    std::optional<Milliseconds> timeout) {
    return WaitUntilAsync(
        std::move(token), [condition = std::move(condition)] { return !condition(); }, pollDelay, timeout);
}

void Renew(std::stop_source& source) { std::exchange(source, {}).request_stop(); }

}  // namespace zorna
