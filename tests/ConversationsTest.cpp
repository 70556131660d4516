#include <QtGui/private/qguiapplication_p.h>
#include <QtGui/qpa/qplatformaccessibility.h>
#include <QtGui/qpa/qplatformintegration.h>
#include <QAccessible>
#include <QTest>
#include <algorithm>

#include "core/enums/panels/GalaxyPanels.h"
#include "core/enums/panels/SocialPanels.h"
#include "core/formatting/Markup.h"
#include "core/time/FrameLoop.h"
#include "galaxy/screens/search/UniverseSearchPanel.h"
#include "practice/game/Social.h"
#include "practice/tests/TimeLapse.h"
#include "social/screens/conversation/ChatBubble.h"
#include "social/screens/conversation/ConversationPanel.h"
#include "tests/ClientTest.h"
#include "tests/QuickFinger.h"
#include "ui/cells/lists/LoadedList.h"
#include "ui/inputs/fields/InputField.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/kit/spoken/Foothold.h"
#include "ui/kit/tests/Finger.h"
#include "ui/kit/tests/SoftKeyboard.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/GenericInputTextModal.h"
#include "ui/navigation/panels/ShownBelow.h"
#include "ui/navigation/tests/Screen.h"
#include "ui/scrolling/SwipeHintIndicator.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using practice::World;

constexpr std::int64_t kNova = 1;
constexpr std::int64_t kMarchetti = practice::kFriend;
constexpr std::int64_t kLinnea = 108;
const practice::Conversation kBoth = practice::Between(kNova, kMarchetti);

/// Two players, each with a client of his own, and one server.
struct ConversationsTest : ClientTest {
    void Enter(const char* email, PanelEnum screen) {
        OpenWithHeldClock();
        EnterGame(email);
        StopRefreshing();
        StandStill();
        Get<IPanelControl>().GoTo(screen);
    }
    /// Waits for the words of a bubble, behind which there is room for the time.
    void AwaitWords(const std::string& words) {
        Await(words, [&] {
            return std::ranges::any_of(Screen::TextsInSight(Client->Window()),
                [&](const std::string& text) { return text.starts_with(words); });
        });
    }
    void Tap(const char* text) {
        AwaitWords(text);
        Screen::Click(Client->Window(), text);
    }
    void AwaitRest() {
        Await("the list to rest", [] { return !FrameLoop::Current().IsWaiting(); });
    }
    /// Where a message begins; nothing until it is in sight.
    std::optional<QPoint> PlaceOf(const char* message) {
        const ChatBubble* bubble = BubbleOf(message);
        if (bubble == nullptr) {
            return std::nullopt;
        }
        const QPointF place = bubble->property("words").value<LocalizedTextField*>()->mapToScene({20, 10});
        const auto& list = Find<LoadedList>();
        return list.contains(list.mapFromScene(place)) ? std::optional(place.toPoint()) : std::nullopt;
    }
    ChatBubble* BubbleOf(const char* message) {
        const auto bubbles = ShownBelow<ChatBubble>(*Client->Window().contentItem());
        const auto found = std::ranges::find_if(
            bubbles, [&](const ChatBubble* bubble) { return bubble->property("plainText") == message; });
        return found != bubbles.end() ? *found : nullptr;
    }
    void PressAsScreenReadersDo(const char* message) {
        QAccessible::queryAccessibleInterface(BubbleOf(message))
            ->actionInterface()
            ->doAction(QAccessibleActionInterface::pressAction());
    }
    void Write(const QString& text) {
        Find<ConversationPanel>().property("input").value<InputField*>()->Activate();
        Screen::Type(Client->Window(), text);
        QTest::keyClick(&Client->Window(), Qt::Key_Return, Qt::ControlModifier);
    }
    template <class T>
    T Ask(const std::function<T(World&)>& question) {
        T answer{};
        Server.Visit([&](World& world) { answer = question(world); });
        return answer;
    }
};

TEST_F(ConversationsTest, TwoPlayersMeetAndTalk) {
    Server.Visit([](World& world) { world.Social.Buddies.erase(kBoth); });
    Enter("nova@example.org", Game_SearchUniverse);
    auto& search = Find<UniverseSearchPanel>();
    QPlatformAccessibility& readers = *QGuiApplicationPrivate::platformIntegration()->accessibility();
    readers.setActive(true);
    search.setProperty("term", "Marchettti");
    search.Search();
    AwaitText({"Search.Nothing"});
    Await("a screen reader there", [] {
        const auto* text = qobject_cast<const LocalizedTextField*>(Foothold::Item());
        return text != nullptr && text->TextKey() == "Search.Nothing";
    });
    BoundedScrollRect& results = *ShownBelow<BoundedScrollRect>(search).back();
    for (const char* term : {"der", "mar"}) {
        search.setProperty("term", term);
        search.Search();
        Await("more than fits", [&] { return results.GetBounds().height() > results.height(); });
        EXPECT_EQ(results.GetNormalizedPosition().y(), 1) << "new results begin with the first";
        Await("a screen reader there", [&] { return Foothold::IsInside(results); });
        results.SetNormalizedPosition(0, 1);
    }
    Foothold::Change({});
    search.Search();
    search.setProperty("term", "Mar");
    Await("what is found", [&] { return !search.property("results").toList().isEmpty(); });
    Screen::AwaitFrame(Client->Window());
    EXPECT_FALSE(Foothold::IsInside(results)) << "who writes on stays in the field";
    readers.setActive(false);
    search.setProperty("term", "Marchetti");
    EXPECT_FALSE(Sees({"Search.Nothing"}));
    search.Search();
    // The search keeps its results while the player looks at something else.
    search.Hide();
    search.Show();
    AwaitWords("Marchetti");
    TapNamed("Galaxy.AddBuddy");
    AwaitText({"General.SendTo", {NameInText("Marchetti")}});
    EXPECT_TRUE(Sees({"Generic.Optional"}));
    Screen::Type(Client->Window(), "Shall we?");
    Server.Disturb({.Method = "POST", .Status = 409, .ErrorTypes = {"BUDDY_LIST_FULL"}});
    Press({"General.Send"});
    AwaitText({"Buddy.Request.Received.GamePlayError.BuddyListFull"});
    EXPECT_FALSE(Sees({"General.Send"}));
    TapNamed("Galaxy.AddBuddy");
    AwaitText({"General.Send"});
    EXPECT_EQ(Find<GenericInputTextModal>().Text(), "Shall we?");
    Time.Advance(2s);
    Press({"General.Send"});
    AwaitText({"Buddy.Overview.Request.Success"});
    EXPECT_FALSE(Sees({"General.Send"}));

    Get<IPanelControl>().GoTo(Game_Chat_Overview);
    AwaitWords("Pauline");
    const char* const question = "<b>Are</b> you there? שלום 😀";
    Server.Visit([&](World& world) { world.Social.Write(kBoth, kMarchetti, question, world.Now()); });
    {
        const practice::TimeLapse lapse(Time, Server, [this] { return IsAsking(); });
        AwaitWord(question);
    }
    Tap(question);
    AwaitText({"Chat.UnreadMessages"});
    AwaitWords(question);
    // A stranger can be ignored, and asked to become a buddy.
    AwaitText({"GalaxyOverview.Ignore"});
    AwaitText({"Chat.AddAsBuddy"});
    {
        const practice::TimeLapse lapse(Time, Server, [this] { return IsAsking(); });
        Await("the read mark", [this] {
            return Ask<bool>([](World& world) {
                return world.Social.ReadUntil[{kNova, kBoth}] == world.Social.Chats[kBoth].back().Id;
            });
        });
    }

    Server.Disturb(
        {.Method = "POST", .Status = 429, .ErrorTypes = {"TOO_MANY_REQUESTS"}, .Headers = {{"Retry-After", "7"}}});
    Write("Always");
    AwaitText({"RateLimitedAppError.Error", {std::int64_t{7}}});
    Press({"Generic.Ok"});
    Await("the button", [this] { return Find<ConversationPanel>().property("canSend").toBool(); });
    Write(".");
    AwaitWords("Always.");

    // A link can be selected like all that others write.
    const char* const link = "https://stranger.example/free?id=7";
    Server.Visit([&](World& world) { world.Social.Write(kBoth, kMarchetti, link, world.Now()); });
    Time.Advance(5s);
    Await(link, [&] { return PlaceOf(link).has_value(); });
    Time.Advance(1s);
    auto& panel = Find<ConversationPanel>();
    QTest::mousePress(&Client->Window(), Qt::LeftButton, {}, *PlaceOf(link));
    Time.Advance(1s);
    EXPECT_TRUE(panel.IsSelecting());
    QTest::mouseRelease(&Client->Window(), Qt::LeftButton, {}, *PlaceOf(link));
    QTest::mouseClick(&Client->Window(), Qt::LeftButton, {}, *PlaceOf(link));
    EXPECT_FALSE(panel.IsSelecting());
    EXPECT_FALSE(Sees({"Generic.Continue"}));
    QTest::mouseClick(&Client->Window(), Qt::LeftButton, {}, *PlaceOf(link));
    AwaitText({"Generic.Continue"});
    Press({"Cancel"});
    PressAsScreenReadersDo(link);
    AwaitText({"Generic.Notice.LeavingWendmark", {link}});
    Press({"Cancel"});
    PressAsScreenReadersDo("Always.");
    EXPECT_TRUE(panel.IsSelecting());

    Enter("marchetti@example.org", Game_Buddies);
    AwaitText({"Buddy.Accept"});
    Press({"Buddy.Accept"});
    Await("the new buddy",
        [this] { return Ask<bool>([](World& world) { return world.Social.AreBuddies(kNova, kMarchetti); }); });
    AwaitText({"Buddies.NoRequests"});
    AwaitWords("Commander Vega");
    Get<IPanelControl>().GoTo(Game_Chat_Overview);
    // The words of the latest message are not known, as the practice players answer by themselves.
    Tap("Commander Vega");
    AwaitText({"Chat.UnreadMessages"});
    AwaitWords("Always.");
}

TEST_F(ConversationsTest, WhoSendsAMessageWritesTheNextOne) {
    Enter("nova@example.org", Game_Chat_Overview);
    Tap("Marchetti");
    AwaitText({"Chat.Message"});
    SoftKeyboard keyboard;
    auto& input = *Find<ConversationPanel>().property("input").value<InputField*>();
    input.Activate();
    // A player who has closed the keyboard on the screen may have another one.
    for (const bool isShown : {true, false}) {
        SCOPED_TRACE(isShown);
        keyboard.Show(isShown);
        Screen::Type(Client->Window(), "First");
        TapNamed("General.Send");
        Await("an empty field", [&] { return input.Text().isEmpty(); });
        Screen::Type(Client->Window(), "Next");
        EXPECT_EQ(input.Text(), "Next");
        EXPECT_EQ(keyboard.isInputPanelVisible(), isShown);
        input.SetText("");
        Await("the button", [this] { return !Find<ConversationPanel>().property("sending").toBool(); });
        Time.Advance(1s);
    }
}

TEST_F(ConversationsTest, ASecondTapOnARequestAnswersNoOther) {
    Server.Visit([](World& world) {
        world.Social.Requests = {
            {1, kMarchetti, kNova, "Hello", world.Now()}, {2, kLinnea, kNova, "Hello", world.Now()}};
    });
    OpenInStillTime();
    QuickFinger(*this, Time).Enter();
    Get<IPanelControl>().GoTo(Game_Buddies);
    const auto buttons = [this] {
        auto shown = ShownBelow<Pressable>(*Client->Window().contentItem());
        std::erase_if(shown, [](const Pressable* button) { return button->property("textKey") != "Buddy.Decline"; });
        return shown;
    };
    const auto placeOf = [](const Pressable* button) { return button->mapToScene(button->boundingRect().center()); };
    Await("both requests", [&] { return buttons().size() == 2; });
    Time.Advance(1s);
    const QPointF place = placeOf(buttons().front());
    zorna::Tap(Client->Window(), place);
    Await("the next one", [&] { return buttons().size() == 1 && placeOf(buttons().front()) == place; });
    for (const auto& [pause, isFree] : {std::pair(400ms, true), std::pair(600ms, false)}) {
        Time.Advance(pause);
        zorna::Tap(Client->Window(), place);
        EXPECT_EQ(buttons().front()->IsInteractable(), isFree);
    }
}

TEST_F(ConversationsTest, ALongRequestIsReadToItsEnd) {
    Server.Visit([](World& world) { world.Social.Requests.front().Text = std::string(4900, 'x') + " and so on"; });
    Enter("nova@example.org", Game_Buddies);
    Await("its end", [this] {
        return std::ranges::any_of(ShownBelow<LocalizedTextField>(*Client->Window().contentItem()),
            [](const auto* label) { return label->text().endsWith("and so on"); });
    });
    // Without words, a button stands where the hint was.
    const auto hints = [this] { return ShownBelow<SwipeHintIndicator>(*Client->Window().contentItem()).size(); };
    EXPECT_EQ(hints(), 1);
    Server.Visit([](World& world) { world.Social.Requests.front().Text.clear(); });
    Time.Advance(15s);
    Await("no hint", [&] { return hints() == 0; });
}

TEST_F(ConversationsTest, MoreMessagesComeWithoutAJump) {
    Server.Visit([](World& world) {
        const auto& chat = world.Social.Chats[kBoth];
        // All new messages but the last come at once.
        world.Social.ReadUntil[{kNova, kBoth}] = chat.at(chat.size() - 56).Id;
    });
    Enter("nova@example.org", Game_Chat_Overview);
    Tap("Marchetti");
    AwaitText({"Chat.UnreadMessages"});
    auto& panel = Find<ConversationPanel>();
    auto& list = Find<LoadedList>();
    const auto bubbles = [&] { return ShownBelow<ChatBubble>(*list.Content()); };
    // The first place is where a finger leaves the list at its end.
    for (const double fromEnd : {1e-6, 0.9, 0.9, 0.9, 0.9, 0.9}) {
        SCOPED_TRACE(fromEnd);
        const std::size_t before = panel.History().Rows().size();
        const int held = Server.Disturb({.Path = "player/me/conversations/{}/{}/messages", .Hold = true});
        list.SetNormalizedPosition(fromEnd, 1);
        AwaitRest();
        auto shown = bubbles();
        // The date of the oldest day moves up.
        std::erase_if(shown, [](const ChatBubble* bubble) { return bubble->property("plainText") == ""; });
        const QPointer<ChatBubble> read = *std::ranges::min_element(shown, {}, [&](const ChatBubble* bubble) {
            return std::abs(bubble->mapToScene({}).y() - Client->Window().height() / 2.0);
        });
        const QString text = read->property("plainText").toString();
        const double place = read->mapToScene({}).y();
        Server.Release(held);
        Time.Advance(5s);
        Await("more messages", [&] { return panel.History().Rows().size() > before; });
        AwaitRest();
        EXPECT_FALSE(panel.History().HasNewer());
        const auto now = bubbles();
        const auto same = std::ranges::find(
            now, text, [](const ChatBubble* bubble) { return bubble->property("plainText").toString(); });
        ASSERT_NE(same, now.end()) << text.toStdString();
        EXPECT_NEAR((*same)->mapToScene({}).y(), place, 1);
        EXPECT_LT(now.size(), 40);
    }
}

}  // namespace
}  // namespace zorna
