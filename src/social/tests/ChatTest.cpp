#include "social/controllers/Chat.h"

#include "account/tests/LobbyTest.h"
#include "core/results/IErrorToast.h"
#include "social/controllers/ConversationController.h"
#include "social/models/ConversationModel.h"
#include "social/tests/SocialTest.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using practice::World;
using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;
using testing::SizeIs;

constexpr std::int64_t kMarchetti = 101;
constexpr std::int64_t kPauline = 102;
constexpr std::int64_t kRavenna = 106;

struct ErrorsKept final : IErrorToast {
    void ShowErrorToast(const Localizable& text) override { Keys.push_back(text.Key); }
    std::vector<std::string> Keys;
};

class ChatTest : public SocialTest {
protected:
    void OpenWith(std::int64_t player) {
        Result(Controller.UpdateDirectConversationStats());
        Controller.ShowConversation(player, "Somebody");
        WaitUntil([&] { return Model.Shown.Id == player; });
        Talk.Open();
        EXPECT_TRUE(Result(Talk.Load()).IsSuccess());
    }
    template <class F>
    void WaitUntil(F isTrue) {
        while (!isTrue()) {
            QEventLoop loop;
            QTimer::singleShot(1, &loop, &QEventLoop::quit);
            loop.exec();
        }
    }
    void Send(const std::string& text) {
        Talk.Draft = text;
        Talk.Send();
        WaitUntil([this] { return !Talk.IsSending().Value(); });
    }
    std::string Last() const {
        const auto& rows = Talk.History().Rows();
        return rows.empty() ? "" : Talk.History().MessageOf(rows.back()).Text;
    }
    static practice::Conversation With(std::int64_t player) { return practice::Between(1, player); }

    ErrorsKept Errors;
    TestNavigation Navigation;
    ConversationModel Model;
    ConversationController Controller{Tokens, Api, *Requests, Navigation, Model};
    Chat Talk{Controller, Model, Player};
};

TEST_F(ChatTest, ThreeThousandMessagesAreReadFromTheFirstNewOne) {
    std::int64_t unread = 0;
    Server.Visit([&](World& world) {
        const auto& messages = world.Social.Chats[With(kMarchetti)];
        unread = messages[1501].Id;
        world.Social.ReadUntil[{1, With(kMarchetti)}] = unread - 1;
    });
    OpenWith(kMarchetti);
    const ChatHistory& history = Talk.History();
    EXPECT_EQ(history.FirstUnread(), unread);
    EXPECT_EQ(history.Oldest(), unread - 50);
    EXPECT_EQ(history.Newest(), unread + 49);
    EXPECT_TRUE(Talk.HasNewer());

    Talk.SetPlace(true, true);
    WaitUntil([&] { return history.Oldest() == unread - 60 && history.Newest() == unread + 59; });
    // Where the player stays near an end, more follows by itself.
    Talk.SetPlace(true, false);
    Talk.SetPlace(true, false);
    WaitUntil([&] { return history.Oldest() == unread - 70; });
    Time.Advance(5s);
    WaitUntil([&] { return history.Oldest() == unread - 80 && history.Newest() == unread + 69; });

    Talk.SetSeen(unread + 4);
    Talk.SetSeen(unread);
    Time.Advance(1s);
    WaitUntil([&] {
        std::int64_t read = 0;
        Server.Visit([&](World& world) { read = world.Social.ReadUntil[{1, With(kMarchetti)}]; });
        return read == unread + 4;
    });
}

TEST_F(ChatTest, TheFirstMessageBeginsAConversation) {
    OpenWith(kRavenna);
    EXPECT_THAT(Navigation.Opened, ElementsAre(PanelEnum::Game_Chat_DirectMessage));
    Sent();
    Time.Advance(5s);
    EXPECT_THAT(Sent(), IsEmpty());
    Send("A truce?");
    EXPECT_EQ(Talk.Draft.Value(), "");
    WaitUntil([this] { return Talk.History().Newest() > 0; });
    EXPECT_EQ(Model.Shown.Player->Name.NameWithoutFlag(), "Ravenna");
    Server.Visit([](World& world) { world.Social.Write(With(kRavenna), kRavenna, "Until Sunday.", world.Now()); });
    Time.Advance(5s);
    WaitUntil([this] { return Last() == "Until Sunday."; });
    EXPECT_EQ(Talk.UnseenCount(), 1);
}

TEST_F(ChatTest, WhatWasRefusedIsStillWritten) {
    OpenWith(kPauline);
    const std::string last = Last();
    const struct {
        practice::Disturbance answer;
        std::vector<std::string> told;
    } cases[] = {
        {{.Status = 429, .ErrorTypes = {"TOO_MANY_MESSAGES_IN_5MIN"}}, {"LOCA_NETWORK_MSG_ERROR_TOOMANYMSG"}},
        {{.Status = 429, .ErrorTypes = {"NEW_LIMIT", "TOO_MANY_MESSAGES"}}, {"LOCA_UNKNOWN_ERROR"}},
        {{.Status = 409, .ErrorTypes = {"SERVICE_ERROR", "IGNORED_TARGET_PLAYER"}}, {"Generic.Error.TargetIgnored"}},
        {{.Status = 403, .ErrorTypes = {"CONVERSATION_MESSAGE_ADMIN"}}, {"ForbiddenError.ConversationMessageAdmin"}},
        {{.Status = 404, .Body = R"({"resourceType": "player"})"}, {"Error.Message.Share.Player"}},
    };
    for (auto [answer, told] : cases) {
        answer.Method = "POST";
        Server.Disturb(answer);
        Errors.Keys.clear();
        Send("Are you there?");
        EXPECT_EQ(Errors.Keys, told);
        EXPECT_EQ(Talk.Draft.Value(), "Are you there?");
        EXPECT_EQ(Last(), last);
    }
}

TEST_F(ChatTest, AMessageWhoseAnswerGotLostIsNotWrittenTwice) {
    OpenWith(kPauline);
    const int cut = Server.Disturb({.Method = "POST", .Cut = true});
    Send("Did this come?");
    EXPECT_EQ(Talk.Draft.Value(), "");
    EXPECT_THAT(Errors.Keys, IsEmpty());
    EXPECT_EQ(Last(), "Did this come?");
    Server.Release(cut);

    Server.Disturb({.Method = "POST", .Times = 10, .Status = 500, .Cut = true});
    Send("And this?");
    EXPECT_EQ(Talk.Draft.Value(), "And this?");
    EXPECT_THAT(Errors.Keys, SizeIs(1));
    EXPECT_EQ(Last(), "Did this come?");
}

TEST_F(ChatTest, EachConversationKeepsWhatWasBegun) {
    OpenWith(kPauline);
    const int held = Server.Disturb({.Method = "POST", .Hold = true});
    Talk.Draft = "On its way";
    Talk.Send();
    Talk.Close();
    OpenWith(kMarchetti);
    EXPECT_EQ(Talk.Draft.Value(), "");
    EXPECT_FALSE(Talk.IsSending().Value());
    Talk.Draft = "Not yet";
    Talk.Close();
    OpenWith(kPauline);
    EXPECT_TRUE(Talk.IsSending().Value());
    EXPECT_EQ(Last(), "On its way");
    Talk.Draft = "On its way, and more";
    Server.Release(held);
    WaitUntil([this] { return !Talk.IsSending().Value(); });
    EXPECT_EQ(Talk.Draft.Value(), "On its way, and more");
}

TEST_F(ChatTest, MessagesAreReportedUntilOneIsRefused) {
    const ConversationKey pauline{ConversationType::Direct, kPauline};
    OpenWith(kPauline);
    Sent();
    const std::int64_t first = Talk.History().Oldest();
    EXPECT_EQ(ErrorOf(Controller.ReportDirectMessages(pauline, {first, first + 2})), "");
    EXPECT_THAT(Sent(), Contains(HasSubstr(std::to_string(first + 2) + "/report")));
    EXPECT_EQ(ErrorOf(Controller.ReportDirectMessages(pauline, {first, 99999, first + 2})), "RESOURCE_NOT_FOUND");
    EXPECT_THAT(Sent(), Not(Contains(HasSubstr(std::to_string(first + 2) + "/report"))));
}

TEST_F(ChatTest, AnAllianceOfTheSameNumberIsAnotherConversation) {
    Server.Disturb({.Path = "player/me/conversations/stats",
        .Body = R"([{"id": 106, "unread": 5, "type": "alliance"}, {"id": 7, "unread": 2, "type": "direct"}])"});
    Result(Controller.UpdateDirectConversationStats());
    EXPECT_EQ(Model.UnreadChatMessageCount().Value(), 7);
    Controller.ShowConversation(kRavenna, "Ravenna");
    EXPECT_EQ(Model.Shown.Key(), (ConversationKey{ConversationType::Direct, kRavenna}));

    Server.Disturb({.Status = 500});
    Result(Controller.UpdateDirectConversationStats());
    EXPECT_EQ(Model.UnreadChatMessageCount().Value(), 0);
    Server.Disturb({.Body = R"([{"id": 7, "unread": null}])"});
    Result(Controller.UpdateDirectConversations());
    EXPECT_EQ(Model.DirectConversationsResponse.Value()->LocalizedError().Key, "CONVERSION_ERROR");
}

}  // namespace
}  // namespace zorna
