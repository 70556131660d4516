#include <set>

#include "practice/game/fleets/Assaults.h"
#include "practice/tests/GameTest.h"

namespace zorna::practice {
namespace {

using namespace std::chrono_literals;

class MailTest : public GameTest {
protected:
    Json CountsOf(int category) {
        for (const Json& each : Ask("GET", "player/me/messageCategories")) {
            if (each.at("id") == category) {
                return each;
            }
        }
        return {};
    }
    Json Page(const std::string& of, int page = 1, int limit = 10) {
        return Ask("GET",
            "player/me/messageCategories/" + of + "?limit=" + std::to_string(limit) + "&page=" + std::to_string(page));
    }
};

TEST_F(MailTest, KeepsEveryKindAndCountsThemRight) {
    std::set<std::string> types;
    for (const Json& category : Ask("GET", "player/me/messageCategories")) {
        const std::string name = category.at("id").dump() + "/messages";
        const Json page = Page(name, 1, 1000);
        EXPECT_EQ(page.at("total"), category.at("total")) << name;
        int unread = 0;
        for (const Json& message : page.at("results")) {
            types.insert(message.at("body").at("type"));
            unread += message.contains("readTime") ? 0 : 1;
        }
        EXPECT_EQ(category.at("unread"), unread) << name;
    }
    EXPECT_GE(types.size(), 55) << testing::PrintToString(types);
    EXPECT_GT(CountsOf(21).at("total"), 30);
    EXPECT_GT(CountsOf(22).at("total"), 200);
}

TEST_F(MailTest, NoDayIsLikeAnotherAndWhatWasToldOfYesterdayIsTrueToday) {
    m_server.Visit([](World& world) {
        std::map<std::string, Moment> told;
        std::set<Spot> seen;
        const auto& letters = MailOf(world).Letters;
        for (auto letter = letters.rbegin(); letter != letters.rend(); ++letter) {
            Json body = *letter->Body;
            for (const char* time : {"time", "hashCode"}) {
                body.erase(time);
            }
            // Fleets come home with nothing again and again.
            if (const auto [before, isNew] = told.emplace(body.dump(), letter->Time); !isNew) {
                EXPECT_EQ(body.at("type"), "fleetReturn") << body;
                EXPECT_NE(before->second, letter->Time) << body;
            }
            const std::string type = body.at("type");
            if (type == "colonisationReport" && body.at("result") == "Success") {
                EXPECT_TRUE(world.Planets.FindAt({body.at("coordinates")}));
            }
            // Battles of expeditions are fought where nobody lives.
            const bool isReport = type == "espionageReport" || type == "combatReport";
            if (!isReport || body.at("spaceObject").at("coordinates").get<Place>().Position == kDeepSpace ||
                body.contains("attackerSpaceObject") || body.at("spaceObject").at("owner").at("id") == 1) {
                continue;
            }
            const Spot spot{body.at("spaceObject").at("coordinates")};
            if (const auto site = world.Galaxy.Sites.find(spot);
                seen.insert(spot).second && site != world.Galaxy.Sites.end()) {
                Units left;
                for (const Json& unit : body.value("defense", Json::array())) {
                    left[unit.at("technologyId")] = unit.at("amount");
                }
                if (type == "combatReport") {
                    for (const Json& unit : body.at("fleets").back().at("combatTechnologies")) {
                        left[unit.at("technologyId")] = unit.at("remaining");
                    }
                    for (const Json& unit : body.at("result").at("repairedTechnologies")) {
                        left[unit.at("technologyId")] += unit.at("amount").get<std::int64_t>();
                    }
                }
                for (const auto& [unit, amount] : left) {
                    EXPECT_EQ(site->second.Has[unit], amount) << body.at("spaceObject") << unit;
                }
            }
        }
        EXPECT_GT(seen.size(), 100);
    });
}

TEST_F(MailTest, WrecksComeFromABattleThatIsTold) {
    m_server.Visit([](World& world) {
        const Planet& harbour = world.Planets.Find(6);
        const auto battle = std::ranges::find_if(MailOf(world).Letters, [&](const Letter& letter) {
            return letter.Body->at("type") == "combatReport" &&
                   letter.Body->at("spaceObject").at("coordinates").get<Place>().Position != kDeepSpace &&
                   letter.Body->at("fleets").at(0).at("spaceObject").at("name") == harbour.Record.at("name");
        });
        ASSERT_NE(battle, world.Mail.Letters.end());
        const auto lost = [&](const Json& wreck) {
            for (const Json& unit : battle->Body->at("fleets").at(0).at("combatTechnologies")) {
                if (unit.at("technologyId") == wreck.at("technologyId")) {
                    return unit.at("destroyedTotal").get<double>();
                }
            }
            return 0.0;
        };
        const Json wrecks = harbour.WreckField;
        for (const Json& wreck : wrecks.at("technologies")) {
            EXPECT_NEAR(wreck.at("amount"), lost(wreck) * 0.33, 1);
        }
        // Those of the next battle join them.
        Flight flight{.Id = 1,
            .OwnerId = 1,
            .Mission = kAttack,
            .From = harbour.Where(),
            .To = {{2, 108, 7}},
            .Ships = {{204, 100}, {205, 10}}};
        Attack(world, flight);
        EXPECT_EQ(
            UnitsIn(harbour.WreckField.at("technologies")), Units({{204, 38 + 33}, {205, 3}, {206, 12}, {207, 3}}));
    });
}

TEST_F(MailTest, TheHonourThatAReportPromisesArrives) {
    const auto honour = [this] { return Ask("GET", "player/me").at("resources").at(1).at("amount").get<int>(); };
    const int before = honour();
    m_server.Visit([](World& world) { OrderFleets(world, {.Side = "hostile", .PlanetId = 3, .Way = 10s}); });
    m_server.SetClockOffset(11s);
    const Json promised = Page("21/messages").at("results").at(0).at("body").at("result").at("honor").at(1);
    EXPECT_EQ(promised.at("side"), "defender");
    EXPECT_GT(promised.at("points"), 0) << "The attacker is a bandit.";
    EXPECT_EQ(honour(), before + promised.at("points").get<int>());
}

TEST_F(MailTest, ACircularIsByWhoWroteIt) {
    Ask("POST", "player/me/alliance/messages", R"({"text": "Tonight", "to": [{"rankId": 1}, {"rankId": 3}]})", 204);
    EXPECT_EQ(Page("10/messages").at("results").at(0).at("header").at("from").at("name"), "Commander Vega");
}

TEST_F(MailTest, AReportIsReadTrashedAndDeletedAndReachesAFriend) {
    const Json newest = Page("22/messages").at("results").at(0);
    const std::string id = newest.at("id").dump();
    const int total = CountsOf(22).at("total");
    Ask("POST", "player/me/messages/" + id + "/share", R"({"comment": "Look!", "to": [{"type": "player", "id": 101}]})",
        204);
    Ask("PATCH", "player/me/messages/trashed", R"({"flagDeletion": true, "messageIds": [)" + id + "]}", 204);
    EXPECT_EQ(CountsOf(22).at("total"), total - 1);
    const Json trash = Page("22/messages/trashed").at("results");
    EXPECT_TRUE(std::ranges::any_of(trash, [&](const Json& each) { return each.at("id") == newest.at("id"); }));
    Ask("DELETE", "player/me/messages/delete", R"({"messageType": 22, "messageIds": []})", 204);
    EXPECT_EQ(Page("22/messages/trashed").at("total"), 0);

    m_client.Headers["wm-game-session"] = kFriendsSession;
    const Json shared = Page("13/messages").at("results").at(0);
    EXPECT_EQ(shared.at("header").at("sharedBy").at("name"), "Commander Vega");
    EXPECT_EQ(shared.at("body").at("result"), newest.at("body").at("result"));
}

}  // namespace
}  // namespace zorna::practice
