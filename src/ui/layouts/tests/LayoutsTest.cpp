#include <fmt/format.h>

#include <QtGui/private/qguiapplication_p.h>
#include <QtGui/qpa/qplatformaccessibility.h>
#include <QtGui/qpa/qplatformintegration.h>

#include <QAccessible>
#include <QTest>

#include "core/tests/TestTexts.h"
#include "core/time/FrameLoop.h"
#include "core/time/ManualClock.h"
#include "ui/kit/progress/ProgressBar.h"
#include "ui/kit/tests/KitTest.h"
#include "ui/layouts/FlowLayoutGroup.h"
#include "ui/layouts/GridView.h"
#include "ui/layouts/GridViewItem.h"

namespace zorna {
namespace {

class LayoutsTest : public KitTest {
protected:
    QQuickItem& ShowLayout(const QByteArray& look) { return Show("import Zorna.Layouts\n" + look); }
    ManualClock Time;
    FrameLoop Frames;
    RealTexts Texts;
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

/// Five tiles of 100 x 40, the last of them 20 high.
struct FlowTest : LayoutsTest {
    std::string PlacesWith(const QByteArray& settings) {
        QQuickItem& group = ShowLayout("FlowLayoutGroup { spacingX: 10; spacingY: 5;" + settings + R"(
            Repeater { model: 5; Item { objectName: "tile"; width: 100; height: index === 4 ? 20 : 40 } }
        })");
        LayOut();
        std::string places;
        for (const QQuickItem* tile : group.childItems()) {
            if (tile->objectName() == "tile") {
                places += fmt::format("{},{},{} ", tile->x(), tile->y(), tile->width());
            }
        }
        Height = group.height();
        Remove(group);
        return places;
    }
    double Height = 0;
};

TEST_F(FlowTest, BarsTakeWhatFitsAndStandWhereTheyAreAligned) {
    struct Case {
        const char* Settings;
        const char* Places;
    };
    const Case cases[] = {
        {"", "0,0,100 110,0,100 220,0,100 0,45,100 110,45,100 "},
        {"width: 320", "0,0,100 110,0,100 220,0,100 0,45,100 110,45,100 "},
        {"width: 319", "0,0,100 110,0,100 0,45,100 110,45,100 0,90,100 "},
        {"width: 60", "0,0,60 0,45,60 0,90,60 0,135,60 0,180,60 "},
        {"childAlignment: Qt.AlignHCenter", "5,0,100 115,0,100 225,0,100 60,45,100 170,45,100 "},
        {"childAlignment: Qt.AlignRight | Qt.AlignVCenter", "10,0,100 120,0,100 230,0,100 120,45,100 230,55,100 "},
        // The children stand in rows from below, and begin at the right.
        {"childAlignment: Qt.AlignBottom", "220,45,100 110,45,100 0,45,100 110,0,100 0,20,100 "},
        {"childAlignment: Qt.AlignBottom; invertOrder: true", "0,0,100 110,0,100 0,45,100 110,45,100 220,65,100 "},
        {"expandHorizontalSpacing: true", "0,0,100 115,0,100 230,0,100 0,45,100 230,45,100 "},
        {"childForceExpandWidth: true; width: 320", "0,0,100 110,0,100 220,0,100 0,45,155 165,45,155 "},
        {"startAxis: Qt.Vertical; height: 100; width: 400", "0,0,100 0,45,100 110,0,100 110,45,100 220,0,100 "},
    };
    for (const auto& [settings, places] : cases) {
        const QByteArray own(settings);
        EXPECT_EQ(PlacesWith(own.contains("width:") ? own : "width: 330;" + own), places) << settings;
    }
    PlacesWith("width: 330");
    EXPECT_EQ(Height, 85);
}

struct SortingTest : LayoutsTest {
    SortingTest()
        : List(ShowLayout(R"(BoundedScrollRect {
            width: 390; height: 300
            content: FlowLayoutGroup {
                objectName: "group"; width: 390
                Repeater {
                    objectName: "entries"
                    model: 10
                    Item {
                        objectName: "entry" + index; width: 390; height: index === 2 ? 90 : 50
                        Draggable { objectName: "grip" + index; width: 44; height: 44 }
                    }
                }
            }
        })")) {
        LayOut();
        Group.OnMoved().Subscribe([this](const auto& move) { move.ApplyTo(Order); }).AddTo(Ends);
    }
    QQuickItem& ShowLayout(const QByteArray& look) {
        return LayoutsTest::ShowLayout("import Zorna.Scrolling\n" + look);
    }
    void RunFrames(int count) {
        for (int i = 0; i < count; ++i) {
            Time.Advance(std::chrono::milliseconds(16));
            Frames.RunFrame();
            LayOut();
        }
    }
    void Hold(QPoint from, QPoint to, int frames = 10) {
        QTest::mousePress(&Window, Qt::LeftButton, {}, from);
        QTest::mouseMove(&Window, to);
        RunFrames(frames);
    }
    void Drop(QPoint at) {
        QTest::mouseRelease(&Window, Qt::LeftButton, {}, at);
        LayOut();
    }
    double TopOf(const char* entry) { return Find<QQuickItem>(entry).y(); }

    QQuickItem& List;
    FlowLayoutGroup& Group = Find<FlowLayoutGroup>("group");
    std::string Order = "0123456789";
};

TEST_F(SortingTest, AnEntryGoesWithTheFingerAndTheOthersMakeRoom) {
    Hold({20, 20}, {20, 130});
    EXPECT_EQ(TopOf("entry0"), 110);
    EXPECT_EQ(TopOf("entry1"), 0);
    EXPECT_EQ(TopOf("entry2"), 50) << "It is higher, and not half passed yet.";
    QTest::mouseMove(&Window, {20, 145});
    RunFrames(2);
    EXPECT_EQ(TopOf("entry0"), 125);
    EXPECT_EQ(TopOf("entry2"), 50);
    Drop({20, 145});
    EXPECT_EQ(Order, "1203456789");
    EXPECT_EQ(TopOf("entry0"), 140);
    EXPECT_FALSE(Frames.HasFollowers());

    Find<QQuickItem>("grip0").forceActiveFocus();
    PressKey(Qt::Key_Up);
    EXPECT_EQ(Order, "1023456789");
}

TEST_F(SortingTest, AQuickFingerNeedsNoFrame) {
    Hold({20, 20}, {20, 75}, 0);
    Drop({20, 75});
    EXPECT_EQ(Order, "1023456789");
}

TEST_F(SortingTest, KeysMoveAnEntryOnWhenAllAreMadeAnew) {
    auto& entries = Find<QQuickItem>("entries");
    const auto makeAnew = [&](const auto&) {
        entries.setProperty("model", 0);
        entries.setProperty("model", 10);
    };
    Group.OnMoved().Subscribe(makeAnew).AddTo(Ends);
    Find<QQuickItem>("grip0").forceActiveFocus();
    PressKey(Qt::Key_Down);
    PressKey(Qt::Key_Down);
    EXPECT_EQ(Order, "1203456789");
}

TEST_F(SortingTest, PressesOfAScreenReaderMoveAnEntryRoundAndAreHeard) {
    QPlatformAccessibility& readers = *QGuiApplicationPrivate::platformIntegration()->accessibility();
    readers.setActive(true);
    static bool isFoundAnew = false;
    static QString said;
    const auto before = QAccessible::installUpdateHandler([](QAccessibleEvent* event) {
        isFoundAnew |= event->type() == QAccessible::ObjectShow;
#if QT_VERSION >= QT_VERSION_CHECK(6, 8, 0)
        if (event->type() == QAccessible::Announcement) {
            said = static_cast<QAccessibleAnnouncementEvent*>(event)->message();
        }
#endif
    });
    Find<QQuickItem>("grip8").setProperty("name", "Aurelia");
    const auto press = [&] {
        QAccessible::queryAccessibleInterface(&Find<QQuickItem>("grip8"))
            ->actionInterface()
            ->doAction(QAccessibleActionInterface::pressAction());
        LayOut();
    };
    press();
    EXPECT_EQ(Order, "0123456798");
    press();
    EXPECT_EQ(Order, "8012345679");
    QAccessible::installUpdateHandler(before);
    readers.setActive(false);
    EXPECT_TRUE(isFoundAnew) << "iPhones would keep the old order";
    EXPECT_EQ(said, QT_VERSION >= QT_VERSION_CHECK(6, 8, 0) ? "Aurelia, 1" : "");
}

TEST_F(SortingTest, AListScrollsAlongToItsEnd) {
    Hold({20, 20}, {20, 299});
    RunFrames(100);
    Drop({20, 299});
    EXPECT_EQ(Order, "1234567890");
}

}  // namespace
}  // namespace zorna
