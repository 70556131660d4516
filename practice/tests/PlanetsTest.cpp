/*
 * Gives orders to the player's planets, cancels them, has them refused and compares prices, mostly
 * through the answers a client would get. Time moves on either by an offset to the server's clock
 * or by letting the planets live until a later moment, after which levels and stocks are read
 * again. The world starts with work already under way, so tests that need an idle planet clear its
 * queues first, while the test of refusals relies on that work.
 */
#include "practice/game/planets/Economy.h"
#include "practice/tests/GameTest.h"

namespace zorna::practice {
namespace {

using namespace std::chrono_literals;
using testing::DoubleNear;

// Orders go to whichever planet is current, so a test changes the planet by changing the player's
// record, not this path.
constexpr const char* kBuildLists = "player/me/spaceObject/current/buildLists?minimalStructure=true";

class PlanetsTest : public GameTest {
protected:
    // This hides the base's function of the same name, which is why the call has to name GameTest.
    std::string Refusal(const std::string& order) { return GameTest::Refusal("POST", kBuildLists, order); }
    /// How much of a resource the current planet has.
    double Amount(const std::string& resource) {
        const Json planet = Ask("GET", "player/me/spaceObject/current");
        for (const Json& each : planet.at("resources")) {
            if (each.at("resource") == resource) {
                return each.at("amount");
            }
        }
        return 0;
    }
    // Asks planet 1 by its number, whereas Amount follows the current planet.
    std::int64_t Level(int technology) {
        return Ask("GET", "player/me/spaceObject/1/technology/" + std::to_string(technology)).at("level");
    }
};

TEST_F(PlanetsTest, AnOrderTakesItsPriceAndRaisesTheLevelInTime) {
    // With empty queues the order starts at once. The stock stays below the 2000000 at which it is
    // found full in the end.
    m_server.Visit([](World& world) {
        world.Planets.All[0].Queues.clear();
        world.Planets.All[0].Stock["metal"] = 1900000;
    });
    // Read before the order is given, so what was offered can be compared with what is then taken.
    const Json option = Ask("GET", "player/me/spaceObject/1/technology/1").at("upgrade");
    const Json answer =
        Ask("POST", kBuildLists, R"({"type": "building", "action": "upgrade", "technologyId": 1})", 201);
    const Json& after = answer.at("currentSpaceObject");
    const Json& order = after.at("buildLists").at("construction").at(0);
    EXPECT_EQ(order.at("endTime").get<int>() - order.at("startTime").get<int>(), option.at("duration"));
    const double left = 1900000 - option.at("costs").at(0).at("amount").get<double>();
    // The mines go on working between the requests, so the stock may be slightly off the exact
    // remainder.
    EXPECT_THAT(Amount("metal"), DoubleNear(left, 100));

    const std::chrono::seconds duration(option.at("duration").get<int>());
    // Halfway through, the level is still 24; ten seconds after the end it is 25.
    m_server.SetClockOffset(duration / 2);
    EXPECT_EQ(Level(1), 24);
    m_server.SetClockOffset(duration + 10s);
    EXPECT_EQ(Level(1), 25);
    EXPECT_GT(Amount("metal"), left);
    // After a thousand days the store is full and production has stopped exactly at its capacity.
    m_server.SetClockOffset(24h * 1000);
    EXPECT_EQ(Amount("metal"), 2000000);
}

TEST_F(PlanetsTest, CancellingGivesBackTheLastLevelOfATechnology) {
    m_server.Visit([](World& world) { world.Planets.All[0].Queues.clear(); });
    const double before = Amount("crystal");
    // The same order given twice queues levels 22 and 23 of one technology.
    for (int i = 0; i < 2; ++i) {
        Ask("POST", kBuildLists, R"({"type": "building", "action": "upgrade", "technologyId": 2})", 201);
    }
    const auto queue = [&] { return Ask("GET", "player/me/spaceObject/current/buildLists").at("construction"); };
    const auto cancelFirst = [&] {
        // The id is read anew each time, since cancelling changes the queue. dump turns a number
        // into plain digits for the path.
        const std::string id = queue().at(0).at("listId").dump();
        Ask("DELETE", "player/me/spaceObject/current/buildList/construction/" + id + "?minimalStructure=true");
    };
    cancelFirst();
    // Although the first entry was named, level 23 went and 22 is still being built. Dropping 22
    // alone would have left 23 without the level below it.
    EXPECT_EQ(queue().at(0).at("level"), 22);
    EXPECT_EQ(queue().at(0).at("state"), "in-progress");
    // Now the last order goes too, and both prices are back, give or take what the mines have
    // yielded meanwhile.
    cancelFirst();
    EXPECT_THAT(Amount("crystal"), DoubleNear(before, 200));
}

TEST_F(PlanetsTest, RefusesByName) {
    // An upgrade of 1 fails for want of resources; the same order with an offer of 1 for the
    // missing ones fails on the price instead.
    const struct {
        const char* Order;
        const char* Error;
    } cases[] = {
        {R"({"type": "ship", "technologyId": 1})", "TECHNOLOGY_TYPE_MISMATCH"},
        {R"({"type": "building", "action": "upgrade", "technologyId": 41})", "WRONG_SPACE_OBJECT_TYPE"},
        {R"({"type": "lfbuilding", "action": "upgrade", "technologyId": 11101})", "LIFEFORM_REQUIRED"},
        {R"({"type": "building", "action": "upgrade", "technologyId": 33})", "MISSING_PREREQUISITES"},
        {R"({"type": "building", "action": "upgrade", "technologyId": 21})", "BUILDING_IS_BUSY"},
        {R"({"type": "building", "action": "upgrade", "technologyId": 1})", "MISSING_RESOURCES"},
        {R"({"type": "building", "action": "upgrade", "technologyId": 1, "buyMissingResourcesWithDM": 1})",
            "PRICE_CHANGED"},
        {R"({"type": "building", "action": "demolish", "technologyId": 44})", "NOT_DEMOLISHABLE_MISSILE_SILO_OCCUPIED"},
        {R"({"type": "building", "action": "demolish", "technologyId": 1})",
            "TECHNOLOGY_BUILD_LIST_ACTION_IN_PROGRESS"},
    };
    for (const auto& [order, error] : cases) {
        EXPECT_EQ(Refusal(order), error) << order;
    }
    // The build list path means the current planet, so this sends the last order to planet 2.
    m_server.Visit([](World& world) { world.Player.Record["currentSpaceObjectId"] = 2; });
    EXPECT_EQ(Refusal(R"({"type": "building", "action": "upgrade", "technologyId": 14})"), "NOT_ENOUGH_FIELDS");
}

TEST_F(PlanetsTest, ResourcesCostTheSameWhereverTheyAreBought) {
    // With the clock running, the mines would fill part of the room before the offers are read.
    m_server.StopClock();
    const auto leaveRoom = [&](double room) {
        m_server.Visit([&](World& world) {
            Planet& planet = world.Planets.All[0];
            planet.Queues.clear();
            for (auto& [resource, amount] : planet.Stock) {
                // Each resource is filled up to its own capacity less the room: with 2000000 and
                // 900 that is 1999100.
                amount = FlowsOf(world, planet).at(resource).Capacity - room;
            }
        });
    };
    const auto offers = [&] { return Ask("GET", "player/me/shop/resource/packages").at(3).at("resources"); };
    // However little fits in, only crystal costs less than usual.
    for (const double room : {900.0, 3300.0, 98765.0}) {
        leaveRoom(room);
        for (const Json& offer : offers()) {
            const Json& price = offer.at("price");
            EXPECT_EQ(offer.at("amount"), offer.at("actualPurchasableAmount")) << "both prices are for as much";
            // Both sides are truth values: for crystal the price must be below the original, for
            // the others it must not.
            EXPECT_EQ(price.at("amount") < price.at("originalAmount"), offer.at("resource") == "crystal") << offer;
        }
    }
    // With nothing in stock the probe has to be bought in full, so its cost can be worked out from
    // the price of one unit of crystal.
    m_server.Visit([](World& world) { world.Planets.All[0].Stock = {}; });
    constexpr double kPriceOfAProbe = 1100;
    const Json crystal = offers().at(1);
    const double each = crystal.at("price").at("amount").get<double>() / crystal.at("amount").get<double>();
    EXPECT_EQ(Ask("GET", "player/me/spaceObject/1/technology/210").at("build").at("darkMatterCost"),
        std::llround(kPriceOfAProbe * each));
}

TEST_F(PlanetsTest, AMinuteIsAnHourWhenToldSo) {
    m_server.Visit([](World& world) {
        PlanetState& planets = world.Planets;
        const auto fighters = planets.All[0].Level(204);
        // At speed 60, twenty seconds count as twenty minutes and three minutes as three hours.
        // The change of speed alone must not finish a single fighter.
        planets.SetSpeed(60);
        EXPECT_EQ(planets.All[0].Level(204), fighters);
        planets.LiveUntil(world, planets.Now + 20s);
        EXPECT_EQ(planets.All[0].Level(1), 25);
        EXPECT_GT(planets.All[0].Level(204), fighters);
        planets.LiveUntil(world, planets.Now + 3min);
        EXPECT_EQ(planets.Researches[122], 10);
    });
}

TEST_F(PlanetsTest, LaboratoriesWorkAsOneAndGroundIsMadeReady) {
    const auto study = [this] { return Ask("GET", "player/me/spaceObject/1/technology/113"); };
    const Json together = study();
    EXPECT_EQ(together.at("researchNetwork").at("researchLaboratoryLevelSum"), 12 + 9 + 5);
    // Without the network only the planet's own laboratory counts, 12 in place of 26, so the same
    // research takes longer.
    m_server.Visit([](World& world) { world.Planets.Researches.erase(kResearchNetwork); });
    const Json alone = study();
    EXPECT_EQ(alone.at("researchNetwork").at("researchLaboratoryLevelSum"), 12);
    EXPECT_LT(together.at("upgrade").at("duration"), alone.at("upgrade").at("duration"));

    const auto fields = [this] {
        return Ask("GET", "player/me/spaceObject/current").at("fields").at("total").get<int>();
    };
    const int before = fields();
    // The second level brings ten fields in all, compared with the total read just before.
    m_server.Visit([](World& world) { world.Planets.Find(1).Has[kTerraformer] = 2; });
    EXPECT_EQ(fields(), before + 10);
}

}  // namespace
}  // namespace zorna::practice
