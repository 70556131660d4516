#pragma once

#include "api/interceptors/IInterceptor.h"
#include "api/interceptors/ResponseHandlers.h"

namespace zorna {

/// Offers each failure to the global response handlers. What one of them takes is marked as handled.
class DefaultErrorsInterceptor final : public IInterceptor, public IResponseHandlerReceiver {
public:
    Task<Answer> Intercept(std::shared_ptr<RequestMessage> request, Next next) override;
    Subscription AddResponseHandler(std::shared_ptr<IResponseHandler> handler) override;
    Subscription AddDefaultResponseHandler(std::shared_ptr<IResponseHandler> handler) override;

private:
    struct Handlers {
        ResponseReceivers failedResponse;
        std::shared_ptr<IResponseHandler> defaultResponse;
    };
    std::shared_ptr<Handlers> m_handlers = std::make_shared<Handlers>();
};

}  // namespace zorna
