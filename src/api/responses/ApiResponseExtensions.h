#pragma once

#include <string_view>

#include "api/responses/ApiResponse.h"

/// Named tests on an answer: each recognises one situation by its status code and an error name, so that everybody who
/// reacts to it agrees on what it is.
namespace zorna::ApiResponseExtensions {

/// A failure of the server that says what it is, whatever it is.
bool IsUnknownError(const ApiResponse& response);
bool IsClientConnectionError(const ApiResponse& response);

/// A test for one status code, or for either of two, and one error name.
struct NamedTest {
    std::int64_t code;
    std::string_view errorType;
    std::int64_t otherCode = code;
    bool operator()(const ApiResponse& response) const;
};

inline constexpr NamedTest IsInvalidSession{401, "INVALID_SESSION"};
inline constexpr NamedTest IsInvalidJwt{401, "UNAUTHORIZED"};
inline constexpr NamedTest IsOutDated{403, "INCOMPATIBLE_APP_VERSION"};
inline constexpr NamedTest IsServerAccessDenied{403, "SERVER_ACCESS_DENIED"};
inline constexpr NamedTest IsPlayerInVacationMode{403, "VACATION_MODE"};
inline constexpr NamedTest HasNoGameAccount{403, "E_NO_GAMEACCOUNT", 409};
inline constexpr NamedTest IsInvalidSecurityToken{403, "INVALID_API_SECURITY_TOKEN", 409};
inline constexpr NamedTest IsRateLimited{429, "TOO_MANY_REQUESTS"};

}  // namespace zorna::ApiResponseExtensions
