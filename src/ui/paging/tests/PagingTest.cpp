#include <QTest>

#include "core/time/FrameLoop.h"
#include "core/time/ManualClock.h"
#include "ui/kit/tests/KitTest.h"
#include "ui/paging/PageLoader.h"
#include "ui/paging/PageSwiper.h"
#include "ui/paging/SlideShow.h"
#include "ui/scrolling/ScrollRectExtensions.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

struct WordPage : QQuickItem {
    Q_OBJECT
public:
    void SetData(const char* word) { setObjectName(word); }
};

class PagingTest : public KitTest {
protected:
    PagingTest()
        : Swiper(Make()) {
        m_pages = Pages.LoadPages<WordPage>(std::array{"one", "two", "three"});
    }
    PageSwiper& Make() {
        qmlRegisterType<WordPage>("Zorna.Tests", 1, 0, "WordPage");
        Show(R"(import Zorna.Paging
            import Zorna.Tests
            PageSwiper {
                id: swiper; objectName: "swiper"; width: 390; height: 200
                pages: PageLoader {
                    objectName: "pages"; pageWidth: swiper.width; height: swiper.height
                    pageTemplate: Component { WordPage { Pressable { objectName: "button"; anchors.fill: parent } } }
                }
                PageIndicator { objectName: "dots"; anchors.bottom: parent.bottom; swiper: swiper }
            })");
        return Find<PageSwiper>("swiper");
    }
    /// The page in sight; none on the way between two.
    std::string Shown() const {
        for (const QQuickItem* page : m_pages) {
            if (std::abs(page->mapToItem(&Swiper, QPointF()).x()) < 0.5) {
                return page->objectName().toStdString();
            }
        }
        return "";
    }
    void Swipe(int by) {
        const QPoint from(195, 100);
        QTest::mousePress(&Window, Qt::LeftButton, {}, from);
        for (int step = 1; step <= 10; ++step) {
            QTest::mouseMove(&Window, from + QPoint(by * step / 10, 0));
            Run(16ms);
        }
        QTest::mouseRelease(&Window, Qt::LeftButton, {}, from + QPoint(by, 0));
    }
    void Run(std::chrono::milliseconds time) {
        for (; time > 0ms; time -= 16ms) {
            Time.Advance(16ms);
            Frames.RunFrame();
        }
    }

    ManualClock Time;
    FrameLoop Frames;
    PageSwiper& Swiper;
    PageLoader& Pages = Find<PageLoader>("pages");

private:
    std::vector<WordPage*> m_pages;
};

TEST_F(PagingTest, ASwipeTurnsThePageWhenItGoesFarEnough) {
    EXPECT_EQ(Shown(), "one");
    struct Turn {
        int By;
        const char* To;
    };
    for (const auto& [by, to] :
        {Turn{-60, "one"}, {-140, "two"}, {-140, "three"}, {-190, "three"}, {60, "three"}, {140, "two"}}) {
        Swipe(by);
        Run(1s);
        EXPECT_EQ(Shown(), to) << by;
    }
    // In a narrow row the finger has less far to go.
    Swiper.setWidth(200);
    Swipe(50);
    Run(1s);
    EXPECT_EQ(Shown(), "one");
    EXPECT_FALSE(Frames.HasFollowers());
}

TEST_F(PagingTest, ATapOnADotLeadsToItsPage) {
    const auto dots = Find<QQuickItem>("dots").childItems();
    for (const int page : {1, 2, 0}) {
        LayOut();
        const QQuickItem& dot = *dots.at(page);
        QTest::mouseClick(&Window, Qt::LeftButton, {}, dot.mapToScene(dot.boundingRect().center()).toPoint());
        Run(1s);
        EXPECT_EQ(Swiper.CurrentIndex(), page);
    }
}

TEST_F(PagingTest, ATouchOnTheWayStopsThePageOnlyForAMoment) {
    Swipe(-140);
    Run(160ms);
    EXPECT_EQ(Shown(), "");
    QTest::mouseClick(&Window, Qt::LeftButton, {}, {195, 100});
    Run(1s);
    EXPECT_EQ(Shown(), "two");
}

TEST_F(PagingTest, AQuickSecondSwipeGoesOn) {
    Swipe(-100);
    Swipe(-100);
    Run(1s);
    EXPECT_EQ(Shown(), "three");
}

/// The keyboard and the introduction turn pages as well, when they lead to an item on another page.
TEST_F(PagingTest, WhoeverTurnsThePageTheNextSwipeGoesOnFromThere) {
    ScrollRectExtensions::FocusOnItem(Swiper, Find<QQuickItem>("three"), 240ms);
    Run(1s);
    EXPECT_EQ(Shown(), "three");
    EXPECT_EQ(Swiper.CurrentIndex(), 2);
    Swipe(140);
    Run(1s);
    EXPECT_EQ(Shown(), "two");
}

TEST_F(PagingTest, PagesTurnByThemselvesAndStayInPlaceWhenTheScreenTurns) {
    Swiper.MoveToNextPage();
    Run(1s);
    EXPECT_EQ(Shown(), "two");
    Swiper.setWidth(700);
    EXPECT_EQ(Shown(), "two");
    Swiper.MoveToNextPage();
    Swiper.MoveToNextPage();
    Run(1s);
    EXPECT_EQ(Shown(), "one");
    Pages.DeletePages();
    EXPECT_EQ(Swiper.PageCount(), 0);
}

TEST_F(PagingTest, PagesTurnByThemselvesUntilTheyAreDrawn) {
    Swiper.setProperty("autoPlay", 3);
    Run(4s);
    EXPECT_EQ(Shown(), "two");
    Swipe(-30);
    Run(10s);
    EXPECT_EQ(Shown(), "two");
}

TEST_F(PagingTest, ASlideShowGoesOnInItsOwnWay) {
    const std::pair<const char*, std::string> cases[] = {
        {"None", "0122222"}, {"BackToStart", "0120120"}, {"PingPong", "0121012"}, {"Continuous", "1201201"}};
    for (const auto& [repeat, shown] : cases) {
        auto& show = static_cast<SlideShow&>(Show(
            QByteArray("import Zorna.Paging\nSlideShow { repeat: SlideShow.") + repeat + R"(; width: 300; height: 100
            content: Item { Item { objectName: "0" } Item { objectName: "1" } Item { objectName: "2" } } })"));
        std::string seen;
        Run(1s);
        for (int i = 0; i < 7; ++i) {
            for (const QQuickItem* slide : show.Content()->childItems()) {
                if (std::abs(slide->mapToItem(&show, QPointF()).x()) < 0.5) {
                    seen += slide->objectName().toStdString();
                }
            }
            Run(2s);
        }
        EXPECT_EQ(seen, shown) << repeat;
        delete &show;
    }
}

}  // namespace
}  // namespace zorna

#include "PagingTest.moc"
