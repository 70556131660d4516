#include <fmt/format.h>

#include "practice/tests/GameTest.h"

namespace zorna::practice {
namespace {

using namespace std::chrono_literals;

class EventsTest : public GameTest {
protected:
    std::int64_t Tritium() { return Ask("GET", "player/me/rewards/recurring").at("currentTritium"); }
    void Claim(const char* tier, const char* reward) {
        Ask("POST", fmt::format("player/me/rewards/recurring/tier/{}/reward/{}/claim", tier, reward), "", 204);
    }
};

TEST_F(EventsTest, TheTasksOfADayBringWhatTheyPromiseAndSoManyDaysTheLastTier) {
    m_server.Visit([](World& world) {
        world.Planets.Find(1).Queues.clear();
        world.Planets.Find(2).Stock["deuterium"] = 20000;
    });
    const std::int64_t before = Tritium();
    const std::string target = R"("target": {"coordinates": {"galaxy": 4, "system": 221, "position": 4},
        "spaceObjectType": "planet"}, )";
    // These only look like tasks.
    Ask("POST", "player/me/messages/read", R"({"messageIds": []})", 201);
    Ask("PATCH", "player/me/fleets/tacticalRetreat", R"({"state": 3})", 204);
    Ask("POST", "player/me/spaceObject/current/buildLists", R"({"type": "ship", "amount": 1, "technologyId": 202})",
        201);
    EXPECT_EQ(Tritium(), before);

    for (int time = 0; time < 2; ++time) {
        Ask("POST", "player/me/conversations/direct/101/messages", R"({"text": "Are you there?"})", 201);
        Ask("POST", "player/me/spaceObject/current/buildLists?minimalStructure=true",
            R"({"type": "building", "action": "upgrade", "technologyId": 2})", 201);
        Ask("POST", "player/me/fleets",
            R"({"mode": "normal", "missionId": 3, )" + target +
                R"("ships": [{"technologyId": 202, "amount": 1}], "options": {"speed": 100}, "cargo": []})",
            201);
        Ask("POST", "player/me/rewards/recurring/mock/auctioneer/bid", "", 204);
    }
    m_server.Visit([](World& world) { world.Player.Record["currentSpaceObjectId"] = 2; });
    Ask("POST", "galaxy/4/system/221/position/9/spaceObject/planet/phalanx");
    const Json event = Ask("GET", "events/recurringRewards");
    const std::int64_t limit = event.at("dailyTritiumLimit");
    constexpr std::int64_t kForComing = 20;
    EXPECT_EQ(Tritium(), before - kForComing + limit);
    // Also who begins only today can reach the last one.
    const std::int64_t days = 1 + event.at("totalDays").get<int>() - event.at("currentDay").get<int>();
    EXPECT_GE(days * limit, event.at("tiers").back().at("tritiumAmount"));
    m_server.SetClockOffset(24h);
    EXPECT_EQ(Tritium(), before + limit);
}

TEST_F(EventsTest, RewardsAreNotLostAndTheirExtrasComeWithAllOfficers) {
    const auto drills = [this] {
        std::int64_t held = 0;
        m_server.Visit([&](World& world) { held = world.Shop.Inventory.at("metal-30"); });
        return held;
    };
    const std::int64_t before = drills();
    // The tier's metal, and two levels of a mine that is being upgraded.
    Claim("1", "1");
    const std::int64_t mine = Amount(1);
    Claim("2", "7");
    m_server.SetClockOffset(1h);
    Ask("GET", "player/me");
    EXPECT_EQ(Amount(1), mine + 3);
    EXPECT_EQ(drills(), before);
    for (int time = 0; time < 2; ++time) {
        Ask("POST", "player/me/shop/officer/12/buy", R"({"duration": 604800})");
        EXPECT_EQ(drills(), before + 2);
    }
}

}  // namespace
}  // namespace zorna::practice
