#include "messages/controllers/MessageController.h"

#include "account/tests/GameAccountTest.h"
#include "account/tests/LobbyTest.h"
#include "core/enums/Messages.h"
#include "messages/controllers/MessageResponses.h"
#include "messages/models/MessageModel.h"
#include "messages/models/MessageViewArguments.h"
#include "messages/records/MessageBody.h"
#include "planet/tests/PlanetModels.h"

namespace zorna {
namespace {

using enum MessageCategoryType;
using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

struct MessageControllerTest : GameAccountTest, protected PlanetModels {
    MessageControllerTest() {
        SharedRecords<Static::MessageCategory> known;
        for (const auto type : GetValues<MessageCategoryType>()) {
            known.push_back(std::make_shared<const Static::MessageCategory>(Static::MessageCategory{.Type = type}));
        }
        Catalogue.StaticMessageCategories = known;
        View.CategoryType = OwnExpeditionReports;
        EXPECT_EQ(ErrorOf(Operations.UpdateMessageCategories()), "");
    }
    template <class R>
    std::string ErrorOf(const Observable<R>& operation) {
        const R result = Result(operation);
        return result.IsSuccess() ? "" : result.LocalizedError().Key;
    }
    std::vector<Message> Page(std::int64_t page, MessageCategoryType category = OwnExpeditionReports) {
        return Result(Operations.GetPlayerMessages(category, 10, page)).Success().Results;
    }
    std::vector<Message> Trash() {
        return Result(Operations.GetPlayerMessagesTrashed(OwnExpeditionReports, 100, 1)).Success().Results;
    }
    std::int64_t Total() const { return Model.GetMessageCategory(OwnExpeditionReports)->TotalCount; }

    MessageViewArguments View;
    MessageModel Model{View};
    TestNavigation Navigation;
    MessageController Operations{Tokens, Api, View, Model, Navigation};
};

TEST_F(MessageControllerTest, APageGoesToTheTrashAndComesBackOrIsGone) {
    const auto before = Total();
    const auto page = Page(3);
    ASSERT_THAT(page, SizeIs(10));
    const auto lying = Trash().size();
    Sent();
    EXPECT_EQ(ErrorOf(Operations.TrashMessages(page, MessageActionTypes::Trash)), "");
    EXPECT_THAT(Sent(), ElementsAre("PATCH player/me/messages/trashed", "GET player/me/messageCategories"));
    EXPECT_EQ(Total(), before - 10);
    EXPECT_TRUE(Model.GetMessage(page[0].Id)->IsTrashed);
    EXPECT_EQ(ErrorOf(Operations.TrashMessage(page[0], MessageActionTypes::Trash)), "LOCA_MESSAGE_CAN_NOT_BE_TRASHED");

    EXPECT_EQ(ErrorOf(Operations.TrashMessage(page[0], MessageActionTypes::Restore)), "");
    EXPECT_FALSE(Model.GetMessage(page[0].Id)->IsTrashed);
    EXPECT_EQ(ErrorOf(Operations.TrashMessage(page[1], MessageActionTypes::Delete)), "");
    EXPECT_THAT(Trash(), SizeIs(lying + 8));
    Sent();
    EXPECT_EQ(ErrorOf(Operations.TrashMessages({}, MessageActionTypes::Delete)), "");
    EXPECT_THAT(Sent(), IsEmpty());
    EXPECT_EQ(ErrorOf(Operations.EmptyTrash(OwnExpeditionReports)), "");
    EXPECT_THAT(Trash(), IsEmpty());
    EXPECT_EQ(Total(), before - 9);
}

TEST_F(MessageControllerTest, APageThatWasAskedForBeforeTheTrashBringsOnlyWhatIsNew) {
    const auto page = Page(1);
    const int held = Server.Disturb({.Method = "GET", .Path = "player/me/messageCategories/{}/messages", .Hold = true});
    const auto late = Operations.GetPlayerMessages(OwnExpeditionReports, 20, 1);
    ASSERT_TRUE(WaitForRequests(1));
    EXPECT_EQ(ErrorOf(Operations.TrashMessages(page, MessageActionTypes::Trash)), "");
    Server.Release(held);
    const auto results = Result(late).Success().Results;
    EXPECT_TRUE(Model.GetMessage(page[0].Id)->IsTrashed);
    EXPECT_NE(Model.GetMessage(results.back().Id), nullptr);
}

TEST_F(MessageControllerTest, APageFromBeforeTakesNoStarAway) {
    const Message first = Page(1).at(0);
    Server.ForgetRequests();
    const int held = Server.Disturb({.Method = "GET", .Path = "player/me/messageCategories/{}/messages", .Hold = true});
    const auto late = Operations.GetPlayerMessages(OwnExpeditionReports, 20, 1);
    ASSERT_TRUE(WaitForRequests(1));
    EXPECT_EQ(ErrorOf(Operations.FavoriteMessage(first, !first.IsFavourite)), "");
    Server.Release(held);
    Result(late);
    EXPECT_EQ(Model.GetMessage(first.Id)->IsFavourite, !first.IsFavourite);
}

TEST_F(MessageControllerTest, ReadMessagesAreCountedAtOnceAndMarkedOnce) {
    std::vector<Message> page;
    for (int number = 1; page.empty() || std::ranges::none_of(page, std::not_fn(&Message::IsRead)); ++number) {
        page = Page(number);
    }
    const Message unread = *std::ranges::find_if_not(page, &Message::IsRead);
    const auto before = Model.GetUnreadMessages();
    Server.ForgetRequests();
    const int held = Server.Disturb({.Path = "player/me/messageCategories", .Hold = true});
    const auto late = Operations.UpdateMessageCategories();
    ASSERT_TRUE(WaitForRequests(1));
    EXPECT_EQ(ErrorOf(Operations.MarkMessageAsRead(unread)), "");
    EXPECT_EQ(Model.GetUnreadMessages(), before - 1);
    ASSERT_TRUE(WaitForRequests(3));
    Server.Release(held);
    Result(late);
    EXPECT_EQ(Model.GetUnreadMessages(), before - 1) << "It was counted before it was read.";
    Sent();
    EXPECT_EQ(ErrorOf(Operations.MarkMessageAsRead(*Model.GetMessage(unread.Id))), "");
    EXPECT_THAT(Sent(), IsEmpty());
    Result(Operations.UpdateMessageCategories());
    EXPECT_EQ(Model.GetUnreadMessages(), before - 1);

    EXPECT_EQ(ErrorOf(Operations.FavoriteMessage(unread, true)), "");
    EXPECT_TRUE(Model.GetMessage(unread.Id)->IsFavourite);
    EXPECT_EQ(ErrorOf(Operations.MarkMessagesAsRead(Page(2))), "");
    EXPECT_THAT(Sent(), Contains("GET player/me/messageCategories"));
}

TEST_F(MessageControllerTest, AReportIsSharedWithBuddiesOnly) {
    using enum Recipient::Types;
    const Message report = Page(1).front();
    const auto share = [&](std::int64_t player) {
        return ErrorOf(Operations.ShareMessage(report, "Look at \"this\"", {{Recipient::Types::Player, player}}));
    };
    EXPECT_EQ(share(101), "");
    EXPECT_EQ(share(105), "Error.Message.Share.MessageShareNotBuddies");
    EXPECT_EQ(share(999), "Error.Message.Share.Player");
}

TEST_F(MessageControllerTest, EveryStreamEnds) {
    Server.Disturb({.Path = "player/me/messageCategories", .Body = "5"});
    EXPECT_EQ(ErrorOf(Operations.UpdateMessageCategories()), "E_MESSAGE_CATEGORY_CONVERSION_ERROR");
    const Message unread;
    const auto page = Page(1);
    Tokens.Source.request_stop();
    EXPECT_THAT(Collect(Operations.UpdateMessageCategories()), IsEmpty());
    EXPECT_THAT(Collect(Operations.MarkMessageAsRead(unread)), IsEmpty());
    EXPECT_THAT(Collect(Operations.TrashMessages(page, MessageActionTypes::Trash)), IsEmpty());
    EXPECT_THAT(Collect(Operations.ShareMessage(unread, "", {})), IsEmpty());
}

}  // namespace
}  // namespace zorna
