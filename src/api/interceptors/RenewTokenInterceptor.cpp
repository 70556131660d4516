#include "api/interceptors/RenewTokenInterceptor.h"

#include <optional>

#include "api/interceptors/GameSession.h"
#include "api/interceptors/NotSent.h"
#include "api/responses/ApiResponseExtensions.h"
#include "api/responses/ClearAnswer.h"

namespace zorna {
namespace {

constexpr int kRepeats = 2;

/// What does no harm when it is done twice goes out again when its answer gets lost.
bool IsWorthRepeating(const RequestMessage& request, const Answer& answer) {
    const auto& [status, headers] = answer.Message;
    const bool isLost = request.IsQuestion() ? headers.begin() == headers.end() : !IsClear(status, headers);
    return (!IsOnce(request.Purpose) && isLost && status != kNotSent) ||
           (request.OutlivesToken() && ApiResponseExtensions::IsInvalidSecurityToken(*answer.Response));
}

}  // namespace

Task<Answer> RenewTokenInterceptor::Intercept(std::shared_ptr<RequestMessage> request, Next next) {
    return request->IsGet() ? next(std::move(request))
                            : Write(m_state, m_fetchToken, std::move(request), std::move(next));
}

Task<Answer> RenewTokenInterceptor::Write(
    std::shared_ptr<State> state, FetchToken fetchToken, std::shared_ptr<RequestMessage> request, Next next) {
    std::optional<Answer> lost;
    for (int sent = 0;; ++sent) {
        if (state->isLost) {
            const Task<bool> fetching = fetchToken(request->Cancellation);
            if (!co_await fetching) {
                // What went out before may have been done.
                co_return lost ? *lost : NotSent(std::move(request), "CLIENT_CONNECTION_ERROR");
            }
        }
        ThrowIfCancelled(request->Cancellation);
        // Also when the player stops waiting for the answer.
        state->isLost = true;
        // Each time with headers of its own.
        request->IsRepeated = sent > 0 || state->wasRefused;
        const Task<Answer> running = next(std::make_shared<RequestMessage>(*request));
        Answer answer = co_await running;
        // A gateway that speaks for the server has no token to give.
        const auto& [status, headers] = answer.Message;
        state->wasRefused = ApiResponseExtensions::IsInvalidSecurityToken(*answer.Response);
        state->isLost = state->wasRefused || (!IsClear(status, headers) && headers.Find(kSecurityTokenKey) == nullptr);
        if (sent == kRepeats || !IsWorthRepeating(*request, answer)) {
            co_return answer;
        }
        state->isLost = true;
        lost = std::move(answer);
    }
}

}  // namespace zorna
