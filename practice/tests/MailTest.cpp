#include <set>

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

TEST_F(MailTest, AReportIsReadTrashedAndDeletedAndReachesAFriend) {
    const Json newest = Page("22/messages").at("results").at(0);
    const std::string id = newest.at("id").dump();
    const int total = CountsOf(22).at("total");
    Ask("POST", "player/me/messages/" + id + "/share", R"({"comment": "Look!", "to": [{"type": "player", "id": 101}]})",
        204);
    Ask("PATCH", "player/me/messages/trashed", R"({"flagDeletion": true, "messageIds": [)" + id + "]}", 204);
    EXPECT_EQ(CountsOf(22).at("total"), total - 1);
    EXPECT_EQ(Page("22/messages/trashed").at("results").at(0).at("id").dump(), id);
    Ask("DELETE", "player/me/messages/delete", R"({"messageType": 22, "messageIds": []})", 204);
    EXPECT_EQ(Page("22/messages/trashed").at("total"), 0);

    m_client.Headers["wm-game-session"] = kFriendsSession;
    const Json shared = Page("13/messages").at("results").at(0);
    EXPECT_EQ(shared.at("header").at("sharedBy").at("name"), "Commander Vega");
    EXPECT_EQ(shared.at("body").at("result"), newest.at("body").at("result"));
}

}  // namespace
}  // namespace zorna::practice
