#pragma once

#include <QSslConfiguration>
#include <map>

#include "api/transport/ITransport.h"
#include "core/streams/Subscription.h"

class QNetworkReply;
class QNetworkRequest;

namespace zorna {

class HostConnections;
class INetworkReachability;
struct HostConnection;

/// HTTPS by way of Qt, over HTTP/2 wherever the server speaks it.
class QtTransport final : public ITransport {
public:
    explicit QtTransport(std::string userAgent);
    ~QtTransport() override;

    /// Follows the network: after each change, the connections that there were may be dead.
    void Follow(const INetworkReachability& reachability);
    /// Trusts one more authority for what answers on this machine: that of a practice server.
    void TrustAuthority(const std::string& certificateFile);

    /// Whether anybody waits for an answer.
    bool IsBusy() const;

    Task<std::shared_ptr<TransportAnswer>> Send(
        std::shared_ptr<const RequestMessage> message, std::string address, std::stop_token token) override;

private:
    using Host = std::shared_ptr<HostConnections>;
    using Answering = Task<std::shared_ptr<TransportAnswer>>;

    QNetworkRequest ToRequest(const RequestMessage& message, const std::string& address);
    Host HostOf(const QUrl& address);
    const QSslConfiguration& SecurityOnThisMachine();
    /// Sends a read, over several connections if need be, and takes the first answer.
    static Answering Read(
        Host host, std::shared_ptr<const RequestMessage> message, QNetworkRequest request, std::stop_token token);
    static Answering Exchange(Host host, std::shared_ptr<HostConnection> connection,
        std::shared_ptr<const RequestMessage> message, QNetworkRequest request, std::stop_token token);

    std::map<QString, Host> m_hosts;
    std::string m_practiceAuthority;
    /// Made with the first request that needs it: reading the system's certificates takes its time.
    std::optional<QSslConfiguration> m_securityOnThisMachine;
    std::string m_userAgent;
    Lifetime m_lifetime;
};

}  // namespace zorna
