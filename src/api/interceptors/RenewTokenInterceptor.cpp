#include "api/interceptors/RenewTokenInterceptor.h"

#include "api/interceptors/NotSent.h"

namespace zorna {

Task<Answer> RenewTokenInterceptor::Intercept(std::shared_ptr<RequestMessage> request, Next next) {
    return request->IsGet() ? next(std::move(request))
                            : Write(m_isLost, m_fetchToken, std::move(request), std::move(next));
}

Task<Answer> RenewTokenInterceptor::Write(
    std::shared_ptr<bool> isLost, FetchToken fetchToken, std::shared_ptr<RequestMessage> request, Next next) {
    if (*isLost) {
        const Task<bool> fetching = fetchToken(request->Cancellation);
        if (!co_await fetching) {
            co_return NotSent(std::move(request), "CLIENT_CONNECTION_ERROR");
        }
    }
    ThrowIfCancelled(request->Cancellation);
    // Also when the player stops waiting for the answer.
    *isLost = true;
    const Task<Answer> running = next(std::move(request));
    Answer answer = co_await running;
    // Only a server's answer has headers.
    *isLost = answer.Message.Headers.begin() == answer.Message.Headers.end();
    co_return answer;
}

}  // namespace zorna
