#pragma once

#include <QSslConfiguration>
#include <map>

#include "api/transport/ITransport.h"
#include "core/streams/Subscription.h"

class QNetworkReply;
class QNetworkRequest;

namespace zorna {

class INetworkReachability;

/// HTTPS by way of Qt, over HTTP/2 wherever the server speaks it.
class QtTransport final : public ITransport {
public:
    explicit QtTransport(std::string userAgent);
    ~QtTransport() override;

    /// With each change of the network, under the connections that there were nobody may answer any more: what is sent
    /// from then on has new ones.
    void Follow(const INetworkReachability& reachability);
    /// Trusts one more authority for what answers on this machine: that of a practice server.
    void TrustAuthority(const std::string& certificateFile);

    Task<std::shared_ptr<TransportAnswer>> Send(
        std::shared_ptr<const RequestMessage> message, std::string address, std::stop_token token) override;

private:
    struct HostConnection;
    class Awaiting;

    QNetworkRequest ToRequest(const RequestMessage& message, const std::string& address);
    std::shared_ptr<HostConnection> ConnectionTo(const QUrl& address);
    const QSslConfiguration& SecurityOnThisMachine();

    std::map<QString, std::shared_ptr<HostConnection>> m_connections;
    std::string m_practiceAuthority;
    /// Made with the first request that needs it: reading the system's certificates takes its time.
    std::optional<QSslConfiguration> m_securityOnThisMachine;
    std::string m_userAgent;
    Lifetime m_lifetime;
};

}  // namespace zorna
