#pragma once

#include <filesystem>

#include "practice/http/HttpsServer.h"
#include "practice/steering/Steering.h"

namespace zorna::practice {

/// Where the services answer: on the server's own port or on that of a proxy before it.
struct Addresses {
    explicit Addresses(int port);

    std::string Content;
    std::string Lobby;
    std::string GameServers;  ///< in front of "server/" and the key of an account group
    std::string Game;         ///< of the first universe
    std::string Store;        ///< of the phone
    std::string Steering;     ///< for other processes
};

/// The lobby and its game servers on 127.0.0.1, with worlds that last as long as the object.
class PracticeServer : public Steering {
public:
    /// The folder keeps the certificates from one start to the next. Port 0 takes a free one.
    explicit PracticeServer(const std::filesystem::path& folder, int port = 0);
    ~PracticeServer() override;

    /// Breaks off every connection at once, also those whose answers are held or delayed.
    void Stop();

    int Port() const { return m_server.Port(); }
    Addresses At() const { return Addresses(Port()); }
    const Certificates& Trust() const { return m_certificates; }

private:
    HttpAnswer Reply(HttpRequest request);

    Certificates m_certificates;
    HttpsServer m_server;
};

}  // namespace zorna::practice
