#include "api/transport/RestClient.h"

#include <fmt/format.h>

#include <algorithm>

#include "api/interceptors/NotSent.h"
#include "api/transport/Redaction.h"
#include "core/logging/CrashHandler.h"
#include "core/logging/Log.h"
#include "core/tasks/LinkedToken.h"

namespace zorna {
namespace {

constexpr std::int64_t kNoAnswer = 408;
constexpr std::int64_t kInternalError = 500;
constexpr std::int64_t kConnectionError = 510;

/// The answer that the client makes up for a failure of its own or of the network.
Answer MadeUpAnswer(const std::exception_ptr& failure, const std::shared_ptr<const RequestMessage>& request,
    const std::string& error, std::int64_t code) {
    // Pictures come from anywhere, also from servers that are long gone: that is no fault of the client.
    if (request->Api == ApiType::None && code != kInternalError) {
        LogException(failure);
    } else {
        CrashHandler::CaptureException(failure);
    }
    Answer answer;
    answer.Message.StatusCode = code;
    const std::string text = MessageOf(failure);
    answer.Response = std::make_shared<ApiResponse>(answer.Message, request, text);
    answer.Response->SetApiError(ApiError({error, text}));
    return answer;
}

bool IsHttps(std::string_view address) {
    constexpr std::string_view kScheme = "https://";
    return address.size() > kScheme.size() &&
           std::ranges::equal(address.substr(0, kScheme.size()), kScheme,
               [](char a, char b) { return a == b || (a >= 'A' && a <= 'Z' && a + ('a' - 'A') == b); });
}

/// One request's walk along the chain.
struct Walk {
    std::shared_ptr<const std::vector<std::shared_ptr<IInterceptor>>> chain;
    Next fetch;
};

Task<Answer> NextLink(
    const std::shared_ptr<const Walk>& walk, std::size_t position, std::shared_ptr<RequestMessage> request) {
    if (position == walk->chain->size()) {
        return walk->fetch(std::move(request));
    }
    return (*walk->chain)[position]->Intercept(
        std::move(request), [walk, position](std::shared_ptr<RequestMessage> next) {
            return NextLink(walk, position + 1, std::move(next));
        });
}

}  // namespace

RestClient::RestClient(ApiType api, ITransport& transport)
    : m_transport(transport)
    , m_api(api) {}

RestClient::~RestClient() { m_end.request_stop(); }

void RestClient::AddInterceptor(std::shared_ptr<IInterceptor> interceptor) {
    auto chain = std::make_shared<Chain>(*m_interceptors);
    chain->push_back(std::move(interceptor));
    m_interceptors = std::move(chain);
}

ApiTask RestClient::SendAsync(
    Verb verb, std::string endpoint, RequestBody payload, RequestHeader headers, std::stop_token token) {
    ThrowIfCancelled(token);
    const auto request = std::make_shared<RequestMessage>(RequestMessage{.Api = m_api,
        .Method = std::move(verb.Method),
        .Address = std::move(endpoint),
        .Purpose = verb.Purpose,
        .IsHere = verb.IsHere});
    std::exception_ptr failure;
    try {
        if (!payload.IsAbsent()) {
            request->Content = payload.Text();
            if (!request->Content) {
                throw std::invalid_argument("the body of a request could not be written");
            }
        }
        for (auto& [name, value] : headers) {
            request->Headers.Add(std::move(name), std::move(value));
        }
        const LinkedToken linked(token, m_end.get_token());
        request->Cancellation = linked.Token();
        const Answer answer = co_await SendThroughChain(request, linked.Token());
        ThrowIfCancelled(linked.Token());
        co_return answer.Response;
    } catch (const OperationCancelled&) {
        // The client may be gone by now, so nothing here uses its members.
        Log(fmt::format(
            "[API] cancelled request {} {}", request->Method, RedactAddress(request->Api, request->Address)));
        throw;
    } catch (...) {
        failure = std::current_exception();
    }
    co_return MadeUpAnswer(failure, request, "UNKNOWN_ERROR", kInternalError).Response;
}

Task<Answer> RestClient::SendThroughChain(std::shared_ptr<RequestMessage> request, std::stop_token token) {
    const auto walk = std::make_shared<const Walk>(Walk{
        m_interceptors, [this, token](std::shared_ptr<RequestMessage> last) { return Fetch(std::move(last), token); }});
    return NextLink(walk, 0, std::move(request));
}

Task<Answer> RestClient::Fetch(std::shared_ptr<RequestMessage> request, std::stop_token token) {
    const std::string address = m_baseUrl + request->Address;
    if (!IsHttps(address)) {
        CrashHandler::CaptureMessage(
            fmt::format("Cancelling {} due to wrong scheme", m_baseUrl + RedactAddress(m_api, request->Address)),
            CrashHandler::Level::Info);
        throw OperationCancelled();
    }
    std::exception_ptr failure;
    std::pair<std::string, std::int64_t> madeUp{"UNKNOWN_ERROR", kInternalError};
    try {
        ThrowIfCancelled(token);
        const auto answer = co_await m_transport.Send(request, address, token);
        ThrowIfCancelled(token);
        const ResponseMessage message{answer->StatusCode, std::move(answer->Headers)};
        co_return Answer{message, std::make_shared<ApiResponse>(message, request, std::move(answer->Body))};
    } catch (const OperationCancelled&) {
        throw;
    } catch (const EndlessAnswer&) {
        failure = std::current_exception();
        madeUp = {"CONVERSION_ERROR", kNoAnswer};
    } catch (const AnswerLost&) {
        failure = std::current_exception();
        // A write may have worked without an answer. Its sender has to know, but need not leave the game for that.
        madeUp = {request->IsOrder() ? "CLIENT_ANSWER_LOST" : "CLIENT_CONNECTION_ERROR",
            request->IsGet() ? kConnectionError : kNoAnswer};
    } catch (const ConnectionError&) {
        failure = std::current_exception();
        const bool isOfGame = request->Api == ApiType::Zorna && !request->IsGet();
        madeUp = {"CLIENT_CONNECTION_ERROR", !isOfGame ? kConnectionError : request->IsOnce() ? kNotSent : kNoAnswer};
    } catch (...) {
        failure = std::current_exception();
    }
    co_return MadeUpAnswer(failure, request, madeUp.first, madeUp.second);
}

std::string ToUrlParams(const std::vector<std::pair<std::string, std::string>>& parameters) {
    std::string query;
    for (const auto& [name, value] : parameters) {
        query += fmt::format("{}{}={}", query.empty() ? '?' : '&', name, value);
    }
    return query;
}

std::string PercentEncode(std::string_view text) {
    std::string encoded;
    for (const char c : text) {
        const bool isPlain = (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || (c >= '0' && c <= '9') || c == '-' ||
                             c == '.' || c == '_' || c == '~';
        encoded += isPlain ? std::string(1, c) : fmt::format("%{:02X}", static_cast<unsigned char>(c));
    }
    return encoded;
}

}  // namespace zorna
