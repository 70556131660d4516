#include <gmock/gmock.h>

#include "practice/Http2Proxy.h"
#include "practice/RunLoop.h"
#include "practice/World.h"
#include "practice/tests/TestClient.h"
#include "practice/tests/TestFolder.h"

namespace zorna::practice {

namespace {

TEST(Http2ProxyTest, PutsHttp2BeforeThePracticeServer) {
    const TestFolder folder;
    PracticeServer server(folder.Path);
    const Http2Proxy proxy(server);
    TestClient client(server);
    const std::string game = proxy.At().Game;

    const int held = server.Disturb({.Times = 10, .Hold = true});
    std::vector<TestClient::Reply> together;
    for (int i = 0; i < 10; ++i) {
        together.push_back(client.Start("GET", game + "token"));
    }
    EXPECT_TRUE(RunLoopDuring([&] { return server.WaitForRequests(10); }));
    server.Release(held);
    for (const auto& reply : together) {
        WaitFor(reply);
        EXPECT_EQ(Status(reply), 200);
        EXPECT_TRUE(reply->attribute(QNetworkRequest::Http2WasUsedAttribute).toBool());
    }

    EXPECT_EQ(Status(client.Send("DELETE", game + "token")), 403);
    server.Visit([&](World& world) { client.Headers["api-security-token"] = world.Session.SecurityToken(); });
    EXPECT_EQ(Status(client.Send("PATCH", game + "player/me", R"({"name": "Nova"})")), 204);
    server.Disturb({.Cut = true});
    EXPECT_NE(client.Send("GET", game + "token")->error(), QNetworkReply::NoError);
}

}  // namespace

}  // namespace zorna::practice
