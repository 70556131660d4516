#pragma once

#include <functional>
#include <optional>

#include "api/transport/HttpMessages.h"
#include "core/json/Json.h"
#include "core/results/Error.h"

namespace zorna {

/// The failure of an answer whose body is not what was asked for. It has been reported by the time it is raised.
class ConversionException : public std::exception {
public:
    const char* what() const noexcept override { return "the answer could not be read"; }
};

/// How a request ended: with a server's answer, or with one that the client made up because there was none.
class ApiResponse {
public:
    static constexpr std::string_view XRequestIdKey = "x-request-id";

    ApiResponse() = default;
    ApiResponse(const ResponseMessage& message, std::shared_ptr<const RequestMessage> request, std::string payload);
    /// The answer to a request that was never sent, when a notice has told the player why.
    static std::shared_ptr<ApiResponse> HandledResponse();

    const std::string& Payload() const { return m_payload; }
    /// Whether the body is empty, or the word null.
    bool HasNoBody() const;
    std::int64_t Code() const { return m_message.StatusCode; }
    bool Succeeded() const { return m_message.IsSuccess(); }
    /// The reason of a failure; empty on success.
    const std::string& ResponseError() const { return m_responseError; }
    const HttpHeaders& Headers() const { return m_message.Headers; }
    std::string XRequestId() const;
    const std::string& Url() const;
    const std::string& Method() const;
    const std::shared_ptr<const RequestMessage>& Request() const { return m_request; }

    /// The server's error body. A successful answer that holds an object has an empty one.
    const std::optional<ApiError>& GetApiError() const;
    void SetApiError(ApiError error) { m_apiError = std::move(error); }
    /// Lets the error body be read from the answer, when somebody asks for it.
    void ReadApiErrorFromPayload() { m_isApiErrorUnread = true; }

    const std::string& Session() const { return m_session; }
    void SetSession(std::string session) { m_session = std::move(session); }

    /// A global response handler has dealt with the answer: whoever asked gets no result.
    bool IsHandled() const { return m_isHandled; }
    void SetHandled() { m_isHandled = true; }

    /// The body, or nothing when it cannot be read, which is reported.
    template <class T>
    std::optional<T> Get() const {
        std::string problem;
        auto value = FromJson<T>(m_payload, &problem);
        if (!value) {
            ReportUnreadable(problem);
        }
        return value;
    }
    template <class T>
    T GetOrThrow() const {
        auto value = Get<T>();
        if (!value) {
            throw ConversionException();
        }
        return std::move(*value);
    }

    /// The key of the text that tells the player what went wrong.
    std::string ResolveError() const;
    /// The first error name that is a member other than `defaultEnum`; `defaultEnum` when there is none.
    template <Enumeration E>
    E ResolveError(E defaultEnum) const {
        if (const auto& error = GetApiError()) {
            for (const std::string& name : error->errorTypes) {
                if (const E member = ToEnum(name, defaultEnum); member != defaultEnum) {
                    return member;
                }
            }
        }
        return defaultEnum;
    }

    /// Address and body as the log and crash reports may show them.
    std::string RedactedUrl() const;
    std::string RedactedPayload() const;

private:
    void ReportUnreadable(const std::string& problem) const;

    ResponseMessage m_message;
    std::shared_ptr<const RequestMessage> m_request;
    std::string m_payload;
    std::string m_responseError;
    std::string m_session;
    mutable std::optional<ApiError> m_apiError;
    mutable bool m_isApiErrorUnread = false;
    bool m_isHandled = false;
};

/// The general error of an answer, which keeps the status code.
General::Error ErrorOf(const ApiResponse& response);

template <>
const RecordTable& Wire<ApiError>();

}  // namespace zorna
