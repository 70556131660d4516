#include <QtGui/private/qguiapplication_p.h>
#include <QtGui/qpa/qplatformaccessibility.h>
#include <QtGui/qpa/qplatformintegration.h>
#include <QtQuick/private/qquickwindow_p.h>
#include <QAccessible>
#include <QTest>
#include <QWheelEvent>
#include <iterator>
#include <numeric>
#include <set>

#include "core/time/FrameLoop.h"
#include "core/time/ManualClock.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/kit/buttons/TapRule.h"
#include "ui/kit/spoken/FirstTold.h"
#include "ui/kit/spoken/Foothold.h"
#include "ui/kit/spoken/SpokenNews.h"
#include "ui/kit/tests/Finger.h"
#include "ui/kit/tests/KitTest.h"
#include "ui/scrolling/ExtendedScrollRect.h"
#include "ui/scrolling/RecordRows.h"
#include "ui/scrolling/ScrollRectExtensions.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

class ScrollRectTest : public KitTest {
protected:
    /// Moves a finger and lets a frame pass for each step.
    void Drag(QPoint from, QPoint to, int steps = 10) {
        QTest::mousePress(&Window, Qt::LeftButton, {}, from);
        for (int i = 1; i <= steps; ++i) {
            QTest::mouseMove(&Window, from + (to - from) * i / steps);
            RunFrames(1);
        }
        QTest::mouseRelease(&Window, Qt::LeftButton, {}, to);
    }
    /// Frames after each of which the rows find their places, as before they are drawn.
    void RunLaidOut(int count) {
        for (int i = 0; i < count; ++i) {
            RunFrames(1);
            LayOut();
        }
    }
    void RunFrames(int count) {
        for (int i = 0; i < count; ++i) {
            Time.Advance(16ms);
            Frames.RunFrame();
        }
    }

    /// The rows that the list has made, which it keeps outside the tree of objects.
    static std::vector<QQuickItem*> RowsOf(const QQuickItem& list) {
        std::vector<QQuickItem*> rows;
        for (QQuickItem* item : list.childItems()) {
            if (item->objectName() == "row") {
                rows.push_back(item);
            }
            const auto inner = RowsOf(*item);
            rows.insert(rows.end(), inner.begin(), inner.end());
        }
        return rows;
    }

    ManualClock Time;
    FrameLoop Frames;
};

/// Where a screen reader is sent while this lives.
struct Reader {
    Reader() {
        QGuiApplicationPrivate::platformIntegration()->accessibility()->setActive(true);
        s_before = QAccessible::installUpdateHandler([](QAccessibleEvent* event) {
            s_at = event->type() == QAccessible::Focus ? event->accessibleInterface()->text(QAccessible::Name) : s_at;
        });
    }
    ~Reader() {
        Foothold::Change({});
        QAccessible::installUpdateHandler(s_before);
    }
    const QString& At() const { return s_at; }

private:
    static inline QString s_at;
    static inline QAccessible::UpdateHandler s_before;
};

constexpr const char* kListOfButtons = R"(import Zorna.Scrolling
    BoundedScrollRect {
        width: 390; height: 600
        content: Column {
            width: 390
            Repeater { model: 20; Pressable { objectName: "row"; width: 390; height: 100; Label { text: index } } }
        }
    })";

TEST_F(ScrollRectTest, ADragOverButtonsScrollsAndATapPresses) {
    auto& view = static_cast<BoundedScrollRect&>(Show(kListOfButtons));
    int clicks = 0;
    auto& second = static_cast<Pressable&>(*RowsOf(view).at(1));
    second.OnClickAsObservable().Subscribe([&](Unit) { ++clicks; }).AddTo(Ends);
    Drag({200, 150}, {200, 50});
    EXPECT_EQ(clicks, 0);
    EXPECT_LT(view.Content()->y(), -80);
    RunFrames(300);
    EXPECT_FALSE(Frames.HasFollowers());

    view.SetNormalizedPosition(1, 1);
    Press(second);
    EXPECT_EQ(clicks, 1);
}

TEST_F(ScrollRectTest, ATapStopsARunningListAndIsForTheRowOfOneThatHardlyMoves) {
    const TapRule rule(Window);
    auto& view = static_cast<BoundedScrollRect&>(Show(kListOfButtons));
    int clicks = 0;
    for (QQuickItem* row : RowsOf(view)) {
        static_cast<Pressable*>(row)->OnClickAsObservable().Subscribe([&](Unit) { ++clicks; }).AddTo(Ends);
    }
    const auto tap = [&] {
        Window.grabWindow();
        zorna::Tap(Window, {200, 300});
        return std::exchange(clicks, 0);
    };
    EXPECT_EQ(tap(), 0) << "it has only just come";
    Time.Advance(1s);
    Drag({200, 550}, {200, 50});
    EXPECT_EQ(tap(), 0);
    EXPECT_TRUE(view.Velocity().isNull());
    Time.Advance(300ms);
    EXPECT_EQ(tap(), 1) << "the one before was for the list";
    Time.Advance(1s);
    Drag({200, 300}, {200, 240}, 40);
    EXPECT_EQ(tap(), 1) << "his eye has gone with it";
}

TEST_F(ScrollRectTest, WhatTheTabKeyOrAScreenReaderComesToIsInSight) {
    const auto& view = static_cast<BoundedScrollRect&>(Show(kListOfButtons));
    const auto expectFocusOn = [&](const QQuickItem* row) {
        EXPECT_EQ(Window.activeFocusItem(), row);
        EXPECT_TRUE(view.boundingRect().contains(view.mapRectFromItem(row, row->boundingRect())));
    };
    const std::vector<QQuickItem*> rows = RowsOf(view);
    for (int i = 0; i < 12; ++i) {
        PressKey(Qt::Key_Tab);
        RunFrames(12);
    }
    expectFocusOn(rows.at(11));
    QGuiApplicationPrivate::platformIntegration()->accessibility()->setActive(true);
    QAccessible::queryAccessibleInterface(rows.front())
        ->actionInterface()
        ->doAction(QAccessibleActionInterface::setFocusAction());
    RunFrames(12);
    expectFocusOn(rows.front());
    // iPhones leave the focus where it is.
    TellArrival(QAccessible::uniqueId(QAccessible::queryAccessibleInterface(rows.back())));
    RunFrames(12);
    EXPECT_TRUE(ScrollRectExtensions::IsItemVisible(view, *rows.back()));
    EXPECT_EQ(Window.activeFocusItem(), rows.front());
}

TEST_F(ScrollRectTest, ScreenReadersTurnPages) {
    auto& view = static_cast<BoundedScrollRect&>(Show(kListOfButtons));
    const auto turn = [&](const QString& action) {
        QAccessible::queryAccessibleInterface(&view)->actionInterface()->doAction(action);
    };
    const auto isInSight = [&](const QQuickItem* row) {
        return view.boundingRect().contains(view.mapRectFromItem(row, row->boundingRect()));
    };
    const std::vector<QQuickItem*> rows = RowsOf(view);
    std::set<const QQuickItem*> seen;
    while (!isInSight(rows.back())) {
        std::ranges::copy_if(rows, std::inserter(seen, seen.end()), isInSight);
        const QPointF before = view.Content()->position();
        turn(QAccessibleActionInterface::increaseAction());
        ASSERT_NE(view.Content()->position(), before);
    }
    std::ranges::copy_if(rows, std::inserter(seen, seen.end()), isInSight);
    EXPECT_EQ(seen.size(), rows.size());
    for (std::size_t i = 0; i < rows.size(); ++i) {
        turn(QAccessibleActionInterface::decreaseAction());
    }
    EXPECT_TRUE(isInSight(rows.front()));
    // iPhones ask the row on which they stand.
    QAccessible::queryAccessibleInterface(rows.front())
        ->actionInterface()
        ->doAction(QAccessibleActionInterface::scrollDownAction());
    EXPECT_FALSE(isInSight(rows.front()));
}

TEST_F(ScrollRectTest, ASidewaysListInsideKeepsItsOwnDrags) {
    auto& outer = static_cast<BoundedScrollRect&>(Show(R"(import Zorna.Scrolling
        BoundedScrollRect {
            width: 390; height: 600
            content: Item {
                width: 390; height: 2000
                BoundedScrollRect {
                    objectName: "inner"; width: 390; height: 200; horizontal: true; vertical: false
                    content: Item { width: 2000; height: 200 }
                }
            }
        })"));
    const auto& inner = Find<BoundedScrollRect>("inner");
    Drag({300, 100}, {100, 110});
    EXPECT_LT(inner.Content()->x(), -150);
    EXPECT_EQ(outer.Content()->y(), 0);
    Drag({300, 150}, {295, 20});
    EXPECT_LT(outer.Content()->y(), -90);
}

TEST_F(ScrollRectTest, WhatGoesDownInPlaceOfSidewaysBeginsWhereItStands) {
    auto& view = static_cast<BoundedScrollRect&>(Show(R"(import Zorna.Scrolling
        BoundedScrollRect {
            width: 390; height: 62; horizontal: true; vertical: false
            content: Item { width: 900; height: 62 }
        })"));
    view.SetNormalizedPosition(1, 0);
    EXPECT_EQ(view.Content()->x(), -510);
    view.setProperty("horizontal", false);
    RunFrames(1);
    EXPECT_EQ(view.Content()->x(), 0);
}

TEST_F(ScrollRectTest, AWheelOverWhatHasNoMoreToShowScrollsThePage) {
    const auto& page = static_cast<BoundedScrollRect&>(Show(R"(import Zorna.Scrolling
        BoundedScrollRect {
            width: 390; height: 600
            content: Item {
                width: 390; height: 2000
                BoundedScrollRect {
                    objectName: "table"; width: 390; height: 500; horizontal: true; vertical: false
                    content: Item { width: 390; height: 500 }
                }
            }
        })"));
    auto& table = Find<BoundedScrollRect>("table");
    const auto turn = [&] {
        QWheelEvent wheel({200, 100}, {200, 100}, {}, {0, -120}, Qt::NoButton, {}, Qt::NoScrollPhase, false);
        QCoreApplication::sendEvent(&Window, &wheel);
        RunFrames(3);
        return QPointF(table.Content()->x(), page.Content()->y());
    };
    EXPECT_EQ(turn(), QPointF(0, -60));
    table.Content()->setWidth(450);
    EXPECT_EQ(turn(), QPointF(-60, -60));
    EXPECT_EQ(turn(), QPointF(-60, -120));
}

TEST_F(ScrollRectTest, AListInASheetKeepsItsOwnDrags) {
    auto& sheet = static_cast<BoundedScrollRect&>(Show(R"(import Zorna.Scrolling
        ExtendedScrollRect {
            width: 390; height: 600
            content: Item {
                width: 390; height: 1100
                BoundedScrollRect {
                    objectName: "list"; width: 390; height: 400
                    content: Column {
                        width: 390; spacing: 20
                        Repeater { model: 20; Pressable { width: 390; height: 100 } }
                    }
                }
            }
        })"));
    auto& list = Find<BoundedScrollRect>("list");
    for (const int onARowOrBetweenTwo : {300, 350}) {
        list.SetNormalizedPosition(1, 1);
        RunFrames(30);
        Drag({200, onARowOrBetweenTwo}, {200, onARowOrBetweenTwo - 200});
        RunFrames(300);
        EXPECT_LT(list.Content()->y(), -150) << onARowOrBetweenTwo;
        EXPECT_EQ(sheet.Content()->y(), 0) << onARowOrBetweenTwo;
    }
    Drag({200, 500}, {200, 400});
    EXPECT_LT(sheet.Content()->y(), -50);
}

TEST_F(ScrollRectTest, ALongListMakesOnlyTheRowsInSight) {
    QGuiApplicationPrivate::platformIntegration()->accessibility()->setActive(true);
    auto& view = static_cast<BoundedScrollRect&>(Show(R"(import Zorna.Scrolling
        BoundedScrollRect {
            width: 390; height: 600
            content: ListView {
                width: 390; height: 600; model: 1000; reuseItems: true
                delegate: Item {
                    property int number: index
                    objectName: "row"; width: 390; height: 60
                    Accessible.role: Accessible.ListItem; Accessible.name: number
                }
            }
        })"));
    view.SetNormalizedPosition(0, 1);
    RunFrames(2);
    auto rows = RowsOf(view);
    EXPECT_LT(rows.size(), 40);
    const auto number = [](const QQuickItem* row) { return row->property("number").toInt(); };
    EXPECT_EQ(std::ranges::count(rows, 999, number), 1);
    for (int frame = 1; frame < 40; ++frame) {
        view.setHeight(600 - frame);
        RunLaidOut(1);
    }
    EXPECT_TRUE(view.Content()->property("reuseItems").toBool()) << "also at the end while a sheet is drawn open";
    // Screen readers and the tabulator key go through them as they stand.
    view.SetNormalizedPosition(0.01, 1);
    RunFrames(2);
    QCoreApplication::processEvents();
    rows = RowsOf(view);
    std::erase_if(rows, [](const QQuickItem* row) { return !row->isVisible(); });
    EXPECT_TRUE(std::ranges::is_sorted(rows, {}, number));
    EXPECT_TRUE(std::ranges::all_of(rows, [](QQuickItem* row) { return IsTold(*row); }));
}

/// 200 rows of all heights, in the middle of a wide window.
struct UnevenListTest : ScrollRectTest {
    UnevenListTest() {
        Rows.Generate(200);
        View = &static_cast<BoundedScrollRect&>(Show(R"(import Zorna.Scrolling
            BoundedScrollRect {
                width: 390; height: 600
                content: ListView {
                    width: 390; height: 600
                    delegate: Item {
                        objectName: "row"; width: 120; height: 30 + index * index % 211; property int number: index
                        transform: Translate { x: 135 }
                    }
                }
            })"));
        View->Content()->setProperty("model", QVariant::fromValue<QAbstractItemModel*>(&Rows));
        RunFrames(2);
    }
    void Refresh(std::size_t count) {
        Rows.Generate(count);
        QQuickWindowPrivate::get(&Window)->polishItems();
    }
    /// The place in the view at which a row begins.
    std::optional<double> PlaceOf(int number) const {
        for (const QQuickItem* row : RowsOf(*View)) {
            if (row->property("number").toInt() == number) {
                return row->mapToItem(View, {0, 0}).y();
            }
        }
        return {};
    }
    double EndOf(int number) const { return PlaceOf(number).value_or(-1e6) + 30 + number * number % 211; }

    ListRows Rows;
    BoundedScrollRect* View = nullptr;
};

TEST_F(UnevenListTest, OtherRowsComeWhenAllThatWereThereGo) {
    Rows.Insert(100, 9);
    Rows.Remove(0, 50);
    RunFrames(3);
    EXPECT_EQ(PlaceOf(0), 0);
}

TEST_F(UnevenListTest, ARefreshedListKeepsItsPlace) {
    // As where no screen reader is on
    View->Content()->setProperty("currentIndex", 0);
    ScrollRectExtensions::FocusOnRow(*View, 120);
    RunFrames(3);
    Drag({200, 300}, {200, 260});
    RunFrames(300);
    const auto* highlight = View->Content()->property("highlightItem").value<QQuickItem*>();
    const double unseen = highlight->y();
    Animations.Run(1s);
    EXPECT_EQ(highlight->y(), unseen) << "The window would be drawn all the way.";
    const double place = EndOf(120);
    Refresh(200);
    EXPECT_NEAR(EndOf(120), place, 0.5);
    RunFrames(3);
    QTest::mouseClick(&Window, Qt::LeftButton, {}, {200, 300});
    RunFrames(3);
    EXPECT_NEAR(EndOf(120), place, 0.5);
    Refresh(20);
    RunFrames(3);
    EXPECT_NEAR(EndOf(19), 600, 0.5);
}

TEST_F(UnevenListTest, TheEndIsTheEndAndStaysIt) {
    View->SetNormalizedPosition(0, 1);
    EXPECT_NEAR(EndOf(199), 600, 0.5);
    Refresh(210);
    EXPECT_NEAR(EndOf(209), 600, 0.5);
    RunFrames(3);
    EXPECT_FALSE(Frames.HasFollowers());
    View->SetNormalizedPosition(1, 1);
    RunFrames(3);
    EXPECT_EQ(PlaceOf(0), 0);
    View->GlideTo(0, 1, 0.2);
    RunFrames(60);
    EXPECT_NEAR(EndOf(209), 600, 0.5);
    Drag({200, 300}, {200, 400});
    RunFrames(300);
    const double place = EndOf(200);
    Refresh(220);
    EXPECT_NEAR(EndOf(200), place, 0.5);
}

TEST_F(UnevenListTest, OtherRowsBeginAtTheirStartAndNewOnesAreSeenThere) {
    std::vector<int> page(200);
    std::iota(page.begin(), page.end(), 0);
    std::vector<int> next(200);
    std::iota(next.begin(), next.end(), 200);
    ScrollRectExtensions::FocusOnRow(*View, 120);
    RunFrames(3);
    Rows.Change(page, next);
    RunFrames(3);
    EXPECT_EQ(PlaceOf(0), 0);
    auto newer = next;
    newer.insert(newer.begin(), -1);
    Rows.Change(next, newer);
    RunFrames(3);
    EXPECT_EQ(PlaceOf(0), 0);
}

TEST_F(ScrollRectTest, RowsComeAndGoAboveWithoutAJump) {
    // A row is known by the number of rows from it to the end, as messages are.
    auto& view = static_cast<BoundedScrollRect&>(Show(R"(import Zorna.Scrolling
        BoundedScrollRect {
            width: 390; height: 600
            content: ListView {
                id: list; width: 390; height: 600
                delegate: Item {
                    objectName: "row"; width: 390; height: 40 + number * number % 97
                    readonly property int number: list.count - index
                }
            }
        })"));
    ListRows rows;
    rows.Generate(50);
    view.Content()->setProperty("model", QVariant::fromValue<QAbstractItemModel*>(&rows));
    const auto placeOf = [&](int number) {
        for (const QQuickItem* row : RowsOf(view)) {
            if (row->property("number").toInt() == number) {
                return row->mapToItem(&view, {0, 0}).y();
            }
        }
        return -1e6;
    };
    for (const double start : {1.0, 0.5}) {
        view.SetNormalizedPosition(start, 1);
        LayOut();
        RunFrames(3);
        int number = 50;
        while (placeOf(number) < 0) {
            --number;
        }
        const double place = placeOf(number);
        rows.Insert(0, 20);
        RunFrames(1);
        LayOut();
        EXPECT_NEAR(placeOf(number), place, 0.5) << start;
        RunFrames(3);
        rows.Remove(0, 20);
        LayOut();
        EXPECT_NEAR(placeOf(number), place, 0.5) << start;
    }
    // They come while the list springs back to what was its start.
    view.SetNormalizedPosition(1, 1);
    LayOut();
    RunFrames(100);
    EXPECT_EQ(placeOf(50), 0);
    Drag({200, 200}, {200, 260}, 5);
    RunFrames(3);
    const double place = placeOf(50);
    rows.Insert(0, 20);
    LayOut();
    RunFrames(100);
    EXPECT_NEAR(placeOf(50), place, 1);
}

TEST_F(ScrollRectTest, AListThatRunsMakesEachRowOnce) {
    // Rows that get their height only once they are there let the list lay itself out anew, wherever it is just then.
    auto& view = static_cast<BoundedScrollRect&>(Show(R"(import Zorna.Scrolling
        BoundedScrollRect {
            id: view; width: 390; height: 600
            property int made: 0
            content: ListView {
                width: 390; height: 600; model: 200
                delegate: Column {
                    Item { width: 390; height: 30; Component.onCompleted: if (++view.made < 1000) height = 60.3 }
                }
            }
        })"));
    Drag({200, 550}, {200, 50}, 5);
    RunLaidOut(400);
    EXPECT_GT(view.Content()->property("contentY").toDouble(), 1000);
    EXPECT_LT(view.property("made").toInt(), 100);
    // A strong stroke of the wheel takes it far past its start.
    view.SetNormalizedPosition(1, 1);
    RunFrames(3);
    QWheelEvent wheel({200, 100}, {200, 100}, {}, {0, 1200}, Qt::NoButton, {}, Qt::NoScrollPhase, false);
    QCoreApplication::sendEvent(&Window, &wheel);
    RunLaidOut(100);
    EXPECT_NEAR(view.GetNormalizedPosition().y(), 1, 1e-3);
    EXPECT_LT(view.property("made").toInt(), 200);
}

TEST_F(ScrollRectTest, AListOfVeryUnevenRowsFindsItsEnd) {
    auto& view = static_cast<BoundedScrollRect&>(Show(R"(import Zorna.Scrolling
        BoundedScrollRect {
            id: view; width: 390; height: 600
            property int made: 0
            content: ListView {
                width: 390; height: 600; model: 20; reuseItems: true; cacheBuffer: 400
                delegate: Column {
                    Item { width: 390; height: view.made < 1000 && (index === 5 || index === 9) ? 750 : 50 }
                    Component.onCompleted: ++view.made
                    ListView.onReused: ++view.made
                }
            }
        })"));
    for (const double place : {0.2, 1.0, 0.0}) {
        view.SetNormalizedPosition(place, 1);
        RunLaidOut(5);
    }
    EXPECT_EQ(view.GetNormalizedPosition().y(), 0);
    EXPECT_LT(view.property("made").toInt(), 300);
    EXPECT_FALSE(Frames.HasFollowers());
}

TEST_F(ScrollRectTest, AListThatIsFlickedBackFromBeyondItsEdgeRunsAsFarAsAPage) {
    const auto run = [this](const QByteArray& content) {
        auto& view = static_cast<BoundedScrollRect&>(
            Show("import Zorna.Scrolling\nBoundedScrollRect { width: 390; height: 600; content: " + content + " }"));
        QTest::mousePress(&Window, Qt::LeftButton, {}, {200, 200});
        for (const int y : {300, 400, 400, 400, 400, 400, 350, 290, 230, 170}) {
            QTest::mouseMove(&Window, {200, y});
            RunFrames(1);
            LayOut();
        }
        QTest::mouseRelease(&Window, Qt::LeftButton, {}, {200, 170});
        RunFrames(300);
        const double way = (1 - view.GetNormalizedPosition().y()) * (view.GetBounds().height() - view.height());
        Remove(view);
        return way;
    };
    const double way = run("Item { width: 390; height: 6000 }");
    EXPECT_GT(way, 100);
    EXPECT_NEAR(run("ListView { width: 390; height: 600; model: 100; delegate: Item { height: 60 } }"), way, 1);
}

TEST_F(ScrollRectTest, WhoStandsOnARowStaysThereUntilItGoes) {
    const Reader reader;
    auto& view = static_cast<BoundedScrollRect&>(Show(R"(import Zorna.Scrolling
        BoundedScrollRect {
            width: 390; height: 600
            content: ListView {
                id: list; width: 390; height: 600
                reuseItems: true
                delegate: TextButton { objectName: "row"; width: 390; height: 60; text: "Row " + (list.count - index) }
            }
        })"));
    ListRows rows;
    rows.Generate(20);
    view.Content()->setProperty("model", QVariant::fromValue<QAbstractItemModel*>(&rows));
    const auto remove = [&](int row) {
        rows.Remove(row, 1);
        LayOut();
        emit Window.afterAnimating();
    };
    LayOut();
    QQuickItem* row = RowsOf(view).at(3);
    QAccessibleActionInterface& actions = *QAccessible::queryAccessibleInterface(row)->actionInterface();
    actions.doAction(QAccessibleActionInterface::setFocusAction());
    remove(0);
    EXPECT_EQ(Window.activeFocusItem(), row);
    EXPECT_EQ(reader.At(), "Row 17");
    actions.doAction(QAccessibleActionInterface::pressAction());
    remove(2);
    EXPECT_EQ(reader.At(), "Row 16") << "the list uses the other one for its end";
    EXPECT_NE(Window.activeFocusItem(), row);
}

TEST_F(ScrollRectTest, WhoComesToALongListFromBelowFindsItsEnd) {
    const Reader reader;
    auto& view = static_cast<BoundedScrollRect&>(Show(R"(import Zorna.Scrolling
        BoundedScrollRect {
            width: 390; height: 600
            content: ListView {
                width: 390; height: 600; model: 400; displayMarginEnd: 6000
                delegate: TextButton { objectName: "row"; width: 390; height: 60; text: "Row " + index }
            }
        })"));
    RunFrames(3);
    const auto rows = RowsOf(view);
    for (const auto& [row, place] : {std::pair(rows.at(12), "Row 12"), {rows.back(), "Row 399"}}) {
        QAccessible::queryAccessibleInterface(row)->actionInterface()->doAction(
            QAccessibleActionInterface::setFocusAction());
        emit Window.afterAnimating();
        EXPECT_EQ(reader.At().toStdString(), place);
    }
}

TEST_F(ScrollRectTest, WhoReadsAHeaderStaysAtHisLineWhileItGrows) {
    auto& view = static_cast<BoundedScrollRect&>(Show(R"(import Zorna.Scrolling
        BoundedScrollRect {
            width: 390; height: 600
            property real text: 900
            content: ListView {
                width: 390; height: 600; model: 40
                header: Item { objectName: "row"; width: 390; height: text }
                delegate: Item { width: 390; height: 60 }
            }
        })"));
    const auto top = [&] { return RowsOf(view).at(0)->mapToItem(&view, {0, 0}).y(); };
    RunFrames(3);
    EXPECT_EQ(top(), 0);
    Drag({200, 300}, {200, 200});
    RunFrames(300);
    const double place = top();
    EXPECT_LT(place, -50);
    for (const int height : {2000, 5000, 900}) {
        view.setProperty("text", height);
        LayOut();
        EXPECT_NEAR(top(), place, 0.5) << height;
        RunFrames(3);
        EXPECT_NEAR(top(), place, 0.5) << height;
    }
}

TEST_F(ScrollRectTest, APlaceHoldsWhileTheContentGrows) {
    auto& view = static_cast<BoundedScrollRect&>(Show(R"(import Zorna.Scrolling
        BoundedScrollRect {
            width: 390; height: 600
            property int rows: 0
            content: Column { Repeater { model: rows; Item { objectName: "row"; width: 390; height: 100 } } }
        })"));
    view.SetNormalizedPosition(0.5, 1);
    RunFrames(3);
    view.setProperty("rows", 20);
    QQuickWindowPrivate::get(&Window)->polishItems();
    EXPECT_EQ(view.Content()->y(), -700);
    RunFrames(3);
    EXPECT_FALSE(Frames.HasFollowers());
    view.setProperty("rows", 40);
    RunFrames(3);
    EXPECT_EQ(view.Content()->y(), -700);
    ScrollRectExtensions::FocusOnItem(view, *RowsOf(view).back());
    EXPECT_EQ(view.Content()->y(), -3400);
}

TEST_F(ScrollRectTest, AScrollBarDrawsTheListAndGoesWhenEverythingFits) {
    auto& view = static_cast<BoundedScrollRect&>(Show(R"(import Zorna.Scrolling
        BoundedScrollRect {
            width: 390; height: 600
            content: ListView {
                width: 390; height: 600; model: 100
                delegate: Item { width: 390; height: 60 }
            }
            ScrollBar { objectName: "bar" }
        })"));
    RunFrames(2);
    EXPECT_TRUE(Find<QQuickItem>("bar").isVisible());
    Drag({385, 10}, {385, 280});
    EXPECT_NEAR(view.GetNormalizedPosition().y(), 0.5, 0.01);
    Drag({385, 280}, {385, 590});
    EXPECT_EQ(view.GetNormalizedPosition().y(), 0);

    view.Content()->setProperty("model", 9);
    RunFrames(300);
    EXPECT_NEAR(view.Content()->property("contentY").toDouble(), 0, 0.01);
    EXPECT_FALSE(Find<QQuickItem>("bar").isVisible());
    QTest::mousePress(&Window, Qt::LeftButton, {}, {100, 100});
    QTest::mouseMove(&Window, {100, 130});
    QTest::mouseMove(&Window, {100, 400});
    RunFrames(2);
    EXPECT_LT(view.HandleSize().height(), 1);
    EXPECT_FALSE(Find<QQuickItem>("bar").isVisible()) << "Pulled, it has no more than before.";
}

TEST_F(ScrollRectTest, ASheetSnapsToItsPlaces) {
    auto& sheet = static_cast<ExtendedScrollRect&>(Show(R"(import Zorna.Scrolling
        ExtendedScrollRect {
            width: 390; height: 600
            normalizedSnaps: [Qt.point(0, 0), Qt.point(0, 0.5), Qt.point(0, 1)]
            content: Item { width: 390; height: 1100 }
        })"));
    std::vector<double> snapped;
    sheet.OnSnapped().Subscribe([&](const QPointF& place) { snapped.push_back(place.y()); }).AddTo(Ends);
    QTest::mousePress(&Window, Qt::LeftButton, {}, {200, 500});
    QTest::mouseMove(&Window, {200, 485});
    QTest::mouseMove(&Window, {200, 285});
    RunFrames(60);
    QTest::mouseRelease(&Window, Qt::LeftButton, {}, {200, 285});
    RunFrames(60);
    EXPECT_EQ(snapped, std::vector{0.5});
    EXPECT_EQ(sheet.Content()->y(), -250);
}

TEST(ListRowsTest, ThoseThatShareAnIdLeaveNoneBehind) {
    ListRows rows;
    std::vector<int> before;
    for (const std::vector<int>& now : {std::vector{5, 5}, {5}, {7, 5, 5, 7}, {7}, {}}) {
        rows.Change(before, now);
        EXPECT_EQ(rows.rowCount(), std::ssize(now));
        before = now;
    }
}

TEST(RecordRowsTest, NothingIsDoneWithARowThatHasGone) {
    RecordRows<int> rows;
    rows.Show({5, 6});
    std::vector<int> used;
    for (const int row : {-1, 0, 1}) {
        rows.With(row, [&](const int& record) {
            rows.Show({7});
            used.push_back(record);
        });
    }
    EXPECT_EQ(used, std::vector{5});
}

}  // namespace
}  // namespace zorna
