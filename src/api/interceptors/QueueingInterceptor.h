#pragma once

#include <deque>

#include "api/interceptors/IInterceptor.h"

namespace zorna {

/// Lets requests go in the order of their arrival, one or more at a time: the next one leaves once an answer has come
/// back.
class QueueingInterceptor final : public IInterceptor {
public:
    explicit QueueingInterceptor(int atOnce = 1)
        : m_queue(std::make_shared<Queue>(Queue{.free = atOnce})) {}
    Task<Answer> Intercept(std::shared_ptr<RequestMessage> request, Next next) override;

private:
    /// Shared with the requests that wait, which may outlive their client.
    struct Queue {
        /// How many more may go at once.
        int free;
        std::deque<TaskSource<>> waiting = {};
        bool isPassingOn = false;
        int ended = 0;

        /// Gives the next request its turn. Requests that end at once do so one after the other, not inside each other.
        void PassOn();
    };
    static Task<Answer> Run(std::shared_ptr<Queue> queue, std::shared_ptr<RequestMessage> request, Next next);

    std::shared_ptr<Queue> m_queue;
};

}  // namespace zorna
