#include <fmt/format.h>

#include <cmath>

#include "practice/game/fleets/Expeditions.h"
#include "practice/game/fleets/Ships.h"
#include "practice/tests/GameTest.h"

namespace zorna::practice {
namespace {

using namespace std::chrono_literals;

class FleetsTest : public GameTest {
protected:
    static std::string Body(const Spot& to, int mission, const std::string& ships, const std::string& cargo = {},
        const std::string& options = R"("holdingtime": 0, "speed": 100)") {
        const Json target{{"coordinates", to.At}, {"spaceObjectType", to.Type}};
        return fmt::format(R"({{"mode": "normal", "target": {}, "missionId": {}, "ships": [{}], "options": {{{}}}{}}})",
            target.dump(), mission, ships, options, cargo.empty() ? "" : R"(, "cargo": [)" + cargo + "]");
    }
    Json Send(const Spot& to, int mission, const std::string& ships, const std::string& cargo = {}) {
        return Ask("POST", "player/me/fleets", Body(to, mission, ships, cargo), 201);
    }
    std::int64_t ShipsOf(std::int64_t player) {
        std::int64_t ships = 0;
        m_server.Visit([&](World& world) { ships = ShipsOwned(world, player); });
        return ships;
    }
    Json Operations() { return Ask("GET", "player/me/fleetOperations"); }
};

TEST_F(FleetsTest, ATransportTakesAndBringsWhatTheCheckSaid) {
    const std::string ships = R"({"technologyId": 202, "amount": 10})";
    const Json check = Ask("POST", "galaxy/4/system/221/position/4/spaceObject/planet/checkTarget",
        R"({"ships": [)" + ships + R"(], "options": {"speedPercentage": 100, "unionId": null}})");
    ASSERT_EQ(check.at("availableMissions").at(0).at("missionId"), kTransport);
    const Json& fastest = check.at("availableMissions").at(0).at("speeds").back();
    const std::chrono::seconds way(fastest.at("flightDuration").get<int>());

    const auto before = Amount(202);
    double metal = 0;
    m_server.Visit([&](World& world) { metal = world.Planets.Find(3).Stock["metal"]; });
    Send({{4, 221, 4}}, kTransport, ships, R"({"resource": "metal", "amount": 20000})");
    EXPECT_EQ(Amount(202), before - 10);
    const Json legs = Operations();
    ASSERT_EQ(legs.size(), 2);
    EXPECT_EQ(
        legs[0].at("operationCompletionTime").get<int>() - legs[0].at("operationStartTime").get<int>(), way.count());

    m_server.SetClockOffset(way + 2s);
    EXPECT_EQ(Operations().at(0).at("operation"), "Return");
    m_server.Visit([&](World& world) { EXPECT_GE(world.Planets.Find(3).Stock["metal"], metal + 20000); });
    m_server.SetClockOffset(2 * way + 4s);
    EXPECT_TRUE(Operations().empty());
    EXPECT_EQ(Amount(202), before);
}

TEST_F(FleetsTest, ARecalledFleetNeedsAsLongAsItHasFlown) {
    m_server.Visit([](World& world) { OrderFleets(world, {.Count = 50, .Way = 1h}); });
    m_server.SetClockOffset(10min);
    const Json legs = Operations();
    EXPECT_EQ(legs.size(), 100);
    const std::string id = legs.at(0).at("fleetId").dump();
    Ask("POST", "player/me/fleet/" + id + "/recall");
    const Json back = Operations().at(0);
    EXPECT_EQ(back.at("fleetId").dump(), id);
    EXPECT_EQ(back.at("operation"), "Return");
    EXPECT_NEAR(back.at("operationCompletionTime").get<double>() - back.at("operationStartTime").get<double>(), 600, 3);
}

TEST_F(FleetsTest, NobodyAttacksWhoIsOnVacation) {
    m_server.Visit([](World& world) {
        OrderFleets(world, {.Side = "hostile", .Way = 5min});
        InviteGuests(world, 7min);
    });
    EXPECT_FALSE(Operations().empty());
    Ask("PATCH", "player/me/settings/vacation", R"({"enabled": true})", 204);
    const auto ships = ShipsOf(kFirstPlayer);
    for (const auto later : {1min, 30min, 60min}) {
        m_server.SetClockOffset(later);
        m_server.Visit([](World& world) {
            for (const Planet& planet : world.Planets.All) {
                EXPECT_FALSE(IsUnderAttack(world, planet.Where()));
            }
        });
    }
    EXPECT_GE(ShipsOf(kFirstPlayer), ships);
}

TEST_F(FleetsTest, RefusesByName) {
    m_server.Visit([](World& world) { world.Planets.Find(1).Has[208] = 1; });
    const std::string cargoShip = R"({"technologyId": 202, "amount": 1})";
    const std::string colonyShip = R"({"technologyId": 208, "amount": 1})";
    const struct {
        Spot To;
        int Mission;
        std::string Ships;
        std::string Cargo;
        const char* Error;
    } cases[] = {
        {{{4, 221, 7}}, kTransport, cargoShip, "", "SAME_SOURCE_AND_TARGET"},
        {{{9, 1, 1}}, kTransport, cargoShip, "", "TARGET_COORDINATES_OUT_OF_RANGE"},
        {{{4, 221, 4}}, kTransport, "", "", "NO_SHIP_SELECTED"},
        {{{4, 221, 4}}, kAttack, cargoShip, "", "OWN_SPACE_OBJECT_MISSION_NOT_ALLOWED"},
        {{{4, 221, 9}}, kDeployment, cargoShip, "", "MISSION_ONLY_ON_OWN_SPACE_OBJECT"},
        {{{4, 221, 9}}, kMoonDestruction, cargoShip, "", "MISSION_RESTRICTED_TARGET_TYPES"},
        {{{4, 221, 12}}, kAttack, cargoShip, "", "TARGET_PLAYER_VACATION_MODE"},
        {{{4, 222, 4}}, kAttack, cargoShip, "", "TARGET_PLAYER_NOOB_PROTECTED"},
        {{{4, 221, 9}}, kEspionage, cargoShip, "", "SHIP_TYPES_REQUIRED"},
        {{{4, 221, 2}}, kHolding, cargoShip, "", "HOLD_NOT_ALLOWED"},
        {{{4, 221, 9}}, kColonization, colonyShip, "", "POSITION_INHABITED"},
        {{{4, 223, 4}}, kColonization, colonyShip, "", "PLANET_MOVE_ALREADY_RESERVED"},
        {{{4, 221, 4}}, kTransport, R"({"technologyId": 202, "amount": 9999})", "", "NOT_ENOUGH_SHIPS"},
        {{{4, 221, 4}}, kTransport, R"({"technologyId": 212, "amount": 1})", "", "SHIP_TYPES_RESTRICTED"},
        {{{4, 221, 4}}, kTransport, cargoShip, R"({"resource": "metal", "amount": 900000000})",
            "INSUFFICIENT_RESOURCES"},
        {{{4, 221, 4}}, kTransport, cargoShip, R"({"resource": "metal", "amount": 900000})",
            "INSUFFICIENT_CARGO_CAPACITY"},
    };
    for (const auto& [to, mission, ships, cargo, error] : cases) {
        EXPECT_EQ(Refusal("POST", "player/me/fleets", Body(to, mission, ships, cargo)), error);
    }
}

TEST_F(FleetsTest, AnAttackIsFoughtLootedAndTold) {
    std::int64_t launchers = 0;
    m_server.Visit([&](World& world) {
        launchers = world.Galaxy.Sites.at({{4, 221, 6}}).Has.at(401);
        world.Galaxy.Debris[{4, 221, 6}]["metal"] = 5000;
    });
    Send({{4, 221, 6}}, kAttack,
        R"({"technologyId": 204, "amount": 1400}, {"technologyId": 206, "amount": 300}, {"technologyId": 203, "amount": 90})");
    m_server.SetClockOffset(5h);
    EXPECT_TRUE(Operations().empty());
    m_server.Visit([&](World& world) {
        EXPECT_LT(world.Galaxy.Sites.at({{4, 221, 6}}).Has.at(401), launchers);
        const auto letter = std::ranges::find(world.Mail.Letters, 21, &Letter::Category);
        ASSERT_NE(letter, world.Mail.Letters.end());
        const Json& report = *letter->Body;
        EXPECT_EQ(report.at("result").at("winner"), "attacker");
        EXPECT_GT(report.at("result").at("loot").at("resources").at(0).at("amount"), 0);
        double debris = 0;
        for (const Json& resource : report.at("result").at("debris").at("resources")) {
            debris += resource.at("remaining").get<double>();
        }
        EXPECT_GT(debris, 5000);
        EXPECT_EQ(debris, std::floor(SumOf(world.Galaxy.Debris.at({4, 221, 6}))));
    });
}

TEST_F(FleetsTest, AsManyRecyclersAsTheGalaxyAsksForTakeAllDebris) {
    const std::int64_t owned = ShipsOf(1);
    const Json field = Ask("POST", "galaxy/4/system/221").at("positions").at(4).at("spaceObjects").back();
    const Json& needed = field.at("requiredShips").at(0);
    ASSERT_EQ(needed.at("technologyId"), 209);
    Send({{4, 221, 5}, "debris"}, kRecycling, needed.dump());
    EXPECT_EQ(ShipsOf(1), owned) << "they are still the player's while they are under way";
    m_server.SetClockOffset(1h);
    m_server.Visit([](World& world) { EXPECT_FALSE(world.Galaxy.Debris.contains({4, 221, 5})); });
}

TEST_F(FleetsTest, OthersNeedAsLongAsTheirWay) {
    m_server.Visit([](World& world) {
        OrderFleets(world, {.Side = "hostile", .PlanetId = 1});
        OrderFleets(world, {.Side = "hostile", .PlanetId = 6});
    });
    const auto wayOf = [](const Json& leg) {
        return leg.at("operationCompletionTime").get<double>() - leg.at("operationStartTime").get<double>();
    };
    const Json attacks = Operations();
    // By the distances: 1,050 within a system, 50,000 over two galaxies.
    EXPECT_NEAR(wayOf(attacks.at(1)) / wayOf(attacks.at(0)), std::sqrt(50000.0 / 1050), 0.2);

    const std::int64_t attacker = 105;
    m_server.Visit([](World& world) { world.Fleets.Flights.clear(); });
    const auto ships = ShipsOf(attacker);
    m_server.Visit([](World& world) { InviteGuests(world, 7min); });
    EXPECT_EQ(ShipsOf(attacker), ships) << "those under way have left her home";
    const Json first = Operations().at(0);
    const std::int64_t now = UnixTimeIn(0s);
    EXPECT_LT(first.at("operationStartTime"), now);
    EXPECT_LT(first.at("operationCompletionTime"), now + 15 * 60);
}

TEST_F(FleetsTest, WhatAnExpeditionLosesStandsInAReportOfTheBattle) {
    m_server.Visit([](World& world) {
        int battles = 0;
        for (std::int64_t id = 1; id <= 31; ++id) {
            Flight flight{.Id = id,
                .OwnerId = 1,
                .Mission = kExpedition,
                .From = {{4, 221, 7}},
                .To = {{4, 221, 16}},
                .Ships = {{204, 90}}};
            const auto before = world.Mail.Letters.size();
            Explore(world, flight);
            const Json& report = *world.Mail.Letters.back().Body;
            const std::string happened = report.at("result").at("type");
            const bool isBattle = happened == "RESULT_PIRATES" || happened == "RESULT_ALIENS";
            battles += isBattle ? 1 : 0;
            EXPECT_EQ(world.Mail.Letters.size() - before, isBattle ? 2 : 1) << happened;
            EXPECT_EQ(report.at("result").contains("technologies"), happened == "RESULT_SHIPWRECKS") << happened;
        }
        EXPECT_EQ(battles, 5);
        EXPECT_TRUE(world.Merchants.Traders.contains(1));
    });
}

TEST_F(FleetsTest, AFriendJoinsAUnionAndArrivesWithIt) {
    Send({{4, 221, 2}}, kAttack, R"({"technologyId": 204, "amount": 100})");
    const std::string fleet = Operations().at(0).at("fleetId").dump();
    Ask("POST", "player/me/fleet/" + fleet + "/union", R"({"name": "Strike", "members": [{"playerId": 101}]})", 201);

    m_client.Headers["wm-game-session"] = kFriendsSession;
    const Json invitation = Ask("GET", "player/me/unionFleets").at(0);
    EXPECT_EQ(invitation.at("owner").at("name"), "Commander Vega");
    Ask("POST", "player/me/fleets",
        Body({{4, 221, 2}}, kUnionAttack, R"({"technologyId": 204, "amount": 20})", "",
            R"("holdingtime": 0, "speed": 100, "unionId": )" + invitation.at("id").dump()),
        201);
    const Json legs = Operations();
    ASSERT_GE(legs.size(), 2);
    EXPECT_EQ(legs[0].at("operationCompletionTime"), legs[1].at("operationCompletionTime"));
    EXPECT_NE(legs[0].at("fleetId"), legs[1].at("fleetId"));
}

}  // namespace
}  // namespace zorna::practice
