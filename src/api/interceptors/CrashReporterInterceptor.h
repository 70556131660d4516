#pragma once

#include "api/interceptors/IInterceptor.h"

namespace zorna {

/// Logs each failed answer, and reports it unless servers give it in ordinary play.
class CrashReporterInterceptor final : public IInterceptor {
public:
    Task<Answer> Intercept(std::shared_ptr<RequestMessage> request, Next next) override;
};

}  // namespace zorna
