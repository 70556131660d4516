#include "practice/tests/GameTest.h"

namespace zorna::practice {
namespace {

using namespace std::chrono_literals;

/// An old hand of the first universe, who has an account in a younger one, too.
struct UniversesTest : GameTest {
    UniversesTest() {
        const auto session = m_client.Send("POST", m_server.At().Lobby + "sessions",
            R"({"provider": "credentials", "email": "nova@example.org", "password": "Starlight42"})");
        m_client.Headers["wm-session"] = Header(session, "wm-session");
    }
    Json Accounts() {
        return Json::parse(Body(m_client.Send("GET", m_server.At().Lobby + "user/me/accounts?gameId=practice")));
    }
    /// Opens the game of an account, as the lobby does.
    void Play(const Json& account) {
        const std::string path = "account/" + account.at("id").get<std::string>() + "/sessions";
        m_client.Headers["wm-game-session"] =
            Json::parse(Body(m_client.Send("POST", m_server.At().Lobby + path, "{}"))).at("token");
        m_game = m_server.At().GameServers + "server/" + account.at("accountGroup").get<std::string>() + "/";
    }
    Json Do(const std::string& method, const std::string& path, const std::string& body = {}) {
        m_client.Headers["api-security-token"] =
            Json::parse(Body(m_client.Send("GET", m_game + "token"))).value("token", "");
        const auto reply = m_client.Send(method, m_game + path, body);
        EXPECT_LT(Status(reply), 300) << path;
        return Json::parse(Body(reply), nullptr, false);
    }
    void Rename(const std::string& name) { Do("PATCH", "player/me", Json{{"name", name}}.dump()); }

    std::string m_game;
};

TEST_F(UniversesTest, TheLobbyTellsOfEachAccountWhatTheGameTells) {
    for (const Json& before : Accounts()) {
        Play(before);
        Rename("Ravenna of " + before.at("accountGroup").get<std::string>());
    }
    for (const Json& account : Accounts()) {
        Play(account);
        const Json player = Do("GET", "player/me");
        EXPECT_EQ(account.at("name"), player.at("name"));
        EXPECT_EQ(account.at("name"), "Ravenna of " + account.at("accountGroup").get<std::string>());
        EXPECT_EQ(account.at("details").at(0).at("value"), player.at("highscore").at("position").dump());
    }
}

TEST_F(UniversesTest, TrophiesCountInAllOfThem) {
    const auto trophies = [&](const std::string& category) {
        const std::string self = Do("GET", "player/me").at("id").dump();
        const Json page = Do("GET", "highscore/player/" + category + "?limit=1&searchPlayerId=" + self);
        return page.at("results").at(0).at("points").get<int>();
    };
    int sum = 0;
    std::set<int> totals;
    for (const Json& account : Accounts()) {
        Play(account);
        sum += trophies("achievementLocal");
        totals.insert(trophies("achievement"));
    }
    EXPECT_GT(sum, 0);
    EXPECT_EQ(totals, std::set{sum});
}

TEST_F(UniversesTest, NewcomersHearOfWhatTheyHaveBuilt) {
    const Json account = Accounts().at(1);
    Play(account);
    Do("POST", "player/me/spaceObject/current/buildLists?minimalStructure=true",
        R"({"type": "building", "action": "upgrade", "technologyId": 1})");
    m_server.SetClockOffset(1h);
    m_server.Visit([&](World& world) {
        const Seat& newcomer = world.Universes.At(account.at("accountGroup")).Others.begin()->second;
        ASSERT_FALSE(newcomer.Mail.Letters.empty());
        EXPECT_EQ(newcomer.Mail.Letters.back().Body->at("technologyId"), 1);
    });
}

TEST_F(UniversesTest, InAYoungerOneAnOldHandIsANewcomerAmongStrangers) {
    const Json accounts = Accounts();
    Play(accounts.at(0));
    const Json old = Do("GET", "player/me");
    const Json oldSystem = Do("POST", "galaxy/4/system/222");
    Play(accounts.at(1));
    const Json young = Do("GET", "player/me");
    EXPECT_EQ(young.at("name"), old.at("name"));
    EXPECT_EQ(young.at("spaceObjects").size(), 1);
    EXPECT_TRUE(young.at("alliance").is_null());
    EXPECT_NE(Do("POST", "galaxy/4/system/222"), oldSystem);

    Rename("Somebody else");
    m_server.Visit([](World& world) {
        EXPECT_EQ(world.Player.Name(), "Commander Vega");
        EXPECT_EQ(world.Others.size(), 0U);
    });
}

}  // namespace
}  // namespace zorna::practice
