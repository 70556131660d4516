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

/// What Qt keeps open to one host. It ends without a word when the phone has gone to another network.
struct HostConnection final : QNetworkAccessManager {
    int Awaited = 0;
    TimePoint Begun = Clock::Current().UtcNow();
    /// When something came last, or the first of the requests went out.
    TimePoint Heard = Begun;
    bool IsOpen = false;
    bool HasAnswered = false;
    Subject<Unit> OnHeard;
};

/// The ways to one host, the newest of which gets what is sent. One that keeps silent much longer than answers usually
/// take is doubted: one read is asked again over another, and once that answers, all others are, too. What the old one
/// still brings counts as well.
class HostConnections {
public:
    HostConnections() = default;
    HostConnections(const HostConnections&) = delete;
    HostConnections& operator=(const HostConnections&) = delete;

    /// For what can be sent only once.
    std::shared_ptr<HostConnection> ForWrite();
    /// It is there: until now it has been on its way.
    void Open(HostConnection& connection);
    /// A part of an answer has come over it.
    void Hear(HostConnection& connection);
    /// An answer has taken so long, without what its connection took to open. Beyond the patience, the phone may have
    /// been asleep.
    void Learn(Milliseconds taken) { m_usual = (m_usual + std::min(taken, Patience())) / 2; }
    /// Nothing more is sent over it.
    void GiveUp(const HostConnection& connection);
    /// The phone has another network, or none, and those before may be dead.
    void Move(bool isOnline);
    /// Whether it has one.
    Observable<bool> OnMoved() const { return m_onMoved; }
    /// Whether that was since the connection has begun: then its silence means nothing.
    bool HasMovedSince(const HostConnection& connection) const { return connection.Begun < m_movedAt; }
    /// Whoever keeps silent for longer is doubted.
    Milliseconds Patience() const;

    /// A read that waits. `send` sends it now, and again each time that another connection is worth a try.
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
