#include "ui/frame/panels/GameScenePanelControl.h"

#include <QQuickWindow>
#include <QScopeGuard>
#include <algorithm>

#include "core/enums/PanelEnum.h"
#include "core/logging/Log.h"
#include "core/signals/SignalBus.h"
#include "shell/scenes/SceneManager.h"
#include "ui/frame/panels/CurrentPlanetPanel.h"
#include "ui/kit/buttons/ButtonType.h"
#include "ui/navigation/panels/BaseSubPanel.h"
#include "ui/navigation/panels/MakeView.h"
#include "ui/navigation/panels/ViewPlace.h"

namespace zorna {
namespace {

/// How long there has to be no new frame before the player counts as resting.
constexpr Milliseconds kRest{500};

}  // namespace

void GameScenePanelControl::OnEnabled() {
    PanelControl::OnEnabled();
    if (!std::exchange(m_isStarted, true)) {
        Start();
    }
}

std::vector<PanelEnum> GameScenePanelControl::FirstScreens() const {
    return {ToEnum(m_defaultBaseSubPanelType.toStdString(), PanelEnum::Unknown),
        ToEnum(m_defaultDevelopmentSubPanelType.toStdString(), PanelEnum::Unknown)};
}

void GameScenePanelControl::MakeFirstScreens() const {
    for (const PanelEnum panel : FirstScreens()) {
        GetRegisteredPanel(panel);
    }
    m_planetBar->Make();
}

void GameScenePanelControl::Start() {
    MakeFirstScreens();
    m_defaultFooterSnaps = m_footer->Snaps();
    for (const PanelEnum panel : FirstScreens()) {
        GoTo(panel);
    }
    ClearGoBackTargets();
    m_footer->State.Subscribe([this](ContainerState state) { OnFooterMoved(state); }).AddTo(m_lifetime);
    m_footer->StateChanging()
        .Subscribe([this](ContainerState heading) {
            if (m_footer->State.Value() != ContainerState::Half) {
                UpdateHolders(heading);
            }
        })
        .AddTo(m_lifetime);
    m_footer->StateChanged().Subscribe([this](ContainerState state) { UpdateHolders(state); }).AddTo(m_lifetime);
    m_footer->Position().Subscribe([this](double) { ShowHolders(); }).AddTo(m_lifetime);
    m_frames = connect(window(), &QQuickWindow::frameSwapped, this, &GameScenePanelControl::MakeNextScreenAtRest);
}

/// Makes the screen that mostly comes next while the player rests: that takes longer than a frame may last.
void GameScenePanelControl::MakeNextScreenAtRest() {
    m_rest = Timer(kRest).Subscribe([this](std::int64_t) {
        disconnect(m_frames);
        GetRegisteredPanel(ToEnum(m_likelyNextPanel.toStdString(), PanelEnum::Unknown));
    });
}

BaseSubPanel* GameScenePanelControl::SubPanel(PanelEnum panel) const {
    return panel == PanelEnum::Unknown ? nullptr : dynamic_cast<BaseSubPanel*>(GetRegisteredPanel(panel));
}

bool GameScenePanelControl::IsAtPlanet() const {
    return dynamic_cast<CurrentPlanetPanel*>(SubPanel(m_currentPanels.DevelopmentPanel.Panel)) != nullptr;
}

zorna::FooterOption GameScenePanelControl::FooterOption() const {
    const BaseSubPanel* base = SubPanel(m_currentPanels.BaseScreenPanel.Panel);
    return m_opensFully ? zorna::FooterOption::Full : base != nullptr ? base->Footer() : zorna::FooterOption::Default;
}

void GameScenePanelControl::SetOpensFully(bool opensFully) {
    if (std::exchange(m_opensFully, opensFully) == opensFully || !m_isStarted) {
        return;
    }
    UpdateSnaps();
    // The player has turned his phone. The sheet moves, but that is no step on the way back.
    if (m_footer->State.Value() == ContainerState::Half) {
        SetCurrentPanels(Fitting(m_currentPanels));
        m_footer->State = m_currentPanels.FooterState;
    }
}

void GameScenePanelControl::UpdateSnaps() {
    const bool skipsHalf = FooterOption() == zorna::FooterOption::Full && m_defaultFooterSnaps.size() == 3;
    m_footer->SetSnaps(
        skipsHalf ? QList<QPointF>{m_defaultFooterSnaps.front(), m_defaultFooterSnaps.back()} : m_defaultFooterSnaps);
}

/// Puts the sheet where it can stand in this window.
GamePanels GameScenePanelControl::Fitting(GamePanels panels) const {
    if (m_opensFully && panels.FooterState == ContainerState::Half) {
        panels.FooterState = ContainerState::Open;
    }
    return panels;
}

std::vector<PanelEnum> GameScenePanelControl::CurrentBackTarget() const {
    const GamePanels* target = m_panelStack.Peek();
    std::vector<PanelEnum> panels = target != nullptr ? target->Panels() : std::vector<PanelEnum>();
    std::erase(panels, PanelEnum::Unknown);
    return panels;
}

bool GameScenePanelControl::Transition(PanelEnum panelType, PanelEnum backTargetOverride) {
    if (GetRegisteredPanel(panelType) == nullptr) {
        LogWarning("Trying to open an unregistered subPanel " + ToEnumMemberString(panelType));
        return false;
    }
    BaseSubPanel* panel = SubPanel(panelType);
    if (panel == nullptr) {
        LogError("Opening a none-BaseSubPanel in GameScene is not allowed: " + ToEnumMemberString(panelType));
        return false;
    }
    const GamePanels back = BackItem(*panel, backTargetOverride);
    Apply(AfterOpening(panel->Place(), m_currentPanels, m_panelStack));
    if (panel->BackTargetOverride() != PanelEnum::IgnoreAsBackTarget && IsBackTarget(back)) {
        m_panelStack.Push(back);
    }
    return true;
}

GamePanels GameScenePanelControl::BackItem(BaseSubPanel& panel, PanelEnum backTargetOverride) const {
    const PanelEnum target = backTargetOverride != PanelEnum::Unknown ? backTargetOverride : panel.BackTargetOverride();
    if (target == PanelEnum::Unknown || target == PanelEnum::IgnoreAsBackTarget) {
        return m_currentPanels;
    }
    if (const BaseSubPanel* targetPanel = SubPanel(target)) {
        return AfterOpening(targetPanel->Place(), m_currentPanels, m_panelStack);
    }
    LogError("Unable to get panel for target override: " + ToEnumMemberString(target));
    return m_currentPanels;
}

/// Whether the way back may lead to these screens. One that it never leads to takes what is shown with it along.
bool GameScenePanelControl::IsBackTarget(const GamePanels& item) const {
    return std::ranges::none_of(item.Items(), [this](const GamePanels::Item& slot) {
        BaseSubPanel* panel = slot.IsVisible ? SubPanel(slot.Panel) : nullptr;
        return panel != nullptr && panel->BackTargetOverride() == PanelEnum::IgnoreAsBackTarget;
    });
}

bool GameScenePanelControl::TransitionBack() {
    const GamePanels* target = m_panelStack.Peek();
    if (target == nullptr) {
        Scenes().TransitionBack([this] { Signals().Fire(SimpleButtonPressed{ButtonType::SIDE_LOBBY}); });
        return false;
    }
    const GamePanels back = *target;
    Log("PanelControl::GoBack " + back.ToString());
    m_panelStack.Pop();
    // Changes that follow from this step are no steps of their own.
    m_panelStack.SetEnabled(false);
    const auto afterwards = qScopeGuard([this] { m_panelStack.SetEnabled(true); });
    Apply(back);
    return true;
}

void GameScenePanelControl::Forget(const std::vector<PanelEnum>& finished) {
    m_panelStack.Forget([&](const GamePanels& step) {
        return std::ranges::any_of(finished, [&](PanelEnum screen) { return step.Contains(screen); });
    });
    if (const GamePanels* target = m_panelStack.Peek(); target != nullptr && LookTheSame(*target, m_currentPanels)) {
        m_panelStack.Pop();
    }
}

void GameScenePanelControl::Reveal(PanelEnum panelType) {
    if (m_panelInFront.Value() != panelType) {
        const bool isInSheet = m_currentPanels.BaseScreenPanel.Panel == panelType;
        m_footer->State = isInSheet ? RestingPlaceOf(FooterOption()) : ContainerState::Closed;
    }
}

void GameScenePanelControl::ToggleSheet() {
    const bool isClosed = m_footer->State.Value() == ContainerState::Closed;
    m_footer->State = isClosed ? RestingPlaceOf(FooterOption()) : ContainerState::Closed;
}

void GameScenePanelControl::Apply(const GamePanels& asked) {
    const GamePanels next = Fitting(asked);
    const auto before = m_currentPanels.Items();
    const auto after = next.Items();
    for (std::size_t slot = 0; slot < before.size(); ++slot) {
        BaseSubPanel* panel = before[slot] == after[slot] ? nullptr : SubPanel(before[slot].Panel);
        if (panel != nullptr && (before[slot].Panel != after[slot].Panel || !after[slot].IsVisible)) {
            panel->Hide();
        }
    }
    SetCurrentPanels(next);
    m_currentSubPanelType = PanelItem(std::make_shared<GamePanels>(next));
    for (std::size_t slot = 0; slot < before.size(); ++slot) {
        if (before[slot] != after[slot] && after[slot].IsVisible && after[slot].Panel != PanelEnum::Unknown) {
            Show(after[slot].Panel);
        }
    }
    m_footer->State = next.FooterState;
    UpdateHeader(next.FooterState);
}

void GameScenePanelControl::SetCurrentPanels(const GamePanels& panels) {
    m_currentPanels = panels;
    UpdateHolders(panels.FooterState);
    emit PanelsChanged();
}

void GameScenePanelControl::UpdateHolders(ContainerState footer) {
    m_heading = footer;
    ShowHolders();
    m_panelInFront = zorna::PanelInFront(m_currentPanels, footer);
}

void GameScenePanelControl::ShowHolders() {
    const SlotVisibility visible = VisibilityOnTheWay(m_currentPanels, m_heading, m_footer->Position().Value());
    m_fixedUpperScreenContentHolder->setVisible(visible.FixedUpperScreen);
    m_fullScreenContentHolder->setVisible(visible.FullScreen);
    m_developmentContentHolder->setVisible(visible.Development);
    m_baseContentHolder->setVisible(visible.Base);
}

void GameScenePanelControl::Show(PanelEnum panelType) {
    BaseSubPanel* panel = SubPanel(panelType);
    if (panel == nullptr) {
        LogError("cannot find panel " + ToEnumMemberString(panelType));
        return;
    }
    SetHeader(GetHeader(&DefaultParentPanel()));
    if (panel->Option() == DisplayOption::Base) {
        UpdateSnaps();
    }
    LayIntoSlot(*panel, HolderOf(panel->Option()));
    panel->InitializeSubPanel();
    GiveHeaderTo(*panel);
    DefaultParentPanel().Show();
    panel->Show();
    BringToFront(DefaultParentPanel());
    Signals().Fire(SubPanelOpened{panel->GetPanelType(), panel->Option()});
}

QQuickItem& GameScenePanelControl::HolderOf(DisplayOption option) const {
    switch (option) {
        case DisplayOption::FullScreen:
            return *m_fullScreenContentHolder;
        case DisplayOption::Development:
            return *m_developmentContentHolder;
        case DisplayOption::Base:
            return *m_baseContentHolder;
        case DisplayOption::FixedDevelopment:
            break;
    }
    return *m_fixedUpperScreenContentHolder;
}

void GameScenePanelControl::UpdateHeader(ContainerState footer) {
    BaseSubPanel* panel = SubPanel(PanelInCharge(m_currentPanels, footer));
    if (panel != nullptr) {
        GiveHeaderTo(*panel);
    }
}

/// Keeps a sheet that the player has moved as a step of its own: the way back puts it where it was, unless he has done
/// so by hand.
void GameScenePanelControl::OnFooterMoved(ContainerState state) {
    if (state != m_currentPanels.FooterState) {
        GamePanels moved = m_currentPanels;
        moved.FooterState = state;
        if (!TakeBackSteps(moved, m_panelStack)) {
            m_panelStack.Push(m_currentPanels);
        }
        SetCurrentPanels(moved);
    }
    UpdateHeader(state);
}

}  // namespace zorna

#include "moc_GameScenePanelControl.cpp"
