#include "api/interceptors/QueueingInterceptor.h"

namespace zorna {

void QueueingInterceptor::Queue::PassOn() {
    ++ended;
    if (std::exchange(isPassingOn, true)) {
        return;
    }
    for (; ended > 0; --ended) {
        if (waiting.empty()) {
            ++free;
            continue;
        }
        const TaskSource<> next = std::move(waiting.front());
        waiting.pop_front();
        next.SetResult();
    }
    isPassingOn = false;
}

Task<Answer> QueueingInterceptor::Intercept(std::shared_ptr<RequestMessage> request, Next next) {
    return Run(m_queue, std::move(request), std::move(next));
}

Task<Answer> QueueingInterceptor::Run(
    std::shared_ptr<Queue> queue, std::shared_ptr<RequestMessage> request, Next next) {
    if (queue->free == 0) {
        co_await queue->waiting.emplace_back().GetTask();
    } else {
        --queue->free;
    }
    /// Whatever becomes of this request, the next one gets its turn.
    struct Turn {
        std::shared_ptr<Queue> queue;
        ~Turn() { queue->PassOn(); }
    } const turn{queue};
    co_return co_await next(std::move(request));
}

}  // namespace zorna
