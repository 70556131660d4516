#include "account/session/LobbySessionInterceptor.h"

#include "account/session/SessionTokenProvider.h"
#include "api/responses/ApiResponse.h"

namespace zorna {

Task<Answer> LobbySessionInterceptor::Intercept(std::shared_ptr<RequestMessage> request, Next next) {
    m_session.AddToRequest(*request);
    const int era = m_session.Era();
    Answer answer = co_await next(std::move(request));
    const std::string* session = answer.Message.Headers.Find(SessionTokenProvider::ApiSessionTokenKey);
    answer.Response->SetSession(session != nullptr ? *session : "");
    // A player who has signed out meanwhile stays signed out.
    if (m_session.Era() == era) {
        m_session.UpdateFromResponse(answer.Message);
    }
    co_return answer;
}

}  // namespace zorna
