#include "tests/orders/Line.h"

#include <QTcpSocket>

#include "core/streams/Subscription.h"

namespace zorna {

struct Line::Connection {
    std::unique_ptr<QTcpSocket> Phone;
    QTcpSocket Server;
    bool IsDead = false;
    bool IsNew = true;
    Lifetime OnTheWay;
};

Line::Line(int serverPort)
    : m_serverPort(serverPort) {
    m_phones.listen(QHostAddress::LocalHost);
    QObject::connect(&m_phones, &QTcpServer::newConnection, &m_phones, [this] { Accept(); });
}

Line::~Line() {
    for (const auto& connection : m_connections) {
        connection->Phone->disconnect();
        connection->Server.disconnect();
    }
}

void Line::SetNetwork(bool isThere) {
    m_hasNetwork = isThere;
    for (const auto& connection : m_connections) {
        connection->IsDead = true;
        connection->OnTheWay.Clear();
        connection->Server.abort();
    }
}

void Line::Accept() {
    const auto connection = std::make_shared<Connection>();
    connection->Phone.reset(m_phones.nextPendingConnection());
    connection->IsDead = !m_hasNetwork;
    m_connections.push_back(connection);
    if (!connection->IsDead) {
        connection->Server.connectToHost(QHostAddress::LocalHost, static_cast<quint16>(m_serverPort));
        Carry(connection, *connection->Phone, connection->Server);
        Carry(connection, connection->Server, *connection->Phone);
    }
}

void Line::Carry(const std::shared_ptr<Connection>& connection, QTcpSocket& from, QTcpSocket& to) {
    const auto later = [this, &held = *connection, &to](auto action) {
        if (!held.IsDead) {
            // Opening a connection takes a question and an answer of its own.
            const Milliseconds way = std::exchange(held.IsNew, false) ? 3 * m_way : m_way;
            Clock::Current().After(way, [&to, action] { action(to); }).AddTo(held.OnTheWay);
        }
    };
    QObject::connect(&from, &QTcpSocket::readyRead, &from,
        [later, &from] { later([bytes = from.readAll()](QTcpSocket& end) { end.write(bytes); }); });
    QObject::connect(
        &from, &QTcpSocket::disconnected, &from, [later] { later([](QTcpSocket& end) { end.disconnectFromHost(); }); });
}

}  // namespace zorna
