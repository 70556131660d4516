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
/// `isUnheard` when that shows that nobody has heard it.
bool GoesAgain(const RequestMessage& request, const Answer& last, bool isUnheard, TimePoint begun) {
    if (ApiResponseExtensions::IsInvalidSecurityToken(*last.Response) || !IsOnce(request.Purpose)) {
        return true;
    }
    if (!isUnheard) {
        // It may be done.
        return false;
    }
    if (Clock::Current().UtcNow() - begun < kStillMeant) {
        // A deal can still arrive: whoever gave it looks what has become of it.
        return !IsDeal(request.Purpose);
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
    const TimePoint begun = Clock::Current().UtcNow();
    std::optional<Answer> last;
    std::optional<Answer> lost;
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
        if (last && !GoesAgain(*request, *last, !state->isKept && HasToken(*last, token.value_or("")), begun)) {
            co_return *last;
        }
        ThrowIfCancelled(request->Cancellation);
        // Also when the player stops waiting for the answer.
        state->isLost = true;
        // Each time with headers of its own.
        request->IsRepeated = state->wasRefused;
        const Task<Answer> running = next(std::make_shared<RequestMessage>(*request));
        last = co_await running;
        // A gateway that speaks for the server has no token to give.
        const auto& [status, headers] = last->Message;
        state->wasRefused = ApiResponseExtensions::IsInvalidSecurityToken(*last->Response);
        state->isLost = state->wasRefused || (!IsClear(status, headers) && headers.Find(kSecurityTokenKey) == nullptr);
        if (last->Response->Succeeded()) {
            const std::string* given = headers.Find(kSecurityTokenKey);
            state->isKept = given == nullptr || HasToken(*last, *given);
        }
        if (state->wasRefused && lost && IsOnce(request->Purpose)) {
            // The one without an answer was heard after all, and has used up the token of this one.
            co_return *lost;
        }
        const bool isOpen = state->wasRefused ? request->OutlivesToken() : IsLost(*request, *last);
        if (!isOpen || sent == kRepeats || last->Response->IsHandled()) {
            co_return *last;
        }
        lost = state->wasRefused ? std::nullopt : last;
    }
}

}  // namespace zorna
