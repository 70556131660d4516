#include <QTest>
#include <algorithm>

#include "core/time/ApplicationEvent.h"
#include "core/time/FrameLoop.h"
#include "core/time/ManualClock.h"
#include "ui/cells/lists/FilterGroup.h"
#include "ui/cells/lists/LoadedList.h"
#include "ui/cells/lists/Pagination.h"
#include "ui/cells/lists/SlideRow.h"
#include "ui/cells/lists/StepFace.h"
#include "ui/kit/buttons/TapRule.h"
#include "ui/kit/buttons/Toggle.h"
#include "ui/kit/tests/Finger.h"
#include "ui/kit/tests/KitTest.h"
#include "ui/layouts/FlowLayoutGroup.h"
#include "ui/navigation/panels/ShownBelow.h"
#include "ui/scrolling/ListRows.h"
#include "ui/scrolling/ScrollToTopButton.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

class ListsTest : public KitTest {
protected:
    QQuickItem& ShowList(const QByteArray& look) {
        return Show("import Zorna.Inputs\nimport Zorna.Layouts\nimport Zorna.Lists\nimport Zorna.Scrolling\n" + look);
    }
    /// Moves a finger and lets a frame pass for each step.
    void Drag(QPoint from, QPoint to) {
        Hold(from, to);
        QTest::mouseRelease(&Window, Qt::LeftButton, {}, to);
        RunFrames(60);
    }
    void Hold(QPoint from, QPoint to) {
        QTest::mousePress(&Window, Qt::LeftButton, {}, from);
        for (int i = 1; i <= 10; ++i) {
            QTest::mouseMove(&Window, from + (to - from) * i / 10);
            RunFrames(1);
        }
        RunFrames(10);
    }
    void RunFrames(int count) {
        for (int i = 0; i < count; ++i) {
            Time.Advance(16ms);
            Frames.RunFrame();
        }
    }

    ManualClock Time;
    FrameLoop Frames;
};

struct LoadedListTest : ListsTest {
    using Answer = SuccessOrError<>;

    LoadedListTest() {
        List.Content()->setProperty("model", QVariant::fromValue<QAbstractItemModel*>(&Rows));
        List.LoadWith([this] {
            ++Loads;
            return Observable<Answer>(Answers = {});
        });
    }
    void Pull() { Drag({200, 100}, {200, 400}); }
    /// The place where the rows begin.
    double Top() const { return -List.Content()->property("contentY").toDouble(); }

    LoadedList& List = static_cast<LoadedList&>(ShowList(R"(LoadedList {
        width: 390; height: 600; delegate: Item { width: 390; height: 60 } })"));
    ListRows Rows;
    Subject<Answer> Answers;
    int Loads = 0;
};

TEST_F(ListsTest, AListThatNobodyLoadsStaysFreeWhenItIsPulled) {
    auto& list = static_cast<LoadedList&>(ShowList("LoadedList { width: 390; height: 600 }"));
    list.StartRefreshing(true);
    EXPECT_FALSE(list.IsRefreshing());
}

TEST_F(LoadedListTest, SaysWhyItHasNoRowsAndLoadsThemAgain) {
    EXPECT_TRUE(List.IsLoading());
    Answers.OnNext(General::Error("INTERNAL_SERVER_ERROR"));
    EXPECT_TRUE(List.HasFailed());
    EXPECT_FALSE(List.property("problem").toString().isEmpty());
    List.Reload();
    // The stream ends without a result, as somebody else has shown what went wrong.
    Answers.OnCompleted();
    EXPECT_TRUE(List.HasFailed());
    EXPECT_FALSE(List.IsLoading());
    List.Reload();
    Answers.OnNext(Success());
    EXPECT_FALSE(List.HasFailed());
    EXPECT_EQ(Loads, 3);

    Rows.Generate(1);
    List.Refresh();
    Answers.OnNext(General::Error("INTERNAL_SERVER_ERROR"));
    Rows.Generate(0);
    EXPECT_FALSE(List.HasFailed()) << "The last row has gone for another reason.";
}

TEST_F(LoadedListTest, IsLoadedAnewEachMinuteAndAfterAPauseUnlessItLoadsOnlyWhenAsked) {
    ApplicationEvent device;
    // The list comes into sight anew.
    List.setVisible(false);
    List.setVisible(true);
    Answers.OnNext(Success());
    const int before = Loads;
    device.SetFocus(false);
    Time.Advance(8h);
    EXPECT_EQ(Loads, before) << "Nobody sees it.";
    device.SetFocus(true);
    EXPECT_EQ(Loads, before + 1);
    Answers.OnNext(Success());
    Time.Advance(1min);
    EXPECT_EQ(Loads, before + 2);
    EXPECT_FALSE(List.property("loading").toBool()) << "without a sign";
    Answers.OnNext(Success());
    List.setProperty("loadsOnlyWhenAsked", true);
    List.setVisible(false);
    List.setVisible(true);
    Answers.OnNext(Success());
    device.SetFocus(false);
    Time.Advance(8h);
    device.SetFocus(true);
    EXPECT_EQ(Loads, before + 3);
}

TEST_F(LoadedListTest, AButtonLeadsBackToTheTopOfALongOne) {
    const auto& toTop = *List.findChild<ScrollToTopButton*>();
    const auto isEndFree = [&](int rows) {
        RunFrames(1);
        QCoreApplication::processEvents();
        List.SetNormalizedPosition(0, 1);
        RunFrames(3);
        return Top() + List.Content()->property("originY").toDouble() + 60 * rows <= toTop.y();
    };
    for (const int rows : {15, 300}) {
        Rows.Generate(rows);
        EXPECT_EQ(isEndFree(rows), rows == 300) << "The last row is not behind the button.";
        List.SetNormalizedPosition(0.5, 1);
        RunFrames(3);
        EXPECT_EQ(toTop.isVisible() && toTop.IsShown(), rows == 300);
    }
    const TapRule rule(Window);
    Time.Advance(1s);
    // The list still runs.
    QTest::mousePress(&Window, Qt::LeftButton, {}, {200, 300});
    for (int y = 250; y > 50; y -= 50) {
        QTest::mouseMove(&Window, {200, y});
        RunFrames(1);
    }
    QTest::mouseRelease(&Window, Qt::LeftButton, {}, {200, 100});
    RunFrames(3);
    EXPECT_GT(std::abs(List.Velocity().y()), 1000);
    zorna::Tap(toTop);
    RunFrames(3);
    EXPECT_EQ(List.GetNormalizedPosition().y(), 1);
    List.setHeight(150);
    EXPECT_FALSE(isEndFree(300) || toTop.isVisible()) << "In a low list, the room would take the row's place.";
}

TEST_F(LoadedListTest, APullReloadsItAndItIsFreeAfterEveryEnd) {
    Rows.Generate(30);
    Answers.OnNext(Success());
    RunFrames(3);
    Drag({200, 100}, {200, 150});
    EXPECT_EQ(Loads, 1);
    for (const Answer& answer : {Answer(Success()), Answer(General::Error("INTERNAL_SERVER_ERROR"))}) {
        const int before = Loads;
        Pull();
        EXPECT_EQ(Loads, before + 1);
        EXPECT_NEAR(Top(), 64, 0.5);
        Answers.OnNext(answer);
        RunFrames(60);
        EXPECT_NEAR(Top(), 0, 0.5);
        // A player who scrolls on until the answer comes stays where he is.
        Pull();
        Drag({200, 400}, {200, 100});
        const double place = Top();
        EXPECT_LT(place, -50);
        Answers.OnNext(answer);
        RunFrames(60);
        EXPECT_LE(Top(), place);
        List.SetNormalizedPosition(1, 1);
    }
    // A player who leaves meanwhile finds the list where he was, loading anew.
    Pull();
    Drag({200, 400}, {200, 100});
    const double place = Top();
    List.setVisible(false);
    List.setVisible(true);
    RunFrames(3);
    EXPECT_EQ(Top(), place);
    List.SetNormalizedPosition(1, 1);
    Pull();
    List.setVisible(false);
    EXPECT_FALSE(List.IsRefreshing());
    List.setVisible(true);
    RunFrames(3);
    EXPECT_NEAR(Top(), 0, 0.5);
    EXPECT_TRUE(List.IsLoading());
    Answers.OnNext(Success());
    RunFrames(60);
    EXPECT_FALSE(Frames.HasFollowers());
}

TEST_F(ListsTest, ADoubleTapLeavesASectionAsItsArrowShows) {
    ShowList(R"(Item {
        ToggleGroup { id: group; allowSwitchOff: true }
        Column {
            width: 390
            Collapsible { objectName: "one"; width: 390; group: group; Item { objectName: "a"; width: 9; height: 300 } }
            Collapsible { objectName: "two"; width: 390; group: group; open: false; Item { width: 9; height: 50 } }
        }
    })");
    auto& one = Find<QQuickItem>("one");
    const auto& head = *one.findChild<Toggle*>();
    const double open = one.height();
    const double closed = head.height();
    EXPECT_EQ(open, closed + 300);
    Press(head);
    Animations.Run(80ms);
    LayOut();
    EXPECT_LT(one.height(), open);
    Press(head);
    Animations.Run(1s);
    LayOut();
    EXPECT_TRUE(head.IsOn());
    EXPECT_EQ(one.height(), open);
    Find<QQuickItem>("a").setHeight(400);
    LayOut();
    EXPECT_EQ(one.height(), open + 100) << "It follows what is in it at once.";

    Press(*Find<QQuickItem>("two").findChild<Toggle*>());
    Animations.Run(1s);
    LayOut();
    EXPECT_EQ(one.height(), closed);
    EXPECT_FALSE(Find<QQuickItem>("a").isVisible());
}

TEST_F(ListsTest, ActionsSlideIntoOneRowAtATime) {
    ShowList(R"(Column {
        Repeater {
            model: 2
            SlideRow {
                objectName: "row" + index; width: 390; height: 60
                actions: SlideAction {}
                Pressable { objectName: "face" + index; anchors.fill: parent }
            }
        }
    })");
    auto& first = Find<SlideRow>("row0");
    auto& second = Find<SlideRow>("row1");
    int presses = 0;
    Find<Pressable>("face0").OnClickAsObservable().Subscribe([&](Unit) { ++presses; }).AddTo(Ends);
    Drag({300, 30}, {200, 35});
    EXPECT_TRUE(first.IsOpen());
    EXPECT_EQ(first.Slide(), 1);
    EXPECT_EQ(presses, 0);
    Drag({300, 90}, {200, 90});
    EXPECT_TRUE(second.IsOpen());
    EXPECT_EQ(first.Slide(), 0);
    Drag({200, 90}, {300, 90});
    EXPECT_EQ(second.Slide(), 0);
    Press(first);
    EXPECT_EQ(presses, 1);

    // A touch stops the opening only for a moment.
    first.SetOpen(true);
    RunFrames(3);
    Press(first);
    RunFrames(60);
    EXPECT_EQ(first.Slide(), 1);
}

TEST_F(ListsTest, AnActionCanBeTappedAsSoonAsItsRowIsDrawnOpen) {
    const TapRule rule(Window);
    ShowList(R"(SlideRow {
        width: 390; height: 60
        actions: SlideAction { objectName: "action" }
        Pressable { anchors.fill: parent }
    })");
    const auto& action = Find<Pressable>("action");
    int presses = 0;
    action.OnClickAsObservable().Subscribe([&](Unit) { ++presses; }).AddTo(Ends);
    Time.Advance(1s);
    QPointF finger(360, 30);
    Point(Window, QEvent::MouseButtonPress, finger);
    for (int step = 0; step < 8; ++step) {
        finger.rx() -= 10;
        Point(Window, QEvent::MouseMove, finger);
        RunFrames(1);
        Window.grabWindow();
    }
    Point(Window, QEvent::MouseButtonRelease, finger);
    RunFrames(17);
    zorna::Tap(action);
    EXPECT_EQ(presses, 1);
}

TEST_F(ListsTest, ARowForSomethingElseIsClosed) {
    ListRows rows;
    auto& list = static_cast<LoadedList&>(ShowList(R"(LoadedList {
        width: 390; height: 600; delegate: SlideRow { width: 390; height: 60; actions: SlideAction {} } })"));
    list.Content()->setProperty("model", QVariant::fromValue<QAbstractItemModel*>(&rows));
    rows.Generate(3);
    RunFrames(3);
    Drag({300, 30}, {200, 30});
    const auto countOpen = [&] {
        return std::ranges::count_if(list.Content()->property("contentItem").value<QQuickItem*>()->childItems(),
            [](const QQuickItem* item) { return item->property("slide").toDouble() > 0; });
    };
    EXPECT_EQ(countOpen(), 1);
    rows.Remove(0, 1);
    rows.Insert(2, 1);
    LayOut();
    EXPECT_EQ(countOpen(), 0);
}

TEST_F(ListsTest, StepsCanBeTappedWhileTheyAreRead) {
    const TapRule rule(Window);
    auto& line = ShowList("StepLine { width: 390; onChosen: step => current = step }");
    for (const QString id : {"1", "2"}) {
        QVariantList steps;
        for (const char* step : {"0", "1", "2"}) {
            steps.append(QVariant::fromValue(StepFace(step, StepFace::State::Open)));
        }
        line.setProperty("steps", steps);
        Time.Advance(id == "1" ? 1s : 200ms);
        zorna::Tap(*ShownBelow<Pressable>(line).at(id.toUInt()));
        EXPECT_EQ(line.property("current"), id);
    }

    // The chosen one is in sight whenever the line is.
    auto& view = static_cast<BoundedScrollRect&>(line);
    view.setWidth(60);
    QCoreApplication::processEvents();
    view.SetNormalizedPosition(0, 0);
    view.setVisible(false);
    view.setVisible(true);
    QCoreApplication::processEvents();
    EXPECT_EQ(view.GetNormalizedPosition().x(), 1);
}

TEST_F(ListsTest, APagerOffersOnlyPagesThatThereAre) {
    auto& pager = static_cast<Pagination&>(ShowList("Pagination { width: 390; page: 11; pages: 12 }"));
    std::vector<int> chosen;
    pager.OnChosen().Subscribe([&](int page) { chosen.push_back(page); }).AddTo(Ends);
    const auto arrows = pager.findChildren<Pressable*>();
    Press(*arrows.at(2));
    pager.SetPage(12);
    Press(*arrows.at(2));
    Press(*arrows.at(3));
    Press(*arrows.at(0));
    EXPECT_EQ(chosen, (std::vector{12, 1}));

    // A refresh leaves alone what the player types.
    Press(*pager.findChild<AmountInput*>());
    QTest::keyClick(&Window, Qt::Key_3);
    pager.SetPage(12);
    PressKey(Qt::Key_Return);
    EXPECT_EQ(chosen, (std::vector{12, 1, 3}));

    Press(*pager.findChild<AmountInput*>());
    QTest::keyClick(&Window, Qt::Key_0);
    PressKey(Qt::Key_Return);
    EXPECT_EQ(chosen, (std::vector{12, 1, 3, 1}));
}

TEST_F(ListsTest, AnArrowThatLeadsNowhereSaysWhichEndThisIs) {
    auto& pager = static_cast<Pagination&>(ShowList("Pagination { width: 390; pages: 2 }"));
    const auto arrows = pager.findChildren<Pressable*>();
    for (int page : {1, 2}) {
        pager.SetPage(page);
        for (int arrow : {0, 1, 2, 3}) {
            const bool leadsBack = arrow < 2;
            EXPECT_EQ(arrows.at(arrow)->property("interactable"), leadsBack == (page == 2)) << page << arrow;
            EXPECT_EQ(arrows.at(arrow)->property("reasonKey"), leadsBack ? "Reason.FirstPage" : "Reason.LastPage");
        }
    }
}

TEST_F(ListsTest, ACategoryStaysChosenWhileItIsThere) {
    ShowList(R"(Column {
        width: 390
        SearchInputField { id: words; objectName: "words"; width: 200 }
        FilterGroup { objectName: "filters"; width: 390; search: words }
    })");
    auto& filters = Find<FilterGroup>("filters");
    int changes = 0;
    filters.OnChanged().Subscribe([&](Unit) { ++changes; }).AddTo(Ends);
    filters.Offer({{"", "All"}, {"s1", "Season"}, {"s2", "Season"}});
    EXPECT_TRUE(filters.Lets({"s1"}, "anything"));
    filters.Choose(std::string("s2"));
    filters.Offer({{"", "All"}, {"new", "New"}, {"s2", "Season"}});
    EXPECT_EQ(filters.Chosen().Value(), "s2");
    EXPECT_FALSE(filters.Lets({"s1"}, "Win 250 battles"));
    EXPECT_EQ(changes, 1);
    filters.Offer({{"", "All"}, {"new", "New"}});
    EXPECT_EQ(filters.Chosen().Value(), "");

    Find<SearchInputField>("words").setProperty("text", "BATT");
    EXPECT_EQ(changes, 3);
    EXPECT_TRUE(filters.Lets({"s1"}, "Win <b>250</b> battles"));
    Find<SearchInputField>("words").setProperty("text", "b>");
    EXPECT_FALSE(filters.Lets({"s1"}, "Win <b>250</b> battles"));
}

}  // namespace
}  // namespace zorna
