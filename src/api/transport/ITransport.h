#pragma once

#include <stdexcept>
#include <stop_token>

#include "api/transport/HttpMessages.h"
#include "core/tasks/Task.h"

namespace zorna {

/// No answer came: no network, no such host, a connection that broke or a certificate that nobody vouches for.
class ConnectionError : public std::runtime_error {
    using std::runtime_error::runtime_error;
};
/// The request has left, and nobody knows what became of it.
class AnswerLost : public ConnectionError {
    using ConnectionError::ConnectionError;
};
/// The answer is larger, or takes longer, than any that a server means to give, or breaks off each time.
class EndlessAnswer : public std::runtime_error {
    using std::runtime_error::runtime_error;
};

struct TransportAnswer {
    std::int64_t StatusCode = 0;
    HttpHeaders Headers;
    std::string Body;
};

/// Carries one request to a server and its answer back. It fails with one of the errors above, or as cancelled.
class ITransport {
public:
    virtual ~ITransport() = default;
    virtual Task<std::shared_ptr<TransportAnswer>> Send(
        std::shared_ptr<const RequestMessage> request, std::string address, std::stop_token token) = 0;
};

}  // namespace zorna
