#include "practice/Http2Proxy.h"

#include <arpa/inet.h>
#include <sys/prctl.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <stdexcept>
#include <thread>

namespace zorna::practice {

namespace {

using namespace std::chrono_literals;

sockaddr_in Loopback(int port) {
    return {.sin_family = AF_INET, .sin_port = htons(port), .sin_addr = {htonl(INADDR_LOOPBACK)}, .sin_zero = {}};
}

int MakeSocket() { return socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0); }

/// Finds a free port. Its socket is bound but never listens: the proxy can do so on the same port, as both allow the
/// address to be reused.
int ReservePort() {
    const int reserved = MakeSocket();
    const int yes = 1;
    setsockopt(reserved, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof(yes));
    const auto anyPort = Loopback(0);
    if (bind(reserved, reinterpret_cast<const sockaddr*>(&anyPort), sizeof(anyPort)) != 0) {
        throw std::runtime_error("no free port for the HTTP/2 proxy");
    }
    return reserved;
}

int PortOf(int socket) {
    sockaddr_in address{};
    socklen_t size = sizeof(address);
    getsockname(socket, reinterpret_cast<sockaddr*>(&address), &size);
    return ntohs(address.sin_port);
}

bool Accepts(int port) {
    const int probe = MakeSocket();
    const auto address = Loopback(port);
    const bool connected = connect(probe, reinterpret_cast<const sockaddr*>(&address), sizeof(address)) == 0;
    close(probe);
    return connected;
}

pid_t Start(std::vector<std::string> arguments) {
    std::vector<char*> pointers;
    for (auto& argument : arguments) {
        pointers.push_back(argument.data());
    }
    pointers.push_back(nullptr);
    const pid_t process = fork();
    if (process == 0) {
        prctl(PR_SET_PDEATHSIG, SIGKILL);
        // An inherited connection would stay open after the server has closed it.
        close_range(STDERR_FILENO + 1, ~0U, 0);
        execv(pointers[0], pointers.data());
        _exit(127);
    }
    return process;
}

bool HasEnded(pid_t process) {
    siginfo_t ended{};
    waitid(P_PID, process, &ended, WEXITED | WNOHANG | WNOWAIT);
    return ended.si_pid != 0;
}

}  // namespace

Http2Proxy::Http2Proxy(const PracticeServer& server, int reserved)
    : m_reserved(reserved)
    , m_port(PortOf(reserved))
    , m_process(Start({NGHTTPX, "--conf=/dev/null", "--single-process", "--no-ocsp", "--log-level=ERROR",
          "--frontend=127.0.0.1," + std::to_string(m_port),
          "--backend=127.0.0.1," + std::to_string(server.Port()) + ";;tls;sni=localhost",
          "--cacert=" + server.Trust().Authority.string(), server.Trust().Key.string(),
          server.Trust().Server.string()})) {}

Http2Proxy::Http2Proxy(const PracticeServer& server)
    : Http2Proxy(server, ReservePort()) {
    const auto end = std::chrono::steady_clock::now() + kPatience;
    while (!Accepts(m_port)) {
        if (HasEnded(m_process) || std::chrono::steady_clock::now() > end) {
            throw std::runtime_error("nghttpx does not start");
        }
        std::this_thread::sleep_for(5ms);
    }
}

Http2Proxy::~Http2Proxy() {
    kill(m_process, SIGKILL);
    waitpid(m_process, nullptr, 0);
    close(m_reserved);
}

}  // namespace zorna::practice
