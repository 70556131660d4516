#pragma once

#include <functional>
#include <memory>

#include "practice/http/Certificates.h"
#include "practice/http/Message.h"

namespace zorna::practice {

/// HTTP/1.1 over TLS on 127.0.0.1. Each connection has a thread, on which the handler may take its time.
class HttpsServer {
public:
    using Handler = std::function<HttpAnswer(HttpRequest)>;

    /// Listens on this port; 0 takes a free one.
    HttpsServer(const Certificates& certificates, int port, Handler handler);
    ~HttpsServer();

    int Port() const;
    /// Breaks off all connections. Handlers that still run are waited for.
    void Stop();

private:
    struct Parts;
    std::unique_ptr<Parts> m_parts;
};

}  // namespace zorna::practice
