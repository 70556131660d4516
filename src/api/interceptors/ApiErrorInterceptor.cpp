#include "api/interceptors/ApiErrorInterceptor.h"

#include "api/responses/ApiResponse.h"

namespace zorna {

Task<Answer> ApiErrorInterceptor::Intercept(std::shared_ptr<RequestMessage> request, Next next) {
    const Task<Answer> running = next(std::move(request));
    Answer answer = co_await running;
    answer.Response->ReadApiErrorFromPayload();
    co_return answer;
}

}  // namespace zorna
