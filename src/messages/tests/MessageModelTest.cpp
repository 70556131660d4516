#include <gmock/gmock.h>

#include "api/staticdata/records/Catalogue.h"
#include "core/enums/Messages.h"
#include "core/enums/NewsFeedType.h"
#include "core/json/Json.h"
#include "messages/models/MessageModel.h"
#include "messages/models/MessageViewArguments.h"
#include "messages/records/MessageBody.h"

namespace zorna {
namespace {

using Page = zorna::Messages;
using enum MessageCategoryType;
using testing::ElementsAre;
using testing::IsEmpty;

struct MessageModelTest : testing::Test {
    MessageModelTest() { View.CategoryType = OwnCombatReports; }

    static Message At(std::int64_t id, std::int64_t time, const char* type = "welcome", bool isTrashed = false) {
        Message message =
            FromJson<Message>("{\"id\": " + std::to_string(id) + ", \"header\": {\"time\": " + std::to_string(time) +
                              "}, \"body\": {\"type\": \"" + type + "\"}}")
                .value();
        message.IsTrashed = isTrashed;
        return message;
    }
    static MessageCategory Count(MessageCategoryType type, std::int64_t unread) {
        return {std::make_shared<const Static::MessageCategory>(Static::MessageCategory{.Type = type}), 100, unread};
    }
    std::vector<std::int64_t> Shown(MessageCategoryType category = OwnCombatReports) const {
        std::vector<std::int64_t> ids;
        std::ranges::transform(Model.GetMessages(category), std::back_inserter(ids), &Message::Id);
        return ids;
    }
    /// The id of the neighbour; 0 for none, and -1 when more has to be known.
    static std::int64_t IdOf(const MessageModel::Neighbour& next) {
        return next.Found ? next.Found->Id : next.Place < 0 ? 0 : -1;
    }

    MessageViewArguments View;
    MessageModel Model{View};
};

TEST_F(MessageModelTest, PagesAddUpAndTellOfRealChanges) {
    int changes = -1;
    const auto following = Model.PageOf(OwnCombatReports).Subscribe([&](const auto&) { ++changes; });
    const Page page{12, {At(1, 10), At(2, 30), At(3, 20, "welcome", true), At(4, 40, "newest"), At(5, 10), At(6, 50)}};
    Model.Replace(page, OwnCombatReports);
    EXPECT_THAT(Shown(), ElementsAre(6, 2, 1, 5));
    Model.Replace(page, OwnCombatReports);
    EXPECT_EQ(changes, 1);
    Model.Replace({13, {At(7, 5), At(2, 60)}}, OwnCombatReports);
    Model.Replace({0, {}}, OwnCombatReports);
    EXPECT_THAT(Shown(), ElementsAre(2, 6, 1, 5, 7));
    EXPECT_EQ(Model.PageOf(OwnCombatReports)->Total, 13U);
    EXPECT_EQ(changes, 2);
    EXPECT_THAT(Shown(OwnEspionageReports), IsEmpty());
}

TEST_F(MessageModelTest, AThousandPagesLeaveTheOpenMessageAndTheLast) {
    View.MessageId = 3;
    for (int number = 0; number < 1000; ++number) {
        Page page{10'000, {}};
        for (int id = 1; id <= 10; ++id) {
            page.Results.push_back(At(number * 10 + id, 100'000 - id));
        }
        Model.SetOrder(page, OwnCombatReports, number * 10, 10);
        Model.Replace(page, OwnCombatReports);
    }
    EXPECT_EQ(Shown().size(), 100);
    EXPECT_EQ(Model.GetMessageAfter(3).Place, 3) << "It has to be asked for again.";
    EXPECT_EQ(IdOf(Model.GetMessageBefore(10'000)), 9999);
}

TEST_F(MessageModelTest, WhatGoesToTheTrashLeavesTheOrderAtOnce) {
    Page page{25, {}};
    for (int id = 1; id <= 10; ++id) {
        page.Results.push_back(At(id, 100 - id, id == 5 ? "newest" : "welcome"));
    }
    Model.Replace(page, OwnCombatReports);
    EXPECT_EQ(IdOf(Model.GetMessageAfter(3)), -1);
    Model.SetOrder(page, OwnCombatReports, 0, 10);
    EXPECT_EQ(IdOf(Model.GetMessageBefore(1)), 0);
    EXPECT_EQ(IdOf(Model.GetMessageAfter(4)), 6) << "What nobody can show is passed over.";
    EXPECT_EQ(Model.GetMessageAfter(10).Place, 10);
    EXPECT_EQ(IdOf(Model.GetMessageAfter(99)), 0);

    Model.SetLeaving({2, 3}, true);
    EXPECT_EQ(IdOf(Model.GetMessageBefore(4)), 1);
    EXPECT_EQ(IdOf(Model.GetMessageAfter(2)), 4);
    Model.SetLeaving({3}, false);
    EXPECT_EQ(IdOf(Model.GetMessageBefore(4)), 3);
    Model.SetTrashed({2}, true);
    EXPECT_EQ(IdOf(Model.GetMessageBefore(3)), 1);
    EXPECT_EQ(Model.GetMessageAfter(10).Place, 9) << "Those behind it have moved up.";
}

TEST_F(MessageModelTest, EachUnreadMessageCountsOnce) {
    EXPECT_EQ(Model.GetUnreadMessages(), 0);
    Model.Set({Count(Favourites, 5), Count(TrashedFleetSubgroupReports, 7), Count(OwnCombatReports, 2),
        Count(Communication, 4), Count(Unknown, 8), {nullptr, 9, 3}});
    EXPECT_EQ(Model.GetUnreadMessages(), 6);
    EXPECT_EQ(Model.GetUnreadMessages(NewsFeedType::Fleet), 2);
    EXPECT_EQ(Model.GetUnreadMessages(NewsFeedType::Favourites), 0);
    EXPECT_EQ(Model.GetUnreadMessages(NewsFeedType::Communication), 0);
}

TEST_F(MessageModelTest, ReadingLowersTheCountOfEveryListThatHoldsTheMessage) {
    Model.Set({Count(Favourites, 1), Count(OwnCombatReports, 1)});
    Model.Replace({2, {At(1, 10), At(2, 20, "welcome", true)}}, OwnCombatReports);
    Model.Replace({1, {At(1, 10)}}, Favourites);
    for (const std::int64_t id : {2, 1, 1}) {
        Model.SetRead({id}, TimePoint());
        EXPECT_EQ(Model.GetUnreadMessages(), id == 2 ? 1 : 0);
    }
    EXPECT_EQ(Model.GetMessageCategory(Favourites)->UnreadCount, 0);
    EXPECT_TRUE(Model.GetMessage(1)->IsRead());
}

TEST_F(MessageModelTest, TabsKnowTheirCategories) {
    using enum NewsFeedType;
    EXPECT_THAT(MessageModel::GetSubcategory(NewsFeedType::Fleet),
        ElementsAre(OwnEspionageReports, OwnCombatReports, OwnExpeditionReports, OwnTransportAndUnionReports,
            OwnMiscFleetReports));
    EXPECT_THAT(MessageModel::GetSubcategory(Economy), ElementsAre(EconomyNews));
}

}  // namespace
}  // namespace zorna
