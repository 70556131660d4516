#include "api/interceptors/KillswitchInterceptor.h"

#include <fmt/format.h>

#include "api/interceptors/NotSent.h"
#include "api/responses/ApiResponse.h"
#include "api/transport/Redaction.h"
#include "core/logging/Log.h"

namespace zorna {

Task<Answer> KillswitchInterceptor::Intercept(std::shared_ptr<RequestMessage> request, Next next) {
    if (m_isKilled) {
        Log(fmt::format("[API] killswitch active. cancelling {} {}", request->Method,
            RedactAddress(request->Api, request->Address)));
        co_return Answer{{.StatusCode = kNotSent}, ApiResponse::HandledResponse()};
    }
    Answer answer = co_await next(std::move(request));
    m_isKilled = m_isKilled || m_shouldKill(*answer.Response);
    co_return answer;
}

}  // namespace zorna
