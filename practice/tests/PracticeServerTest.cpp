/*
 * Runs a server on a folder of its own and talks to it over an encrypted connection, to check
 * trust, tokens, refusals, disturbances and steering from outside. Tests read answers as a client
 * sees them and use Visit where the world itself has to be compared. The client lives in Qt's
 * event loop, so whoever waits for the server while a request is open has to keep that loop
 * running. Disturbances change how later requests are answered and last until they are used up or
 * released.
 */
#include <gmock/gmock.h>

#include <fstream>

#include "practice/RunLoop.h"
#include "practice/World.h"
#include "practice/tests/TestClient.h"
#include "practice/tests/TestFolder.h"

namespace zorna::practice {

namespace {

namespace fs = std::filesystem;
using testing::AllOf;
using testing::ElementsAre;
using testing::Field;
using testing::HasSubstr;

// Reads the whole file. One that can't be opened gives an empty string, not an error.
std::string Read(const fs::path& path) {
    std::ifstream file(path);
    return {std::istreambuf_iterator<char>(file), {}};
}

class PracticeServerTest : public testing::Test {
protected:
    // Takes the session's present token for every write. It stays among the client's headers
    // afterwards, so later requests carry it as well.
    TestClient::Reply Write(const std::string& method, const std::string& path, const std::string& body) {
        m_client.Headers["api-security-token"] = SecurityToken();
        return m_client.Send(method, m_game + path, body);
    }
    std::string SecurityToken() {
        std::string token;
        m_server.Visit([&](World& world) { token = world.Session.SecurityToken(); });
        return token;
    }

    // The order matters: the server needs the folder, and the address and the client need the
    // server. They are destroyed in reverse, so the folder goes last.
    TestFolder m_folder;
    PracticeServer m_server{m_folder.Path};
    std::string m_game = m_server.At().Game;
    TestClient m_client{m_server};
};

TEST_F(PracticeServerTest, IsTrustedThroughItsOwnAuthorityOnly) {
    EXPECT_EQ(Status(m_client.Send("GET", m_game + "token")), 200);

    const auto authority = Read(m_server.Trust().Authority);
    m_server.Stop();
    // A second server on the same folder must take up the authority stored there, or clients that
    // trust the first would turn it away.
    PracticeServer again(m_folder.Path);
    EXPECT_EQ(Read(again.Trust().Authority), authority);
    EXPECT_EQ(Status(m_client.Send("GET", again.At().Game + "token")), 200);

    const TestFolder otherFolder;
    PracticeServer other(otherFolder.Path);
    // The handshake fails before there is any HTTP answer, so the error is checked here and not a
    // status.
    EXPECT_EQ(m_client.Send("GET", other.At().Game + "token")->error(), QNetworkReply::SslHandshakeFailedError);

    // Compared as a whole: the owner may read and write the key, and no further permission may be
    // set.
    EXPECT_EQ(fs::status(m_server.Trust().Key).permissions(), fs::perms::owner_read | fs::perms::owner_write);
}

TEST_F(PracticeServerTest, KeepsWhatAClientWrites) {
    const auto renamed = Write("PATCH", "player/me", R"({"name": "Nova"})");
    EXPECT_EQ(Status(renamed), 204);
    // The answer to a write hands the client the token that the session holds from then on, and a
    // request for the token gives the same one.
    EXPECT_EQ(Header(renamed, "api-security-token"), SecurityToken());
    EXPECT_EQ(Body(m_client.Send("GET", m_game + "token")), R"({"token":")" + SecurityToken() + R"("})");
    EXPECT_THAT(Body(m_client.Send("GET", m_game + "player/me")), HasSubstr(R"("name":"Nova")"));

    EXPECT_EQ(Status(Write("POST", "feedback", R"({"text": "Good", "type": "idea", "platform": "android",
        "phone": "P1", "appVersion": "1.0.0", "installationId": "test"})")),
        204);
    // ElementsAre also demands that there is exactly one feedback, so a write carried out twice
    // would show.
    m_server.Visit([](World& world) {
        EXPECT_THAT(
            world.System.Feedbacks, ElementsAre(AllOf(Field(&Feedback::text, "Good"), Field(&Feedback::phone, "P1"))));
    });
}

TEST_F(PracticeServerTest, RefusesWhatAGameServerRefuses) {
    const struct {
        const char* Method;
        const char* Path;
        std::map<std::string, std::string> Headers;
        int Status;
        const char* Says;
    } cases[] = {
        {"GET", "player/me", {{"wm-app-id", ""}}, 400,
            R"("missingParameters":[{"details":"is required","in":"header","name":"wm-app-id"}])"},
        {"GET", "player/me", {{"wm-game-session", "other"}}, 401, R"("errorTypes":["INVALID_SESSION"])"},
        {"PATCH", "player/me", {{"api-security-token", "other"}}, 403,
            R"("errorTypes":["INVALID_API_SECURITY_TOKEN"])"},
        {"DELETE", "planet", {}, 404, R"("resourceType":"DELETE planet")"},
        {"PATCH", "player/me", {}, 400, R"("errorTypes":["INPUT_VALIDATION_FAILURE"])"},
        {"GET", "version", {}, 400, R"("name":"GET version")"},
    };
    // Kept aside, because each case replaces the client's headers.
    const auto usual = m_client.Headers;
    for (const auto& each : cases) {
        SCOPED_TRACE(each.Says);
        // The case's own headers go in first, since insert and emplace leave existing keys alone.
        // A case with the token "other" keeps it; the PATCH without headers gets the real one and
        // so reaches the check of its input.
        m_client.Headers = each.Headers;
        m_client.Headers.insert(usual.begin(), usual.end());
        m_client.Headers.emplace("api-security-token", SecurityToken());
        const auto reply = m_client.Send(each.Method, m_game + each.Path);
        EXPECT_EQ(Status(reply), each.Status);
        EXPECT_THAT(Body(reply), HasSubstr(each.Says));
    }
}

TEST_F(PracticeServerTest, FailsTheNextAnswersOnAPath) {
    // The pattern covers player/me but not token, and it is good for two answers.
    m_server.Disturb({.Method = "GET",
        .Path = "player/{}",
        .Times = 2,
        .Status = 429,
        .ErrorTypes = {"TOO_MANY_REQUESTS"},
        .Headers = {{"Retry-After", "7"}}});
    // Names neither method nor path, so it fits the request for token that comes next. It is used
    // up by that: player/me then gets 429 twice and 200 at last.
    m_server.Disturb({.Status = 502, .Headers = {{"Content-Type", "text/html"}}, .Body = "<html>"});

    EXPECT_EQ(Status(m_client.Send("GET", m_game + "token")), 502);
    const auto limited = m_client.Send("GET", m_game + "player/me");
    EXPECT_EQ(Status(limited), 429);
    EXPECT_EQ(Header(limited, "Retry-After"), "7");
    EXPECT_THAT(Body(limited), HasSubstr(R"("errorTypes":["TOO_MANY_REQUESTS"])"));
    EXPECT_EQ(Status(m_client.Send("GET", m_game + "player/me")), 429);
    EXPECT_EQ(Status(m_client.Send("GET", m_game + "player/me")), 200);
}

TEST_F(PracticeServerTest, BreaksTheConnectionAfterTheWriteHasHappened) {
    // Several answers are cut, as Qt sends a request anew, also a write, when the connection closes before the answer
    // has begun.
    const int cut = m_server.Disturb({.Times = 10, .Cut = true});
    EXPECT_EQ(Write("PATCH", "player/me", R"({"name": "Nova"})")->error(), QNetworkReply::RemoteHostClosedError);
    EXPECT_EQ(m_client.Send("GET", m_game + "player/me")->error(), QNetworkReply::RemoteHostClosedError);
    // Ends whatever is left of the ten cuts, so the next answer gets through and shows that the
    // name was changed although no reply arrived.
    m_server.Release(cut);
    EXPECT_THAT(Body(m_client.Send("GET", m_game + "player/me")), HasSubstr(R"("name":"Nova")"));
}

TEST_F(PracticeServerTest, HoldsAnAnswerWhileLaterOnesPass) {
    const int held = m_server.Disturb({.Path = "player/me", .Hold = true});
    const auto first = m_client.Start("GET", m_game + "player/me");
    // The request must have reached the server before the next is sent, or the order checked at
    // the end would be left to chance.
    ASSERT_TRUE(RunLoopDuring([&] { return m_server.WaitForRequests(1); }));

    EXPECT_EQ(Status(m_client.Send("GET", m_game + "version?locale=en-GB")), 200);
    EXPECT_FALSE(first->isFinished());
    m_server.Release(held);
    WaitFor(first);
    EXPECT_EQ(Status(first), 200);
    // Requests are listed as they arrived, though the second was answered first. The query is kept
    // apart from the path.
    EXPECT_THAT(m_server.Requests(),
        ElementsAre(Field(&HttpRequest::Path, "player/me"),
            AllOf(Field(&HttpRequest::Path, "version"), Field(&HttpRequest::Query, "locale=en-GB"))));
}

TEST_F(PracticeServerTest, StopsWithHeldAnswersAndIdleConnections) {
    EXPECT_EQ(Status(m_client.Send("GET", m_game + "token")), 200);
    m_server.Disturb({.Hold = true});
    const auto held = m_client.Start("GET", m_game + "token");
    // The earlier request counts too, so the held one is the second. Its connection stays open
    // while the server stops.
    ASSERT_TRUE(RunLoopDuring([&] { return m_server.WaitForRequests(2); }));
    const auto start = std::chrono::steady_clock::now();
    m_server.Stop();
    // A generous limit: it tells a stop that hangs from one that is merely slow.
    EXPECT_LT(std::chrono::steady_clock::now() - start, std::chrono::minutes(1));
}

TEST_F(PracticeServerTest, IsSteeredByOtherProcesses) {
    const std::string steering = m_server.At().Steering;
    // The offset is in seconds, about 127 years, which takes the date past 2100. Added to today's
    // time it no longer fits into 32 bits.
    EXPECT_EQ(Status(m_client.Send("PUT", steering + "clock", R"({"offset": 4000000000})")), 204);
    const auto late = m_client.Send("GET", m_game + "token");
    EXPECT_THAT(Header(late, "Date"), testing::MatchesRegex("..., .. ... 21.. ..:..:.. GMT"));

    EXPECT_THAT(
        Body(m_client.Send("POST", steering + "disturbances",
            R"({"method": "GET", "path": "token", "status": 409, "errorTypes": ["MISSING_RESOURCES"], "delay": 1,
            "headers": {"Retry-After": "7"}})")),
        R"({"id":1})");
    const auto failed = m_client.Send("GET", m_game + "token");
    EXPECT_EQ(Status(failed), 409);
    EXPECT_EQ(Header(failed, "Retry-After"), "7");
    // This error type brings a list of its own along, which is empty as the disturbance names no
    // resources.
    EXPECT_THAT(Body(failed), HasSubstr(R"("missingResources":[])"));

    // Token has been asked for twice by now, so the two requests demanded are there.
    EXPECT_THAT(Body(m_client.Send("GET", steering + "requests?atLeast=2")), HasSubstr(R"("path":"token")"));
    // Once the sessions are gone, the client's session header no longer counts, and the same
    // request that worked before gets 401.
    EXPECT_EQ(Status(m_client.Send("DELETE", steering + "sessions")), 204);
    EXPECT_EQ(Status(m_client.Send("GET", m_game + "token")), 401);
}

}  // namespace

}  // namespace zorna::practice
