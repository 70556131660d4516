#include "social/controllers/Chat.h"

#include "account/tests/LobbyTest.h"
#include "core/enums/Messages.h"
#include "core/enums/panels/SocialPanels.h"
#include "core/results/IErrorToast.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/storage/DiskCache.h"
#include "practice/tests/TestFolder.h"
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
constexpr std::int64_t kLinnea = 108;
constexpr const char* kMessages = "player/me/conversations/{}/{}/messages";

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
        AwaitEnd();
    }
    /// Waits until it is clear whether the message has come, however long that takes.
    void AwaitEnd() {
        WaitUntil([this] {
            Time.Advance(5ms);
            return !Talk.IsSending().Value();
        });
    }
    std::string Last() const {
        const auto& rows = Talk.History().Rows();
        return rows.empty() ? "" : Talk.History().MessageOf(rows.back()).Text;
    }
    static practice::Conversation With(std::int64_t player) { return practice::Between(1, player); }

    ErrorsKept Errors;
    TestNavigation Navigation;
    SignalBus Bus;
    ConversationModel Model;
    ConversationController Controller{Tokens, Api, *Requests, Navigation, Bus, Model};
    Chat Talk{Controller, Model, Player};
};

TEST_F(ChatTest, ThreeThousandMessagesAreReadFromTheFirstNewOne) {
    std::int64_t unread = 0;
    Server.Visit([&](World& world) {
        const auto& messages = world.Social.Chats[With(kMarchetti)];
        unread =
            std::ranges::find(messages.begin() + 1501, messages.end(), kMarchetti, &practice::ChatMessage::From)->Id;
        world.Social.ReadUntil[{1, With(kMarchetti)}] = unread - 1;
    });
    OpenWith(kMarchetti);
    const ChatHistory& history = Talk.History();
    EXPECT_EQ(history.FirstUnread(), unread);
    EXPECT_EQ(history.Oldest(), unread - 50);
    EXPECT_EQ(history.Newest(), unread + 49);
    EXPECT_TRUE(history.HasNewer());

    Talk.SetNearStart(true);
    for (const int more : {10, 20}) {
        Time.Advance(5s);
        WaitUntil([&] { return history.Oldest() == unread - 50 - more && history.Newest() == unread + 49 + more; });
    }

    Talk.SetSeen(unread + 4);
    Talk.SetSeen(unread);
    Time.Advance(1s);
    WaitUntil([&] {
        std::int64_t read = 0;
        Server.Visit([&](World& world) { read = world.Social.ReadUntil[{1, With(kMarchetti)}]; });
        return read == unread + 4;
    });
}

TEST_F(ChatTest, WhoAnswersAmongManyNewMessagesHasNotSeenThem) {
    practice::ChatMessage latest;
    std::int64_t unseen = 0;
    Server.Visit([&](World& world) {
        const auto& messages = world.Social.Chats[With(kMarchetti)];
        world.Social.ReadUntil[{1, With(kMarchetti)}] = messages[1500].Id;
        latest = messages.back();
        unseen = std::count_if(messages.begin() + 1501, messages.end(),
            [](const practice::ChatMessage& message) { return message.From == kMarchetti; });
    });
    OpenWith(kMarchetti);
    const ChatHistory& history = Talk.History();
    const std::int64_t newest = history.Newest();
    EXPECT_EQ(Talk.UnseenCount(), unseen);
    Server.Disturb({.Method = "GET", .Path = kMessages, .Times = 2, .Status = 500});
    Send("Here I am");
    Collect(Talk.LoadNewest());
    EXPECT_EQ(history.Newest(), newest);
    EXPECT_TRUE(history.HasNewer());
    Sent();
    Talk.SetSeen(history.Rows().back().Id);
    Time.Advance(1s);
    EXPECT_THAT(Sent(), Not(Contains(HasSubstr("readUntil"))));

    Collect(Talk.LoadNewest());
    EXPECT_FALSE(history.HasNewer());
    EXPECT_EQ(Last(), "Here I am");
    const bool isOwn = latest.From != kMarchetti;
    EXPECT_EQ(history.MessageOf({isOwn ? ChatBubbleType::Self : ChatBubbleType::Other, latest.Id}).Text, latest.Text);
}

TEST_F(ChatTest, WhoComesBackGoesOnWhereHeHasBeen) {
    std::int64_t latest = 0;
    Server.Visit([&](World& world) {
        const auto& messages = world.Social.Chats[With(kMarchetti)];
        world.Social.ReadUntil[{1, With(kMarchetti)}] = messages[1500].Id;
        latest = messages.back().Id;
    });
    OpenWith(kMarchetti);
    Talk.Close();
    Server.Visit([&](World& world) { world.Social.ReadUntil[{1, With(kMarchetti)}] = latest; });
    Sent();
    const int slow = Server.Disturb({.Path = kMessages, .Times = 9, .Hold = true});
    Talk.Open();
    const auto loaded = Talk.Load();
    Time.Advance(15s);
    Server.Release(slow);
    Collect(loaded);
    EXPECT_EQ(Talk.History().Newest(), latest);
    // One page is where the player was when the conversation was listed, and one where he is. Both are so late that
    // they are asked for again.
    EXPECT_THAT(Sent(), SizeIs(testing::Le(4)));
}

TEST_F(ChatTest, TheFirstMessageBeginsAConversation) {
    OpenWith(kRavenna);
    EXPECT_THAT(Navigation.Opened, ElementsAre(Game_Chat_DirectMessage));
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

    Talk.Close();
    OpenWith(kLinnea);
    Server.Disturb({.Path = "player/me/conversations", .Status = 500});
    Send("Hello");
    WaitUntil([this] { return Talk.History().Newest() > 0; });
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
    const int cut = Server.Disturb({.Method = "POST", .Hold = true, .Cut = true});
    const std::string text = "I'm here = did this come?";
    Talk.Draft = text;
    Talk.Send();
    WaitUntil([&] {
        bool hasCome = false;
        Server.Visit([&](World& world) {
            hasCome = world.Social.Chats[With(kPauline)].back().Text == text;
            if (hasCome) {
                world.Social.Write(With(kPauline), kPauline, "It did.", world.Now());
            }
        });
        return hasCome;
    });
    Server.Release(cut);
    AwaitEnd();
    WaitUntil([this] { return Last() == "It did."; });
    EXPECT_EQ(Talk.Draft.Value(), "");
    EXPECT_THAT(Errors.Keys, IsEmpty());

    // Only the conversation itself can tell whether the message has come.
    Server.Disturb({.Method = "POST", .Body = R"({"messageId": -1})"});
    Server.Disturb({.Path = "player/me/conversations/{}/{}", .Times = 5, .Status = 500});
    Send("And now?");
    EXPECT_EQ(Talk.Draft.Value(), "");
    EXPECT_EQ(Last(), "And now?");
    EXPECT_THAT(Errors.Keys, IsEmpty());
}

TEST_F(ChatTest, TheSameWordsAgainAreAnotherMessage) {
    OpenWith(kPauline);
    const int slow = Server.Disturb({.Method = "GET", .Path = kMessages, .Hold = true});
    Send("Hello?");
    EXPECT_EQ(Talk.Draft.Value(), "");

    Server.Disturb({.Method = "POST", .Times = 10, .Status = 500, .Cut = true});
    Send("Hello?");
    EXPECT_EQ(Talk.Draft.Value(), "Hello?");
    EXPECT_THAT(Errors.Keys, SizeIs(1));
    Server.Release(slow);
}

TEST_F(ChatTest, WhoGoesOnWritingWritesTheNextMessage) {
    OpenWith(kPauline);
    for (const int status : {0, 429}) {
        const int slow = Server.Disturb({.Method = "POST", .Status = status, .Hold = true});
        Talk.Draft = "Ok";
        Talk.Send();
        EXPECT_EQ(Talk.Draft.Value(), "");
        Talk.Draft = "Okay, I attack at nine.";
        WaitUntil([this] { return Server.Waiting() > 0; });
        Server.Release(slow);
        AwaitEnd();
        EXPECT_EQ(Talk.Draft.Value(), status == 0 ? "Okay, I attack at nine." : "Ok\nOkay, I attack at nine.");
    }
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
    EXPECT_EQ(Last(), "On its way");
    EXPECT_TRUE(Talk.IsSending().Value()) << "until the answer comes";
    EXPECT_EQ(Talk.Draft.Value(), "");
    Talk.Draft = "And more";
    Server.Release(held);
    AwaitEnd();
    Send("And more");
    EXPECT_EQ(Last(), "And more");
    Talk.Close();
    OpenWith(kMarchetti);
    EXPECT_EQ(Talk.Draft.Value(), "Not yet");
}

TEST_F(ChatTest, WhatWasBegunOutlivesTheApp) {
    const practice::TestFolder disk;
    const DiskCache files(disk.Path.string());
    Player.PlayerResponse = zorna::Player{.Id = 1, .PlatformAccountId = "nova", .HomePlanetId = 1};
    OpenWith(kMarchetti);
    Talk.Draft = "Not yet";
    OpenWith(kPauline);
    const int held = Server.Disturb({.Method = "POST", .Hold = true});
    Talk.Draft = "On its way";
    Talk.Send();
    WaitUntil([this] {
        bool hasCome = false;
        Server.Visit([&](World& world) { hasCome = world.Social.Chats[With(kPauline)].back().Text == "On its way"; });
        return hasCome;
    });

    Talk.Draft = "And more";
    Time.Advance(1s);

    Chat next(Controller, Model, Player);
    next.Open();
    EXPECT_EQ(next.Draft.Value(), "On its way\nAnd more");
    EXPECT_TRUE(Result(next.Load()).IsSuccess());
    EXPECT_EQ(next.Draft.Value(), "And more") << "nobody writes the first a second time";
    Model.Shown = {.Id = kMarchetti, .Type = ConversationType::Direct};
    next.Open();
    EXPECT_EQ(next.Draft.Value(), "Not yet");
    Server.Release(held);
}

TEST_F(ChatTest, NothingOpensForAPlayerWhoHasGoneElsewhere) {
    Result(Controller.UpdateDirectConversationStats());
    const int slow = Server.Disturb({.Path = "player/me/conversations", .Hold = true});
    const auto listed = Model.DirectConversations().Filter([](const auto& all) { return !all.empty(); }).Take(1);
    Controller.ShowConversation(kPauline, "Pauline");
    Bus.Fire(PanelOpened{});
    Server.Release(slow);
    Collect(listed);
    Frames.RunFrame();
    EXPECT_THAT(Navigation.Opened, IsEmpty());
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
    EXPECT_TRUE(Model.HasStatistic({ConversationType::Direct, 7})) << "what has been written is still there";
    Server.Disturb({.Body = R"([{"id": 7, "unread": null}])"});
    Result(Controller.UpdateDirectConversations());
    EXPECT_EQ(Model.DirectConversationsResponse.Value()->LocalizedError().Key, "CONVERSION_ERROR");
    Result(Controller.UpdateDirectConversations());
    const auto known = Model.DirectConversations()->size();
    Server.Disturb({.Status = 500});
    Result(Controller.UpdateDirectConversations());
    EXPECT_EQ(Model.DirectConversations()->size(), known);
}

}  // namespace
}  // namespace zorna
