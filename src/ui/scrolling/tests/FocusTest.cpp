#include <QtQuick/private/qquickitemview_p.h>
#include <QTest>

#include "core/time/FrameLoop.h"
#include "core/time/ManualClock.h"
#include "ui/kit/tests/KitTest.h"
#include "ui/scrolling/ScrollRectExtensions.h"
#include "ui/scrolling/ScrollToTopButton.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using namespace ScrollRectExtensions;

class FocusTest : public KitTest {
protected:
    /// 20 rows of 100 points behind a view of 500.
    BoundedScrollRect& ShowRows() {
        return static_cast<BoundedScrollRect&>(Show(R"(import Zorna.Scrolling
            BoundedScrollRect {
                width: 390; height: 500
                content: Column { Repeater { model: 20; Item { objectName: "row" + index; width: 390; height: 100 } } }
            })"));
    }
    QQuickItem& Row(int number) {
        return *Window.contentItem()->childItems().last()->childItems()[0]->childItems()[number];
    }
    void Pass(Milliseconds time) {
        for (; time > 0ms; time -= 10ms) {
            Time.Advance(10ms);
            Frames.RunFrame();
        }
    }

    ManualClock Time;
    FrameLoop Frames;
};

TEST_F(FocusTest, APointComesToTheMiddleAsFarAsTheContentGoes) {
    BoundedScrollRect& view = ShowRows();
    for (const auto& [point, position] : {std::pair{100, 1.0}, {1000, 0.5}, {1900, 0.0}}) {
        FocusAtPoint(view, QPointF(0, point));
        EXPECT_EQ(view.GetNormalizedPosition().y(), position);
    }
    FocusOnItem(view, Row(10));
    EXPECT_EQ(view.Content()->y(), -800);
    EXPECT_TRUE(IsItemVisible(view, Row(8)));
    EXPECT_FALSE(IsItemVisible(view, Row(7)));
}

TEST_F(FocusTest, ARowThatUnfoldsStaysInSight) {
    auto& view = static_cast<BoundedScrollRect&>(Show(R"(import Zorna.Scrolling
        BoundedScrollRect {
            width: 390; height: 500
            content: ListView {
                width: 390; height: 500; model: 20; cacheBuffer: 1000
                delegate: Item { width: 390; height: 100 }
            }
            SoftEnds {}
        })"));
    auto& list = *static_cast<QQuickItemView*>(view.Content());
    const auto placeWith = [&](int row, double height) {
        list.itemAtIndex(row)->setHeight(height);
        KeepItemInViewport(view, *list.itemAtIndex(row));
        Pass(50ms);
        return std::round(list.contentY());
    };
    EXPECT_EQ(placeWith(3, 150), 0);
    EXPECT_EQ(placeWith(4, 150), 132) << "clear of the part that fades out";
    EXPECT_EQ(placeWith(13, 700), 1400) << "as far as its heading stays there";
    EXPECT_EQ(placeWith(19, 150), 2250) << "the end does not fade out";
    EXPECT_EQ(placeWith(19, 700), 2600);
    list.itemAtIndex(18)->setHeight(50);
    EXPECT_EQ(placeWith(19, 700), 2550) << "its heading comes back when a row above folds";
}

TEST_F(FocusTest, AViewGlidesToAnItemUnlessThePlayerTakesOver) {
    BoundedScrollRect& view = ShowRows();
    std::string told;
    const auto glide = [&] {
        FocusOnItem(view, Row(10), 300ms)
            .Subscribe([&](Unit) { told += "there "; }, [&] { told += "end "; })
            .AddTo(Ends);
    };
    glide();
    Pass(150ms);
    EXPECT_EQ(told, "");
    EXPECT_LT(view.Content()->y(), -700);
    Pass(200ms);
    EXPECT_EQ(told, "there end ");
    EXPECT_EQ(view.Content()->y(), -800);
    EXPECT_FALSE(Frames.HasFollowers());

    view.SetNormalizedPosition(1, 1);
    glide();
    Pass(50ms);
    QTest::mousePress(&Window, Qt::LeftButton, {}, {200, 200});
    const double place = view.Content()->y();
    Pass(500ms);
    EXPECT_EQ(view.Content()->y(), place);
    EXPECT_EQ(told, "there end end ");
}

TEST_F(FocusTest, ARowFarDownAListComesToTheMiddle) {
    auto& view = static_cast<BoundedScrollRect&>(Show(R"(import Zorna.Scrolling
        BoundedScrollRect {
            width: 390; height: 500
            content: ListView {
                width: 390; height: 500; model: 1000
                delegate: Item { width: 390; height: 100; property bool isWanted: index === 700 }
            }
        })"));
    FocusOnRow(view, 700);
    Pass(50ms);
    const auto rows = view.Content()->property("contentItem").value<QQuickItem*>()->childItems();
    const auto wanted =
        std::ranges::find_if(rows, [](const QQuickItem* row) { return row->property("isWanted").toBool(); });
    ASSERT_NE(wanted, rows.end());
    EXPECT_EQ((*wanted)->mapToItem(&view, {0, 0}).y(), 200);
}

TEST_F(FocusTest, ALongTextPassesByAndBeginsAnew) {
    const auto& view = static_cast<BoundedScrollRect&>(Show(R"(import Zorna.Scrolling
        AutoScrollRect {
            width: 390; height: 500; speed: 50; delay: 2
            content: Item { width: 390; height: 1000 }
        })"));
    const auto yAfter = [&](Milliseconds time) {
        Pass(time);
        return view.Content()->y();
    };
    EXPECT_EQ(yAfter(1900ms), 0);
    EXPECT_NEAR(yAfter(10'100ms), -250, 5);
    EXPECT_EQ(yAfter(10'200ms), -500);
    EXPECT_EQ(yAfter(1500ms), -500);
    EXPECT_EQ(yAfter(1000ms), 0);
}

TEST_F(FocusTest, AwayFromTheTopAButtonLeadsBack) {
    const QQuickItem& page = Show(R"(import Zorna.Scrolling
        Item {
            width: 390; height: 500
            BoundedScrollRect {
                id: list; objectName: "list"; anchors.fill: parent
                content: Item { width: 390; height: 2000 }
            }
            ScrollToTopButton { objectName: "up"; scrollRect: list }
        })");
    auto& list = *page.findChild<BoundedScrollRect*>("list");
    const auto& up = *page.findChild<ScrollToTopButton*>("up");
    EXPECT_FALSE(up.IsShown());
    list.SetNormalizedPosition(0.5, 1);
    Pass(50ms);
    EXPECT_TRUE(up.IsShown());
    Press(up);
    EXPECT_EQ(list.Content()->y(), 0);
    Pass(50ms);
    EXPECT_FALSE(up.IsShown());
}

}  // namespace
}  // namespace zorna
