#include "ui/frame/panels/GamePanels.h"

#include <fmt/format.h>

#include <algorithm>

#include "core/enums/Enumeration.h"
#include "core/enums/PanelEnum.h"

namespace zorna {

std::vector<PanelEnum> GamePanels::Panels() const {
    std::vector<PanelEnum> panels;
    for (const Item& item : Items()) {
        panels.push_back(item.Panel);
    }
    return panels;
}

bool GamePanels::IsEmpty() const { return std::ranges::none_of(Items(), &Item::IsVisible); }

bool GamePanels::Contains(PanelEnum panel) const {
    return std::ranges::any_of(Items(), [panel](const Item& item) { return item == Item{panel, true}; });
}

bool GamePanels::Equals(const IPanelItem& other) const {
    const auto* panels = dynamic_cast<const GamePanels*>(&other);
    return panels != nullptr && *this == *panels;
}

std::string GamePanels::ToString() const {
    std::string items;
    for (const Item& item : Items()) {
        if (item.Panel != PanelEnum::Unknown) {
            items += fmt::format("{}{}({})", items.empty() ? "" : ", ", ToEnumMemberString(item.Panel),
                item.IsVisible ? "Visible" : "Hidden");
        }
    }
    return fmt::format("[Panels: {0}, Footer: {1}]", items.empty() ? "None" : items, NameOf(FooterState));
}

GamePanels AfterOpening(const PanelConfig& panel, const GamePanels& current, const PanelStack<GamePanels>& stack) {
    const GamePanels::Item opened{panel.Type, true};
    GamePanels next;
    next.FixedUpperScreenPanel = current.FixedUpperScreenPanel.Hidden();
    next.FullScreenPanel = current.FullScreenPanel.Hidden();
    next.DevelopmentPanel = current.DevelopmentPanel.Hidden();
    next.BaseScreenPanel = current.BaseScreenPanel.Shown();
    switch (panel.Option) {
        case DisplayOption::FullScreen:
            next.FullScreenPanel = opened;
            next.BaseScreenPanel = current.BaseScreenPanel.Hidden();
            next.FooterState = current.FooterState;
            break;
        case DisplayOption::Development:
            next.DevelopmentPanel = opened;
            break;
        case DisplayOption::FixedDevelopment:
            next.FixedUpperScreenPanel = opened;
            break;
        case DisplayOption::Base: {
            const auto hasBase = [](const GamePanels& panels) { return panels.BaseScreenPanel.IsVisible; };
            const auto last = std::ranges::find_if(stack, hasBase);
            const GamePanels before = hasBase(current) ? current : last != stack.end() ? *last : GamePanels();
            next.FixedUpperScreenPanel.IsVisible = before.FixedUpperScreenPanel.IsVisible;
            next.DevelopmentPanel.IsVisible = before.DevelopmentPanel.IsVisible;
            next.BaseScreenPanel = opened;
            next.FooterState = RestingPlaceOf(panel.Footer);
            break;
        }
    }
    return next;
}

SlotVisibility VisibilityOf(const GamePanels& panels, ContainerState footer) {
    const bool isOpen = footer == ContainerState::Open;
    return {panels.FixedUpperScreenPanel.IsVisible && !isOpen, panels.FullScreenPanel.IsVisible,
        panels.DevelopmentPanel.IsVisible && !isOpen,
        panels.BaseScreenPanel.IsVisible && footer != ContainerState::Closed};
}

SlotVisibility VisibilityOnTheWay(const GamePanels& panels, ContainerState footer, double sheetPosition) {
    constexpr double kThere = 0.001;
    const bool hasArrived = std::abs(sheetPosition - PositionOf(footer)[1]) < kThere;
    return VisibilityOf(panels, hasArrived ? footer : ContainerState::Half);
}

PanelEnum PanelInFront(const GamePanels& panels, ContainerState footer) {
    const SlotVisibility visible = VisibilityOf(panels, footer);
    return visible.FullScreen         ? panels.FullScreenPanel.Panel
           : visible.Base             ? panels.BaseScreenPanel.Panel
           : visible.Development      ? panels.DevelopmentPanel.Panel
           : visible.FixedUpperScreen ? panels.FixedUpperScreenPanel.Panel
                                      : PanelEnum::Unknown;
}

bool LookTheSame(const GamePanels& one, const GamePanels& other) {
    return one.FooterState == other.FooterState &&
           PanelInFront(one, one.FooterState) == PanelInFront(other, other.FooterState);
}

bool TakeBackSteps(const GamePanels& moved, PanelStack<GamePanels>& stack) {
    const auto isOfSheet = [&](const GamePanels& step) {
        return !step.FullScreenPanel.IsVisible && step.DevelopmentPanel == moved.DevelopmentPanel &&
               step.FixedUpperScreenPanel == moved.FixedUpperScreenPanel;
    };
    const auto looksTheSame = [&](const GamePanels& step) { return LookTheSame(step, moved); };
    const auto otherSteps = std::ranges::find_if_not(stack, isOfSheet);
    const auto same = std::find_if(stack.begin(), otherSteps, looksTheSame);
    if (same == otherSteps) {
        return false;
    }
    for (auto steps = std::distance(stack.begin(), same) + 1; steps > 0; --steps) {
        stack.Pop();
    }
    return true;
}

ContainerState RestingPlaceOf(FooterOption option) {
    return option == FooterOption::Full ? ContainerState::Open : ContainerState::Half;
}

PanelEnum PanelInCharge(const GamePanels& panels, ContainerState footer) {
    if (panels.FullScreenPanel.IsVisible) {
        return panels.FullScreenPanel.Panel;
    }
    if (footer == ContainerState::Open) {
        return panels.BaseScreenPanel.Panel;
    }
    if (panels.DevelopmentPanel.IsVisible) {
        return panels.DevelopmentPanel.Panel;
    }
    return panels.FixedUpperScreenPanel.IsVisible ? panels.FixedUpperScreenPanel.Panel : PanelEnum::Unknown;
}

}  // namespace zorna
