#include <QtQuick/private/qquickwindow_p.h>

#include "core/time/FrameLoop.h"
#include "core/time/ManualClock.h"
#include "ui/kit/progress/ProgressBar.h"
#include "ui/kit/tests/KitTest.h"
#include "ui/layouts/GridView.h"
#include "ui/layouts/GridViewItem.h"

namespace zorna {
namespace {

class LayoutsTest : public KitTest {
protected:
    QQuickItem& ShowLayout(const QByteArray& look) { return Show("import Zorna.Layouts\n" + look); }
    void LayOut() { QQuickWindowPrivate::get(&Window)->polishItems(); }

    ManualClock Time;
    FrameLoop Frames;
};

TEST_F(LayoutsTest, ATableHasOneWidthForAllItsCells) {
    auto& grid = static_cast<GridView&>(ShowLayout("DataGrid { width: 304; height: 400 }"));
    EXPECT_EQ(grid.AddItem(), nullptr);
    grid.SetColumns({"Level", "Production", "Difference"});
    std::vector<GridViewItem*> cells;
    for (int i = 0; i < 6; ++i) {
        cells.push_back(grid.AddItem());
        cells.back()->SetContent(std::int64_t{i});
    }
    LayOut();
    EXPECT_EQ(cells[4]->x(), 102);
    EXPECT_EQ(cells[4]->width(), 100);
    EXPECT_GT(cells[4]->y(), cells[1]->y());
    EXPECT_GT(cells[1]->y(), 0) << "below the titles";

    cells[2]->SetContent("1,000,000,000,000,000,000");
    LayOut();
    EXPECT_GT(cells[0]->width(), 150);
    EXPECT_EQ(cells[0]->width(), cells[2]->width());

    grid.SetColumns({});
    EXPECT_EQ(grid.AddItem(), nullptr);

    auto& ofLook = static_cast<GridView&>(ShowLayout("DataGrid { columns: ['Level', 'Production'] }"));
    EXPECT_NE(ofLook.AddItem(), nullptr);
    EXPECT_EQ(ofLook.findChildren<GridViewItem*>().size(), 3);
}

TEST_F(LayoutsTest, ACellTellsGoodFromBad) {
    auto& cell = static_cast<GridViewItem&>(ShowLayout("DataCell {}"));
    const auto& label = *cell.findChild<LocalizedTextField*>();
    cell.SetContentWithColor(-2.5, true);
    EXPECT_EQ(cell.property("sign"), -1);
    EXPECT_THAT(label.Text(), testing::HasSubstr("2.5"));
    cell.SetContentWithColor({});
    EXPECT_EQ(label.Text(), "0");
    EXPECT_EQ(cell.property("withBackground"), true);
}

TEST_F(LayoutsTest, ChildrenStandOnAnArc) {
    QQuickItem& ring = ShowLayout(R"(RadialLayoutGroup {
        width: 200; height: 200; radius: 100; startAngle: 90; fanOutAngle: 90
        Repeater { model: 3; Item { width: 20; height: 20 } }
    })");
    const auto middles = [&] {
        LayOut();
        std::vector<QPoint> points;
        for (const QQuickItem* child : ring.childItems()) {
            if (child->width() > 0 && child->isVisible()) {
                points.push_back((child->position() + QPointF(10, 10)).toPoint());
            }
        }
        return points;
    };
    EXPECT_EQ(middles(), (std::vector<QPoint>{{200, 100}, {100, 0}, {0, 100}}));
    ring.setProperty("reverseArrangement", true);
    EXPECT_EQ(middles(), (std::vector<QPoint>{{0, 100}, {100, 0}, {200, 100}}));
    ring.childItems()[0]->setVisible(false);
    ring.childItems()[1]->setVisible(false);
    EXPECT_EQ(middles(), (std::vector<QPoint>{{100, 0}}));
}

TEST_F(LayoutsTest, AProgressBarShowsPartsAmountsAndTimes) {
    auto& bar = static_cast<General::ProgressBar&>(ShowLayout("ProgressBar { width: 200 }"));
    const auto shown = [&] {
        return bar.property("progressText").value<LocalizedTextField*>()->Text() + " " +
               std::to_string(bar.property("value").toDouble()).substr(0, 4);
    };
    bar.SetProgress(50);
    EXPECT_EQ(shown(), "50% 0.50");
    bar.SetProgress({1500, 6000});
    EXPECT_EQ(shown(), "1,500/6,000 0.25");
    bar.SetProgress({0, 0});
    EXPECT_EQ(shown(), "0/0 0.00");
    bar.SetProgress(120);
    EXPECT_EQ(shown(), "120% 1.00");
}

}  // namespace
}  // namespace zorna
