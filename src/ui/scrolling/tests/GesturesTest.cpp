#include <QTest>

#include "core/storage/MemoryPreferences.h"
#include "core/time/FrameLoop.h"
#include "core/time/ManualClock.h"
#include "ui/kit/tests/KitTest.h"
#include "ui/scrolling/RefreshableUIControl.h"
#include "ui/scrolling/SwipeHintIndicator.h"
#include "ui/scrolling/gestures/DragDetector.h"
#include "ui/scrolling/gestures/Fling.h"
#include "ui/scrolling/gestures/LongPressActivator.h"
#include "ui/scrolling/gestures/SimpleSwipeActivator.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using enum SwipeDirection;

TEST(FlingRecognizerTest, AFlingIsShortInTimeAndNeitherShortNorLongInDistance) {
    struct Case {
        AxisPair way;
        Milliseconds time;
        std::vector<SwipeDirection> directions;
    };
    const Case cases[] = {
        {{0, -250}, 120ms, {Up}},
        {{0, -250}, 160ms, {}},
        {{0, 90}, 120ms, {}},
        {{450, 0}, 120ms, {}},
        {{-150, 200}, 120ms, {Left, Down}},
    };
    ManualClock clock;
    FlingRecognizer recognizer;
    for (const auto& [way, time, directions] : cases) {
        recognizer.BeginDrag(1, {});
        clock.Advance(time);
        EXPECT_EQ(recognizer.EndDrag(1, way), directions);
    }
    recognizer.BeginDrag(1, {});
    EXPECT_TRUE(recognizer.EndDrag(2, {0, 200}).empty());
    EXPECT_TRUE(recognizer.EndDrag(1, {0, 200}).empty());
}

TEST(DragMeterTest, EachAxisIsToldOfOnceADrag) {
    DragMeter meter;
    EXPECT_FALSE(meter.Drag({8, 0}));
    EXPECT_EQ(meter.Drag({11, 0}), (DragLength{0, 11}));
    EXPECT_FALSE(meter.Drag({40, 0}));
    EXPECT_EQ(meter.Drag({40, -50}), (DragLength{1, -50}));
    meter.Press();
    EXPECT_TRUE(meter.Drag({11, 0}));
    meter.StopAfterFirstInvokation = false;
    EXPECT_TRUE(meter.Drag({12, 0}));
}

/// The scroll view takes the pointer, the gestures only watch it.
TEST_F(KitTest, GesturesWatchADragThatScrolls) {
    ManualClock clock;
    const FrameLoop frames;
    const QQuickItem& view = Show(R"(import Zorna.Scrolling
        BoundedScrollRect {
            id: view
            width: 390; height: 600
            content: Column { Repeater { model: 20; Pressable { width: 390; height: 100 } } }
            Fling { objectName: "fling"; parent: view }
            DragDetector { objectName: "drags"; parent: view }
        })");
    std::vector<SwipeDirection> flings;
    std::vector<double> drags;
    auto* const fling = view.findChild<Fling*>("fling");
    auto* const detector = view.findChild<DragDetector*>("drags");
    fling->OnFling().Subscribe([&](SwipeDirection direction) { flings.push_back(direction); }).AddTo(Ends);
    detector->OnDragVertical().Subscribe([&](double length) { drags.push_back(length); }).AddTo(Ends);
    detector->OnEndDragVertical().Subscribe([&](double length) { drags.push_back(length); }).AddTo(Ends);

    QTest::mousePress(&Window, Qt::LeftButton, {}, {200, 400});
    for (int y = 380; y >= 200; y -= 20) {
        QTest::mouseMove(&Window, {200, y});
    }
    QTest::mouseRelease(&Window, Qt::LeftButton, {}, {200, 200});
    EXPECT_EQ(flings, std::vector{Up});
    EXPECT_EQ(drags, (std::vector<double>{-20, -200}));
    EXPECT_LT(view.property("content").value<QQuickItem*>()->y(), -100);
}

TEST_F(KitTest, AScreenWithoutAListIsPulledDownToReloadIt) {
    const QQuickItem& view = Show(R"(import Zorna.Scrolling
        Item {
            width: 390; height: 600
            DragDetector { id: drags }
            RefreshableUIControl { objectName: "pull"; dragDetector: drags }
        })");
    auto& pull = *view.findChild<RefreshableUIControl*>("pull");
    int reloads = 0;
    pull.OnRefresh().Subscribe([&](Unit) { ++reloads; }).AddTo(Ends);
    const auto dots = [&] { return pull.property("dots").toDouble(); };
    struct Case {
        QPoint way;
        double dots;
        int reloads;
    };
    for (const auto& [way, shown, expected] : {Case{{0, 30}, 0, 0}, Case{{0, 60}, 0.5, 0}, Case{{0, 120}, 1, 0},
             Case{{0, -200}, 0, 0}, Case{{0, 140}, 1, 1}}) {
        const QPoint start(200, 300);
        QTest::mousePress(&Window, Qt::LeftButton, {}, start);
        QTest::mouseMove(&Window, start + way / 2);
        QTest::mouseMove(&Window, start + way);
        EXPECT_EQ(dots(), shown) << way.y();
        QTest::mouseRelease(&Window, Qt::LeftButton, {}, start + way);
        EXPECT_EQ(reloads, expected) << way.y();
        EXPECT_EQ(dots(), expected) << way.y();
    }
    pull.EndRefreshing();
    EXPECT_EQ(dots(), 0);
}

TEST_F(KitTest, ALongPressIsHeldOverWhatItMayCover) {
    ManualClock clock;
    const QQuickItem& view = Show(R"(import Zorna.Scrolling
        Item {
            width: 390; height: 600
            Item { id: neighbour; x: 100; width: 100; height: 100 }
            Item { id: held; width: 100; height: 100 }
            LongPressActivator { objectName: "press"; parent: held; alsoOver: [neighbour] }
            SimpleSwipeActivator { objectName: "swipe"; parent: held }
        })");
    auto* const press = view.findChild<LongPressActivator*>("press");
    std::string told;
    press->OnLongPress().Subscribe([&](Unit) { told += "long "; }).AddTo(Ends);
    press->OnLongPressEnded().Subscribe([&](Unit) { told += "end "; }).AddTo(Ends);
    std::vector<SwipeDirection> swipes;
    view.findChild<SimpleSwipeActivator*>("swipe")
        ->OnSwipe()
        .Subscribe([&](SwipeDirection direction) { swipes.push_back(direction); })
        .AddTo(Ends);
    struct Case {
        Milliseconds time;
        QPoint way;
        std::string told;
        std::vector<SwipeDirection> swipes;
    };
    for (const auto& [time, way, expected, directions] : {
             Case{1s, {}, "long end ", {}},
             Case{900ms, {}, "end ", {}},
             Case{1s, {100, 0}, "long ", {}},
             Case{1s, {101, 0}, "long ", {Right}},
             Case{1s, {20, 150}, "end ", {Down}},
         }) {
        told.clear();
        swipes.clear();
        const QPoint start(50, 50);
        QTest::mousePress(&Window, Qt::LeftButton, {}, start);
        QTest::mouseMove(&Window, start + way / 2);
        QTest::mouseMove(&Window, start + way);
        clock.Advance(time);
        QTest::mouseRelease(&Window, Qt::LeftButton, {}, start + way);
        EXPECT_EQ(told, expected);
        EXPECT_EQ(press->WasLongPressInvoked(), expected.starts_with("long"));
        EXPECT_EQ(swipes, directions);
    }
}

TEST_F(KitTest, ASwipeHintIsShownUntilItWasTouched) {
    MemoryPreferences preferences;
    Services.BindInstance(preferences).As<IPreferences>();
    Show(R"(import Zorna.Scrolling
        SwipeHintIndicator { objectName: "hint"; width: 390; height: 60 })");
    auto& hint = Find<SwipeHintIndicator>("hint");
    const auto isShown = [&](const char* key) {
        hint.Hide();
        hint.Show(key, Right, 3);
        return hint.isVisible();
    };
    for (const bool expected : {true, true, true, false}) {
        EXPECT_EQ(isShown("untouched"), expected);
    }
    // A hint that was shown often enough does not stay in sight from the last time.
    hint.Show("other", Right, 1);
    EXPECT_TRUE(hint.isVisible());
    hint.Show("other", Right, 1);
    EXPECT_FALSE(hint.isVisible());
    EXPECT_TRUE(isShown("touched"));
    Press(hint);
    EXPECT_FALSE(hint.isVisible());
    EXPECT_FALSE(isShown("touched"));
    preferences.Set("late", std::int64_t{2});
    EXPECT_TRUE(isShown("late"));
    Press(hint);
    EXPECT_TRUE(hint.isVisible()) << "it is shown for the last time anyway";
}

}  // namespace
}  // namespace zorna
