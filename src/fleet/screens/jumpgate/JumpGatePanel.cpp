#include "fleet/screens/jumpgate/JumpGatePanel.h"

#include <algorithm>

#include "account/models/SettingsModel.h"
#include "core/enums/SpaceObjects.h"
#include "core/formatting/Coordinates.h"
#include "core/formatting/Markup.h"
#include "core/results/ResultStreams.h"
#include "core/streams/Combine.h"
#include "core/time/ServerDateTime.h"
#include "fleet/controllers/JumpGateController.h"
#include "fleet/controllers/JumpGateResponse.h"
#include "fleet/models/JumpGateModel.h"
#include "fleet/models/SendFleetViewModel.h"
#include "planet/models/PlanetModel.h"
#include "ui/cells/Faces.h"
#include "ui/kit/buttons/BusyUntil.h"
#include "ui/kit/buttons/WaitableButton.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/toasts/ToolTipController.h"
#include "ui/scrolling/BoundedScrollRect.h"

namespace zorna {

void JumpGatePanel::UpdateHeader(BaseHeader& header) {
    ShowBasicHeader(header, {"SendFleet.SendFleet"});
    if (const auto& moon = m_planet->CurrentSpaceObject().Value()) {
        header.DetailTextField()->Localize(
            "JumpGate.Of", {NameInText(moon->Name), FormatWithBrackets(moon->Coordinates)});
    }
}

void JumpGatePanel::OnEnabled() {
    m_planet->CurrentSpaceObject().NotNull().Subscribe([this](const auto&) { RefreshHeader(); }).WhileEnabled(this);
    m_model->JumpGate.Subscribe([this](const auto&) { ShowGate(); }).WhileEnabled(this);
    m_settings->SendFleetGridView.Subscribe([this](bool) { emit Changed(); }).WhileEnabled(this);
    WhenAny(m_fleet->ShipsOnMission.Entries(), m_fleet->IsValidTarget())
        .Subscribe([this](Unit) { ShowButton(); })
        .WhileEnabled(this);
}

void JumpGatePanel::OnDisabled() {
    m_cooledDown.Dispose();
    m_fleet->Reset();
    m_scroll->SetNormalizedPosition(1, 1);
}

bool JumpGatePanel::IsGridView() const { return m_settings != nullptr && m_settings->SendFleetGridView.Value(); }

void JumpGatePanel::ToggleView() { m_settings->SendFleetGridView = !IsGridView(); }

int JumpGatePanel::Chosen() const {
    if (m_fleet == nullptr) {
        return -1;
    }
    const auto& targets = m_model->JumpGate->Targets;
    const auto chosen = std::ranges::find(targets, m_fleet->ToPlanetId.Value(), &BasicSpaceObject::Id);
    return chosen != targets.end() ? static_cast<int>(chosen - targets.begin()) : -1;
}

WorldFace JumpGatePanel::Moon() const {
    const bool isThere = m_planet != nullptr && m_planet->CurrentSpaceObject().Value();
    return isThere ? WorldFace(static_cast<const BasicSpaceObject&>(*m_planet->CurrentSpaceObject().Value()))
                   : WorldFace();
}

/// The chosen target stays, also while the gate could not be read: no other takes its place by itself.
void JumpGatePanel::ShowGate() {
    const auto& gate = m_model->JumpGate.Value();
    m_targets = Faces<WorldFace>(gate.Targets);
    if (gate.Status == JumpGateStatus::Updating) {
        return;
    }
    if (m_fleet->ToPlanetId.Value() == 0 && !gate.Targets.empty()) {
        m_fleet->ToPlanetId = gate.Targets.front().Id;
    }
    m_fleet->ToLocationType = SpaceObjectType::Moon;
    const bool wasCoolingDown = IsCoolingDown();
    m_cooldown = gate.Cooldown.value_or(TimePoint());
    if (wasCoolingDown && !IsCoolingDown()) {
        m_fleet->ShipsOnMission.Clear();
    }
    m_cooledDown.Dispose();
    if (IsCoolingDown()) {
        m_cooledDown = Clock::Current().After(m_cooldown - ServerDateTime::UtcNow(), [this] { GoBack(); });
    }
    emit Changed();
}

void JumpGatePanel::GoBack() {
    m_cooledDown.Dispose();
    Panels().Leave(GetPanelType());
}

void JumpGatePanel::Choose(int target) {
    m_fleet->ToPlanetId = m_model->JumpGate->Targets.at(static_cast<std::size_t>(target)).Id;
    // The plan may have begun anew since the gate was shown.
    m_fleet->ToLocationType = SpaceObjectType::Moon;
    emit Changed();
}

void JumpGatePanel::ShowButton() {
    const std::int64_t ships = m_fleet->ShipsOnMission.Total();
    m_jumpButton->Localize("JumpGate.Jump", {ships});
    m_jumpButton->SetInteractable(ships > 0 && m_fleet->IsValidTarget().Value());
}

void JumpGatePanel::Jump() {
    m_toasts->ShowInfoForKey("JumpGate.StartingJump");
    const auto jump = m_gates->Jump(m_fleet->ToPlanetId.Value(), m_fleet->ShipsOnMission.ForRequest());
    BusyUntil(*m_jumpButton, jump, [this](const JumpGateResponse& response) {
        if (response.IsSuccess()) {
            m_fleet->ShipsOnMission.Clear();
            m_toasts->ShowInfoForKey("JumpGate.JumpDone");
        }
    }).WhileEnabled(this);
    // The player hears of a refusal also when he has left the screen.
    ShowTooltipOnError(jump).UntilItEnds();
}

}  // namespace zorna

#include "moc_JumpGatePanel.cpp"
