#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "core/results/ApiError.h"
#include "core/results/Localizable.h"

namespace zorna {

/// The mark of error values and error bodies: a result that holds one of them is a failure.
class IError {
public:
    bool operator==(const IError&) const = default;
};

template <class T>
concept IsError = std::derived_from<T, IError>;
/// An error that has a text for the player.
template <class T>
concept ErrorValue = IsError<T> && LocalizableError<T>;

namespace General {

/// The client's own error: all that is known of a failed request, or a key of the client's making, as one text.
class Error : public IError {
public:
    Error() = default;
    explicit Error(std::string error, TextParameters parameters = {});
    Error(std::optional<ApiError> error, std::string responseError, std::string apiErrorPrefix,
        std::int64_t responseCode = -1);

    std::string Message() const;
    std::vector<std::string> ErrorTypes() const;
    const std::optional<ApiError>& GetApiError() const { return m_apiError; }
    /// The HTTP status; -1 when the error was not made from an answer.
    std::int64_t ResponseCode() const { return m_responseCode; }
    /// Whether the server has answered and said no. After every other error the request may have worked all the same.
    bool IsRefusal() const;
    Localizable LocalizedError() const { return {Message(), m_parameters}; }
    bool IsUnAuthorizedError() const { return m_apiError && m_apiError->IsUnAuthorizedError(); }
    bool operator==(const Error&) const = default;

private:
    std::string m_responseError;
    std::optional<ApiError> m_apiError;
    std::string m_apiErrorPrefix;
    TextParameters m_parameters;
    std::int64_t m_responseCode = -1;
};

}  // namespace General
}  // namespace zorna
