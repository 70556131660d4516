#include "core/results/Error.h"

#include "core/collections/Texts.h"

namespace zorna::General {

Error::Error(std::string error, TextParameters parameters)
    : m_responseError(std::move(error))
    , m_parameters(std::move(parameters)) {}

Error::Error(
    std::optional<ApiError> error, std::string responseError, std::string apiErrorPrefix, std::int64_t responseCode)
    : m_responseError(std::move(responseError))
    , m_apiError(std::move(error))
    , m_apiErrorPrefix(std::move(apiErrorPrefix))
    , m_responseCode(responseCode) {}

std::string Error::Message() const {
    if (m_apiError) {
        return m_apiErrorPrefix + m_apiError->GetErrorLocaKey();
    }
    return IsBlank(m_responseError) ? std::string(kUnknownErrorKey) : m_responseError;
}

bool Error::IsRefusal() const {
    // The client itself sets these two, which are no answers.
    constexpr int givenUp = 408;
    constexpr int notSent = 444;
    return m_responseCode >= 400 && m_responseCode < 500 && m_responseCode != givenUp && m_responseCode != notSent;
}

std::vector<std::string> Error::ErrorTypes() const {
    return m_apiError ? m_apiError->errorTypes : std::vector<std::string>();
}

}  // namespace zorna::General
