#include "practice/http/HttpsServer.h"

#include <httplib.h>

#include <future>
#include <stdexcept>
#include <thread>

#include "practice/http/OpenConnections.h"

namespace zorna::practice {

namespace {

/// How many connections can be open at once: each keeps its thread while it is idle.
constexpr std::size_t kConnections = 32;
/// Idle connections stay open longer than any test takes, so that no client meets one that closes just as it is used
/// again.
constexpr std::chrono::minutes kIdleTime{10};
constexpr std::size_t kAnswersPerConnection = 1'000'000;
/// An endless answer makes pauses, so that it leaves the machine to the client.
constexpr std::chrono::milliseconds kBetweenRepeats{5};

HttpRequest ToRequest(const httplib::Request& in) {
    HttpRequest request{in.method, in.target.substr(0, in.target.find('?')), {}, {in.params.begin(), in.params.end()},
        {in.headers.begin(), in.headers.end()}, in.body};
    if (request.Path.size() < in.target.size()) {
        request.Query = in.target.substr(request.Path.size() + 1);
    }
    for (const char* added : {"REMOTE_ADDR", "REMOTE_PORT", "LOCAL_ADDR", "LOCAL_PORT"}) {
        request.Headers.erase(added);
    }
    return request;
}

void Send(HttpAnswer answer, const httplib::Request& in, httplib::Response& out) {
    out.status = answer.Status;
    out.headers = {answer.Headers.begin(), answer.Headers.end()};
    const std::string type = out.has_header("Content-Type") ? out.get_header_value("Content-Type") : "application/json";
    if (answer.Endless) {
        // Data of this type are not compressed, so each part goes out at once.
        out.set_chunked_content_provider(
            "application/octet-stream", [body = answer.Body](std::size_t, httplib::DataSink& sink) {
                std::this_thread::sleep_for(kBetweenRepeats);
                return sink.write(body.data(), body.size());
            });
    } else if (answer.Cut && answer.Body.empty()) {
        shutdown(SSL_get_fd(static_cast<const SSL*>(in.ssl)), SHUT_RDWR);
    } else if (answer.Cut) {
        out.set_content_provider(
            answer.Body.size(), type, [body = answer.Body](std::size_t, std::size_t, httplib::DataSink& sink) {
                sink.write(body.data(), body.size() / 2);
                return false;
            });
    } else if (!answer.Body.empty()) {
        out.set_content(answer.Body, type);
    }
}

}  // namespace

struct HttpsServer::Parts {
    explicit Parts(const Certificates& certificates)
        : Server(certificates.Server.c_str(), certificates.Key.c_str()) {}

    OpenConnections Connections;
    httplib::SSLServer Server;
    int Socket = -1;
    int Port = 0;
    std::promise<void> Listening;
    std::thread Listener;
};

HttpsServer::HttpsServer(const Certificates& certificates, int port, Handler handler)
    : m_parts(std::make_unique<Parts>(certificates)) {
    auto& server = m_parts->Server;
    if (!server.is_valid()) {
        throw std::runtime_error("cannot use the certificate " + certificates.Server.string());
    }
    m_parts->Connections.Follow(server.ssl_context());

    const auto serve = [handler = std::move(handler)](const httplib::Request& in, httplib::Response& out) {
        Send(handler(ToRequest(in)), in, out);
    };
    const auto compressQuickly = [](httplib::Request& in) {
        // Answers are compressed with gzip, as the library's brotli takes a fifth of a second for a large one.
        if (in.has_header("Accept-Encoding")) {
            in.headers.erase("Accept-Encoding");
            in.set_header("Accept-Encoding", "gzip");
        }
    };
    // The library would wait for the body of any POST, PATCH, PUT and DELETE, also of those that announce none.
    server.set_pre_routing_handler([=](const httplib::Request& in, httplib::Response& out) {
        compressQuickly(const_cast<httplib::Request&>(in));
        if (in.has_header("Content-Length") || in.has_header("Transfer-Encoding")) {
            return httplib::Server::HandlerResponse::Unhandled;
        }
        serve(in, out);
        return httplib::Server::HandlerResponse::Handled;
    });
    server.Get(".*", serve).Post(".*", serve).Put(".*", serve).Patch(".*", serve).Delete(".*", serve);

    server.set_tcp_nodelay(true);
    server.set_keep_alive_timeout(std::chrono::seconds(kIdleTime).count());
    server.set_read_timeout(kIdleTime);
    server.set_write_timeout(kIdleTime);
    server.set_keep_alive_max_count(kAnswersPerConnection);
    // By default a second server could share the port, and each would get some of the requests.
    server.set_socket_options([parts = m_parts.get()](int socket) {
        parts->Socket = socket;
        const int yes = 1;
        setsockopt(socket, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof(yes));
    });
    m_parts->Port =
        port == 0 ? server.bind_to_any_port("127.0.0.1") : (server.bind_to_port("127.0.0.1", port) ? port : -1);
    if (m_parts->Port < 0) {
        throw std::runtime_error("cannot listen on port " + std::to_string(port));
    }
    // The library lets five connections wait; the sixth of a burst would lose a second.
    listen(m_parts->Socket, kConnections);

    server.new_task_queue = [&listening = m_parts->Listening] {
        listening.set_value();
        return new httplib::ThreadPool(kConnections);
    };
    m_parts->Listener = std::thread([&server] { server.listen_after_bind(); });
    // The library ignores a stop that comes before it listens.
    m_parts->Listening.get_future().wait();
}

HttpsServer::~HttpsServer() { Stop(); }

int HttpsServer::Port() const { return m_parts->Port; }

void HttpsServer::Stop() {
    if (m_parts->Listener.joinable()) {
        m_parts->Connections.CloseAll();
        m_parts->Server.stop();
        m_parts->Listener.join();
    }
}

}  // namespace zorna::practice
