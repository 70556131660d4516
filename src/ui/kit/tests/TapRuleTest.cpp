#include <QTest>

#include "core/results/IErrorToast.h"
#include "core/time/ManualClock.h"
#include "ui/kit/buttons/ButtonSimple.h"
#include "ui/kit/buttons/TapRule.h"
#include "ui/kit/tests/Finger.h"
#include "ui/kit/tests/KitTest.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using testing::ElementsAre;

struct TapRuleTest : KitTest {
    void Follow(const ButtonSimple& button, const std::string& name) {
        button.OnClickAsObservable().Subscribe([this, name](Unit) { Heard += name + " "; }).AddTo(Ends);
    }
    std::string Take() { return std::exchange(Heard, {}); }

    ManualClock Time;
    TapRule Rule{Window};
    std::string Heard;
};

TEST_F(TapRuleTest, QuickTapsAreForWhatTheFirstOneMet) {
    Show(R"(Item {
        width: 300; height: 300
        TextButton { objectName: "order"; width: 200; height: 60; textKey: "Generic.Ok" }
        TextButton { objectName: "buy"; width: 200; height: 60; visible: false }
        TextButton { objectName: "other"; y: 200; width: 200; height: 60 }
    })");
    auto& order = Find<ButtonSimple>("order");
    auto& buy = Find<ButtonSimple>("buy");
    auto& other = Find<ButtonSimple>("other");
    Follow(order, "order");
    Follow(buy, "buy");
    Follow(other, "other");
    Time.Advance(1s);

    for (int tap = 0; tap < 3; ++tap) {
        Tap(order);
        Time.Advance(100ms);
    }
    EXPECT_EQ(Take(), "order order order ") << "the same thing can be tapped as fast as the player likes";

    buy.Show();
    for (int tap = 0; tap < 6; ++tap) {
        Tap(buy);
        Time.Advance(300ms);
    }
    EXPECT_EQ(Take(), "") << "it came under a finger that was still tapping";
    Tap(other);
    Time.Advance(100ms);
    Tap(buy);
    EXPECT_EQ(Take(), "other buy ");
}

TEST_F(TapRuleTest, AKeyPressedTwiceIsOneOrder) {
    auto& order = static_cast<ButtonSimple&>(Show(R"(TextButton { textKey: "Generic.Ok"; focus: true })"));
    Follow(order, "order");
    order.OnClickAsObservable().Subscribe([&](Unit) { order.SetBusy(); }).AddTo(Ends);
    Time.Advance(1s);
    const std::pair<Milliseconds, const char*> presses[] = {{0ms, "order "}, {350ms, ""}, {350ms, ""}, {1s, "order "}};
    for (const auto& [pause, heard] : presses) {
        Time.Advance(pause);
        zorna::PressKey(Window, Qt::Key_Return);
        EXPECT_EQ(Take(), heard);
        Time.Advance(100ms);
        order.ResetButton();
    }
}

TEST_F(TapRuleTest, TheSecondTapOnWhatClosesIsNotForWhatLiesBehind) {
    Show(R"(Item {
        width: 300; height: 300
        TextButton { objectName: "behind"; width: 200; height: 60 }
        TextButton { objectName: "continue"; width: 200; height: 60 }
    })");
    auto& close = Find<ButtonSimple>("continue");
    auto& behind = Find<ButtonSimple>("behind");
    Follow(behind, "behind");
    close.OnClickAsObservable().Subscribe([&](Unit) { close.Hide(), TapRule::Uncover(); }).AddTo(Ends);
    Time.Advance(1s);
    Tap(close);
    for (const auto& [pause, heard] : {std::pair(400ms, ""), {500ms, "behind "}}) {
        Time.Advance(pause);
        Tap(behind);
        EXPECT_EQ(Take(), heard);
    }
}

TEST_F(TapRuleTest, ATapIsNotForWhatHasMovedUnderTheFinger) {
    Show(R"(Item {
        width: 300; height: 300
        TextButton { objectName: "recall"; y: 200; width: 200; height: 60 }
    })");
    auto& recall = Find<ButtonSimple>("recall");
    Follow(recall, "recall");
    const auto draw = [&] { Window.grabWindow(); };
    draw();
    Time.Advance(1s);
    recall.setY(0);
    draw();
    Time.Advance(TapRule::TimeToSee - 1ms);
    Tap(recall);
    EXPECT_EQ(Take(), "") << "it stood elsewhere when the player looked";
    Time.Advance(TapRule::Burst);
    Tap(recall);
    EXPECT_EQ(Take(), "recall ");
    recall.setY(10);
    draw();
    Time.Advance(100ms);
    Tap(recall);
    EXPECT_EQ(Take(), "recall ") << "the finger would have met it before as well";
}

TEST_F(TapRuleTest, ATapIsForWhatCouldBeSeen) {
    auto& button = static_cast<ButtonSimple&>(Show(R"(TextButton { textKey: "Generic.Ok"; focus: true })"));
    Follow(button, "click");
    const std::pair<std::string, std::function<void()>> changes[] = {
        {"it came", [&] { button.Hide(), button.Show(); }},
        {"it does something else",
            [&] { button.Localize(button.property("text") == "OK" ? "Generic.Yes" : "Generic.Ok"); }},
        {"it was off", [&] { button.SetInteractable(false), button.SetInteractable(true); }},
        {"it was behind something", [&] { TapRule::Uncover(); }},
    };
    for (const auto& [what, change] : changes) {
        SCOPED_TRACE(what);
        Time.Advance(1s);
        change();
        Time.Advance(TapRule::TimeToSee - 1ms);
        Tap(button);
        PressKey(Qt::Key_Space);
        EXPECT_EQ(Take(), "");
        Time.Advance(TapRule::Burst);
        Tap(button);
        EXPECT_EQ(Take(), "click ");
    }
}

TEST_F(TapRuleTest, EachLaterTapIsAWishOfItsOwnHoweverLateTheAnswer) {
    auto& order = static_cast<ButtonSimple&>(Show(R"(TextButton { textKey: "Generic.Ok" })"));
    Follow(order, "order");
    order.OnClickAsObservable().Subscribe([&](Unit) { order.SetBusy(); }).AddTo(Ends);
    const std::pair<Milliseconds, const char*> taps[] = {
        {1000ms, "order "}, {600ms, "order "}, {400ms, ""}, {500ms, "order "}};
    for (const auto& [pause, heard] : taps) {
        Time.Advance(pause - 10ms);
        order.ResetButton();
        Time.Advance(10ms);
        Tap(order);
        EXPECT_EQ(Take(), heard);
    }
}

TEST_F(TapRuleTest, AStrokeIsNoTap) {
    auto& row = static_cast<ButtonSimple&>(Show(R"(TextButton { width: 300; height: 60 })"));
    Follow(row, "click");
    Time.Advance(1s);
    const std::tuple<QPoint, QPoint, const char*> ways[] = {
        {{12, 8}, {12, 8}, "click "}, {{60, 0}, {60, 0}, ""}, {{-60, 0}, {0, 0}, ""}, {{0, 25}, {0, 25}, ""}};
    for (const auto& [farthest, end, heard] : ways) {
        const QPoint start(150, 30);
        QTest::mousePress(&Window, Qt::LeftButton, {}, start);
        QTest::mouseMove(&Window, start + farthest);
        QTest::mouseMove(&Window, start + end);
        QTest::mouseRelease(&Window, Qt::LeftButton, {}, start + end);
        EXPECT_EQ(Take(), heard) << farthest.x() << ", " << farthest.y();
    }
}

TEST_F(TapRuleTest, AFingerThatSlipsAmongQuickTapsDoesNotEndThem) {
    auto& order = static_cast<ButtonSimple&>(Show(R"(TextButton { width: 300; height: 60 })"));
    Follow(order, "order");
    order.OnClickAsObservable().Subscribe([&](Unit) { order.SetBusy(), order.ResetButton(); }).AddTo(Ends);
    Time.Advance(1s);
    Tap(order);
    EXPECT_EQ(Take(), "order ");
    for (const auto& [pause, heard] : {std::pair(300ms, ""), {600ms, "order "}}) {
        Time.Advance(pause);
        Point(Window, QEvent::MouseButtonPress, {150, 30});
        Point(Window, QEvent::MouseMove, {175, 30});
        Point(Window, QEvent::MouseButtonRelease, {175, 30});
        Time.Advance(300ms);
        Tap(order);
        EXPECT_EQ(Take(), heard);
        EXPECT_TRUE(TapRule::Follows(TapRule::Burst)) << "what has just been paid for is not paid again";
    }
}

TEST_F(TapRuleTest, QuickTapsWithTwoFingersAreOneOrder) {
    auto& order = static_cast<ButtonSimple&>(Show(R"(TextButton { width: 300; height: 60 })"));
    Follow(order, "order");
    order.OnClickAsObservable().Subscribe([&](Unit) { order.SetBusy(), order.ResetButton(); }).AddTo(Ends);
    Time.Advance(1s);
    static QPointingDevice* const fingers = QTest::createTouchDevice();
    for (const char* heard : {"order ", ""}) {
        const QPoint one(60, 30);
        const QPoint other(240, 30);
        QTest::touchEvent(&Window, fingers).press(0, one, &Window);
        QTest::touchEvent(&Window, fingers).stationary(0).press(1, other, &Window);
        QTest::touchEvent(&Window, fingers).release(0, one, &Window).stationary(1);
        QTest::touchEvent(&Window, fingers).release(1, other, &Window);
        EXPECT_EQ(Take(), heard);
        // Touches of the same millisecond count as one.
        QTest::qWait(2);
    }
}

TEST_F(TapRuleTest, AButtonThatIsOffSaysWhy) {
    struct Toast : IErrorToast {
        void ShowErrorToast(const Localizable&) override {}
        void ShowReason(const Localizable& reason) override { Reasons.push_back(reason.Key); }
        std::vector<std::string> Reasons;
    } toast;
    auto& button =
        static_cast<ButtonSimple&>(Show(R"(TextButton { interactable: false; reasonKey: "Fleet.NoShips" })"));
    Time.Advance(1s);
    Tap(button);
    button.setProperty("reasonKey", "");
    Time.Advance(1s);
    Tap(button);
    EXPECT_THAT(toast.Reasons, ElementsAre("Fleet.NoShips"));
}

}  // namespace
}  // namespace zorna
