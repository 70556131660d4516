#include "api/interceptors/CommandInterceptor.h"
#include "api/interceptors/ICommandedPlanet.h"
#include "api/interceptors/NotSent.h"
#include "api/interceptors/QueueingInterceptor.h"
#include "api/interceptors/RenewTokenInterceptor.h"
#include "api/records/GameVersion.h"
#include "api/requests/JsonBodies.h"
#include "api/tests/GameServerTest.h"
#include "practice/Http2Proxy.h"
#include "practice/World.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using practice::Disturbance;
using testing::ElementsAre;
using testing::StartsWith;

std::vector<std::string> Described(const std::vector<practice::HttpRequest>& requests) {
    std::vector<std::string> lines;
    for (const auto& request : requests) {
        lines.push_back(request.Method + " " + request.Path + " " + request.Header("api-security-token"));
    }
    return lines;
}

TEST_F(GameServerTest, AsksForTheVersionAndSurvivesAServerThatIsGone) {
    const auto response = Await(Api.GetVersionAsync("en-GB", {}));
    const auto version = response->GetOrThrow<GameVersion>();
    EXPECT_EQ(version, (GameVersion{SemanticVersion::Parse("12.4.0"), "practice-1", false}));
    const auto request = Server.Requests().at(0);
    EXPECT_EQ(request.Query, "locale=en-GB");
    EXPECT_EQ(request.Header("user-agent"), "ZRK_1.2.3");

    Server.Stop();
    const auto failure = Await(Api.GetVersionAsync("en-GB", {}));
    EXPECT_EQ(failure->Code(), 510);
    EXPECT_EQ(failure->ResolveError(), "CLIENT_CONNECTION_ERROR");
}

TEST_F(GameServerTest, SpeaksHttp2) {
    const practice::Http2Proxy proxy(Server);
    Network.Address = proxy.At().Game;
    EXPECT_TRUE(Await(Api.GetVersionAsync("en-GB", {}))->Succeeded());
    EXPECT_THAT(Server.Requests().at(0).Header("via"), StartsWith("2"));
}

TEST_F(GameServerTest, ItsDatesMoveNoClockThatCanBeRight) {
    Server.StopClock();
    Await(Api.GetVersionAsync("en-GB", {}));
    const TimePoint start = ServerDateTime::UtcNow();
    const struct {
        std::chrono::seconds server;
        Milliseconds passed;
        Milliseconds expected;
    } cases[] = {{0s, 900ms, 900ms}, {1s, 900ms, 1800ms}, {1s, 900ms, 1999ms}, {1h, 0ms, 1h}, {-1h, 0ms, -1h + 999ms}};
    for (const auto& [server, passed, expected] : cases) {
        Server.SetClockOffset(server);
        Time.Advance(passed);
        Await(Api.GetVersionAsync("en-GB", {}));
        EXPECT_EQ(ServerDateTime::UtcNow() - start, expected);
    }
}

TEST_F(GameServerTest, WritesGoOneByOneWithTheNewestTokenWhileReadsPass) {
    Session.SetSecurityToken("security-0");
    const int held = Server.Disturb({.Method = "PATCH", .Hold = true});
    const auto rename = [&](const char* name) {
        return Client.PatchAsync("player/me", JsonObject{{"name", name}}, {}, {});
    };
    const ApiTask first = rename("Vega");
    const ApiTask second = rename("Lyra");
    const ApiTask read = Client.GetAsync("player/me", {}, {});
    EXPECT_TRUE(Await(read)->Succeeded());
    EXPECT_TRUE(WaitForRequests(2));
    EXPECT_THAT(
        Described(Server.Requests()), testing::UnorderedElementsAre("PATCH player/me security-0", "GET player/me "));
    Server.Release(held);
    EXPECT_TRUE(Await(second)->Succeeded());
    EXPECT_EQ(Described(Server.Requests()).back(), "PATCH player/me security-1");
}

TEST_F(GameServerTest, AnEndedSessionEndsAllTraffic) {
    Server.EndGameSessions();
    const auto revealing = Await(Client.GetAsync("player/me", {}, {}));
    EXPECT_EQ(revealing->Code(), 401);
    EXPECT_FALSE(revealing->IsHandled());
    EXPECT_TRUE(Await(Client.GetAsync("player/me", {}, {}))->IsHandled());
    EXPECT_TRUE(Await(Client.PostAsync("feedback", JsonObject(), {}, {}))->IsHandled());
    EXPECT_EQ(Server.Requests().size(), 1U);
}

TEST_F(GameServerTest, ACancelledRequestInTheQueueLetsTheNextOneGo) {
    Session.SetSecurityToken("security-0");
    std::stop_source source;
    const int held = Server.Disturb({.Method = "PATCH", .Hold = true});
    const auto rename = [&](const char* name, std::stop_token token) {
        return Client.PatchAsync("player/me", JsonObject{{"name", name}}, {}, std::move(token));
    };
    const ApiTask first = rename("Vega", {});
    const ApiTask cancelled = rename("Lyra", source.get_token());
    const ApiTask last = rename("Deneb", {});
    source.request_stop();
    Server.Release(held);
    EXPECT_TRUE(Await(last)->Succeeded());
    EXPECT_THROW(Await(cancelled), OperationCancelled);
    EXPECT_EQ(Server.Requests().size(), 2U);
}

TEST_F(GameServerTest, AWriteWhoseAnswerIsLostIsNotSentAgain) {
    Session.SetSecurityToken("security-0");
    Await(Client.GetAsync("player/me", {}, {}));
    for (const char* method : {"POST", "PATCH"}) {
        Server.ForgetRequests();
        Server.Disturb({.Method = method, .Body = "", .Cut = true});
        const RequestBody body = method == std::string("POST") ? RequestBody() : JsonObject{{"name", "Vega"}};
        EXPECT_EQ(Await(Client.SendAsync(method, "player/me", body, {}, {}))->Code(), 408);
        EXPECT_EQ(std::ranges::count(Server.Requests(), method, &practice::HttpRequest::Method), 1) << method;
    }
}

TEST_F(GameServerTest, ACancelledRequestGivesItsConnectionBack) {
    std::stop_source source;
    constexpr int kConnections = 6;
    Server.Disturb({.Path = "player/me", .Times = kConnections, .Hold = true});
    std::vector<ApiTask> held;
    for (int i = 0; i < kConnections; ++i) {
        held.push_back(Client.GetAsync("player/me", {}, source.get_token()));
    }
    ASSERT_TRUE(WaitForRequests(kConnections));
    source.request_stop();
    EXPECT_TRUE(Await(Client.GetAsync("token", {}, {}))->Succeeded());
}

TEST_F(GameServerTest, HalfAnAnswerIsAConnectionFailure) {
    const practice::Http2Proxy proxy(Server);
    for (const std::string& address : {Server.At().Game, proxy.At().Game}) {
        Network.Address = address;
        Server.Disturb({.Method = "GET", .Body = std::string(2'000'000, 'x'), .Cut = true});
        EXPECT_EQ(Await(Api.GetVersionAsync("en-GB", {}))->Code(), 510) << address;
    }
}

TEST(QueueingInterceptorTest, ASlowRequestHoldsNobodyUpWhileOthersEnd) {
    QueueingInterceptor queue(2);
    std::vector<TaskSource<Answer>> sent;
    std::vector<Task<Answer>> answers;
    for (int i = 0; i < 5; ++i) {
        answers.push_back(queue.Intercept(
            std::make_shared<RequestMessage>(), [&](const auto&) { return sent.emplace_back().GetTask(); }));
    }
    for (const std::size_t ended : {1, 2, 3}) {
        ASSERT_EQ(sent.size(), ended + 1);
        TaskSource<Answer>(sent[ended]).SetResult({});
        EXPECT_TRUE(answers[ended].IsFinished());
    }
    EXPECT_EQ(sent.size(), 5U);
    EXPECT_FALSE(answers[0].IsFinished());
}

TEST(RenewTokenInterceptorTest, AGatewaysAnswerBringsNoTokenForTheNextWrite) {
    int fetched = 0;
    RenewTokenInterceptor interceptor([&](const std::stop_token&) {
        ++fetched;
        return FromSync(std::make_shared<ApiResponse>(ResponseMessage{200, {}}, nullptr, ""));
    });
    const auto write = [&](std::int64_t status, const char* header) {
        ResponseMessage message{status, {}};
        message.Headers.Add(header, "1");
        const auto response = std::make_shared<ApiResponse>(message, nullptr, "");
        const auto writing = interceptor.Intercept(std::make_shared<RequestMessage>(RequestMessage{.Method = "POST"}),
            [&](const auto&) { return FromSync(Answer{message, response}); });
        EXPECT_TRUE(writing.IsFinished());
        return std::exchange(fetched, 0);
    };
    EXPECT_EQ(write(500, kSecurityTokenKey), 0);
    EXPECT_EQ(write(504, "server"), 1);
    EXPECT_EQ(write(403, "server"), 0);
}

TEST(CommandInterceptorTest, OnlyWhatDoesNoHarmTwiceGoesOutAgainByItself) {
    const struct {
        const char* method;
        Purpose purpose;
        int whenLost;
        int whenRefused;
    } cases[] = {
        {"POST", Purpose::Ask, 2, 2},
        {"POST", Purpose::AskOnce, 1, 2},
        {"POST", Purpose::Note, 2, 2},
        {"POST", Purpose::Set, 2, 2},
        {"PATCH", Purpose::Do, 1, 2},
        {"POST", Purpose::Do, 1, 1},
        {"PATCH", Purpose::Deal, 1, 1},
    };
    const ManualClock time;
    ResponseMessage refusal{403, {}};
    refusal.Headers.Add("server", "1");
    for (const auto& [method, purpose, whenLost, whenRefused] : cases) {
        for (const ResponseMessage& first : {ResponseMessage{408, {}}, refusal}) {
            SCOPED_TRACE(testing::Message() << method << static_cast<int>(purpose) << ' ' << first.StatusCode);
            CommandInterceptor interceptor;
            int sent = 0;
            const auto request = std::make_shared<RequestMessage>(
                RequestMessage{.Api = ApiType::Zorna, .Method = method, .Purpose = purpose});
            const auto sending = interceptor.Intercept(request, [&](const auto& message) {
                const ResponseMessage told = ++sent == 1 ? first : ResponseMessage{204, {}};
                const auto response = std::make_shared<ApiResponse>(told, message, "");
                response->SetApiError(ApiError({sent == 1 ? "INVALID_API_SECURITY_TOKEN" : ""}));
                return FromSync(Answer{told, response});
            });
            EXPECT_TRUE(sending.IsFinished());
            EXPECT_EQ(sent, first.StatusCode == 408 ? whenLost : whenRefused);
        }
    }
}

/// The phone has slept: a fleet that leaves an hour late may meet an enemy.
TEST(CommandInterceptorTest, WhatWasOrderedLongAgoIsNotSent) {
    for (const auto& [first, expected] : {std::pair(Purpose::Do, 1), {Purpose::Note, 2}}) {
        ManualClock time;
        CommandInterceptor interceptor;
        const TaskSource<Answer> answer;
        int sent = 0;
        const auto write = [&](const char* address, Purpose purpose) {
            const auto request = std::make_shared<RequestMessage>(
                RequestMessage{.Api = ApiType::Zorna, .Method = "POST", .Address = address, .Purpose = purpose});
            return interceptor.Intercept(request, [&](const auto&) {
                ++sent;
                return answer.GetTask();
            });
        };
        const Task<Answer> writes[]{write("before", first), write("fleet", Purpose::Do)};
        time.Advance(std::chrono::hours(1));
        const ResponseMessage lost{408, {}};
        answer.SetResult({lost, std::make_shared<ApiResponse>(lost, nullptr, "")});
        EXPECT_EQ(writes[1].Result().Message.StatusCode, kNotSent);
        EXPECT_EQ(sent, expected);
    }
}

struct SeenPlanet final : ICommandedPlanet {
    std::int64_t ShownId() const override { return Current; }
    void Doubt() override {
        IsDoubted = true;
        IsTold = false;
    }
    bool IsSure() const override { return true; }
    bool IsJustTold() const override { return IsTold; }
    Task<Told> BeSure(std::stop_token) override {
        Current = OnServer;
        return FromSync(Told::Yes);
    }
    std::int64_t Current = 1;
    std::int64_t OnServer = 1;
    bool IsDoubted = false;
    bool IsTold = false;
};

TEST_F(GameServerTest, AnOrderGoesOnlyToThePlanetThatThePlayerSees) {
    Session.SetSecurityToken("security-0");
    const auto planet = std::make_shared<SeenPlanet>();
    Client.Follow(planet);
    const auto send = [&](Purpose purpose, bool isHere = false) {
        const std::int64_t code =
            Await(Client.SendAsync({"POST", purpose, isHere}, "galaxy/1/system/2/phalanx", {}, {}, {}))->Code();
        return std::pair(code, std::exchange(planet->IsDoubted, false));
    };
    Server.Disturb({.Times = 2, .Status = 409});
    EXPECT_EQ(send(Purpose::Ask), std::pair(std::int64_t{409}, false));
    EXPECT_EQ(send(Purpose::Do, true), std::pair(std::int64_t{409}, true)) << "what the player sees is out of date";
    Server.Disturb({.Status = 403, .ErrorTypes = {"INVALID_API_SECURITY_TOKEN"}});
    EXPECT_EQ(send(Purpose::Do), std::pair(std::int64_t{403}, true)) << "another device has ordered something";
    planet->OnServer = 2;
    EXPECT_EQ(send(Purpose::Do, true), std::pair(kNotSent, false)) << "another device has gone elsewhere";
    EXPECT_EQ(std::ranges::count(Server.Requests(), "POST", &practice::HttpRequest::Method), 3);
}

TEST_F(GameServerTest, WhoeverElseHasWrittenMayHaveGoneToAnotherPlanet) {
    Session.SetSecurityToken("security-0");
    const auto planet = std::make_shared<SeenPlanet>();
    planet->IsTold = true;
    Client.Follow(planet);
    const auto send = [&](Purpose purpose, bool isHere = false) {
        return Await(Client.SendAsync({"POST", purpose, isHere}, "galaxy/1/system/2/phalanx", {}, {}, {}))->Code();
    };
    planet->OnServer = 2;
    EXPECT_NE(send(Purpose::Do, true), kNotSent) << "it was told just before";
    Server.Visit([](practice::World& world) { ++world.Session.Writes[practice::kFirstPlayer]; });
    // The question finds out that its token is used up, and goes out with another.
    EXPECT_NE(send(Purpose::Ask), kNotSent);
    EXPECT_EQ(send(Purpose::Do, true), kNotSent);
}

/// Hours may lie between the two orders.
TEST_F(GameServerTest, ARefusalSaysNothingOfTheNextOrder) {
    for (int i = 0; i < 2; ++i) {
        Session.SetSecurityToken("used up elsewhere");
        const auto refused = Await(Client.SendAsync({"POST", Purpose::Deal}, "player/me/shop/item/1/buy", {}, {}, {}));
        EXPECT_EQ(refused->Code(), 403);
        EXPECT_FALSE(refused->Request()->IsRepeated);
    }
}

TEST_F(GameServerTest, AnOrderGoesOutOnceHoweverOftenItIsGiven) {
    Session.SetSecurityToken("security-0");
    const auto rename = [&] { return Client.PatchAsync("player/me", JsonObject{{"name", "Vega"}}, {}, {}); };
    const int held = Server.Disturb({.Status = 504, .Hold = true});
    const ApiTask first = rename();
    const ApiTask second = rename();
    ASSERT_TRUE(WaitForRequests(1));
    Server.Release(held);
    const auto leftOpen = Await(second);
    EXPECT_EQ(leftOpen->Code(), 504);
    EXPECT_EQ(Await(first), leftOpen);
    EXPECT_EQ(Await(rename())->ResolveError(), "CLIENT_STILL_ASKING") << "somebody finds out what has become of it";
    EXPECT_EQ(Server.Requests().size(), 1U);
}

TEST_F(GameServerTest, WhatIsSetLastHolds) {
    Session.SetSecurityToken("security-0");
    for (const Verb& verb : {Verb("PATCH"), Verb("POST", Purpose::Set)}) {
        const auto rename = [&](const char* name) {
            return Client.SendAsync(verb, "player/me", JsonObject{{"name", name}}, {}, {});
        };
        for (const ApiTask& answer : {rename("Vega"), rename("Lyra"), rename("Vega")}) {
            Await(answer);
        }
        EXPECT_THAT(Server.Requests().back().Body, testing::HasSubstr("Vega")) << verb.Method;
        Server.Disturb({.Times = 2, .Status = 504});
        const auto leftOpen = Await(rename("Vega"));
        Await(rename("Lyra"));
        Await(rename("Vega"));
        EXPECT_THAT(Server.Requests().back().Body, testing::HasSubstr("Vega")) << verb.Method << ", the first one lost";
    }
}

struct EndsClient final : IResponseHandler {
    bool Handle(ApiResponse&) override {
        End();
        return true;
    }
    std::function<void()> End;
};

TEST_F(GameServerTest, AResponseHandlerMayEndTheClient) {
    auto client = std::make_unique<GameClient>(Transport, Configuration, Installation, Session, ServerTime);
    client->SetBaseUrl(Server.At().Game);
    const auto handler = std::make_shared<EndsClient>();
    handler->End = [&] { client.reset(); };
    const auto handling = client->ResponseHandlers().AddResponseHandler(handler);
    Server.Disturb({.Status = 500});
    EXPECT_THROW(Await(client->GetAsync("player/me", {}, {})), OperationCancelled);
}

struct BodyCase {
    const char* method;
    RequestBody body;
    const char* expectedBody;
    const char* contentType;
};

TEST_F(GameServerTest, SendsBodiesAndContentTypesAsTheyAre) {
    const BodyCase cases[] = {
        {"POST", {}, "", ""},
        {"DELETE", {}, "", ""},
        {"GET", {}, "", ""},
        {"DELETE", JsonObject{{"messageIds", std::vector<std::int64_t>{1, 2}}}, R"({"messageIds":[1,2]})",
            "application/json; charset=utf-8"},
        {"PUT", JsonObject{{"id", std::int64_t{9007199254740993}}, {"name", nullptr}},
            R"({"id":9007199254740993,"name":null})", "application/json; charset=utf-8"},
    };
    Session.SetSecurityToken("security-0");
    for (const auto& [method, body, expectedBody, contentType] : cases) {
        Server.ForgetRequests();
        Await(Client.SendAsync(method, "anything", body, {}, {}));
        const auto request = Server.Requests().at(0);
        EXPECT_EQ(request.Method, method);
        EXPECT_EQ(request.Body, expectedBody) << method;
        EXPECT_EQ(request.Header("content-type"), contentType) << method;
    }
}

TEST_F(GameServerTest, WhatCannotBeWrittenOrIsNotHttpsIsNotSent) {
    const auto unwritable = Await(Client.PostAsync("feedback", JsonObject{{"text", "\xff"}}, {}, {}));
    EXPECT_EQ(unwritable->Code(), 500);
    EXPECT_EQ(unwritable->ResolveError(), "UNKNOWN_ERROR");
    Network.Address = "http://127.0.0.1/";
    EXPECT_THROW(Await(Client.GetAsync("player/me", {}, {})), OperationCancelled);
    EXPECT_TRUE(Server.Requests().empty());
}

TEST_F(GameServerTest, AnUntrustedServerIsAConnectionFailure) {
    QtTransport strict("ZRK_1.2.3");
    RestClient client(ApiType::Zorna, strict);
    client.SetBaseUrl(Server.At().Game);
    EXPECT_EQ(Await(client.GetAsync("version", {}, {}))->Code(), 510);
}

}  // namespace
}  // namespace zorna
