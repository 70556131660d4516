#include "api/interceptors/QueueingInterceptor.h"

namespace zorna {

QueueingInterceptor::QueueingInterceptor(Test shouldBeQueued)
    : m_shouldBeQueued(std::move(shouldBeQueued)) {}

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
        ~Turn() {
            if (queue->waiting.empty()) {
                queue->isRunning = false;
                return;
            }
            const TaskSource<> next = std::move(queue->waiting.front());
            queue->waiting.pop_front();
            next.SetResult();
        }
    } const turn{queue};
    const Task<Answer> running = next(std::move(request));
    co_return co_await running;
}

}  // namespace zorna
