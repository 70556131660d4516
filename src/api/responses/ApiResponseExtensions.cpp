#include "api/responses/ApiResponseExtensions.h"

namespace zorna::ApiResponseExtensions {

bool IsUnknownError(const ApiResponse& response) { return response.Code() >= 500 && response.GetApiError(); }

bool IsClientConnectionError(const ApiResponse& response) {
    return response.Code() == 510 && response.GetApiError() &&
           response.GetApiError()->GetErrorLocaKey() == "CLIENT_CONNECTION_ERROR";
}

bool NamedTest::operator()(const ApiResponse& response) const {
    // The body is read only where it may tell of an error.
    return (response.Code() == code || response.Code() == otherCode) && response.GetApiError() &&
           response.GetApiError()->Has(errorType);
}

}  // namespace zorna::ApiResponseExtensions
