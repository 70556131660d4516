#include "api/interceptors/QueueingInterceptor.h"

namespace zorna {

QueueingInterceptor::QueueingInterceptor(Test shouldBeQueued)
    : m_shouldBeQueued(std::move(shouldBeQueued)) {}

void QueueingInterceptor::Queue::PassOn() {
    ++ended;
    if (std::exchange(isPassingOn, true)) {
        return;
    }
    for (; ended > 0; --ended) {
        if (waiting.empty()) {
            isRunning = false;
            continue;
        }
        const TaskSource<> next = std::move(waiting.front());
        waiting.pop_front();
        next.SetResult();
    }
    isPassingOn = false;
}

Task<Answer> QueueingInterceptor::Intercept(std::shared_ptr<RequestMessage> request, Next next) {
    if (m_shouldBeQueued && !m_shouldBeQueued(*request)) {
        return next(std::move(request));
    }
    return Run(m_queue, std::move(request), std::move(next));
}

Task<Answer> QueueingInterceptor::Run(
    std::shared_ptr<Queue> queue, std::shared_ptr<RequestMessage> request, Next next) {
    if (std::exchange(queue->isRunning, true)) {
        const Task<> turn = queue->waiting.emplace_back().GetTask();
        co_await turn;
    }
    /// Whatever becomes of this request, the next one gets its turn.
    struct Turn {
        std::shared_ptr<Queue> queue;
        ~Turn() { queue->PassOn(); }
    } const turn{queue};
    const Task<Answer> running = next(std::move(request));
    co_return co_await running;
}

}  // namespace zorna
