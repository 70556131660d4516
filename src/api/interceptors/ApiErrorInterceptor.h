#pragma once

#include "api/interceptors/IInterceptor.h"

namespace zorna {

/// Gives each answer the error body that its text holds.
class ApiErrorInterceptor final : public IInterceptor {
public:
    Task<Answer> Intercept(std::shared_ptr<RequestMessage> request, Next next) override;
};

}  // namespace zorna
