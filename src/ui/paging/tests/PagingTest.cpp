#include <QTest>

#include "core/time/FrameLoop.h"
#include "core/time/ManualClock.h"
#include "ui/kit/tests/KitTest.h"
#include "ui/paging/PageLoader.h"
#include "ui/paging/PageSwiper.h"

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
                PageIndicator { anchors.bottom: parent.bottom; swiper: swiper }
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
    EXPECT_FALSE(Frames.HasFollowers());
}

TEST_F(PagingTest, ATouchOnTheWayStopsThePageOnlyForAMoment) {
    Swipe(-140);
    Run(160ms);
    EXPECT_EQ(Shown(), "");
    QTest::mouseClick(&Window, Qt::LeftButton, {}, {195, 100});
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

}  // namespace
}  // namespace zorna

#include "PagingTest.moc"
