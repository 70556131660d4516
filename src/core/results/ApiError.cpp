#include "core/results/ApiError.h"

#include <algorithm>

namespace zorna {

std::string ErrorObject::GetErrorLocaKey() const {
    return errorTypes.empty() ? std::string(kUnknownErrorKey) : errorTypes.front();
}

std::string ErrorObject::ToString() const { return message.empty() ? "UNKNOWN_ERROR" : message; }

bool ApiError::Has(std::string_view errorType) const {
    return std::ranges::find(errorTypes, errorType) != errorTypes.end();
}

}  // namespace zorna
