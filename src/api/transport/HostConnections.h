#pragma once

#include <QNetworkAccessManager>
#include <algorithm>
#include <functional>
#include <memory>
#include <vector>

#include "core/streams/Subject.h"
#include "core/streams/Subscription.h"
#include "core/time/Clock.h"

namespace zorna {

/// A connection that Qt keeps open to one host. It dies without a word when the phone goes to another network.
struct HostConnection final : QNetworkAccessManager {
    int Awaited = 0;
    TimePoint Begun = Clock::Current().UtcNow();
    /// When something was last received, or when the first of the awaited requests was sent.
    TimePoint Heard = Begun;
    bool IsOpen = false;
    bool HasAnswered = false;
    Subject<Unit> OnHeard;
};

/// The connections to one host, the newest of which gets all requests. If it keeps silent much longer than answers
/// usually take, one read is sent again over a new one, and once that answers, all other reads are, too. Answers that
/// the old one still brings count as well.
class HostConnections {
public:
    HostConnections() = default;
    HostConnections(const HostConnections&) = delete;
    HostConnections& operator=(const HostConnections&) = delete;

    /// The connection for a request that can be sent only once.
    std::shared_ptr<HostConnection> ForWrite();
    /// The connection is open now.
    void Open(HostConnection& connection);
    /// A part of an answer has come over it.
    void Hear(HostConnection& connection);
    /// Learns how long answers take, from one that took so long after its connection was open. Time beyond the patience
    /// does not count: the phone may have been asleep.
    void Learn(Milliseconds taken) { m_usual = (m_usual + std::min(taken, Patience())) / 2; }
    /// Sends nothing more over this connection.
    void GiveUp(const HostConnection& connection);
    /// The phone has another network, or none, so the connections may be dead.
    void Move(bool isOnline);
    /// Tells each change of the network, and whether there is one now.
    Observable<bool> OnMoved() const { return m_onMoved; }
    /// Whether the network has changed since this connection began: then its silence means nothing.
    bool HasMovedSince(const HostConnection& connection) const { return connection.Begun < m_movedAt; }
    /// How long a connection may keep silent before it is doubted.
    Milliseconds Patience() const;

    /// A read that waits for its answer. `send` sends it now, and again whenever another connection is worth a try.
    class Read {
    public:
        using Sender = std::function<void(const std::shared_ptr<HostConnection>&)>;
        Read(HostConnections& host, Sender send);
        Read(const Read&) = delete;
        Read& operator=(const Read&) = delete;
        ~Read();

    private:
        friend HostConnections;
        void Send();

        HostConnections& m_host;
        Sender m_send;
        std::shared_ptr<HostConnection> m_over;
    };

private:
    std::shared_ptr<HostConnection> Newest(Milliseconds longestRest);
    void Watch();
    void SendAgain(const std::function<bool(const Read&)>& isMeant);

    std::shared_ptr<HostConnection> m_newest;
    std::vector<Read*> m_reads;
    /// How long answers take in this network.
    Milliseconds m_usual{};
    TimePoint m_movedAt;
    Subscription m_silence;
    Subject<bool> m_onMoved;
};

}  // namespace zorna
