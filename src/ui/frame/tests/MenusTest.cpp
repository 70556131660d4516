#include "core/enums/panels/LifeformsPanels.h"
#include "core/enums/panels/PlanetPanels.h"
#include "ui/frame/header/GameHeader.h"
#include "ui/frame/menu/BaseFooterButton.h"
#include "ui/frame/menu/GameBottomButton.h"
#include "ui/frame/menu/MenuFace.h"
#include "ui/frame/menu/radial/FanShape.h"
#include "ui/frame/menu/radial/RadialFooterButton.h"
#include "ui/frame/menu/radial/RadialPopUpButton.h"
#include "ui/frame/tests/GameFrame.h"
#include "ui/navigation/panels/ShownBelow.h"

namespace zorna {
namespace {

struct RadialFrame : GameFrameTest {
    RadialFrame() {
        Settings.ShowLinearMenu() = false;
        Rest();
    }
};

struct RadialMenuTest : RadialFrame {
    void Press(const QPoint& place) { QTest::mousePress(&Window, Qt::LeftButton, {}, place); }
    void Release(const QPoint& place) {
        QTest::mouseRelease(&Window, Qt::LeftButton, {}, place);
        Rest();
    }
    const RadialPopUpButton& Entry(PanelEnum panel) {
        const auto entries = FindAll<RadialPopUpButton>();
        return **std::ranges::find(entries, panel, &RadialPopUpButton::Type);
    }

    RadialFooterButton& Research = Find<RadialFooterButton>(1);
    RadialFooterButton& Galaxy = Find<RadialFooterButton>(2);
};

TEST_F(RadialMenuTest, HoldingSlidingAndLettingGoOpensAScreen) {
    const QPoint button = MiddleOf(Research);
    Press(button);
    RunFrames(18);
    EXPECT_FALSE(Research.IsRadialOpen());
    RunFrames(2);
    ASSERT_TRUE(Research.IsRadialOpen());
    const QPoint entry = MiddleOf(Entry(kEvolution));
    for (int step = 1; step <= 5; ++step) {
        QTest::mouseMove(&Window, button + (entry - button) * step / 5);
    }
    EXPECT_TRUE(Entry(kEvolution).property("highlighted").toBool());
    Release(entry);
    EXPECT_TRUE(IsInFront(kEvolution));
    EXPECT_EQ(State(), ContainerState::Closed);
    EXPECT_FALSE(Research.IsRadialOpen());
    // The button stands for the chosen screen now, and leads home.
    EXPECT_EQ(Research.property("openPanelSprite").toString(), Entry(kEvolution).Sprite());
    Tap(Research);
    EXPECT_TRUE(IsInFront(kPlanet));
}

TEST_F(RadialMenuTest, ATapOpensTheMenuAndAnotherOneChooses) {
    Tap(Research);
    ASSERT_TRUE(Research.IsRadialOpen());
    Tap(Entry(kResearch));
    EXPECT_TRUE(IsInFront(kResearch));
    EXPECT_FALSE(Research.IsRadialOpen());
}

TEST_F(RadialMenuTest, WhateverIsBesideTheMenuOnlyClosesIt) {
    const std::function<void()> ways[] = {[&] { Tap(Galaxy); }, [&] { Frame->GoBack(); },
        [&] { QTest::mouseClick(&Window, Qt::LeftButton, {}, {195, 300}); },
        [&] {
            Window.resize(568, 320);
            Rest();
        }};
    for (const auto& close : ways) {
        Tap(Research);
        ASSERT_TRUE(Research.IsRadialOpen());
        close();
        EXPECT_FALSE(Research.IsRadialOpen());
        EXPECT_TRUE(IsInFront(kPlanet));
    }
    // A button with one screen has no menu.
    Tap(Galaxy);
    EXPECT_TRUE(IsInFront(kGalaxy));
}

TEST_F(RadialMenuTest, HasTheScreensThatFitThePlanet) {
    struct Case {
        PlanetLife life;
        std::vector<PanelEnum> research;
        std::vector<PanelEnum> lifeforms;
    };
    for (const auto& [life, research, lifeforms] : {
             Case{PlanetLife::Impossible, {kResearch}, {}},
             Case{PlanetLife::NotChosen, {kResearch}, {Game_HomePlanet_Overview_Lifeforms}},
             Case{PlanetLife::Present, {kResearch, kEvolution},
                 {Game_HomePlanet_Overview_Lifeforms_ResourceConstruction}},
         }) {
        Game.Life = life;
        EXPECT_EQ(Research.PanelEnums(), research);
        auto built = Find<RadialFooterButton>(0).PanelEnums();
        std::erase_if(built, [](PanelEnum panel) {
            return panel != Game_HomePlanet_Overview_Lifeforms &&
                   panel != Game_HomePlanet_Overview_Lifeforms_ResourceConstruction;
        });
        EXPECT_EQ(built, lifeforms);
    }
}

TEST_F(RadialMenuTest, TheFleetButtonsRaiseAndLowerTheSheet) {
    for (const BaseFooterButton* fleets : FindAll<BaseFooterButton>()) {
        Tap(*fleets);
        EXPECT_EQ(State(), ContainerState::Half);
        EXPECT_TRUE(IsInFront(kFleets));
        Tap(*fleets);
        EXPECT_EQ(State(), ContainerState::Closed);
    }
}

TEST_F(GameFrameTest, TheLinearMenuOpensScreensAndLocksTheButtonsOfThoseInSight) {
    const auto buttons = FindAll<GameBottomButton>();
    const auto find = [&](ButtonType type) {
        return *std::ranges::find(buttons, type, &GameBottomButton::ButtonTypeId);
    };
    GameBottomButton* research = find(ButtonType::MENU_RESEARCH);
    GameBottomButton* fleet = find(ButtonType::MENU_FLEET);
    Tap(*research);
    EXPECT_TRUE(IsInFront(kResearch));
    EXPECT_FALSE(research->IsInteractable());
    // The screen of fleets is there, but below the closed sheet.
    EXPECT_TRUE(fleet->IsInteractable());
    Tap(*fleet);
    EXPECT_EQ(State(), ContainerState::Half);
    EXPECT_FALSE(fleet->IsInteractable());
    // A player who taps once more, because the screen was slow to come, stays there.
    Tap(*fleet);
    EXPECT_EQ(State(), ContainerState::Half);
    Tap(*research);
    Tap(*research);
    EXPECT_TRUE(IsInFront(kResearch));
    // On a phone on its side the sheet opens fully, or nobody would see its screens.
    Frame->setProperty("opensFully", true);
    Tap(*research);
    Tap(*fleet);
    EXPECT_EQ(State(), ContainerState::Open);

    EXPECT_FALSE(find(ButtonType::MENU_LF_RESEARCH)->isVisible());
    StaticSettings rules;
    rules.Features.Lifeform.Enabled = true;
    Rules.Settings = rules;
    EXPECT_TRUE(find(ButtonType::MENU_LF_RESEARCH)->isVisible());
}

TEST_F(GameFrameTest, OnlyTheFanCanDoWithoutNames) {
    for (const bool isLinear : {true, false}) {
        Settings.ShowLinearMenu() = isLinear;
        Settings.ShowMenuLabels() = false;
        EXPECT_EQ(Find<MenuFace>().property("hasLabel"), isLinear);
    }
}

TEST_F(GameFrameTest, OneEntryIsLitAndTheMenuShowsIt) {
    const std::function<void()> ways[] = {[] {}, [&] { Frame->GoTo(kFleets); }, [&] { Frame->GoTo(kPlanet); },
        [&] { Frame->GoTo(kGalaxy); }, [&] { Frame->GoBack(); }, [&] { Frame->GoTo(kRewards); }};
    const auto& menu = *TransformExtensions::GetComponentInRealParent<BoundedScrollRect>(Find<GameBottomButton>());
    for (const auto& go : ways) {
        go();
        Rest();
        auto lit = FindAll<GameBottomButton>();
        std::erase_if(lit, std::mem_fn(&GameBottomButton::IsInteractable));
        ASSERT_EQ(lit.size(), 1U);
        EXPECT_TRUE(IsInFront(lit.front()->Panel()));
        const QRectF place = menu.mapRectFromItem(lit.front(), lit.front()->boundingRect());
        EXPECT_TRUE(!menu.isVisible() || menu.boundingRect().adjusted(-1, 0, 1, 0).contains(place)) << place.x();
    }
}

TEST_F(GameFrameTest, TheMenuShowsWhereThePlayerIsWhicheverWayHeTurnsThePhone) {
    Frame->GoTo(kRewards);
    Rest();
    const auto& menu = *TransformExtensions::GetComponentInRealParent<BoundedScrollRect>(Find<GameBottomButton>());
    const auto entries = FindAll<GameBottomButton>();
    const auto& entry = **std::ranges::find(entries, kRewards, &GameBottomButton::Panel);
    for (const QSize device : {QSize(844, 390), QSize(390, 844), QSize(568, 320), QSize(320, 568)}) {
        Window.resize(device);
        Window.grabWindow();
        Rest();
        const QRectF place = menu.mapRectFromItem(&entry, entry.boundingRect());
        EXPECT_TRUE(menu.boundingRect().adjusted(-1, -1, 1, 1).contains(place))
            << device.width() << ": " << place.x() << ", " << place.y();
    }
}

TEST_F(GameFrameTest, BackIsOnlyBack) {
    auto& header = *Frame->property("header").value<GameHeader*>();
    Frame->GoTo(kGalaxy);
    header.SetHeaderType(IGameHeader::HeaderType::BASIC);
    auto buttons = ShownBelow<ButtonSimple>(header);
    const auto back = std::ranges::find(buttons, ButtonType::GH_BACK, &ButtonSimple::ButtonTypeId);
    ASSERT_NE(back, buttons.end());
    // The screen that comes back has another header.
    Bus.Subscribe<SubPanelOpened>([&](const auto&) { header.SetHeaderType(IGameHeader::HeaderType::GAMEPLAY); })
        .AddTo(Ends);
    Tap(**back);
    EXPECT_TRUE(IsInFront(kPlanet));
}

TEST(FanShapeTest, EveryEntryIsOnTheScreenAndClearOfTheNext) {
    constexpr double kHalfEntry = 33;
    for (const double width : {320, 390, 820}) {
        for (int entries = 2; entries <= 6; ++entries) {
            for (const double button : {width / 12, width / 2, width * 11 / 12}) {
                const FanShape fan = FanShape::For(entries, button, width);
                EXPECT_GE(fan.Middle - fan.Radius, kHalfEntry);
                EXPECT_LE(fan.Middle + fan.Radius, width - kHalfEntry);
                const double angle = 2 * fan.FanOutAngle / (entries - 1) * M_PI / 180;
                EXPECT_GE(2 * fan.Radius * std::sin(angle / 2), 2 * 27) << width << " " << entries;
            }
        }
    }
}

}  // namespace
}  // namespace zorna
