#include <QtGui/private/qguiapplication_p.h>
#include <QtGui/qpa/qplatformaccessibility.h>
#include <QtGui/qpa/qplatformintegration.h>
#include <QtQuick/private/qquickitem_p.h>
#include <QWheelEvent>

#include "ui/frame/header/GameHeader.h"
#include "ui/frame/tests/GameFrame.h"
#include "ui/kit/tests/SoftKeyboard.h"
#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna {
namespace {

struct SheetTest : GameFrameTest {
    /// Drags the sheet, with a pause before the finger leaves, so that it is no throw.
    void DragSheet(int from, int to, int framesPerStep = 3) {
        QTest::mousePress(&Window, Qt::LeftButton, {}, {195, from});
        for (int i = 1; i <= 10; ++i) {
            QTest::mouseMove(&Window, {195, from + (to - from) * i / 10});
            RunFrames(framesPerStep);
        }
        QTest::mouseRelease(&Window, Qt::LeftButton, {}, {195, to});
        Rest();
    }
};

TEST_F(SheetTest, TheSheetSettlesHoweverItIsLetGo) {
    EXPECT_EQ(State(), ContainerState::Closed);
    struct Case {
        int from;
        int to;
        int framesPerStep;
        ContainerState rest;
    };
    for (const auto& [from, to, framesPerStep, rest] : {
             Case{820, 500, 3, ContainerState::Half},
             Case{450, 150, 0, ContainerState::Open},
             Case{100, 340, 0, ContainerState::Half},
             Case{450, 820, 20, ContainerState::Closed},
         }) {
        DragSheet(from, to, framesPerStep);
        EXPECT_EQ(State(), rest) << from;
        EXPECT_NEAR(Place(), PositionOf(rest)[1], 0.001) << from;
    }
}

TEST_F(SheetTest, TellsWhereADragIsHeadingAndSettlesAfterAWheel) {
    DragSheet(820, 500);
    std::vector<ContainerState> heading;
    Sheet->StateChanging().Subscribe([&](ContainerState state) { heading.push_back(state); }).AddTo(Ends);
    QTest::mousePress(&Window, Qt::LeftButton, {}, {195, 450});
    for (const int y : {420, 390, 360, 400, 450, 440, 450}) {
        QTest::mouseMove(&Window, {195, y});
        RunFrames(10);
    }
    QTest::mouseRelease(&Window, Qt::LeftButton, {}, {195, 450});
    using enum ContainerState;
    EXPECT_EQ(heading, (std::vector{Open, Closed, Open, Closed}));
    Rest();
    EXPECT_EQ(State(), Half);
    for (const int turn : {-360, -1200}) {
        Sheet->State = Half;
        Rest();
        QWheelEvent wheel(
            {195, 600}, {195, 600}, {}, {0, turn}, Qt::NoButton, Qt::NoModifier, Qt::NoScrollPhase, false);
        QCoreApplication::sendEvent(&Window, &wheel);
        Rest();
        EXPECT_EQ(State(), ContainerState::Open) << turn;
        EXPECT_EQ(StateAt({0, Place()}), State()) << turn;
    }
}

TEST_F(SheetTest, ATouchOnTheWayStopsTheSheetOnlyForAMoment) {
    DragSheet(820, 500);
    Sheet->State = ContainerState::Closed;
    RunFrames(3);
    ASSERT_FALSE(StateAt({0, Place()}));
    QTest::mouseClick(&Window, Qt::LeftButton, {}, {195, 720});
    Rest();
    EXPECT_EQ(StateAt({0, Place()}), ContainerState::Closed);
}

TEST_F(SheetTest, ATapOnTheGripOpensAndClosesTheSheet) {
    const auto& grip = *Frame->property("grip").value<QQuickItem*>();
    for (const ContainerState state : {ContainerState::Half, ContainerState::Closed, ContainerState::Half}) {
        Tap(grip);
        EXPECT_EQ(State(), state);
    }
}

TEST_F(SheetTest, TheTabKeyNeverMovesTheSheet) {
    for (const ContainerState state : {ContainerState::Closed, ContainerState::Half, ContainerState::Open}) {
        Sheet->State = state;
        Rest();
        for (int i = 0; i < 30; ++i) {
            QTest::keyClick(&Window, Qt::Key_Tab);
            RunFrames(12);
            ASSERT_NEAR(Place(), PositionOf(state)[1], 0.001) << i;
        }
    }
}

TEST_F(SheetTest, ScreenReadersFindNothingBehindTheSheet) {
    QGuiApplicationPrivate::platformIntegration()->accessibility()->setActive(true);
    LocalizedTextField behind(Frame->property("developmentContentHolder").value<QQuickItem*>());
    for (const ContainerState state : {ContainerState::Half, ContainerState::Closed}) {
        Sheet->State = state;
        Rest();
        EXPECT_TRUE(behind.isVisible());
        EXPECT_EQ(QQuickItemPrivate::get(&behind)->isAccessible, state == ContainerState::Closed);
    }
}

/// A field for a long text, of which the player writes one line.
struct LongField final : QQuickItem {
    using QQuickItem::QQuickItem;
    QVariant inputMethodQuery(Qt::InputMethodQuery query) const override {
        return query == Qt::ImCursorRectangle ? QVariant(Line) : QQuickItem::inputMethodQuery(query);
    }
    QRectF Line{0, 20, 1, 20};
};

TEST_F(SheetTest, TheLineThatIsWrittenInTheSheetStandsAboveTheKeyboard) {
    SoftKeyboard keyboard({0, 544, 390, 300});
    Frame->GoTo(kFleets);
    Rest();
    LongField field(Frame->property("baseContentHolder").value<QQuickItem*>());
    field.setFlag(QQuickItem::ItemAcceptsInputMethod);
    field.setSize({300, 600});
    field.setY(150);
    const auto bottom = [&] { return field.mapRectToScene(field.Line).bottom(); };
    const qreal before = bottom();
    EXPECT_GT(before, 544);
    field.forceActiveFocus();
    keyboard.Show(true);
    EXPECT_LT(bottom(), 544);
    EXPECT_GT(bottom(), 400);
    keyboard.Show(false);
    EXPECT_EQ(bottom(), before);
}

TEST_F(SheetTest, NothingVanishesBeforeTheSheetHasCoveredIt) {
    DragSheet(820, 500);
    for (const auto& [target, holder] :
        {std::pair(ContainerState::Open, "developmentContentHolder"), {ContainerState::Closed, "baseContentHolder"}}) {
        const auto& covered = *Frame->property(holder).value<QQuickItem*>();
        EXPECT_TRUE(covered.isVisible()) << holder;
        Sheet->State = target;
        RunFrames(3);
        EXPECT_TRUE(covered.isVisible()) << holder;
        Rest();
        EXPECT_FALSE(covered.isVisible()) << holder;
        Sheet->State = ContainerState::Half;
        Rest();
    }
}

TEST_F(SheetTest, TheScreenBehindTheSheetLiesStillUntilAPressOnItClosesTheSheet) {
    auto& screen = *Frame->property("developmentContentHolder").value<QQuickItem*>();
    auto* button = new Pressable(&screen);
    button->setSize(screen.size());
    int presses = 0;
    button->OnClickAsObservable().Subscribe([&](Unit) { ++presses; }).AddTo(Ends);
    const QPoint above(195, 200);
    QTest::mouseClick(&Window, Qt::LeftButton, {}, above);
    EXPECT_EQ(presses, 1);

    const QSizeF size = screen.size();
    DragSheet(820, 500);
    EXPECT_EQ(screen.size(), size);
    EXPECT_GT(screen.property("covered").toDouble(), 200);
    QTest::mouseClick(&Window, Qt::LeftButton, {}, above);
    Rest();
    EXPECT_EQ(presses, 1);
    EXPECT_EQ(State(), ContainerState::Closed);
}

TEST_F(SheetTest, BackRestoresSlotsAndSheet) {
    DragSheet(820, 500);
    const GamePanels before = Frame->CurrentPanels();
    Frame->GoTo(kGalaxy);
    EXPECT_TRUE(Frame->CurrentPanels().Contains(kGalaxy));
    Frame->GoBack();
    EXPECT_EQ(Frame->CurrentPanels(), before);
    EXPECT_EQ(State(), ContainerState::Half);
    // The sheet was moved by hand, which is a step of its own.
    Frame->GoBack();
    EXPECT_EQ(State(), ContainerState::Closed);

    // A player who has closed the sheet by hand does not see it again on his way back.
    Frame->GoTo(kResearch);
    Sheet->State = ContainerState::Half;
    Sheet->State = ContainerState::Open;
    Rest();
    DragSheet(100, 820, 20);
    EXPECT_EQ(State(), ContainerState::Closed);
    Frame->GoBack();
    EXPECT_TRUE(IsInFront(kPlanet));
}

TEST_F(SheetTest, BackClosesTheSheetBeforeWhatStandsOpenBehindIt) {
    struct Settings final : QQuickItem, IBackTargetOverrideable {
        using QQuickItem::QQuickItem;
        bool CanNavigateBack() const override { return !IsOpen; }
        void OnNavigateBack() override { IsOpen = false; }
        bool IsOpen = true;
    } settings(Frame->property("developmentContentHolder").value<QQuickItem*>());
    DragSheet(820, 500);
    Frame->GoBack();
    Rest();
    EXPECT_EQ(State(), ContainerState::Closed);
    EXPECT_TRUE(settings.IsOpen);
    Frame->GoBack();
    EXPECT_FALSE(settings.IsOpen);
}

TEST_F(GameFrameTest, WhatIsOverLiesOnNoWayBack) {
    // The player comes to a screen twice, opens the sheet over it, and is led on to where he has been before.
    for (const PanelEnum panel : {kRewards, kResearch, kRewards, kResearch, kFleets}) {
        Frame->GoTo(panel);
    }
    Frame->GoOn({kResearch}, kRewards);
    RunFrames(2);
    EXPECT_TRUE(IsInFront(kRewards));
    Frame->GoBack();
    EXPECT_TRUE(IsInFront(kPlanet));
    // A player who has left the screen is not called back.
    Frame->GoTo(kResearch);
    Frame->GoOn({kResearch}, kRewards);
    Frame->GoTo(kGalaxy);
    RunFrames(2);
    EXPECT_TRUE(IsInFront(kGalaxy));
    Frame->GoBack();
    EXPECT_TRUE(IsInFront(kPlanet));
}

TEST_F(GameFrameTest, AnAttackShowsUntilItIsOverAndLeadsToItsPlanet) {
    auto& header = *Frame->findChild<GameHeader*>();
    const auto looks = [&] {
        return std::pair(header.property("isUnderAttack").toBool(), header.property("isAttackBlocked").toBool());
    };
    Game.AttackBlock = true;
    EXPECT_EQ(looks(), std::pair(false, true));
    // Fleets that set out before the block still arrive.
    Game.Targets = std::vector<std::int64_t>{7};
    EXPECT_EQ(looks(), std::pair(true, false));
    Game.AttackBlock = false;

    Frame->GoTo(kGalaxy);
    Bus.Fire(SimpleButtonPressed{ButtonType::GH_UNDER_ATTACK});
    RunFrames(2);
    EXPECT_EQ(Game.Planet, 7);
    EXPECT_TRUE(Frame->CurrentPanels().Contains(kFleets));
    Game.Targets = std::vector<std::int64_t>();
    EXPECT_EQ(looks(), std::pair(false, false));
}

}  // namespace
}  // namespace zorna
