#include "api/transport/AnswerWatch.h"

#include <QNetworkReply>

#include "api/transport/ITransport.h"
#include "core/enums/SpaceObjects.h"
#include "core/time/Clock.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

/// How long a server may stay silent once it has the request.
constexpr Milliseconds kSilenceLimit = 30s;
/// Less than this is no sign of life: a server that sends a byte now and then will never come to an end.
constexpr std::size_t kLeastProgress = 1024;
/// Room behind a body that lets the JSON parser read it where it stands.
constexpr std::size_t kSpareCapacity = 64;

struct Limits {
    Milliseconds Deadline;
    std::size_t Size;
};
constexpr std::size_t kMegabyte = 1 << 20;
constexpr Limits kRecords{2min, 32 * kMegabyte};
/// Downloads of the remote content, whose progress the player follows.
constexpr Limits kFiles{10min, 256 * kMegabyte};
/// Pictures, whose addresses any player can name.
constexpr Limits kPictures{10min, 8 * kMegabyte};

const Limits& LimitsOf(const RequestMessage& request) {
    return request.Api != ApiType::None ? kRecords : request.OnReceived ? kFiles : kPictures;
}

template <class Error>
void GiveUp(const TaskSource<>& finished, const char* reason) {
    finished.SetException(std::make_exception_ptr(Error(reason)));
}

}  // namespace

AnswerWatch::AnswerWatch(
    QNetworkReply& reply, const RequestMessage& request, const Observable<Unit>& heard, TaskSource<> finished)
    : m_reply(reply)
    , m_finished(std::move(finished))
    , m_patience(kSilenceLimit) {
    const Limits& limits = LimitsOf(request);
    m_largestSize = limits.Size;
    m_deadline = Subscription(Clock::Current().After(
        limits.Deadline, [end = m_finished] { GiveUp<EndlessAnswer>(end, "the answer has not come to its end"); }));
    const auto whileWatching = [alive = std::weak_ptr(m_alive)](auto react) {
        return [alive, react] {
            if (!alive.expired()) {
                react();
            }
        };
    };
    // While the request waits for a free connection, each sign of life from its host starts the wait anew.
    Await();
    m_queue = heard.Subscribe([this](const Unit&) { Await(); });
    const auto begin = whileWatching([this] {
        m_queue.Dispose();
        Await();
    });
    QObject::connect(&reply, &QNetworkReply::socketStartedConnecting, begin);
    QObject::connect(&reply, &QNetworkReply::requestSent, begin);
    QObject::connect(&reply, &QNetworkReply::uploadProgress, whileWatching([this] { Await(); }));
    QObject::connect(&reply, &QNetworkReply::metaDataChanged, whileWatching([this] { Doubt(kSilenceLimit); }));
    QObject::connect(&reply, &QNetworkReply::readyRead, whileWatching([this] { Read(); }));
}

void AnswerWatch::Doubt(Milliseconds patience) {
    m_patience = patience;
    Await();
}

void AnswerWatch::Await() {
    m_silence = Subscription(
        Clock::Current().After(m_patience, [end = m_finished] { GiveUp<AnswerLost>(end, "the server keeps silent"); }));
}

void AnswerWatch::Read() {
    const QByteArray part = m_reply.readAll();
    m_body.append(part.constData(), static_cast<std::size_t>(part.size()));
    if (m_body.size() > m_largestSize) {
        GiveUp<EndlessAnswer>(m_finished, "the answer is too large");
    } else if (m_body.size() >= m_seen + kLeastProgress) {
        m_seen = m_body.size();
        Await();
    }
}

std::string AnswerWatch::TakeBody() {
    Read();
    m_body.reserve(m_body.size() + kSpareCapacity);
    return std::move(m_body);
}

}  // namespace zorna
