#include "api/interceptors/LoggingInterceptor.h"

#include <fmt/format.h>

#include "api/transport/Redaction.h"
#include "core/logging/Log.h"

namespace zorna {

Task<Answer> LoggingInterceptor::Intercept(std::shared_ptr<RequestMessage> request, Next next) {
    Log(fmt::format("[API] calling {} to {}", request->Method, RedactAddress(request->Api, request->Address)));
    return next(std::move(request));
}

}  // namespace zorna
