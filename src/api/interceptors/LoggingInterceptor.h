#pragma once

#include "api/interceptors/IInterceptor.h"

namespace zorna {

/// Notes in the log where each request goes, without what is secret.
class LoggingInterceptor final : public IInterceptor {
public:
    Task<Answer> Intercept(std::shared_ptr<RequestMessage> request, Next next) override;
};

}  // namespace zorna
