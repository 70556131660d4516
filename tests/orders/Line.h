#pragma once

#include <QTcpServer>
#include <memory>
#include <vector>

#include "core/time/Clock.h"

namespace zorna {

/// The way between a phone on a train and a server on this machine, in the time of the clock that the phone has. What
/// was sent over a connection that has ended comes to nobody, and neither side is told.
class Line {
public:
    explicit Line(int serverPort);
    ~Line();

    int Port() const { return m_phones.serverPort(); }
    /// Sets how long it takes from a question to its answer.
    void SetAnswerTime(Milliseconds time) { m_way = time / 2; }
    /// Silences all connections for ever, also when there is a network again. Without one, new ones are silent, too.
    void SetNetwork(bool isThere);

private:
    struct Connection;
    void Accept();
    void Carry(const std::shared_ptr<Connection>& connection, QTcpSocket& from, QTcpSocket& to);

    QTcpServer m_phones;
    int m_serverPort;
    Milliseconds m_way{};
    bool m_hasNetwork = true;
    std::vector<std::shared_ptr<Connection>> m_connections;
};

}  // namespace zorna
