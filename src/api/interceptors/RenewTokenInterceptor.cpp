#include "api/interceptors/RenewTokenInterceptor.h"

#include "api/interceptors/GameSession.h"
#include "api/interceptors/NotSent.h"
#include "api/responses/ClearAnswer.h"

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
    // A gateway that speaks for the server has no token to give.
    const auto& [status, headers] = answer.Message;
    *isLost = !IsClear(status, headers) && headers.Find(kSecurityTokenKey) == nullptr;
    co_return answer;
}

}  // namespace zorna
