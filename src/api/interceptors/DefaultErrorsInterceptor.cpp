#include "api/interceptors/DefaultErrorsInterceptor.h"

#include "api/responses/ApiResponse.h"

namespace zorna {

Task<Answer> DefaultErrorsInterceptor::Intercept(std::shared_ptr<RequestMessage> request, Next next) {
    const auto handlers = m_handlers;
    Answer answer = co_await next(std::move(request));
    if (!answer.Message.IsSuccess()) {
        const auto defaultHandler = handlers->defaultResponse;
        if (handlers->failedResponse.Handle(*answer.Response) ||
            (defaultHandler && defaultHandler->Handle(*answer.Response))) {
            answer.Response->SetHandled();
        }
    }
    co_return answer;
}

Subscription DefaultErrorsInterceptor::AddResponseHandler(std::shared_ptr<IResponseHandler> handler) {
    m_handlers->failedResponse.AddLast(handler);
    return Subscription(
        MakeLink([handlers = m_handlers, handler = std::move(handler)] { handlers->failedResponse.Remove(handler); }));
}

Subscription DefaultErrorsInterceptor::AddDefaultResponseHandler(std::shared_ptr<IResponseHandler> handler) {
    m_handlers->defaultResponse = handler;
    return Subscription(MakeLink([handlers = m_handlers, handler = std::move(handler)] {
        if (handlers->defaultResponse == handler) {
            handlers->defaultResponse.reset();
        }
    }));
}

}  // namespace zorna
