#include <QCoreApplication>
#include <QTcpServer>
#include <QTcpSocket>

#include "api/requests/JsonBodies.h"
#include "api/tests/GameServerTest.h"
#include "api/transport/PatientTransport.h"
#include "api/transport/ServerContact.h"
#include "core/platform/INetworkReachability.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "practice/Http2Proxy.h"
#include "practice/tests/TimeLapse.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using practice::Disturbance;
using testing::ElementsAre;
using testing::SizeIs;

struct Device final : INetworkReachability {
    NetworkReachability State() const override { return Reachability; }
    Observable<Unit> OnChanged() const override { return Changes; }
    void Switch(bool isOn) {
        Reachability = isOn ? NetworkReachability::ReachableThroughLocalAreaNetwork : NetworkReachability::NotReachable;
        Changes.OnNext({});
    }
    NetworkReachability Reachability = NetworkReachability::ReachableThroughLocalAreaNetwork;
    Subject<Unit> Changes;
};

/// A game whose network and server come and go.
struct LostAnswersTest : GameServerTest {
    LostAnswersTest() {
        Session.SetSecurityToken("security-0");
        Game.SetBaseUrl(Server.At().Game);
    }
    ApiTask Read() { return Game.GetAsync("player/me", {}, {}); }
    ApiTask Write() { return Rename("Vega"); }
    ApiTask Rename(const char* name) { return Game.PatchAsync("player/me", JsonObject{{"name", name}}, {}, {}); }
    ApiTask Ask() { return Game.SendAsync({"POST", Purpose::Ask}, "galaxy/4/system/221", {}, {}, {}); }
    /// The answer, however long the client pauses before it asks for it again.
    template <class T>
    T Outlast(const Task<T>& task) {
        const practice::TimeLapse lapse(Time, Server, [this] { return Transport.IsBusy(); });
        return Await(task);
    }

    Device Phone;
    SignalBus Signals;
    ServerContact Contact{Signals};
    PatientTransport Patient{Transport, Phone, Contact};
    GameClient Game{Patient, Configuration, Installation, Session, ServerTime};
};

TEST_F(LostAnswersTest, AServerMayTakeTwentySeconds) {
    Await(Read());
    const TimePoint asked = ServerDateTime::UtcNow();
    const int held = Server.Disturb({.Times = 2, .Hold = true});
    const ApiTask tasks[] = {Read(), Write()};
    ASSERT_TRUE(WaitForRequests(3));
    Time.Advance(20s);
    Server.Release(held);
    for (const ApiTask& task : tasks) {
        EXPECT_TRUE(Await(task)->Succeeded());
    }
    EXPECT_EQ(ServerDateTime::UtcNow() - asked, 20s) << "late answers do not set the clock back";
}

TEST_F(LostAnswersTest, ALostWriteIsToldOnceAndLetsTheNextOneGo) {
    const practice::Http2Proxy proxy(Server);
    for (const std::string& address : {Server.At().Game, proxy.At().Game}) {
        Game.SetBaseUrl(address);
        Await(Read());
        Sent();
        const int held = Server.Disturb({.Method = "PATCH", .Hold = true});
        const ApiTask lost = Write();
        const ApiTask next = Rename("Lyra");
        ASSERT_TRUE(WaitForRequests(1));
        EXPECT_TRUE(Await(Read())->Succeeded()) << "after which the client knows that the write has left";
        Time.Advance(20s);
        EXPECT_TRUE(Await(Read())->Succeeded()) << "which says nothing of the other answer";
        Time.Advance(10s);
        EXPECT_EQ(Await(lost)->ResolveError(), "CLIENT_ANSWER_LOST") << address;
        EXPECT_TRUE(Await(next)->Succeeded()) << address;
        // The lost answer had the token that the next write needs.
        EXPECT_THAT(
            Sent(), ElementsAre("PATCH player/me", "GET player/me", "GET player/me", "GET token", "PATCH player/me"));
        Server.Release(held);
    }
}

TEST_F(LostAnswersTest, OnlyQuestionsAreSentAgain) {
    const struct {
        ApiTask (LostAnswersTest::*send)();
        Disturbance trouble;
        std::int64_t code;
        std::size_t requests;
    } cases[] = {
        {&LostAnswersTest::Read, {.Times = 2, .Cut = true}, 200, 3},
        {&LostAnswersTest::Read, {.Times = 3, .Cut = true}, 510, 3},
        // The server tells that it has used up their token.
        {&LostAnswersTest::Write, {.Body = "", .Cut = true}, 408, 2},
        // These go out again with a new token.
        {&LostAnswersTest::Ask, {.Method = "POST", .Body = "x", .Cut = true}, 200, 3},
        {&LostAnswersTest::Ask, {.Status = 403, .ErrorTypes = {"INVALID_API_SECURITY_TOKEN"}}, 200, 3},
    };
    for (const auto& [send, trouble, code, requests] : cases) {
        Server.Disturb(trouble);
        EXPECT_EQ(Outlast((this->*send)())->Code(), code);
        EXPECT_THAT(Sent(), SizeIs(requests));
    }
}

TEST_F(LostAnswersTest, WhatCannotBeSentAgainMayHaveBeenDone) {
    Server.Disturb({.Method = "PATCH", .Body = "", .Cut = true});
    Server.Disturb({.Path = "token", .Times = 10, .Status = 500});
    const ApiTask set = Game.SendAsync({"PATCH", Purpose::Set}, "player/me", JsonObject{{"name", "Vega"}}, {}, {});
    EXPECT_EQ(Outlast(set)->Code(), 408) << "a request that was never sent has 444";
}

TEST_F(LostAnswersTest, WithoutAConnectionReadsWaitForItAndWritesSaySo) {
    Phone.Switch(false);
    const int tunnel = Server.Disturb({.Times = 100, .Status = 200, .Body = "broken off", .Cut = true});
    EXPECT_EQ(Outlast(Write())->ResolveError(), "CLIENT_ANSWER_LOST");
    const ApiTask read = Read();
    ASSERT_TRUE(WaitForRequests(2));
    for (int seconds = 0; seconds < 60; ++seconds) {
        Time.Advance(1s);
        QCoreApplication::processEvents();
    }
    EXPECT_FALSE(read.IsFinished());
    Server.Release(tunnel);
    Phone.Switch(true);
    EXPECT_TRUE(Outlast(read)->Succeeded());
}

TEST_F(LostAnswersTest, InTheGameReadsWaitForTheServerToo) {
    Signals.Fire(StaticDataLoaded());
    const int outage = Server.Disturb({.Times = 100, .Cut = true});
    EXPECT_EQ(Outlast(Write())->ResolveError(), "CLIENT_ANSWER_LOST");
    const ApiTask reads[] = {Read(), Read()};
    const TaskSource<> lost;
    const auto following = Contact.IsLost().Subscribe([lost](bool isLost) {
        if (isLost) {
            lost.SetResult();
        }
    });
    Outlast(lost.GetTask());
    Server.Release(outage);
    for (const ApiTask& read : reads) {
        EXPECT_TRUE(Outlast(read)->Succeeded());
    }
    EXPECT_FALSE(Contact.IsLost().Value());

    // The server answers others, but not this read.
    Server.Disturb({.Path = "player/me", .Times = 100, .Cut = true});
    const ApiTask broken = Read();
    while (!broken.IsFinished()) {
        EXPECT_TRUE(Outlast(Game.GetAsync("token", {}, {}))->Succeeded());
        Time.Advance(1s);
    }
    EXPECT_EQ(broken.Result()->Code(), 408);
    EXPECT_FALSE(Contact.IsLost().Value());
}

TEST_F(LostAnswersTest, NobodyWaitsForConnectionsThatAreDead) {
    Signals.Fire(StaticDataLoaded());
    // So many reads take all connections to the host; one more is asked while the silence lasts.
    constexpr int kConnections = 6;
    Server.Disturb({.Times = kConnections + 1, .Hold = true});
    std::vector<ApiTask> reads;
    for (int i = 0; i < kConnections + 2; ++i) {
        reads.push_back(Read());
    }
    ASSERT_TRUE(WaitForRequests(kConnections));
    Time.Advance(6s);
    ASSERT_TRUE(WaitForRequests(kConnections + 1)) << "one of them asks again";
    Time.Advance(5s);
    ASSERT_TRUE(WaitForRequests(kConnections + 2));
    const TimePoint back = Time.UtcNow();
    for (const ApiTask& read : reads) {
        EXPECT_TRUE(Outlast(read)->Succeeded());
    }
    EXPECT_LT(Time.UtcNow() - back, 20s) << "a dead connection costs 30";
    EXPECT_FALSE(Contact.IsLost().Value());
}

TEST_F(LostAnswersTest, AnotherNetworkHasConnectionsOfItsOwn) {
    Transport.Follow(Phone);
    constexpr int kConnections = 6;
    const int held = Server.Disturb({.Times = kConnections, .Hold = true});
    std::vector<ApiTask> before;
    for (int i = 0; i < kConnections; ++i) {
        before.push_back(Read());
    }
    ASSERT_TRUE(WaitForRequests(kConnections));
    Phone.Switch(true);
    EXPECT_TRUE(Await(Read())->Succeeded());
    Server.Release(held);
    for (const ApiTask& read : before) {
        EXPECT_TRUE(Await(read)->Succeeded());
    }
}

TEST_F(LostAnswersTest, AWriteThatIsCutOffByAnotherNetworkIsLookedForOverANewConnection) {
    Transport.Follow(Phone);
    const practice::Http2Proxy proxy(Server);
    for (const std::string& address : {Server.At().Game, proxy.At().Game}) {
        Game.SetBaseUrl(address);
        EXPECT_TRUE(Await(Write())->Succeeded());
        Sent();
        const int held = Server.Disturb({.Method = "PATCH", .Hold = true});
        const ApiTask cutOff = Write();
        ASSERT_TRUE(WaitForRequests(1));
        Phone.Switch(true);
        Time.Advance(4s);
        EXPECT_EQ(Await(cutOff)->ResolveError(), "CLIENT_ANSWER_LOST") << address;
        EXPECT_THAT(Sent(), ElementsAre("PATCH player/me", "GET token")) << "it is done already";
        Server.Release(held);
    }
}

TEST_F(LostAnswersTest, AServerThatIsAlwaysSlowIsAskedOnce) {
    Signals.Fire(StaticDataLoaded());
    // What is asked again may be answered first, and quickly, so it takes some answers to learn how slow the server is.
    // A client that learns nothing also asks only once now and then, but not ten times in a row.
    int once = 0;
    for (int answer = 0; answer < 40 && once < 10; ++answer) {
        const int held = Server.Disturb({.Hold = true});
        const ApiTask read = Read();
        ASSERT_TRUE(WaitForRequests(1));
        Time.Advance(8s);
        Server.Release(held);
        EXPECT_TRUE(Await(read)->Succeeded());
        once = Sent().size() == 1 ? once + 1 : 0;
    }
    EXPECT_EQ(once, 10);
}

TEST_F(LostAnswersTest, WhatIsComingIsNotAskedForAgain) {
    Signals.Fire(StaticDataLoaded());
    Server.Disturb({.Body = " ", .Endless = true});
    std::stop_source enough;
    int parts = 0;
    const auto request = std::make_shared<const RequestMessage>(
        RequestMessage{.Api = ApiType::Zorna, .Method = "GET", .OnReceived = [&](std::int64_t) { ++parts; }});
    const auto read = Transport.Send(request, Server.At().Game + "player/me", enough.get_token());
    for (int part = 0; part < 4; ++part) {
        while (parts == part) {
            QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
        }
        Time.Advance(3s);
    }
    EXPECT_THAT(Sent(), SizeIs(1));
    enough.request_stop();
    EXPECT_THROW(Await(read), OperationCancelled);
}

TEST_F(LostAnswersTest, AnAnswerThatWouldFillTheMemoryIsGivenUp) {
    Server.Disturb({.Body = std::string(4 << 20, ' '), .Endless = true});
    EXPECT_EQ(Await(Read())->ResolveError(), "CONVERSION_ERROR");
    EXPECT_THAT(Sent(), SizeIs(1));
}

TEST_F(LostAnswersTest, APictureThatWouldFillTheMemoryIsGivenUp) {
    Server.Disturb({.Times = 2, .Status = 200, .Body = std::string(9 << 20, ' ')});
    const auto load = [this](const std::function<void(std::int64_t)>& onReceived) {
        const auto request =
            std::make_shared<const RequestMessage>(RequestMessage{.Method = "GET", .OnReceived = onReceived});
        return Await(Transport.Send(request, Server.At().Content + "/catalogue", {}));
    };
    EXPECT_THROW(load({}), EndlessAnswer);
    EXPECT_NO_THROW(load([](std::int64_t) {})) << "remote content is larger";
}

TEST_F(LostAnswersTest, AConnectionThatNeverComesAboutIsGivenUp) {
    QTcpServer mute;
    ASSERT_TRUE(mute.listen(QHostAddress::LocalHost));
    const auto request = std::make_shared<const RequestMessage>(RequestMessage{.Method = "GET"});
    const auto sending = Transport.Send(request, "https://127.0.0.1:" + std::to_string(mute.serverPort()), {});
    const QTcpSocket* greeted = nullptr;
    while (greeted == nullptr || greeted->bytesAvailable() == 0) {
        QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
        greeted = greeted != nullptr ? greeted : mute.nextPendingConnection();
    }
    Time.Advance(30s);
    EXPECT_TRUE(sending.IsFinished());
}

TEST_F(LostAnswersTest, AByteNowAndThenIsNoAnswer) {
    Server.Disturb({.Times = 10, .Body = " ", .Endless = true});
    std::int64_t received = 0;
    const auto request = std::make_shared<const RequestMessage>(
        RequestMessage{.Method = "GET", .OnReceived = [&](std::int64_t bytes) { received = bytes; }});
    const auto sending = Transport.Send(request, Server.At().Content + "/catalogue", {});
    for (const Milliseconds time : {20s, 10s}) {
        const auto hasComeNearer = [&received, before = received] { return received != before; };
        while (!hasComeNearer()) {
            QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
        }
        Time.Advance(time);
    }
    EXPECT_THROW(Await(sending), AnswerLost);
}

}  // namespace
}  // namespace zorna
