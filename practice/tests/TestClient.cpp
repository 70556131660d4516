#include "practice/tests/TestClient.h"

#include <QEventLoop>
#include <QSslConfiguration>

#include "practice/game/Session.h"

namespace zorna::practice {

TestClient::TestClient(const PracticeServer& server)
    : Headers{{"accept", "application/json"}, {"wm-app-id", "zorna.test"}, {"wm-app-version", "1.0.0"},
          {"wm-app-platform", "Android"}, {"wm-installation-id", "test"}, {"wm-game-session", kPracticeSession}} {
    m_trust.setCaCertificates(QSslCertificate::fromPath(QString::fromStdString(server.Trust().Authority.string())));
}

TestClient::Reply TestClient::Start(const std::string& method, const std::string& url, const std::string& body) {
    QNetworkRequest request(QUrl(QString::fromStdString(url)));
    request.setSslConfiguration(m_trust);
    for (const auto& [name, value] : Headers) {
        request.setRawHeader(QByteArray::fromStdString(name), QByteArray::fromStdString(value));
    }
    if (method == "GET") {
        return Reply(m_network.get(request));
    }
    if (!body.empty()) {
        request.setHeader(QNetworkRequest::ContentTypeHeader, "application/json");
    }
    // Orders say how long they are, also when they are empty.
    request.setHeader(QNetworkRequest::ContentLengthHeader, QVariant::fromValue(body.size()));
    return Reply(
        m_network.sendCustomRequest(request, QByteArray::fromStdString(method), QByteArray::fromStdString(body)));
}

TestClient::Reply TestClient::Send(const std::string& method, const std::string& url, const std::string& body) {
    Reply reply = Start(method, url, body);
    WaitFor(reply);
    return reply;
}

void WaitFor(const TestClient::Reply& reply) {
    QEventLoop loop;
    QObject::connect(reply.get(), &QNetworkReply::finished, &loop, &QEventLoop::quit);
    if (!reply->isFinished()) {
        loop.exec();
    }
}

int Status(const TestClient::Reply& reply) {
    return reply->attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt();
}

std::string Header(const TestClient::Reply& reply, const char* name) { return reply->rawHeader(name).toStdString(); }

std::string Body(const TestClient::Reply& reply) { return reply->readAll().toStdString(); }

}  // namespace zorna::practice
