#include "core/tasks/AsyncUtils.h"

namespace zorna {

Task<> Delay(Milliseconds delay, std::stop_token token) {
    ThrowIfCancelled(token);
    const TaskSource<> finished;
    const Subscription timer = Clock::Current().After(delay, [finished] { finished.SetResult(); });
    const std::stop_callback onCancel(token, [&] {
        timer.Dispose();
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
    // Counted in waits: the device's clock may be set meanwhile.
    Milliseconds left = timeout.value_or(Milliseconds::max());
    while (!condition()) {
        if (left <= Milliseconds::zero()) {
            throw TimeoutError();
        }
        const Milliseconds wait = std::min(pollDelay, left);
        left -= wait;
        try {
            const Task<> delay = Delay(wait, token);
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
