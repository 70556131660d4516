/*
 * Waits on the clock and replaces stop sources.
 */
#include "core/tasks/AsyncUtils.h"

namespace zorna {

Task<> Delay(Milliseconds delay, std::stop_token token) {
    ThrowIfCancelled(token);
    const TaskSource<> finished;
    const Subscription timer = Clock::Current().After(delay, [finished] { finished.SetResult(); });
    const std::stop_callback onCancel(token, [&] {
        // Comes first, because `SetCancelled` may resume the coroutine, which then destroys
        // `timer` and `finished`.
        timer.Dispose();
        finished.SetCancelled();
    });
    co_await finished.GetTask();
}

void Renew(std::stop_source& source) { std::exchange(source, {}).request_stop(); }

}  // namespace zorna
