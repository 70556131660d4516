#include "api/transport/HostConnections.h"

#include <algorithm>

namespace zorna {
namespace {

using namespace std::chrono_literals;

constexpr Milliseconds kDoubt = 4s;
constexpr Milliseconds kLongestDoubt = 20s;
/// Opening a connection takes two round trips.
constexpr Milliseconds kDoubtToOpen = 6s;
/// After such a rest a connection may be dead. A read may try it, as it can be sent again; a write would be lost, and
/// so takes a new connection sooner.
constexpr Milliseconds kRestBeforeRead = 90s;
constexpr Milliseconds kRestBeforeWrite = 15s;

}  // namespace

Milliseconds HostConnections::Patience() const {
    return m_newest && !m_newest->IsOpen ? std::clamp(3 * m_usual, kDoubtToOpen, kLongestDoubt)
                                         : std::clamp(2 * m_usual, kDoubt, kLongestDoubt);
}

std::shared_ptr<HostConnection> HostConnections::ForWrite() { return Newest(kRestBeforeWrite); }

std::shared_ptr<HostConnection> HostConnections::Newest(Milliseconds longestRest) {
    const TimePoint now = Clock::Current().UtcNow();
    if (m_newest && m_newest->Awaited == 0) {
        if (now - m_newest->Heard >= longestRest) {
            m_newest = nullptr;
        } else {
            m_newest->Heard = now;
        }
    }
    if (!m_newest) {
        // The event loop deletes the connection later, never inside one of its own signals.
        m_newest = {new HostConnection, [](HostConnection* ended) { ended->deleteLater(); }};
    }
    Watch();
    return m_newest;
}

void HostConnections::Watch() {
    if (!m_silence.IsDisposed()) {
        return;
    }
    const Milliseconds silence = Clock::Current().UtcNow() - m_newest->Heard;
    m_silence = Clock::Current().After(std::max(Patience() - silence, Milliseconds(1)), [this] {
        m_silence.Dispose();
        if (!m_newest || m_newest->Awaited == 0) {
            return;
        }
        if (Clock::Current().UtcNow() - m_newest->Heard < Patience()) {
            Watch();
            return;
        }
        m_newest = nullptr;
        SendAgain([first = m_reads.empty() ? nullptr : m_reads.front()](const Read& read) { return &read == first; });
    });
}

void HostConnections::Open(HostConnection& connection) {
    connection.IsOpen = true;
    connection.Heard = Clock::Current().UtcNow();
    if (&connection == m_newest.get()) {
        m_silence.Dispose();
        Watch();
    }
}

void HostConnections::Hear(HostConnection& connection) {
    const bool isFirst = !std::exchange(connection.HasAnswered, true);
    connection.Heard = Clock::Current().UtcNow();
    connection.OnHeard.OnNext({});
    if (isFirst && &connection == m_newest.get()) {
        SendAgain([this](const Read& read) { return read.m_over->Heard < m_newest->Begun; });
    }
}

void HostConnections::GiveUp(const HostConnection& connection) {
    if (m_newest.get() == &connection) {
        m_newest = nullptr;
    }
}

void HostConnections::Move(bool isOnline) {
    m_newest = nullptr;
    m_usual = {};
    m_movedAt = Clock::Current().UtcNow();
    m_onMoved.OnNext(isOnline);
    if (isOnline) {
        SendAgain([](const Read&) { return true; });
    }
}

void HostConnections::SendAgain(const std::function<bool(const Read&)>& isMeant) {
    for (Read* read : std::vector(m_reads)) {
        if (isMeant(*read)) {
            read->Send();
        }
    }
}

HostConnections::Read::Read(HostConnections& host, Sender send)
    : m_host(host)
    , m_send(std::move(send)) {
    m_host.m_reads.push_back(this);
    Send();
}

HostConnections::Read::~Read() { std::erase(m_host.m_reads, this); }

void HostConnections::Read::Send() {
    m_over = m_host.Newest(kRestBeforeRead);
    m_send(m_over);
}

}  // namespace zorna
