#pragma once

#include <deque>

#include "api/interceptors/IInterceptor.h"

namespace zorna {

/// Lets the requests that its test picks go one at a time, in the order of their arrival: each leaves once the answer
/// before it has come back. All others pass at once.
class QueueingInterceptor final : public IInterceptor {
public:
    using Test = std::function<bool(const RequestMessage&)>;

    explicit QueueingInterceptor(Test shouldBeQueued = {});
    Task<Answer> Intercept(std::shared_ptr<RequestMessage> request, Next next) override;

private:
    /// Shared with the requests that wait, which may outlive their client.
    struct Queue {
        std::deque<TaskSource<>> waiting;
        bool isRunning = false;
        bool isPassingOn = false;
        int ended = 0;

        /// Gives the next request its turn. Requests that end at once do so one after the other, not inside each other.
        void PassOn();
    };
    static Task<Answer> Run(std::shared_ptr<Queue> queue, std::shared_ptr<RequestMessage> request, Next next);

    Test m_shouldBeQueued;
    std::shared_ptr<Queue> m_queue = std::make_shared<Queue>();
};

}  // namespace zorna
