#include "api/responses/ApiResponseExtensions.h"

#include <algorithm>

namespace zorna::ApiResponseExtensions {

bool Is(const ApiResponse& response, std::int64_t responseCode, std::string_view errorType) {
    return Is(response, responseCode, {errorType});
}

bool Is(
    const ApiResponse& response, std::int64_t responseCode1, std::int64_t responseCode2, std::string_view errorType) {
    return Is(response, responseCode1, {errorType}) || Is(response, responseCode2, {errorType});
}

bool Is(const ApiResponse& response, std::int64_t responseCode, std::initializer_list<std::string_view> errorTypes) {
    // The body is read only where it may tell of an error.
    if (response.Code() != responseCode) {
        return false;
    }
    const auto& error = response.GetApiError();
    return error && std::ranges::any_of(errorTypes, [&](std::string_view errorType) { return error->Has(errorType); });
}

bool IsUnknownError(const ApiResponse& response) { return response.Code() >= 500 && response.GetApiError(); }

bool IsClientConnectionError(const ApiResponse& response) {
    return response.Code() == 510 && response.GetApiError() &&
           response.GetApiError()->GetErrorLocaKey() == "CLIENT_CONNECTION_ERROR";
}

bool IsZeroError(const ApiResponse& response) { return response.Code() == 0; }

bool IsTooManyMessagesFilter(const ApiResponse& response) {
    return Is(response, 429,
        {"TOO_MANY_MESSAGES", "TOO_MANY_MESSAGES_IN_5MIN", "TOO_MANY_MESSAGES_IN_24H",
            "TOO_MANY_MESSAGES_TO_DIFFERENT_RECIPIENTS_IN_5MIN", "SAME_MESSAGE_TO_DIFFERENT_RECIPIENTS_IN_5MIN"});
}

}  // namespace zorna::ApiResponseExtensions
