#include "social/controllers/BuddiesController.h"
#include "social/controllers/IgnoredPlayersController.h"
#include "social/models/BuddiesModel.h"
#include "social/tests/SocialTest.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using testing::Contains;
using testing::ElementsAre;
using testing::Field;
using testing::IsEmpty;
using testing::Not;
using testing::UnorderedElementsAre;

constexpr std::int64_t kLinnea = 108;
constexpr std::int64_t kRavenna = 106;
constexpr std::int64_t kTeodora = 105;

class BuddiesTest : public SocialTest {
protected:
    std::vector<std::string> Names() const {
        std::vector<std::string> names;
        std::ranges::transform(Model.Buddies().Value(), std::back_inserter(names), &Buddy::Name);
        return names;
    }

    BuddiesModel Model;
    BuddiesController Buddies{Tokens, Api, Model};
};

TEST_F(BuddiesTest, WhoIsAcceptedIsABuddyAtOnce) {
    EXPECT_EQ(ErrorOf(Buddies.UpdateBuddyRequests(BuddyRequestType::All)), "");
    ASSERT_EQ(Model.BuddyRequestsReceived()->size(), 1);
    ASSERT_EQ(Model.BuddyRequestsSent()->size(), 1);
    const BuddyRequest request = Model.BuddyRequestsReceived()->front();
    EXPECT_EQ(request.Player.Id, kLinnea);
    using enum BuddyRequestAction;
    EXPECT_THAT(request.Actions, ElementsAre(Accept, Decline, Report));
    EXPECT_EQ(ErrorOf(Buddies.ReportRequest(request.Id)), "");
    EXPECT_EQ(ErrorOf(Buddies.AcceptRequest(request.Id)), "");
    EXPECT_THAT(Model.BuddyRequestsReceived().Value(), IsEmpty());
    EXPECT_THAT(Names(), Contains("Linnea"));
    EXPECT_EQ(
        ErrorOf(Buddies.DeclineRequest(request.Id)), "Buddy.Request.Received.ResourceNotFoundError.ResourceNotOwned");
    EXPECT_EQ(ErrorOf(Buddies.RemoveBuddy(kLinnea)), "");
    EXPECT_THAT(Names(), Not(Contains("Linnea")));
}

TEST_F(BuddiesTest, WhoHasSaidYesMeanwhileIsABuddy) {
    EXPECT_EQ(ErrorOf(Buddies.UpdateBuddies()), "");
    EXPECT_EQ(ErrorOf(Buddies.UpdateBuddyRequests(BuddyRequestType::Sent)), "");
    Server.Visit([](practice::World& world) {
        world.Social.Requests.clear();
        world.Social.Buddies.insert(practice::Between(1, kRavenna));
    });
    const auto changed = Model.Buddies().Filter([](const auto& buddies) { return buddies.size() == 5; }).Take(1);
    Buddies.UpdateBuddyRequests(BuddyRequestType::Sent);
    Collect(changed);
    EXPECT_TRUE(Model.IsBuddy(kRavenna));
}

TEST_F(BuddiesTest, WhoWasAcceptedWithoutAnAnswerIsABuddy) {
    EXPECT_EQ(ErrorOf(Buddies.UpdateBuddyRequests(BuddyRequestType::Received)), "");
    Server.Disturb({.Method = "POST", .Cut = true});
    EXPECT_EQ(ErrorOf(Buddies.AcceptRequest(Model.BuddyRequestsReceived()->front().Id)), "");
    EXPECT_TRUE(Model.IsBuddy(kLinnea));
}

TEST_F(BuddiesTest, FreshBuddiesAreNotAskedForAgain) {
    const auto asks = [this] {
        Sent();
        Result(Buddies.UpdateBuddies());
        return Sent().size();
    };
    EXPECT_EQ(asks(), 1);
    EXPECT_EQ(asks(), 0);
    Time.Advance(1min);
    Server.Disturb({.Status = 500});
    EXPECT_EQ(asks(), 1);
    EXPECT_THAT(Names(), Contains("Pauline"));
    EXPECT_EQ(asks(), 1);
    EXPECT_EQ(asks(), 0);
}

TEST_F(BuddiesTest, RefusalsHaveTheirReasons) {
    const struct {
        int status;
        std::vector<std::string> names;
        const char* text;
    } cases[] = {
        {403, {"SERVICE_ERROR"}, "Error.ServiceError"},
        {409, {"SERVICE_ERROR", "BUDDY_LIST_FULL"}, "Buddy.Request.Received.GamePlayError.BuddyListFull"},
        {409, {"buddy_list_full"}, "LOCA_UNKNOWN_ERROR"},
        {423, {"LOCKED"}, "Error.BuildList.Locked"},
        {404, {"RESOURCE_NOT_FOUND"}, "Buddy.Request.Received.ResourceNotFoundError.ResourceNotOwned"},
    };
    for (const auto& [status, names, text] : cases) {
        Server.Disturb({.Method = "POST", .Status = status, .ErrorTypes = names});
        EXPECT_EQ(ErrorOf(Buddies.SendBuddyRequest(kTeodora, "Hello")), text);
    }
    EXPECT_EQ(ErrorOf(Buddies.SendBuddyRequest(1, "Hello")), "ForbiddenError.BuddyRequestToSelf");
}

TEST_F(BuddiesTest, WhoIsIgnoredIsInTheListAtOnce) {
    IgnoredPlayersController ignored(Tokens, Api, Player);
    const auto ids = [this] {
        std::vector<std::int64_t> ids;
        for (const IgnoredPlayer& each : Player.IgnoredPlayers().Value()) {
            ids.push_back(each.Player.Id);
        }
        return ids;
    };
    EXPECT_EQ(ErrorOf(ignored.IgnorePlayer(kRavenna)), "");
    EXPECT_THAT(ids(), UnorderedElementsAre(kTeodora, kRavenna));
    EXPECT_EQ(ErrorOf(ignored.IgnorePlayer(kRavenna)), "Generic.Error.TargetIgnored");
    Sent();
    EXPECT_EQ(ErrorOf(ignored.UpdateIgnoredPlayers()), "");
    EXPECT_THAT(Sent(), IsEmpty());
    EXPECT_EQ(ErrorOf(ignored.RemoveIgnoredPlayer(kTeodora)), "");
    EXPECT_THAT(ids(), ElementsAre(kRavenna));
}

}  // namespace
}  // namespace zorna
