#include <QTest>

#include "core/enums/SpaceObjects.h"
#include "ui/kit/buttons/ButtonSimple.h"
#include "ui/kit/buttons/OptionButton.h"
#include "ui/kit/buttons/ReactiveButtonExtensions.h"
#include "ui/kit/buttons/WaitableButton.h"
#include "ui/kit/tests/KitTest.h"

namespace zorna {
namespace {

using ButtonTypes::BACK;
using testing::ElementsAre;
using testing::IsEmpty;

struct ButtonsTest : KitTest {
    ButtonsTest() {
        Bus.Subscribe<SimpleButtonPressed>(
               [this](const SimpleButtonPressed& signal) { Announced.push_back(signal.ButtonTypePressed); })
            .AddTo(Ends);
    }
    std::vector<ButtonType> TakeAnnounced() { return std::exchange(Announced, {}); }

    std::vector<ButtonType> Announced;
};

TEST_F(ButtonsTest, AnnouncesItsTypeHoweverItIsPressed) {
    auto& button = static_cast<ButtonSimple&>(Show("TextButton { type: ButtonType.BACK; focus: true }"));
    Press(button);
    Touch(button);
    Touch(button);
    PressKey(Qt::Key_Space);
    PressKey(Qt::Key_Return);
    EXPECT_THAT(TakeAnnounced(), ElementsAre(BACK, BACK, BACK, BACK, BACK));

    button.SetBusy();
    Press(button);
    PressKey(Qt::Key_Space);
    button.Hide();
    button.SetInteractable(true);
    button.Click();
    EXPECT_THAT(TakeAnnounced(), IsEmpty());

    button.ResetButton();
    button.Show();
    Press(button);
    Press(button, {}, Qt::RightButton);
    button.SetButtonTypeId(ButtonType::ANY_NONOTIFY);
    Press(button);
    EXPECT_THAT(TakeAnnounced(), ElementsAre(BACK));
}

TEST_F(ButtonsTest, ASecondMouseButtonEndsNoPress) {
    const QQuickItem& button = Show("ButtonSimple { width: 100; height: 50; type: ButtonType.BACK }");
    const QPoint place = button.mapToScene({50, 25}).toPoint();
    QTest::mousePress(&Window, Qt::LeftButton, {}, place);
    Press(button, {}, Qt::RightButton);
    EXPECT_THAT(TakeAnnounced(), IsEmpty());
    QTest::mouseRelease(&Window, Qt::LeftButton, {}, place);
    EXPECT_THAT(TakeAnnounced(), ElementsAre(BACK));
}

TEST_F(ButtonsTest, AFingerHitsWhatLooksSmall) {
    const QQuickItem& row = Show(R"(Item {
        x: 100; y: 100; width: 20; height: 10
        ButtonSimple { anchors.fill: parent; type: ButtonType.BACK }
    })");
    Press(row, {20, -20});
    EXPECT_THAT(TakeAnnounced(), ElementsAre(BACK));
    Press(row, {0, 24});
    EXPECT_THAT(TakeAnnounced(), IsEmpty());
}

TEST_F(ButtonsTest, OnlyTheAnswerFreesWhatWaits) {
    for (const char* look : {"WaitableButton {}", "TextButton {}", "IconButton {}"}) {
        SCOPED_TRACE(look);
        auto& send = static_cast<Pressable&>(Show(look));
        send.SetBusy();
        send.SetInteractable(true);
        EXPECT_FALSE(send.IsInteractable());
        send.ResetButton();
        EXPECT_TRUE(send.IsInteractable());

        send.SetBusy();
        send.SetInteractable(false);
        send.ResetButton();
        EXPECT_FALSE(send.IsInteractable()) << "locked while it was busy";
    }
}

TEST_F(ButtonsTest, OneOperationAtATime) {
    auto& send = static_cast<ButtonSimple&>(Show(R"(TextButton { text: "Send" })"));
    int runs = 0;
    Subject<int> answer;
    const auto bind = [&] {
        return OnClickInactiveWhile(send, [&] {
            ++runs;
            return answer = Subject<int>();
        });
    };
    Subscription binding = bind();

    const std::function<void()> ends[] = {
        [&] { answer.OnCompleted(); },
        [&] { EXPECT_ANY_THROW(answer.OnError(std::make_exception_ptr(std::runtime_error("gone")))); },
    };
    for (const auto& end : ends) {
        runs = 0;
        Press(send);
        // The player leaves the screen and comes back.
        binding = bind();
        Press(send);
        EXPECT_EQ(runs, 1);
        end();
        EXPECT_TRUE(send.IsInteractable());
    }

    Press(send);
    Remove(send);
    answer.OnCompleted();
}

TEST_F(ButtonsTest, AnOperationThatCannotBeginFreesItsButton) {
    auto& send = static_cast<ButtonSimple&>(Show("TextButton {}"));
    const auto begin = []() -> Observable<int> { throw std::runtime_error("nothing to send"); };
    const auto binding = OnClickInactiveWhile(send, begin);
    Press(send);
    EXPECT_TRUE(send.IsInteractable());
}

TEST_F(ButtonsTest, AnOptionWithoutAnIconIsNotThere) {
    auto& option = static_cast<OptionButton&>(Show("OptionButton { icon: BaseIcon.DISABLED }"));
    EXPECT_FALSE(option.isVisible());
    option.SetImage(SpaceObjectType::Moon);
    EXPECT_FALSE(option.isVisible());
    option.SetButtonType(OptionButton::BaseIcon::HELP);
    EXPECT_TRUE(option.isVisible());
}

}  // namespace
}  // namespace zorna
