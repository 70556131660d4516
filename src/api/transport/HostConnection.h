#pragma once

#include <QNetworkAccessManager>
#include <QTimer>
#include <memory>
#include <vector>

class QNetworkReply;

namespace zorna {

/// The connections to one host. When none of them has moved a byte for a while though answers are due, the network has
/// changed under them: all that wait fail, and the next request begins anew.
class HostConnection : public QObject, public std::enable_shared_from_this<HostConnection> {
public:
    /// It ends with the event loop's next round, never inside one of its own signals.
    static std::shared_ptr<HostConnection> Create();

    QNetworkAccessManager& Network() { return m_network; }
    bool IsDead() const { return m_isDead; }

    void Watch(QNetworkReply& reply);
    void Forget(QNetworkReply& reply);

private:
    HostConnection();
    void Abort();

    QNetworkAccessManager m_network;
    QTimer m_silence;
    std::vector<QNetworkReply*> m_waiting;
    bool m_isDead = false;
};

}  // namespace zorna
