#include <QTest>

#include "core/enums/PanelEnum.h"
#include "core/enums/panels/AlliancePanels.h"
#include "core/signals/Signals.h"
#include "ui/kit/tests/Eventually.h"
#include "ui/kit/tests/SoftKeyboard.h"
#include "ui/navigation/control/HomeButton.h"
#include "ui/navigation/control/PanelStack.h"
#include "ui/navigation/modals/OverlayContentRoot.h"
#include "ui/navigation/panels/BaseListViewEntry.h"
#include "ui/navigation/panels/HeaderPanel.h"
#include "ui/navigation/panels/IBackTargetOverrideable.h"
#include "ui/navigation/tests/Stage.h"

namespace zorna {
namespace {

using enum PanelEnum;
using testing::Contains;
using testing::ElementsAre;
using testing::Not;

constexpr PanelEnum kFleet = Game_HomePlanet_Overview_SendFleet;
constexpr PanelEnum kGalaxy = Game_GalaxyOverview_Overview;

struct PanelsTest : Stage {
    PanelsTest() {
        Bus.Subscribe<OpeningPanel>([this](const OpeningPanel& opening) { opening.Cancel = IsClosed; }).AddTo(Ends);
        Bus.Subscribe<PanelOpened>([this](const PanelOpened& opened) {
               Opened.push_back(ToEnumMemberString(opened.Targets.front()) + (opened.IsFirstPanel ? " first" : ""));
           })
            .AddTo(Ends);
    }
    bool IsShown(PanelEnum panel) { return Panels().CurrentSubPanelType().Value().Contains(panel); }

    std::vector<std::string> Opened;
    bool IsClosed = false;
};

TEST_F(PanelsTest, ButtonsOpenPanelsAndBackReturns) {
    Panels().GoTo(kFleet);
    EXPECT_THAT(TextsInSight(), Contains("Fleet"));
    Click("On");
    EXPECT_THAT(TextsInSight(), Contains("Galaxy"));
    EXPECT_THAT(TextsInSight(), Not(Contains("Fleet")));
    Touch("On");
    EXPECT_TRUE(IsShown(kFleet));
    // The frame and the screen in it both hear the button; the player goes back one step.
    Click("Back");
    EXPECT_TRUE(IsShown(kGalaxy));
    PressKey(Qt::Key_Escape);
    EXPECT_TRUE(IsShown(kFleet));
    EXPECT_THAT(Opened, ElementsAre("Game_HomePlanet_Overview_SendFleet first", "Game_GalaxyOverview_Overview",
                            "Game_HomePlanet_Overview_SendFleet", "Game_GalaxyOverview_Overview",
                            "Game_HomePlanet_Overview_SendFleet"));
    EXPECT_THAT(TextsInSight(), Not(Contains("Press back again to leave")));
    PressKey(Qt::Key_Back);
    EXPECT_THAT(TextsInSight(), Contains("Press back again to leave"));
}

TEST_F(PanelsTest, TheHomeButtonLeadsHomeFromAnywhere) {
    Panels().GoTo(kFleet);
    HomeButton home(&dynamic_cast<QQuickItem&>(Panels()));
    home.Click();
    EXPECT_TRUE(IsShown(Game_HomePlanet_Overview_HomeWorld));
}

TEST_F(PanelsTest, StaysWhereItIsWhenNothingOpens) {
    Panels().GoTo(Game_Alliance);
    IsClosed = true;
    Panels().GoTo(kFleet);
    EXPECT_TRUE(Panels().CurrentSubPanelType().Value().IsEmpty());
    IsClosed = false;
    Panels().GoTo(kFleet);
    Panels().GoTo(kFleet);
    Panels().GoTo(Unknown);
    EXPECT_THAT(Opened, ElementsAre("Game_HomePlanet_Overview_SendFleet first"));
}

TEST_F(PanelsTest, TheWayBackHasALimit) {
    Panels().GoTo(kFleet);
    for (int i = 0; i < 40; ++i) {
        Panels().GoTo(i % 2 == 0 ? kGalaxy : kFleet);
    }
    Opened.clear();
    for (int i = 0; i < 60; ++i) {
        Panels().GoBack();
    }
    EXPECT_EQ(Opened.size(), 35U);
}

struct Drawer final : QQuickItem, IBackTargetOverrideable {
    bool CanNavigateBack() const override { return !IsOpen; }
    void OnNavigateBack() override { IsOpen = false; }
    bool TakesBackStep() const override { return !IsSheet; }
    bool IsOpen = true;
    bool IsSheet = false;
};

TEST_F(PanelsTest, BackClosesWhatStandsOpenInTheScreen) {
    Panels().GoTo(kFleet);
    Panels().GoTo(kGalaxy);
    auto* frame = ShownBelow<HeaderPanel>(*Window.contentItem()).front();
    Drawer drawer;
    Drawer sheet;
    sheet.IsSheet = true;
    drawer.setParentItem(frame);
    sheet.setParentItem(frame);
    Panels().GoBack();
    EXPECT_FALSE(drawer.IsOpen);
    EXPECT_TRUE(IsShown(kGalaxy));
    Panels().GoBack();
    EXPECT_TRUE(sheet.IsOpen);
    EXPECT_TRUE(IsShown(kFleet));
}

TEST_F(PanelsTest, ADrawerStandsWhereItStoodAfterItWasPulled) {
    Screen::StandStill(Engine);
    auto* look = Add("Drawer { width: 390; height: 844; Component.onCompleted: Open(); Item { objectName: 'entry' } }");
    const auto* entry = look->findChild<QQuickItem*>("entry");
    const auto pullTo = [this](int x) {
        QTest::mousePress(&Window, Qt::LeftButton, {}, {250, 400});
        for (int step = 1; step <= 5; ++step) {
            QTest::mouseMove(&Window, {250 + (x - 250) * step / 5, 400});
        }
    };
    pullTo(190);
    EXPECT_LT(entry->mapToScene({}).x(), -20);
    QTest::mouseRelease(&Window, Qt::LeftButton, {}, {190, 400});
    EXPECT_EQ(entry->mapToScene({}).x(), 0);
    pullTo(50);
    QTest::mouseRelease(&Window, Qt::LeftButton, {}, {50, 400});
    EXPECT_FALSE(look->isVisible());
    QMetaObject::invokeMethod(look, "Open");
    EXPECT_TRUE(Eventually([&] { return entry->mapToScene({}).x() == 0; }));
}

TEST_F(PanelsTest, AFailedSceneLoadLeavesTheScreenAsItWas) {
    Panels().GoTo(kFleet);
    const auto before = TextsInSight();
    Bus.Fire(OnSceneUnloading());
    EXPECT_NE(TextsInSight(), before);
    Bus.Fire(SceneLoadFailed());
    EXPECT_EQ(TextsInSight(), before);
}

TEST_F(PanelsTest, RowsAreAsWideAsTheirList) {
    auto* list = Add("ListView { width: 300; height: 400; model: 20; delegate: BaseListViewEntry { height: 100 } }");
    list->setWidth(200);
    EXPECT_EQ(ShownBelow<BaseListViewEntry>(*list).front()->width(), 200);
}

TEST_F(PanelsTest, DialogsAndScreensMakeRoomForTheKeyboard) {
    const auto& overlay = *Window.findChild<OverlayContentRoot*>();
    auto* screen = Add("PanelSlot { width: 390; height: 844; TextInput { objectName: 'field'; y: 700; height: 20 } }");
    auto& field = *screen->findChild<QQuickItem*>("field");
    field.forceActiveFocus();
    Window.resize(390, 844);
    ASSERT_TRUE(Eventually([&] { return overlay.height() == 844; }));
    SoftKeyboard keyboard;
    keyboard.Show(true);
    // The device tells its place after the word that it is there, and leaves a bar out of its height.
    keyboard.MoveTo({0, 544, 390, 260});
    EXPECT_EQ(overlay.height(), 544);
    EXPECT_NEAR(field.mapToScene({0, field.height()}).y(), 512, 5);
    // Where the device makes the window lower instead, nobody makes room once more.
    Window.resize(390, 544);
    EXPECT_TRUE(Eventually([&] { return Window.contentItem()->height() == 544; }));
    EXPECT_EQ(overlay.height(), 544);
}

TEST(PanelStackTest, ForgetsTheOldestAndNothingWhileItIsOff) {
    PanelStack<int> stack(2);
    for (const int panel : {1, 2, 3}) {
        stack.Push(panel);
    }
    stack.SetEnabled(false);
    stack.Push(4);
    EXPECT_THAT(std::vector(stack.begin(), stack.end()), ElementsAre(3, 2));
}

}  // namespace
}  // namespace zorna
