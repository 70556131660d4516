#include "ui/frame/panels/GamePanels.h"

#include <gtest/gtest.h>

#include "core/enums/PanelEnum.h"
#include "core/enums/panels/ShopPanels.h"

namespace zorna {
namespace {

using enum PanelEnum;
using enum ContainerState;

constexpr PanelConfig kBase{.Type = Game_HomePlanet_Overview_HomeWorld, .Option = DisplayOption::Base};
constexpr PanelConfig kWholeBase{
    .Type = Game_HomePlanet_Overview_DarkMatterStore, .Option = DisplayOption::Base, .Footer = FooterOption::Full};
constexpr PanelConfig kDevelopment{.Type = Game_HomePlanet_Overview_SendFleet, .Option = DisplayOption::Development};
constexpr PanelConfig kFullScreen{.Type = Game_GalaxyOverview_Overview, .Option = DisplayOption::FullScreen};

class GamePanelsTest : public testing::Test {
protected:
    /// Opens a panel as the player does, with its step back.
    GamePanels Open(const PanelConfig& panel) {
        Stack.Push(Current);
        return Current = AfterOpening(panel, Current, Stack);
    }

    PanelStack<GamePanels> Stack{100};
    GamePanels Current;
};

TEST_F(GamePanelsTest, AFullScreenHidesTheOthersAndKeepsTheSheet) {
    Open(kDevelopment);
    Open(kBase);
    EXPECT_EQ(Current.FooterState, Half);
    Open(kFullScreen);
    EXPECT_EQ(Current.FooterState, Half);
    EXPECT_EQ(VisibilityOf(Current, Half), (SlotVisibility{.FullScreen = true}));
    EXPECT_EQ(Current.BaseScreenPanel.Panel, kBase.Type);
}

TEST_F(GamePanelsTest, ABasePanelAfterAFullScreenBringsBackWhatStoodAboveTheSheet) {
    Open(kDevelopment);
    Open(kBase);
    Open(kFullScreen);
    Open(kWholeBase);
    EXPECT_EQ(Current.FooterState, ContainerState::Open);
    EXPECT_EQ(Current.DevelopmentPanel, (GamePanels::Item{kDevelopment.Type, true}));
    EXPECT_FALSE(Current.Contains(kFullScreen.Type));
}

TEST_F(GamePanelsTest, TheSheetCoversTheUpperSlotsAndHidesItsOwn) {
    Open(kDevelopment);
    Open(kBase);
    EXPECT_EQ(VisibilityOf(Current, Closed), (SlotVisibility{.Development = true}));
    EXPECT_EQ(VisibilityOf(Current, Half), (SlotVisibility{.Development = true, .Base = true}));
    EXPECT_EQ(VisibilityOf(Current, ContainerState::Open), (SlotVisibility{.Base = true}));
    EXPECT_EQ(PanelInCharge(Current, ContainerState::Open), kBase.Type);
    EXPECT_EQ(PanelInCharge(Current, Closed), kDevelopment.Type);
    EXPECT_EQ(Open(kDevelopment).FooterState, Closed);
}

}  // namespace
}  // namespace zorna
