#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace zorna {

inline constexpr std::string_view kUnknownErrorKey = "LOCA_UNKNOWN_ERROR";

/// The error body that the lobby and the game servers send: upper-case error names, the first of which is the key of
/// the text that the player sees.
struct ErrorObject {
    std::string message;
    std::vector<std::string> errorTypes;

    std::string GetErrorLocaKey() const;
    std::string ToString() const;
    bool operator==(const ErrorObject&) const = default;
};

struct ApiError : ErrorObject {
    ApiError() = default;
    explicit ApiError(std::vector<std::string> types) { errorTypes = std::move(types); }

    bool Has(std::string_view errorType) const;
    bool IsUnAuthorizedError() const { return Has("UNAUTHORIZED") || Has("NOT_AUTHORIZED"); }
    bool operator==(const ApiError&) const = default;
};

}  // namespace zorna
