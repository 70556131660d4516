#pragma once

#include <QNetworkAccessManager>
#include <QSslConfiguration>

#include "api/transport/ITransport.h"

namespace zorna {

/// HTTPS by way of Qt, over HTTP/2 wherever the server speaks it.
class QtTransport final : public ITransport {
public:
    explicit QtTransport(std::string userAgent);

    /// Trusts one more authority, that of a practice server on this machine.
    void TrustAuthority(const std::string& certificateFile);

    Task<TransportAnswer> Send(
        std::shared_ptr<const RequestMessage> message, std::string address, std::stop_token token) override;

private:
    QNetworkReply* Start(QNetworkRequest request, const QByteArray& method, QByteArray body);

    QNetworkAccessManager m_network;
    QSslConfiguration m_security;
    std::string m_userAgent;
};

}  // namespace zorna
