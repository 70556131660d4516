#include "ui/navigation/control/MainScenePanelControl.h"

#include <algorithm>

#include "core/enums/PanelEnum.h"
#include "core/logging/Log.h"
#include "core/signals/SignalBus.h"
#include "shell/scenes/SceneManager.h"
#include "ui/navigation/panels/BaseSubPanel.h"
#include "ui/navigation/panels/MakeView.h"

namespace zorna {
namespace {

/// Whether one panel takes the other's place. Sub panels of different slots can stand side by side.
bool ShareContentRoot(const BasePanel& one, const BasePanel& other) {
    const auto* first = dynamic_cast<const BaseSubPanel*>(&one);
    const auto* second = dynamic_cast<const BaseSubPanel*>(&other);
    return first == nullptr || second == nullptr || first->Option() == second->Option();
}

}  // namespace

std::vector<PanelEnum> MainScenePanelControl::CurrentBackTarget() const {
    const PanelEnum* target = m_panelStack.Peek();
    return {target != nullptr ? *target : PanelEnum::Unknown};
}

bool MainScenePanelControl::Transition(PanelEnum panelType, PanelEnum backTargetOverride) {
    BasePanel* panel = GetRegisteredPanel(panelType);
    if (panel == nullptr) {
        LogWarning("Trying to open an unregistered subPanel " + ToEnumMemberString(panelType));
        return false;
    }
    BasePanel* current = CurrentPanel();
    const PanelEnum backTarget = BackTargetFrom(current, backTargetOverride);
    Switch(current, *panel);
    m_panelStack.Push(backTarget);
    return true;
}

bool MainScenePanelControl::TransitionBack() {
    const PanelEnum* target = m_panelStack.Peek();
    if (target != nullptr && *target != PanelEnum::Unknown) {
        const PanelEnum backItem = *target;
        Log("PanelControl::GoBack " + ToEnumMemberString(backItem));
        m_panelStack.Pop();
        if (BasePanel* panel = GetRegisteredPanel(backItem)) {
            BasePanel* current = CurrentPanel();
            Switch(current, *panel);
            return panel != current;
        }
        LogWarning("Trying to go back to an unregistered subPanel " + ToEnumMemberString(backItem));
    }
    Scenes().TransitionBack([this] { Scenes().QuitApp(); });
    return false;
}

void MainScenePanelControl::Forget(const std::vector<PanelEnum>& finished) {
    m_panelStack.Forget([&](PanelEnum step) { return std::ranges::count(finished, step) > 0; });
    if (const PanelEnum* target = m_panelStack.Peek(); target != nullptr && *target == CurrentPanelType()) {
        m_panelStack.Pop();
    }
}

PanelEnum MainScenePanelControl::CurrentPanelType() const {
    return static_cast<const PanelStackItem&>(*m_currentSubPanelType.Value()).BackItem;
}

BasePanel* MainScenePanelControl::CurrentPanel() const {
    return CurrentPanelType() == PanelEnum::Unknown ? nullptr : GetRegisteredPanel(CurrentPanelType());
}

PanelEnum MainScenePanelControl::BackTargetFrom(BasePanel* current, PanelEnum backTargetOverride) const {
    if (backTargetOverride != PanelEnum::Unknown || current == nullptr) {
        return backTargetOverride;
    }
    const PanelEnum own = current->BackTargetOverride();
    return own != PanelEnum::Unknown ? own : current->GetPanelType();
}

void MainScenePanelControl::Switch(BasePanel* from, BasePanel& to) {
    if (from != nullptr && ShareContentRoot(*from, to)) {
        from->Hide();
    }
    m_currentSubPanelType = PanelItem(std::make_shared<PanelStackItem>(to.GetPanelType()));
    if (auto* subPanel = dynamic_cast<BaseSubPanel*>(&to)) {
        ShowSubPanel(dynamic_cast<BaseSubPanel*>(from), *subPanel);
    } else {
        ShowFullPanel(to);
    }
}

void MainScenePanelControl::ShowSubPanel(BaseSubPanel* from, BaseSubPanel& to) {
    SetHeader(GetHeader(&DefaultParentPanel()));
    if (m_currentFullScreenPanel != nullptr) {
        m_currentFullScreenPanel->Hide();
    }
    m_currentFullScreenPanel = &to;
    if (from != nullptr && from->Option() == DisplayOption::FullScreen) {
        from->Hide();
    }
    LayIntoSlot(to, *m_fullScreenContentHolder);
    to.InitializeSubPanel();
    GiveHeaderTo(to);
    DefaultParentPanel().Show();
    to.Show();
    BringToFront(DefaultParentPanel());
    Signals().Fire(SubPanelOpened{to.GetPanelType(), to.Option()});
}

void MainScenePanelControl::ShowFullPanel(BasePanel& panel) {
    DefaultParentPanel().Hide();
    SetHeader(GetHeader(&panel));
    LayInto(panel, *DefaultParentPanel().parentItem());
    panel.Show();
}

}  // namespace zorna

#include "moc_MainScenePanelControl.cpp"
