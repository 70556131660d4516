/*
 * Joins an answer with its request and body, and reads the error body only on demand. GetApiError
 * does that reading; ResolveError and ErrorOf build on its result. What goes into a crash report
 * passes through the redacting methods first.
 */
#include "api/responses/ApiResponse.h"

#include "api/transport/Redaction.h"
#include "core/collections/Texts.h"
#include "core/json/Record.h"
#include "core/logging/CrashHandler.h"

namespace zorna {

template <>
const RecordTable& Wire<ApiError>() {
    static const RecordTable table =
        TableFor<ApiError>({{"message", &ApiError::message}, {"errorTypes", &ApiError::errorTypes}});
    return table;
}

ApiResponse::ApiResponse(
    const ResponseMessage& message, std::shared_ptr<const RequestMessage> request, std::string payload)
    : m_message(message)
    , m_request(std::move(request))
    , m_payload(std::move(payload))
    , m_responseError(message.IsSuccess() ? "" : message.ReasonPhrase()) {}

// Carries no request, so the address, the method and both redacted texts come back empty.
std::shared_ptr<ApiResponse> ApiResponse::HandledResponse() {
    auto response = std::make_shared<ApiResponse>();
    response->SetHandled();
    return response;
}

bool ApiResponse::HasNoBody() const { return IsBlank(m_payload) || m_payload == "null"; }

std::string ApiResponse::XRequestId() const {
    const std::string* id = m_message.Headers.Find(XRequestIdKey);
    return id != nullptr ? *id : "";
}

// The static string gives the returned reference something to point to when there is no request.
const std::string& ApiResponse::Url() const {
    static const std::string none;
    return m_request ? m_request->Address : none;
}

const std::string& ApiResponse::Method() const {
    static const std::string none;
    return m_request ? m_request->Method : none;
}

const std::optional<ApiError>& ApiResponse::GetApiError() const {
    // The flag is cleared before reading, so a body that cannot be read is not tried again, and an
    // error set by SetApiError outlives that failed attempt.
    if (std::exchange(m_isApiErrorUnread, false)) {
        if (auto error = FromJson<ApiError>(m_payload)) {
            m_apiError = std::move(error);
        }
    }
    return m_apiError;
}

// Tries the error body first, then the reason phrase, and falls back to the general key when that
// phrase is blank.
std::string ApiResponse::ResolveError() const {
    if (const auto& error = GetApiError()) {
        return error->GetErrorLocaKey();
    }
    return IsBlank(m_responseError) ? std::string(kUnknownErrorKey) : m_responseError;
}

std::string ApiResponse::RedactedUrl() const {
    return m_request ? RedactAddress(m_request->Api, m_request->Address) : "";
}

std::string ApiResponse::RedactedPayload() const {
    return m_request ? RedactBody(*m_request, m_message.Headers, m_payload) : "";
}

void ApiResponse::ReportUnreadable(const std::string& problem) const {
    CrashHandler::CaptureException(
        std::make_exception_ptr(std::runtime_error("an answer could not be read: " + problem)),
        {{"X-RequestId", XRequestId()}, {"Request", Method() + " " + RedactedUrl()}, {"Payload", RedactedPayload()}});
}

General::Error ErrorOf(const ApiResponse& response) {
    return {response.GetApiError(), response.ResponseError(), "", response.Code()};
}

}  // namespace zorna
