#include "practice/tests/GameTest.h"

namespace zorna::practice {
namespace {

using namespace std::chrono_literals;

TEST_F(GameTest, WhatThePlayerDoesCountsForHisFeats) {
    const auto tier = [this](const char* id) {
        const Json told = Ask("GET", "player/me/achievements?type=rewardTitle");
        for (const Json& each : told.at("titles")) {
            if (each.at("id") == id) {
                return each;
            }
        }
        return Json();
    };
    m_server.Visit([](World& world) {
        world.Achievements.Flights[kTransport] = 2499;
        OrderFleets(world, {.Way = 60s});
    });
    EXPECT_FALSE(tier("6-2").contains("unlockedTime"));
    const char* title = R"({"playerTitle": "6-2"})";
    EXPECT_EQ(Refusal("POST", "player/me/userprofile/title", title), "PLAYER_TITLE_SAVE");
    m_server.SetClockOffset(90s);
    EXPECT_TRUE(tier("6-2").contains("unlockedTime"));
    Ask("POST", "player/me/userprofile/title", title, 204);
    EXPECT_GE(Ask("GET", "player/me/progress").size(), 190);
}

}  // namespace
}  // namespace zorna::practice
