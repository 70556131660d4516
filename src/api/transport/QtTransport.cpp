#include "api/transport/QtTransport.h"

#include <QNetworkReply>
#include <chrono>

#include "api/transport/OneTimeBody.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

/// How long a connection may stay silent before it counts as broken.
constexpr auto kSilenceLimit = 30s;
/// Room behind a body that lets the JSON parser read it where it stands.
constexpr std::size_t kSpareCapacity = 64;

/// Errors of the network itself come before those that a status code stands for.
bool IsAnswer(const QNetworkReply& reply) {
    const auto error = reply.error();
    const bool isNetworkError = error != QNetworkReply::NoError && error < QNetworkReply::ContentAccessDenied;
    return !isNetworkError && reply.attribute(QNetworkRequest::HttpStatusCodeAttribute).isValid();
}

TransportAnswer ToAnswer(QNetworkReply& reply) {
    TransportAnswer answer;
    answer.StatusCode = reply.attribute(QNetworkRequest::HttpStatusCodeAttribute).toLongLong();
    for (const auto& [name, value] : reply.rawHeaderPairs()) {
        answer.Headers.AddUnchecked(name.toStdString(), value.toStdString());
    }
    const QByteArray body = reply.readAll();
    answer.Body.reserve(static_cast<std::size_t>(body.size()) + kSpareCapacity);
    answer.Body.assign(body.constData(), static_cast<std::size_t>(body.size()));
    return answer;
}

}  // namespace

QtTransport::QtTransport(std::string userAgent)
    : m_security(QSslConfiguration::defaultConfiguration())
    , m_userAgent(std::move(userAgent)) {}

void QtTransport::TrustAuthority(const std::string& certificateFile) {
    m_security.addCaCertificates(QString::fromStdString(certificateFile));
}

QNetworkReply* QtTransport::Start(QNetworkRequest request, const QByteArray& method, QByteArray body) {
    if (method == "GET") {
        return m_network.get(request);
    }
    request.setHeader(QNetworkRequest::ContentLengthHeader, body.size());
    request.setAttribute(QNetworkRequest::DoNotBufferUploadDataAttribute, true);
    auto* const device = new OneTimeBody(std::move(body));
    QNetworkReply* const reply = m_network.sendCustomRequest(request, method, device);
    device->setParent(reply);
    return reply;
}

Task<TransportAnswer> QtTransport::Send(
    std::shared_ptr<const RequestMessage> message, std::string address, std::stop_token token) {
    QNetworkRequest request(QUrl(QString::fromStdString(address), QUrl::StrictMode));
    request.setSslConfiguration(m_security);
    request.setTransferTimeout(static_cast<int>(std::chrono::milliseconds(kSilenceLimit).count()));
    request.setHeader(QNetworkRequest::UserAgentHeader, QString::fromStdString(m_userAgent));
    request.setAttribute(QNetworkRequest::RedirectPolicyAttribute,
        message->Api == ApiType::None ? QNetworkRequest::NoLessSafeRedirectPolicy
                                      : QNetworkRequest::ManualRedirectPolicy);
    request.setAttribute(QNetworkRequest::CookieLoadControlAttribute, QNetworkRequest::Manual);
    request.setAttribute(QNetworkRequest::CookieSaveControlAttribute, QNetworkRequest::Manual);
    request.setAttribute(QNetworkRequest::AuthenticationReuseAttribute, QNetworkRequest::Manual);
    for (const auto& [name, value] : message->Headers) {
        request.setRawHeader(QByteArray::fromStdString(name), QByteArray::fromStdString(value));
    }
    QByteArray body;
    if (message->Content) {
        request.setHeader(QNetworkRequest::ContentTypeHeader, "application/json; charset=utf-8");
        body = QByteArray::fromStdString(*message->Content);
    }

    const std::unique_ptr<QNetworkReply, void (*)(QNetworkReply*)> reply(
        Start(std::move(request), QByteArray::fromStdString(message->Method), std::move(body)),
        [](QNetworkReply* ended) { ended->deleteLater(); });
    const TaskSource<> finished;
    QObject::connect(reply.get(), &QNetworkReply::finished, [finished] { finished.SetResult(); });
    {
        const std::stop_callback onCancel(token, [finished] { finished.SetCancelled(); });
        const Task<> waiting = finished.GetTask();
        try {
            co_await waiting;
        } catch (const OperationCancelled&) {
            reply->disconnect();
            reply->abort();
            throw;
        }
    }
    if (!IsAnswer(*reply)) {
        throw ConnectionError(reply->errorString().toStdString());
    }
    co_return ToAnswer(*reply);
}

}  // namespace zorna
