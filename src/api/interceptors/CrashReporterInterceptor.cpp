#include "api/interceptors/CrashReporterInterceptor.h"

#include <fmt/format.h>

#include "api/responses/ApiResponse.h"
#include "api/responses/ExpectedErrors.h"
#include "api/transport/Redaction.h"
#include "core/logging/CrashHandler.h"
#include "core/logging/Log.h"

namespace zorna {
namespace {

void SendReport(const ApiResponse& response) {
    const auto& error = response.GetApiError();
    const std::string errorKey =
        error ? RedactText(*response.Request(), response.Headers(), error->GetErrorLocaKey()) : "";
    ReportExtras extras{
        {"code", response.Code()}, {"payload", response.RedactedPayload()}, {"xRequestId", response.XRequestId()}};
    if (error) {
        extras.emplace_back("error", errorKey);
    }
    CrashHandler::CaptureEvent("Error {0}: {1} Call to {2} {3} failed",
        {errorKey, response.Code(), response.Method(), response.RedactedUrl()}, extras);
}

}  // namespace

Task<Answer> CrashReporterInterceptor::Intercept(std::shared_ptr<RequestMessage> request, Next next) {
    Answer answer = co_await next(std::move(request));
    if (!answer.Message.IsSuccess()) {
        const ApiResponse& response = *answer.Response;
        LogWarning(fmt::format(
            "[API] Call failed with {5} {0} => Response-Code: {1}, Error: {2}, Result: {3}, X-RequestId: {4}",
            response.RedactedUrl(), response.Code(), response.ResponseError(), response.RedactedPayload(),
            response.XRequestId(), response.Method()));
        if (!IsExpectedError(response)) {
            SendReport(response);
        }
    }
    co_return answer;
}

}  // namespace zorna
