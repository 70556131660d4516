#include "practice/game/alliance/Applicants.h"
#include "practice/game/social/Presence.h"
#include "practice/tests/GameTest.h"

namespace zorna::practice {
namespace {

using namespace std::chrono_literals;

class SocialTest : public GameTest {
protected:
    void PlayAs(const char* session) { m_client.Headers["wm-game-session"] = session; }
};

TEST_F(SocialTest, TwoAccountsTalkAndOneReadsWhatIsNew) {
    const Json sent = Ask("POST", "player/me/conversations/direct/101/messages", R"({"text": "Are you there?"})", 201);
    PlayAs(kFriendsSession);
    const Json conversation = Ask("GET", "player/me/conversations/direct/1");
    EXPECT_EQ(conversation.at("unread"), 1);
    EXPECT_EQ(conversation.at("firstUnreadMessageId"), sent.at("messageId"));
    Ask("PUT", "player/me/conversations/direct/1/readUntil",
        R"({"lastReadMessageId": )" + sent.at("messageId").dump() + "}", 204);
    EXPECT_EQ(Ask("GET", "player/me/conversations/direct/1").at("unread"), 0);
    Ask("POST", "player/me/conversations/direct/1/messages", R"({"text": "Always."})", 201);
    PlayAs(kPracticeSession);
    EXPECT_EQ(Ask("GET", "player/me/conversations/direct/101").at("latestMessage").at("text"), "Always.");
}

TEST_F(SocialTest, ThreeThousandMessagesComeInPages) {
    const std::string messages = "player/me/conversations/direct/101/messages?messageId=";
    const std::string latest = Ask("GET", "player/me/conversations/direct/101").at("latestMessage").at("id").dump();
    const Json around = Ask("GET", messages + latest + "&offset=-50&limit=100").at("results");
    ASSERT_EQ(around.size(), 51);
    EXPECT_EQ(around.back().at("id").dump(), latest);
    int count = 51;
    std::string oldest = around[0].at("id").dump();
    while (true) {
        const Json older = Ask("GET", messages + oldest + "&offset=-500&limit=500").at("results");
        if (older.empty()) {
            break;
        }
        EXPECT_LT(older.back().at("id"), Json::parse(oldest));
        oldest = older[0].at("id").dump();
        count += static_cast<int>(older.size());
    }
    EXPECT_EQ(count, 3000);
}

TEST_F(SocialTest, OthersAnswerAndBecomeBuddies) {
    Ask("POST", "player/me/conversations/direct/103/messages", R"({"text": "A truce?"})", 201);
    Ask("POST", "player/me/conversations/direct/107/messages", R"({"text": "Is it warm there?"})", 201);
    Ask("POST", "player/me/buddyRequests", R"({"receiverId": 200, "text": "Hello"})", 204);
    EXPECT_EQ(Refusal("POST", "player/me/buddyRequests", R"({"receiverId": 200, "text": "Hello"})"),
        "BUDDY_REQUEST_ALREADY_SENT_TO_TARGET");
    const std::string id = Ask("GET", "player/me/buddyRequests?type=received").at(0).at("id").dump();
    Ask("POST", "player/me/buddyRequest/" + id + "/accept", "", 204);
    m_server.Visit([](World& world) { EXPECT_TRUE(world.Social.AreBuddies(1, 108)); });
    m_server.SetClockOffset(1min);
    EXPECT_EQ(Ask("GET", "player/me/conversations/direct/103").at("unread"), 1);
    EXPECT_EQ(Ask("GET", "player/me/conversations/direct/107").at("unread"), 0);
    m_server.Visit([](World& world) {
        EXPECT_LE(AwayFor(world, 103), 1min);
        EXPECT_GT(AwayFor(world, 107), 24h);
    });
}

/// The alliance decides even if its founder is not there, and members hear of it whoever has decided.
TEST_F(SocialTest, AnAllianceTakesWhoApplies) {
    const auto expectNews = [&](std::int64_t joined) {
        m_server.Visit([&](World& world) {
            const Json& news = *world.Mail.Letters.back().Body;
            EXPECT_EQ(news.at("type"), "allianceMemberJoined");
            EXPECT_EQ(news.at("player").at("id"), joined);
        });
    };
    const Json applicant = Ask("GET", "player/me/alliance/applications").at(0);
    Ask("POST", "player/me/alliance/application/" + applicant.at("id").dump() + "/accept", R"({"message": ""})", 204);
    expectNews(applicant.at("player").at("id"));
    PlayAs(kStrangersSession);
    Ask("POST", "alliance/7/applications", R"({"text": "Hello"})", 201);
    m_server.SetClockOffset(1min);
    EXPECT_EQ(Ask("GET", "player/me").at("alliance").at("name"), "Northern Light");
    expectNews(kStranger);
}

TEST_F(SocialTest, WhoAppliesIsFreeAndHasWordsOfHisOwn) {
    m_server.Visit([](World& world) {
        std::set<std::int64_t> before;
        std::set<std::string> said;
        while (const auto applicant = NextApplicant(world.Galaxy, before)) {
            const Neighbour& player = *world.Galaxy.FindPlayer(applicant->PlayerId);
            EXPECT_TRUE(player.AllianceId == 0 && player.Status.empty()) << player.Name;
            EXPECT_TRUE(before.insert(player.Id).second) << player.Name;
            EXPECT_TRUE(said.insert(applicant->Text).second) << applicant->Text;
        }
        EXPECT_GT(said.size(), 20);
    });
}

}  // namespace
}  // namespace zorna::practice
