#include "api/interceptors/RenewTokenInterceptor.h"

#include "api/interceptors/GameSession.h"
#include "api/interceptors/NotSent.h"
#include "api/responses/ApiResponseExtensions.h"
#include "api/responses/ClearAnswer.h"

namespace zorna {

Task<Answer> RenewTokenInterceptor::Intercept(std::shared_ptr<RequestMessage> request, Next next) {
    return request->IsGet() ? next(std::move(request)) : Write(m_state, std::move(request), std::move(next));
}

/// Fetches a new token if the last one is lost. False when there is none that can be used.
Task<bool> RenewTokenInterceptor::Renew(std::shared_ptr<State> state, std::stop_token cancellation) {
    if (state->IsLost) {
        const auto answer = co_await state->Fetch(std::move(cancellation));
        state->IsLost = !answer->Succeeded();
        state->IsTold = answer->IsHandled();
    }
    co_return !state->IsLost;
}

Task<Answer> RenewTokenInterceptor::Write(
    std::shared_ptr<State> state, std::shared_ptr<RequestMessage> request, Next next) {
    const std::stop_token cancellation = request->Cancellation;
    if (!co_await Renew(state, cancellation)) {
        if (state->IsTold) {
            co_return Answer{{.StatusCode = kNotSent}, ApiResponse::HandledResponse()};
        }
        co_return NotSent(std::move(request), "CLIENT_CONNECTION_ERROR");
    }
    ThrowIfCancelled(cancellation);
    // The token is used up also when the player stops waiting for the answer.
    state->IsLost = true;
    Answer answer = co_await next(std::move(request));
    // An error that a gateway answers in the server's place brings no new token.
    const auto& [status, headers] = answer.Message;
    state->IsLost = ApiResponseExtensions::IsInvalidSecurityToken(*answer.Response) ||
                    (!IsClear(status, headers) && headers.Find(kSecurityTokenKey) == nullptr);
    if (!answer.Response->IsHandled()) {
        co_await Renew(state, cancellation);
    }
    co_return answer;
}

}  // namespace zorna
