#include "api/interceptors/SessionTokenInterceptor.h"

#include "api/interceptors/GameSession.h"

namespace zorna {

Task<Answer> SessionTokenInterceptor::Intercept(std::shared_ptr<RequestMessage> request, Next next) {
    m_session.AddSessionToRequest(*request);
    Answer answer = co_await next(std::move(request));
    m_session.UpdateSessionFromResponse(answer.Message);
    co_return answer;
}

}  // namespace zorna
