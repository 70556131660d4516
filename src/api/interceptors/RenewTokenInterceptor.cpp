#include "api/interceptors/RenewTokenInterceptor.h"

#include "api/interceptors/GameSession.h"
#include "api/interceptors/NotSent.h"
#include "api/responses/ApiResponseExtensions.h"
#include "api/responses/ClearAnswer.h"

namespace zorna {
namespace {

constexpr int kRepeats = 2;

/// What does no harm when it is done twice counts as lost also after a failure of the server's own.
bool IsLost(const RequestMessage& request, const Answer& answer) {
    const auto& [status, headers] = answer.Message;
    const bool isHarmless = !request.IsQuestion() && !IsOnce(request.Purpose);
    return status != kNotSent && (isHarmless ? !IsClear(status, headers) : headers.begin() == headers.end());
}

bool HasToken(const Answer& answer, const std::string& token) {
    const auto& request = answer.Response->Request();
    const std::string* sent = request ? request->Headers.Find(kSecurityTokenKey) : nullptr;
    return sent != nullptr && *sent == token;
}

/// Whether a write that was lost or refused is sent once more, now that the server has told its token.
bool GoesAgain(const RequestMessage& request, const Answer& last, const std::string& token, TimePoint given) {
    if (ApiResponseExtensions::IsInvalidSecurityToken(*last.Response)) {
        return request.OutlivesToken();
    }
    if (!IsOnce(request.Purpose)) {
        return true;
    }
    if (!HasToken(last, token)) {
        // It may be done.
        return false;
    }
    if (!IsDeal(request.Purpose) && Clock::Current().UtcNow() - given < kStillMeant) {
        return true;
    }
    last.Response->SetApiError(ApiError({"CLIENT_NOT_DONE"}));
    return false;
}

}  // namespace

Task<Answer> RenewTokenInterceptor::Intercept(std::shared_ptr<RequestMessage> request, Next next) {
    return request->IsGet() ? next(std::move(request))
                            : Write(m_state, m_fetchToken, std::move(request), std::move(next));
}

Task<Answer> RenewTokenInterceptor::Write(
    std::shared_ptr<State> state, FetchToken fetchToken, std::shared_ptr<RequestMessage> request, Next next) {
    const TimePoint given = Clock::Current().UtcNow();
    std::optional<Answer> last;
    for (int sent = 0;; ++sent) {
        std::optional<std::string> token;
        if (state->isLost) {
            const Task<std::optional<std::string>> fetching = fetchToken(request->Cancellation);
            token = co_await fetching;
            state->isLost = !token;
            if (!token) {
                // What went out before may have been done.
                co_return last ? *last : NotSent(std::move(request), "CLIENT_CONNECTION_ERROR");
            }
        }
        if (last && !GoesAgain(*request, *last, token.value_or(""), given)) {
            co_return *last;
        }
        ThrowIfCancelled(request->Cancellation);
        // Also when the player stops waiting for the answer.
        state->isLost = true;
        // Each time with headers of its own.
        request->IsRepeated = sent > 0 || state->wasRefused;
        const Task<Answer> running = next(std::make_shared<RequestMessage>(*request));
        last = co_await running;
        // A gateway that speaks for the server has no token to give.
        const auto& [status, headers] = last->Message;
        state->wasRefused = ApiResponseExtensions::IsInvalidSecurityToken(*last->Response);
        state->isLost = state->wasRefused || (!IsClear(status, headers) && headers.Find(kSecurityTokenKey) == nullptr);
        const bool isOpen = state->wasRefused || IsLost(*request, *last);
        if (!isOpen || sent == kRepeats || last->Response->IsHandled()) {
            co_return *last;
        }
    }
}

}  // namespace zorna
