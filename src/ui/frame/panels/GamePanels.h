#pragma once

#include <array>

#include "ui/frame/sheet/ContainerState.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/control/PanelStack.h"
#include "ui/navigation/panels/PanelConfig.h"

namespace zorna {

/// The screens that the game scene shows, one in each slot, and where the footer sheet stands. A slot can keep a screen
/// that it does not show.
struct GamePanels final : IPanelItem {
    struct Item {
        PanelEnum Panel{};
        bool IsVisible = false;
        bool operator==(const Item&) const = default;

        Item Hidden() const { return {Panel, false}; }
        Item Shown() const { return {Panel, true}; }
    };

    Item FixedUpperScreenPanel;
    Item FullScreenPanel;
    Item DevelopmentPanel;
    Item BaseScreenPanel;
    ContainerState FooterState = ContainerState::Closed;

    /// The slots in the order in which they are compared and shown.
    std::array<Item, 4> Items() const {
        return {FixedUpperScreenPanel, FullScreenPanel, DevelopmentPanel, BaseScreenPanel};
    }
    std::vector<PanelEnum> Panels() const;
    bool IsEmpty() const override;
    bool Contains(PanelEnum panel) const override;
    bool Equals(const IPanelItem& other) const override;
    bool operator==(const GamePanels& other) const {
        return Items() == other.Items() && FooterState == other.FooterState;
    }
    std::string ToString() const;
};

/// What is on screen once a panel is open. The way back tells which upper slots a base panel had before.
GamePanels AfterOpening(const PanelConfig& panel, const GamePanels& current, const PanelStack<GamePanels>& stack);

/// The slots that are in sight while the sheet stands somewhere: the sheet covers the upper ones or hides its own.
struct SlotVisibility {
    bool FixedUpperScreen;
    bool FullScreen;
    bool Development;
    bool Base;
    bool operator==(const SlotVisibility&) const = default;
};
SlotVisibility VisibilityOf(const GamePanels& panels, ContainerState footer);
/// The slots that are in sight while the sheet is still on its way: nothing vanishes before it is covered.
SlotVisibility VisibilityOnTheWay(const GamePanels& panels, ContainerState footer, double sheetPosition);

/// The screen that the player has before him while the sheet stands somewhere: its entry in the menu is lit. `Unknown`
/// for none.
PanelEnum PanelInFront(const GamePanels& panels, ContainerState footer);

/// Whether the player sees no difference between the two.
bool LookTheSame(const GamePanels& one, const GamePanels& other);

/// For a sheet that the player has moved: takes the steps off the way back that he has gone by hand, as who closes the
/// sheet that he has opened. False when there are none.
bool TakeBackSteps(const GamePanels& moved, PanelStack<GamePanels>& stack);

/// How far the sheet opens for a base panel.
ContainerState RestingPlaceOf(FooterOption option);

/// The panel that the header belongs to; `Unknown` for none.
PanelEnum PanelInCharge(const GamePanels& panels, ContainerState footer);

}  // namespace zorna
