#include "account/screens/signin/form/Failures.h"

#include <algorithm>

#include "api/responses/ApiResponse.h"

namespace zorna {

bool HasType(const General::Error& error, std::string_view type) {
    const auto types = error.ErrorTypes();
    return std::ranges::find(types, type) != types.end();
}

std::string ReasonOfNewPassword(const ApiResponse& refusal) {
    const std::string reason = refusal.ResolveError();
    return reason == "PASSWORD_INVALID" ? "General.InvalidPassword" : reason;
}

std::string FirstTypeOf(const General::Error& error) {
    const auto types = error.ErrorTypes();
    return types.empty() ? "LOCA_UNKNOWN_ERROR" : types.front();
}

}  // namespace zorna
