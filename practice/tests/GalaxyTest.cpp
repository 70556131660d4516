#include "practice/game/Perks.h"
#include "practice/tests/GameTest.h"

namespace zorna::practice {
namespace {

using namespace std::chrono_literals;

using GalaxyTest = GameTest;

const Json* ActionAt(const Json& position, const char* type) {
    for (const Json& action : position.at("actions")) {
        if (action.at("type") == type) {
            return &action;
        }
    }
    return nullptr;
}

TEST_F(GalaxyTest, ASystemHoldsNeighboursOfEveryKind) {
    const Json system = Ask("POST", "galaxy/4/system/221");
    const Json& positions = system.at("positions");
    ASSERT_EQ(positions.size(), 16);
    EXPECT_EQ(positions[1].at("occupier").at("status").at(0), "strong");
    EXPECT_EQ(positions[1].at("spaceObjects").at(1).at("type"), "moon");
    EXPECT_EQ(positions[6].at("occupier").at("id"), 1);
    EXPECT_EQ(positions[4].at("spaceObjects").back().at("type"), "debris");
    EXPECT_FALSE(positions[2].contains("occupier"));
    EXPECT_EQ(ActionAt(positions[2], "Colonize")->at("notPossibleReasons").at(0).at("reason"), "noColonyShip");
    EXPECT_EQ(positions[15].at("type"), "InfiniteSpace");
    m_server.Visit([](World& world) { EXPECT_GT(world.Galaxy.Sites.size(), 1000); });
}

TEST_F(GalaxyTest, APlanetMovesWhenNothingHoldsItBack) {
    m_server.Visit([](World& world) { world.Player.Record["currentSpaceObjectId"] = 7; });
    const std::string to = R"({"targetCoordinates": {"galaxy": 4, "system": 221, "position": )";
    EXPECT_EQ(Refusal("POST", "player/me/spaceObject/current/relocation", to + "9}}"), "POSITION_INHABITED");
    Ask("POST", "player/me/spaceObject/current/relocation", to + "3}}", 201);
    m_server.SetClockOffset(25h);
    const Json planet = Ask("GET", "player/me/spaceObject/current");
    EXPECT_EQ(planet.at("coordinates").get<Place>(), (Place{4, 221, 3}));
    EXPECT_EQ(planet.at("relocation").at("state"), "cooldown");
}

TEST_F(GalaxyTest, APhalanxSeesTheFleetsOfOthersComeNearer) {
    const std::string scan = "galaxy/4/system/221/position/9/spaceObject/planet/phalanx";
    EXPECT_EQ(Refusal("POST", scan, ""), "TECHNOLOGY_REQUIRED");
    m_server.Visit([](World& world) {
        world.Player.Record["currentSpaceObjectId"] = 2;
        world.Planets.Find(2).Stock["deuterium"] = 20000;
        OrderFleets(world, {.Side = "neutral", .PlanetId = 1});
    });
    const Json seen = Ask("POST", scan);
    ASSERT_FALSE(seen.empty());
    EXPECT_GT(seen[0].at("fleets").at(0).at("fleetSpeed"), 0);
    m_server.SetClockOffset(1min);
    // The first of these fleets may have arrived meanwhile, but the last one is far away.
    const auto isLast = [&](const Json& each) { return each.at("timestamp") == seen.back().at("timestamp"); };
    EXPECT_TRUE(std::ranges::any_of(Ask("POST", scan), isLast));
}

TEST_F(GalaxyTest, OneTapSendsMissilesProbesAndSearches) {
    const auto send = [&](const std::string& mode, int position, const std::string& more) {
        return Ask("POST", "player/me/fleets",
            R"({"mode": ")" + mode + R"(", "target": {"coordinates": {"galaxy": 4, "system": 221, "position": )" +
                std::to_string(position) + R"(}, "spaceObjectType": "planet"})" + more + "}",
            201)
            .at("fleets");
    };
    const std::string search =
        R"(, "missionId": 18, "options": {"speed": 100, "holdingtime": 0, "retreatAfterDefenderRetreat": false})";
    std::int64_t launchers = 0;
    m_server.Visit([&](World& world) {
        launchers = world.Galaxy.Sites.at({{4, 221, 2}}).Has.at(401);
        world.Player.Record["alliance"]["classId"] = kWarriors;
    });
    const Json check = Ask("GET", "galaxy/4/system/221/position/2/spaceObject/planet/missileAttack");
    EXPECT_EQ(send("missileAttack", 2, R"(, "missileAmount": 9, "primaryMissileTargetId": 401)").size(), 1);
    EXPECT_EQ(send("spySystem", 0, "").size(), 2);  // Okonkwo's, who is inactive
    EXPECT_EQ(send("discover", 3, search).size(), 1);
    EXPECT_EQ(send("discoverSystem", 0, search).size(), 3);
    m_server.SetClockOffset(std::chrono::seconds(check.at("flightDuration").get<int>() + 1));
    m_server.Visit([&](World& world) { EXPECT_LT(world.Galaxy.Sites.at({{4, 221, 2}}).Has.at(401), launchers); });
}

TEST_F(GalaxyTest, FindsPlayersAlliancesAndPlanets) {
    EXPECT_EQ(Ask("GET", "player?search=march&page=1&limit=20").at(0).at("player").at("name"), "Marchetti");
    const Json self = Ask("GET", "player?search=commander%20vega&page=1&limit=20").at(0);
    EXPECT_TRUE(self.at("player").at("id") == kFirstPlayer && self.at("actions").empty()) << self;
    EXPECT_EQ(Ask("GET", "alliances?search=halo&page=1&limit=20").at("results").at(0).at("tag"), "HALO");
    EXPECT_EQ(Ask("GET", "spaceObject?search=haven&page=1&limit=7").size(), 7);
}

}  // namespace
}  // namespace zorna::practice
