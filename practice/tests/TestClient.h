#pragma once

#include <QNetworkAccessManager>
#include <QNetworkReply>
#include <memory>

#include "practice/PracticeServer.h"

namespace zorna::practice {

/// A client as the app is one: Qt's network classes on the thread of the test, trusting only the practice authority.
class TestClient {
public:
    explicit TestClient(const PracticeServer& server);

    using Reply = std::unique_ptr<QNetworkReply>;
    Reply Start(const std::string& method, const std::string& url, const std::string& body = "");
    /// Sends a request and runs the event loop until the answer is there.
    Reply Send(const std::string& method, const std::string& url, const std::string& body = "");

    /// Headers of every request. They suffice for reading; a write also needs the "api-security-token".
    std::map<std::string, std::string> Headers;

private:
    QSslConfiguration m_trust;
    QNetworkAccessManager m_network;
};

void WaitFor(const TestClient::Reply& reply);
int Status(const TestClient::Reply& reply);
std::string Header(const TestClient::Reply& reply, const char* name);
std::string Body(const TestClient::Reply& reply);

}  // namespace zorna::practice
