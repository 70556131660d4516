#include "api/transport/QtTransport.h"

#include <QCoreApplication>
#include <QNetworkAccessManager>
#include <QNetworkReply>

#include "api/transport/AnswerWatch.h"
#include "api/transport/OneTimeBody.h"
#include "api/transport/SendAtOnce.h"
#include "api/transport/ThisMachine.h"
#include "core/platform/INetworkReachability.h"
#include "core/streams/Subject.h"
#include "core/time/Clock.h"

namespace zorna {
namespace {

/// Whether the server's answer is there as a whole. Qt also reports error statuses as errors.
bool IsAnswer(const QNetworkReply& reply) {
    const int status = reply.attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt();
    const bool isErrorStatus = status >= 400 && reply.error() >= QNetworkReply::ContentAccessDenied;
    return status != 0 && (reply.error() == QNetworkReply::NoError || isErrorStatus);
}

std::shared_ptr<TransportAnswer> ToAnswer(const QNetworkReply& reply, std::string body) {
    const auto shared = std::make_shared<TransportAnswer>();
    TransportAnswer& answer = *shared;
    answer.Body = std::move(body);
    answer.StatusCode = reply.attribute(QNetworkRequest::HttpStatusCodeAttribute).toLongLong();
    for (const auto& [name, value] : reply.rawHeaderPairs()) {
        answer.Headers.AddUnchecked(name.toStdString(), value.toStdString());
    }
    return shared;
}

QNetworkReply* Start(QNetworkAccessManager& network, QNetworkRequest request, const RequestMessage& message) {
    if (message.IsGet()) {
        return network.get(request);
    }
    auto* const body = new OneTimeBody(QByteArray::fromStdString(message.Content.value_or("")));
    request.setHeader(QNetworkRequest::ContentLengthHeader, body->bytesAvailable());
    request.setAttribute(QNetworkRequest::DoNotBufferUploadDataAttribute, true);
    QNetworkReply* const reply = network.sendCustomRequest(request, QByteArray::fromStdString(message.Method), body);
    body->setParent(reply);
    return reply;
}

using namespace std::chrono_literals;

/// Whoever waits that long for a first word may wait on a connection that has ended without telling. Where answers take
/// their time, it takes several of them.
constexpr Milliseconds kDoubt = 4s;
constexpr Milliseconds kLongestDoubt = 20s;
constexpr int kUsualAnswers = 3;
/// Each host costs a thread, and players name as many as they like for their pictures.
constexpr std::size_t kMostHosts = 8;

}  // namespace

/// The connections to one host.
struct QtTransport::HostConnection final : QNetworkAccessManager {
    /// The network may have changed under them. Later requests begin anew.
    bool IsDoubtful() const {
        const Milliseconds silence = std::clamp(kUsualAnswers * Usual, kDoubt, kLongestDoubt);
        return Awaited > 0 && Clock::Current().UtcNow() - Heard >= silence;
    }
    void Hear() {
        Heard = Clock::Current().UtcNow();
        OnHeard.OnNext({});
    }

    int Awaited = 0;
    /// What the last answers took, handshakes left out.
    Milliseconds Usual{};
    /// When something came last, or the first of the requests went out.
    TimePoint Heard;
    Subject<Unit> OnHeard;
    bool HasLostAnswer = false;
};

/// A request that waits for its answer.
class QtTransport::Awaiting {
public:
    Awaiting(std::shared_ptr<HostConnection> connection, const QNetworkReply& reply)
        : m_connection(std::move(connection)) {
        if (m_connection->Awaited++ == 0) {
            m_connection->Hear();
        }
        const auto hear = [&host = *m_connection] { host.Hear(); };
        QObject::connect(&reply, &QNetworkReply::metaDataChanged, m_connection.get(), hear);
        QObject::connect(&reply, &QNetworkReply::readyRead, m_connection.get(), hear);
    }
    Awaiting(const Awaiting&) = delete;
    Awaiting& operator=(const Awaiting&) = delete;
    ~Awaiting() { --m_connection->Awaited; }

private:
    std::shared_ptr<HostConnection> m_connection;
};

QtTransport::QtTransport(std::string userAgent)
    : m_userAgent(std::move(userAgent)) {}

void QtTransport::Follow(const INetworkReachability& reachability) {
    reachability.OnChanged().Subscribe([this](Unit) { m_connections.clear(); }).AddTo(m_lifetime);
}

void QtTransport::TrustAuthority(const std::string& certificateFile) { m_practiceAuthority = certificateFile; }

QtTransport::~QtTransport() {
    m_connections.clear();
    QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
}

const QSslConfiguration& QtTransport::SecurityOnThisMachine() {
    if (!m_securityOnThisMachine) {
        m_securityOnThisMachine = QSslConfiguration::defaultConfiguration();
        m_securityOnThisMachine->addCaCertificates(QString::fromStdString(m_practiceAuthority));
    }
    return *m_securityOnThisMachine;
}

std::shared_ptr<QtTransport::HostConnection> QtTransport::ConnectionTo(const QUrl& address) {
    if (m_connections.size() >= kMostHosts && !m_connections.contains(address.authority())) {
        std::erase_if(m_connections, [](const auto& host) { return host.second.use_count() == 1; });
    }
    auto& connection = m_connections[address.authority()];
    if (!connection || connection->HasLostAnswer || connection->IsDoubtful()) {
        const Milliseconds usual = connection ? connection->Usual : Milliseconds();
        // It ends with the event loop's next round, never inside one of its own signals.
        connection = {new HostConnection, [](HostConnection* ended) { ended->deleteLater(); }};
        connection->Usual = usual;
    }
    return connection;
}

QNetworkRequest QtTransport::ToRequest(const RequestMessage& message, const std::string& address) {
    QNetworkRequest request(QUrl(QString::fromStdString(address)));
    if (!m_practiceAuthority.empty() && IsOnThisMachine(request.url())) {
        request.setSslConfiguration(SecurityOnThisMachine());
    }
    request.setHeader(QNetworkRequest::UserAgentHeader, QString::fromStdString(m_userAgent));
    request.setAttribute(QNetworkRequest::RedirectPolicyAttribute,
        message.Api == ApiType::None ? QNetworkRequest::NoLessSafeRedirectPolicy
                                     : QNetworkRequest::ManualRedirectPolicy);
    // The limit of an answer's size holds for what is unpacked.
    request.setDecompressedSafetyCheckThreshold(-1);
    request.setAttribute(QNetworkRequest::CookieLoadControlAttribute, QNetworkRequest::Manual);
    request.setAttribute(QNetworkRequest::CookieSaveControlAttribute, QNetworkRequest::Manual);
    request.setAttribute(QNetworkRequest::AuthenticationReuseAttribute, QNetworkRequest::Manual);
    for (const auto& [name, value] : message.Headers) {
        request.setRawHeader(QByteArray::fromStdString(name), QByteArray::fromStdString(value));
    }
    if (message.Content) {
        request.setHeader(QNetworkRequest::ContentTypeHeader, "application/json; charset=utf-8");
    }
    return request;
}

Task<std::shared_ptr<TransportAnswer>> QtTransport::Send(
    std::shared_ptr<const RequestMessage> message, std::string address, std::stop_token token) {
    const QNetworkRequest request = ToRequest(*message, address);
    const auto connection = ConnectionTo(request.url());
    const std::unique_ptr<QNetworkReply, void (*)(QNetworkReply*)> reply(
        Start(*connection, request, *message), [](QNetworkReply* ended) { ended->deleteLater(); });
    const Awaiting awaiting(connection, *reply);
    const TaskSource<> finished;
    const auto onFinished =
        QObject::connect(reply.get(), &QNetworkReply::finished, [finished] { finished.SetResult(); });
    if (message->OnReceived) {
        QObject::connect(reply.get(), &QNetworkReply::downloadProgress,
            [message](qint64 received, qint64) { message->OnReceived(received); });
    }
    const auto asked = std::make_shared<TimePoint>(Clock::Current().UtcNow());
    QObject::connect(reply.get(), &QNetworkReply::encrypted, [asked] {
        *asked = Clock::Current().UtcNow();
        SendAtOnce();
    });
    std::string body;
    std::exception_ptr givenUp;
    {
        AnswerWatch watch(*reply, *message, connection->OnHeard, finished);
        const std::stop_callback onCancel(token, [finished] { finished.SetCancelled(); });
        const Task<> waiting = finished.GetTask();
        try {
            co_await waiting;
            body = watch.TakeBody();
            connection->Usual = (connection->Usual + Clock::Current().UtcNow() - *asked) / 2;
        } catch (const AnswerLost&) {
            givenUp = std::current_exception();
            connection->HasLostAnswer = true;
        } catch (...) {
            givenUp = std::current_exception();
        }
    }
    if (givenUp) {
        QObject::disconnect(onFinished);
        reply->abort();
        std::rethrow_exception(givenUp);
    }
    if (!IsAnswer(*reply)) {
        throw ConnectionError(reply->errorString().toStdString());
    }
    co_return ToAnswer(*reply, std::move(body));
}

}  // namespace zorna
