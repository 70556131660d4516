#include "api/transport/QtTransport.h"

#include <QCoreApplication>
#include <QNetworkAccessManager>
#include <QNetworkReply>
#include <algorithm>

#include "api/transport/AnswerWatch.h"
#include "api/transport/HostConnections.h"
#include "api/transport/OneTimeBody.h"
#include "api/transport/SendAtOnce.h"
#include "api/transport/ThisMachine.h"
#include "core/platform/INetworkReachability.h"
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

/// Whether the request failed because no connection came about, not because the server kept silent.
bool IsRefusal(const std::exception_ptr& failure) {
    try {
        std::rethrow_exception(failure);
    } catch (const AnswerLost&) {
        return false;
    } catch (const ConnectionError&) {
        return true;
    } catch (...) {
        return false;
    }
}

/// The number of hosts is limited: each costs a thread, and players' pictures can name any number of them.
constexpr std::size_t kMostHosts = 8;

constexpr int kHttpsPort = 443;

/// A connection over which an answer is awaited.
class Awaited {
public:
    explicit Awaited(HostConnection& connection)
        : m_connection(connection) {
        ++m_connection.Awaited;
    }
    Awaited(const Awaited&) = delete;
    Awaited& operator=(const Awaited&) = delete;
    ~Awaited() { --m_connection.Awaited; }

private:
    HostConnection& m_connection;
};

/// Passes a connection's signal on to its host, as long as the host is there.
auto Tell(const std::shared_ptr<HostConnections>& host, HostConnection& connection,
    void (HostConnections::*what)(HostConnection&)) {
    return [what, weak = std::weak_ptr(host), &connection] {
        if (const auto alive = weak.lock()) {
            ((*alive).*what)(connection);
        }
    };
}

/// Opens a connection before the next request needs it.
void OpenAhead(const std::shared_ptr<HostConnections>& host, const QNetworkRequest& request) {
    const auto connection = host->ForWrite();
    QObject::connect(connection.get(), &QNetworkAccessManager::encrypted, connection.get(),
        [open = Tell(host, *connection, &HostConnections::Open)] {
            open();
            SendAtOnce();
        });
    QSslConfiguration security = request.sslConfiguration();
    security.setAllowedNextProtocols({QSslConfiguration::ALPNProtocolHTTP2, QSslConfiguration::NextProtocolHttp1_1});
    connection->connectToHostEncrypted(
        request.url().host(), static_cast<quint16>(request.url().port(kHttpsPort)), security);
}

}  // namespace

QtTransport::QtTransport(std::string userAgent)
    : m_userAgent(std::move(userAgent)) {}

void QtTransport::Follow(const INetworkReachability& reachability) {
    reachability.OnChanged()
        .Subscribe([this, &reachability](Unit) {
            for (const auto& [_, host] : m_hosts) {
                host->Move(reachability.State() != NetworkReachability::NotReachable);
            }
        })
        .AddTo(m_lifetime);
}

void QtTransport::TrustAuthority(const std::string& certificateFile) { m_practiceAuthority = certificateFile; }

QtTransport::~QtTransport() {
    m_hosts.clear();
    QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
}

/// Each request that waits holds a reference to its host.
bool QtTransport::IsBusy() const {
    return std::ranges::any_of(m_hosts, [](const auto& host) { return host.second.use_count() > 1; });
}

const QSslConfiguration& QtTransport::SecurityOnThisMachine() {
    if (!m_securityOnThisMachine) {
        m_securityOnThisMachine = QSslConfiguration::defaultConfiguration();
        m_securityOnThisMachine->addCaCertificates(QString::fromStdString(m_practiceAuthority));
    }
    return *m_securityOnThisMachine;
}

QtTransport::Host QtTransport::HostOf(const QUrl& address) {
    if (m_hosts.size() >= kMostHosts && !m_hosts.contains(address.authority())) {
        std::erase_if(m_hosts, [](const auto& host) { return host.second.use_count() == 1; });
    }
    Host& host = m_hosts[address.authority()];
    if (!host) {
        host = std::make_shared<HostConnections>();
    }
    return host;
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
    // Turns Qt's own limit off: `AnswerWatch` limits the size of the unpacked answer.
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
    const Host host = HostOf(request.url());
    return message->IsGet() ? Read(host, std::move(message), request, std::move(token))
                            : Exchange(host, host->ForWrite(), std::move(message), request, std::move(token));
}

QtTransport::Answering QtTransport::Read(
    Host host, std::shared_ptr<const RequestMessage> message, QNetworkRequest request, std::stop_token token) {
    const TimePoint asked = Clock::Current().UtcNow();
    const TaskSource<std::shared_ptr<TransportAnswer>> first;
    struct Attempts : std::stop_source {
        ~Attempts() { request_stop(); }
    } attempts;
    const auto open = std::make_shared<int>(0);
    int sent = 0;
    const HostConnections::Read read(*host, [&](const std::shared_ptr<HostConnection>& connection) {
        ++sent;
        ++*open;
        const Answering answering = Exchange(host, connection, message, request, attempts.get_token());
        answering.WhenFinished([answering, first, open, host, connection] {
            const std::exception_ptr& failure = answering.Exception();
            const bool isLast = --*open == 0;
            if (!failure) {
                first.SetResult(answering.Result());
            } else if (isLast || !(IsRefusal(failure) || host->HasMovedSince(*connection))) {
                first.SetException(failure);
            }
        });
    });
    const std::stop_callback onCancel(token, [&] { attempts.request_stop(); });
    const auto answer = co_await first.GetTask();
    if (sent > 1) {
        host->Learn(Clock::Current().UtcNow() - asked);
    }
    co_return answer;
}

QtTransport::Answering QtTransport::Exchange(Host host, std::shared_ptr<HostConnection> connection,
    std::shared_ptr<const RequestMessage> message, QNetworkRequest request, std::stop_token token) {
    std::unique_ptr<QNetworkReply, void (*)(QNetworkReply*)> reply(
        Start(*connection, request, *message), [](QNetworkReply* ended) { ended->deleteLater(); });
    const Awaited awaited(*connection);
    const TaskSource<> finished;
    const auto onFinished =
        QObject::connect(reply.get(), &QNetworkReply::finished, [finished] { finished.SetResult(); });
    if (message->OnReceived) {
        QObject::connect(reply.get(), &QNetworkReply::downloadProgress,
            [message](qint64 received, qint64) { message->OnReceived(received); });
    }
    const auto asked = std::make_shared<TimePoint>(Clock::Current().UtcNow());
    QObject::connect(reply.get(), &QNetworkReply::encrypted, connection.get(),
        [asked, open = Tell(host, *connection, &HostConnections::Open)] {
            *asked = Clock::Current().UtcNow();
            open();
            SendAtOnce();
        });
    const auto hear = Tell(host, *connection, &HostConnections::Hear);
    QObject::connect(reply.get(), &QNetworkReply::metaDataChanged, connection.get(), hear);
    QObject::connect(reply.get(), &QNetworkReply::readyRead, connection.get(), hear);
    std::string body;
    std::exception_ptr givenUp;
    {
        AnswerWatch watch(*reply, *message, connection->OnHeard, finished);
        // After a change of network, reads are sent again over another connection. An order is not, so its answer is
        // given up sooner, and the client looks for what has become of it.
        const auto onMoved = host->OnMoved().Subscribe([&](bool isOnline) {
            if (!message->IsGet()) {
                watch.Doubt(message->IsOnce() ? host->Patience() : Milliseconds::zero());
            }
            if (!message->IsGet() && isOnline) {
                OpenAhead(host, request);
            }
        });
        const std::stop_callback onCancel(token, [finished] { finished.SetCancelled(); });
        try {
            co_await finished.GetTask();
            body = watch.TakeBody();
            host->Learn(Clock::Current().UtcNow() - *asked);
        } catch (const AnswerLost& silence) {
            // Before the connection is open, nothing of a request has left. After that, the server may have carried it
            // out.
            const bool isStillHere = !message->IsGet() && !connection->IsOpen;
            givenUp = isStillHere ? std::make_exception_ptr(ConnectionError(silence.what())) : std::current_exception();
            host->GiveUp(*connection);
        } catch (...) {
            givenUp = std::current_exception();
        }
    }
    if (givenUp) {
        QObject::disconnect(onFinished);
        if (message->IsGet() && !message->OnReceived && !connection->IsOpen) {
            // Other requests wait for the connection that this one opens, so it is not aborted.
            QObject::connect(reply.get(), &QNetworkReply::finished, reply.get(), &QObject::deleteLater);
            reply.release();
        } else {
            reply->abort();
            if (!connection->IsOpen) {
                // Qt goes on opening it, and tells nobody when it is there.
                host->GiveUp(*connection);
            }
        }
        std::rethrow_exception(givenUp);
    }
    if (!IsAnswer(*reply)) {
        const std::string reason = reply->errorString().toStdString();
        if (message->Api == ApiType::Zorna && !message->IsGet() && connection->IsOpen) {
            throw AnswerLost(reason);
        }
        throw ConnectionError(reason);
    }
    co_return ToAnswer(*reply, std::move(body));
}

}  // namespace zorna
