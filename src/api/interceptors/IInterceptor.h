#pragma once

#include <functional>

#include "api/transport/HttpMessages.h"
#include "core/tasks/Task.h"

namespace zorna {

/// The rest of a client's chain: the later links and, at its end, the network.
using Next = std::function<Task<Answer>(std::shared_ptr<RequestMessage>)>;

/// A link of the chain through which a client's requests go out and their answers come back, in reverse order. It does
/// its work on the request before it calls `next`, and lets failures of `next` pass. To call `next` once more, it makes
/// a new request. A link that answers by itself keeps the request from the links behind it.
class IInterceptor {
public:
    virtual ~IInterceptor() = default;
    virtual Task<Answer> Intercept(std::shared_ptr<RequestMessage> request, Next next) = 0;
};

class IInterceptable {
public:
    virtual ~IInterceptable() = default;
    virtual void AddInterceptor(std::shared_ptr<IInterceptor> interceptor) = 0;
};

}  // namespace zorna
