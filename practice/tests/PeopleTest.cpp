#include <algorithm>

#include "practice/game/Newcomers.h"
#include "practice/game/Standings.h"
#include "practice/game/galaxy/Faces.h"
#include "practice/game/galaxy/Ground.h"
#include "practice/game/social/Presence.h"
#include "practice/tests/GameTest.h"

namespace zorna::practice {
namespace {

/// Where an answer says something of a player: what it is about, and the way to it in his entry.
struct Source {
    std::string Path;
    const char* Entry;  ///< the way to the player's id
    std::vector<std::pair<const char*, const char*>> Facts;
};

const std::vector<Source>& Sources() {
    static const std::vector<Source> all{
        {"highscore/player/total?limit=1&searchPlayerId={id}", "/player/id",
            {{"name", "/player/name"}, {"rank", "/position"}, {"points", "/points"}, {"honour", "/player/honorScore"},
                {"alliance", "/player/alliance"}, {"before", "/previousPosition"}}},
        {"highscore/player/economy?limit=1&searchPlayerId={id}", "/player/id",
            {{"economy", "/points"}, {"rank in economy", "/position"}}},
        {"highscore/player/honor?limit=1&searchPlayerId={id}", "/player/id", {{"honour", "/points"}}},
        {"highscore/player/achievementLocal?limit=1&searchPlayerId={id}", "/player/id", {{"trophies", "/points"}}},
        {"player/me/userprofile?profileId={profile}&type=local", "/playerId",
            {{"name", "/playerName"}, {"rank", "/playerRank"}, {"alliance", "/alliance"}, {"class", "/playerClassId"},
                {"economy", "/economyHighscoreDisplay/points"}, {"rank in economy", "/economyHighscoreDisplay/rank"},
                {"trophies", "/achievementPointsDisplay/points"}, {"ships", "/shipsOwnedDisplay/amount"}}},
        {"player?search={name}&page=1&limit=100", "/player/id",
            {{"name", "/player/name"}, {"rank", "/player/highscore/position"}, {"points", "/player/highscore/score"},
                {"class", "/player/classId"}, {"status", "/player/status"}, {"home", "/spaceObject/id"}}},
        {"player/me/buddies", "/id",
            {{"name", "/name"}, {"rank", "/highscorePosition"}, {"online", "/activity/Status"},
                {"away", "/activity/duration/value"}, {"home", "/homeSpaceObject/id"}}},
        {"player/me/alliance/members", "/player/id",
            {{"name", "/player/name"}, {"rank", "/highscore/position"}, {"points", "/highscore/points"},
                {"online", "/activity/status"}, {"away", "/activity/idleTime/value"}, {"home", "/spaceObject/id"}}},
    };
    return all;
}

class PeopleTest : public GameTest {
protected:
    /// Notes what is said of the player.
    void Hear(const std::string& fact, const std::string& source, const Json& told) {
        std::string words = told.dump();
        std::ranges::transform(words, words.begin(), [](unsigned char letter) { return std::tolower(letter); });
        m_told[fact][words].push_back(source);
    }
    void Hear(const Source& source, std::int64_t id, const std::string& path) {
        Json answer = Ask("GET", path);
        if (answer.contains("profileSections")) {
            answer["playerId"] = id;
            for (const Json& section : answer.at("profileSections")) {
                answer[section.at("type").get<std::string>()] = section.at("content");
            }
            answer = Json::array({answer});
        }
        for (const Json& entry : answer.contains("results") ? answer.at("results") : answer) {
            for (const auto& [fact, way] : source.Facts) {
                if (const Json::json_pointer to(way);
                    entry.at(Json::json_pointer(source.Entry)) == id && entry.contains(to)) {
                    Hear(fact, source.Path, entry.at(to));
                }
            }
        }
    }
    /// What a player reads of himself.
    void HearHimself(const char* session) {
        const auto guest = std::exchange(m_client.Headers["wm-game-session"], session);
        const Json self = Ask("GET", "player/me");
        std::int64_t ships = 0;
        for (const Json& planet : self.at("spaceObjects")) {
            const std::string id = planet.at("id").dump();
            for (const Json& ship : Ask("GET", "player/me/spaceObject/" + id + "/technologies/minimal?type=ship")) {
                const bool canFly = ship.at("id") != 212 && ship.at("id") != kCrawler;
                ships += canFly ? ship.at("amount").get<std::int64_t>() : 0;
            }
        }
        Hear("ships", "his planets", ships);
        for (const auto& [fact, way] : {std::pair("name", "/name"), {"rank", "/highscore/position"},
                 {"points", "/highscore/score"}, {"alliance", "/alliance"}, {"class", "/classId"},
                 {"status", "/status"}, {"honour", "/resources/1/amount"}, {"home", "/homeSpaceObjectId"}}) {
            Hear(fact, "player/me", self.at(Json::json_pointer(way)));
        }
        m_client.Headers["wm-game-session"] = guest;
    }

    std::map<std::string, std::map<std::string, std::vector<std::string>>> m_told;
};

TEST_F(PeopleTest, AllAnswersTellTheSameOfEverybody) {
    m_server.StopClock();
    std::int64_t newcomer = 0;
    m_server.Visit([&](World& world) {
        newcomer = SettleNewcomer(world, "Ensign Halloran");
        world.Session.Open["newcomers-session"] = newcomer;
        world.Fleets.Flights.clear();
        PlanetState& planets = world.Others.at(newcomer).Planets;
        planets.Researches[kCombustionDrive] = 9;
        Planet& home = planets.All.front();
        home.Has[kShipyard] = 9;
        home.Stock = {{"metal", 90000}, {"crystal", 90000}};
    });
    // They stay the same when something changes: one gets another name, one his first ships.
    Ask("PATCH", "player/me", R"({"name": "Nova"})", 204);
    m_client.Headers["wm-game-session"] = "newcomers-session";
    Ask("POST", "player/me/spaceObject/current/buildLists", R"({"type": "ship", "amount": 10, "technologyId": 202})",
        201);
    m_client.Headers["wm-game-session"] = kPracticeSession;
    m_server.SetClockOffset(std::chrono::hours(1));
    const struct {
        const char* Who;
        std::int64_t Id;
        const char* Session;
    } people[] = {{"the player", kFirstPlayer, kPracticeSession}, {"a buddy with an account", kFriend, kFriendsSession},
        {"a buddy without one", 102, nullptr}, {"a stranger", kStranger, kStrangersSession},
        {"an inactive stranger", 104, nullptr}, {"a newcomer", newcomer, "newcomers-session"}};
    for (const auto& [who, player, session] : people) {
        m_told.clear();
        if (session) {
            HearHimself(session);
        }
        std::map<std::string, std::string> blanks{{"{id}", std::to_string(player)}};
        m_server.Visit([&, id = player](World& world) {
            blanks["{name}"] = QUrl::toPercentEncoding(QString::fromStdString(NameOf(world, id))).toStdString();
            blanks["{profile}"] = PlatformIdOf(world, id);
        });
        for (const Source& source : Sources()) {
            std::string path = source.Path;
            for (const auto& [blank, value] : blanks) {
                if (const auto place = path.find(blank); place != std::string::npos) {
                    path.replace(place, blank.size(), value);
                }
            }
            Hear(source, player, path);
        }
        EXPECT_GE(m_told.size(), 11) << who;
        for (const auto& [fact, told] : m_told) {
            EXPECT_EQ(told.size(), 1) << "the " << fact << " of " << who << ": " << testing::PrintToString(told);
        }
    }
}

TEST_F(PeopleTest, SomeHaveRisenAndOthersHaveFallen) {
    m_server.Visit([](World& world) {
        SettleNewcomer(world, "Ensign Halloran");
        std::vector<std::int64_t> before;
        int risen = 0;
        for (const Standing& each : PlayersBy(world, "total")) {
            before.push_back(each.RankBefore);
            risen += each.RankBefore > each.Rank ? 1 : 0;
        }
        std::ranges::sort(before);
        for (std::size_t rank = 0; rank < before.size(); ++rank) {
            ASSERT_EQ(before[rank], rank) << "and only the newcomer had none";
        }
        EXPECT_GT(risen, 200);
    });
}

TEST_F(PeopleTest, YesterdayStaysAsItWas) {
    m_server.Visit([](World& world) {
        const auto before = [&] { return StandingIn(AlliancesBy(world, "total"), 7); };
        const Standing yesterday = before();
        const std::int64_t strongest = 105;
        MoveTo(world, strongest, 7);
        world.Galaxy.Players.back().Built["total"] += 1e9;
        EXPECT_LT(before().Rank, yesterday.Rank);
        EXPECT_EQ(before().RankBefore, yesterday.RankBefore);
        EXPECT_EQ(before().PointsBefore, yesterday.PointsBefore);
    });
}

TEST_F(PeopleTest, PointsFollowWhatIsBuiltLostAndRepaired) {
    const auto sums = [this] {
        Ask("GET", "player/me");
        std::map<std::string, std::int64_t> points;
        m_server.Visit([&](World& world) {
            for (const char* category : {"total", "economy", "research", "military"}) {
                points[category] = PointsOf(world, kFirstPlayer, category);
            }
        });
        return points;
    };
    const auto before = sums();
    m_server.Visit([](World& world) {
        OrderFleets(world, {.Side = "hostile", .Way = std::chrono::minutes(5)});
        world.Player.Record["currentSpaceObjectId"] = 6;
    });
    Ask("POST", "player/me/spaceObject/current/wreckfield/repair", "", 201);
    m_server.Visit([](World& world) { world.Player.Record["currentSpaceObjectId"] = 1; });
    m_server.SetClockOffset(std::chrono::days(3) + std::chrono::hours(1));
    Ask("POST", "player/me/spaceObject/current/buildLists?minimalStructure=true",
        R"({"type": "building", "action": "demolish", "technologyId": 4})", 201);
    m_server.SetClockOffset(std::chrono::days(6));
    const auto built = sums();
    EXPECT_GT(built.at("military"), before.at("military") + 1000) << "forty cruisers and more have been finished";
    m_server.Visit([](World& world) { CountPossessions(world); });
    for (const auto& [category, points] : sums()) {
        EXPECT_NEAR(static_cast<double>(built.at(category)), static_cast<double>(points), 2) << category;
    }
}

TEST_F(PeopleTest, WhoIsOnlineIsActiveOnOneOfHisPlanets) {
    // A new minute has just begun, so that none ends before everybody is asked.
    m_server.SetClockOffset(std::chrono::seconds(60 - UnixTime(DeviceTime()) % 60));
    std::map<std::int64_t, std::int64_t> latest;
    for (const char* system : {"221", "222", "223"}) {
        const Json seen = Ask("POST", std::string("galaxy/4/system/") + system);
        for (const Json& position : seen.at("positions")) {
            for (const Json& object : position.at("spaceObjects")) {
                if (object.contains("activity")) {
                    const Json& activity = object.at("activity");
                    const bool isLongAgo = activity.at("displayType") == "None";
                    const std::int64_t idle = isLongAgo ? 60 : activity.at("idleTime").get<std::int64_t>();
                    auto& known = latest.try_emplace(position.at("occupier").at("id"), idle).first->second;
                    known = std::min(known, idle);
                }
            }
        }
    }
    EXPECT_GT(latest.size(), 15);
    m_server.Visit([&](World& world) {
        for (const auto& [player, idle] : latest) {
            EXPECT_EQ(idle, std::min<std::int64_t>(AwayFor(world, player).count(), 60)) << player;
        }
    });
}

}  // namespace
}  // namespace zorna::practice
