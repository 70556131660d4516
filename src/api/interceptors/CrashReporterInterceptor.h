#pragma once

#include "api/interceptors/IInterceptor.h"
#include "api/interceptors/ResponseHandlers.h"

namespace zorna {

/// Logs each failed answer and reports it, unless a filter knows it. All clients share the filters.
class CrashReporterInterceptor final : public IInterceptor, public IResponseFilterReceiver {
public:
    Task<Answer> Intercept(std::shared_ptr<RequestMessage> request, Next next) override;
    void AddResponseFilterFirst(std::shared_ptr<ResponseFilter> filter) override;
    void AddResponseFilterLast(std::shared_ptr<ResponseFilter> filter) override;
    bool RemoveResponseFilter(const std::shared_ptr<ResponseFilter>& filter) override;
};

}  // namespace zorna
