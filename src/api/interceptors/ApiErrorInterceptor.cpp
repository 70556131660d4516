#include "api/interceptors/ApiErrorInterceptor.h"

#include "api/responses/ApiResponse.h"

namespace zorna {

Task<Answer> ApiErrorInterceptor::Intercept(std::shared_ptr<RequestMessage> request, Next next) {
    Answer answer = co_await next(std::move(request));
    answer.Response->ReadApiErrorFromPayload();
    co_return answer;
}

}  // namespace zorna
