#include "ui/navigation/notices/handlers/SilentHandlers.h"

#include <regex>

namespace zorna {
namespace {

bool IsUnknownPayment(const ApiResponse& response) {
    static const std::regex path(R"(account/[0-9A-Fa-f\-]{36}/payments)", std::regex::optimize);
    return response.Code() == 501 && response.ResolveError() == "NOT_IMPLEMENTED" &&
           std::regex_search(response.Url(), path);
}

bool IsProductsFailure(const ApiResponse& response) {
    return response.Code() == 500 && response.ResolveError() == "INTERNAL_SERVER_ERROR" &&
           response.Url().find("player/me/store/products?appId") != std::string::npos;
}

}  // namespace

NotImplementedPaymentErrorHandler::NotImplementedPaymentErrorHandler()
    : FailureHandler(IsUnknownPayment) {}

InternalServerErrorHandler::InternalServerErrorHandler()
    : FailureHandler(IsProductsFailure) {}

}  // namespace zorna
