#include "fleet/screens/dispatch/flight/FleetBriefing.h"

#include "api/staticdata/StaticSettingsModel.h"
#include "core/enums/panels/FleetPanels.h"
#include "core/localization/WordTables.h"
#include "fleet/controllers/FleetController.h"
#include "fleet/models/SendFleetViewModel.h"
#include "fleet/screens/dispatch/cargo/CargoBay.h"
#include "fleet/screens/dispatch/flight/SpeedBar.h"
#include "player/models/PlayerModel.h"
#include "ui/cells/forms/EditDraft.h"
#include "ui/kit/buttons/ToggleButton.h"
#include "ui/kit/spoken/SpokenLabel.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {

void FleetBriefing::OnEnabled() {
    m_speedBar->Follow(*m_fleet);
    m_fleet->MissionType.Subscribe([this](MissionTypes) { emit Changed(); }).WhileEnabled(this);
    m_fleet->CheckTargetResponse
        .Subscribe([this](const auto& response) {
            if (response && !response->IsSuccess()) {
                ShowErrors(response->LocalizedError());
            } else {
                HideErrors();
            }
        })
        .WhileEnabled(this);
    EditFlag(*m_returnOption, m_fleet->ReturnOnRetreat).WhileEnabled(this);
    m_sendFleet->OnClickAsObservable().Subscribe([this](Unit) { OnSendFleetClicked(); }).WhileEnabled(this);
    m_cargoBay->IsChecking.Subscribe([this](bool) { RefreshSendButton(); }).WhileEnabled(this);
    m_player->CurrentSpaceObjectId()
        .WithPrevious()
        .Subscribe([this](const std::pair<std::int64_t, std::int64_t>& change) {
            if (change.first != 0 && change.first != change.second) {
                OnPlanetChanged();
            }
        })
        .WhileEnabled(this);
}

/// The ships of this plan stay on the planet that the player has left.
void FleetBriefing::OnPlanetChanged() {
    if (!IsSending()) {
        m_toolTipController->ShowInfoForKey("CLIENT_OTHER_PLANET");
    }
    Leave();
    GoBack();
}

void FleetBriefing::GoBack() {
    if (!IsSending()) {
        m_backClicks.OnNext({});
    }
}

void FleetBriefing::Leave() {
    m_sending.Dispose();
    if (m_question) {
        m_question->Close();
    }
    RefreshSendButton();
}

void FleetBriefing::OnDisabled() {
    m_isAsking = false;
    HideErrors();
}

bool FleetBriefing::HasHoldTime() const {
    const MissionTypes mission = m_fleet != nullptr ? m_fleet->MissionType.Value() : MissionTypes::None;
    return mission == MissionTypes::Expedition || mission == MissionTypes::AcsDefend;
}

bool FleetBriefing::HasReturnOption() const {
    return m_fleet != nullptr && m_fleet->MissionType.Value() == MissionTypes::Attacking;
}

void FleetBriefing::OnSendFleetClicked() {
    const FleetCheckResult* result = m_fleet->CheckResult();
    if (result == nullptr) {
        m_cargoBay->CheckTarget();
        return;
    }
    const auto& player = m_player->Player().Value();
    const auto* mission = result->Find(m_fleet->MissionType.Value());
    if (mission != nullptr && mission->MissionId == MissionTypes::Colonization && player &&
        m_player->PlanetCount().Value() >= player->PlanetSlots) {
        Ask({"Colonize.NoSlots"}, false);
    } else if (mission == nullptr && !result->AvailableMissions.empty()) {
        m_toolTipController->ShowInfoForKey("FleetBriefing.NoMission");
    } else if (mission != nullptr && mission->ShowOutlawWarning.value_or(false)) {
        const auto& settings = m_settings->Settings.Value();
        const Static::Player rules = settings ? settings->Player : Static::Player();
        Ask({"locaAllOutlawWarning", {std::int64_t{rules.NoobProtectionOutlawTimeInDays}}}, true);
    } else {
        ExecuteSendFleet();
    }
}

void FleetBriefing::Ask(const Localizable& question, bool closeOnBackground) {
    auto* modal = m_modalFactory->Create<GenericYesNoModal>(closeOnBackground);
    if (modal == nullptr) {
        return;
    }
    m_question = modal;
    m_isAsking = true;
    RefreshSendButton();
    modal->OnHiding()
        .Subscribe([this](Unit) {
            m_isAsking = false;
            RefreshSendButton();
        })
        .WhileEnabled(this);
    modal->SetContentLocaKey(question).Show([this, modal](ButtonSimple&, IModal&) {
        modal->SetBusy();
        ExecuteSendFleet();
    });
}

void FleetBriefing::ExecuteSendFleet() {
    const auto report = std::make_shared<std::optional<SendFleetReport>>();
    m_sending =
        m_fleetController->SendFleet(*m_fleet).Subscribe([report](const SendFleetReport& answer) { *report = answer; },
            [this, report] {
                // `Leave` releases this function, so what is needed afterwards is copied.
                const auto answer = *report;
                Leave();
                if (answer) {
                    OnReport(*answer);
                }
            });
    HideErrors();
    RefreshSendButton();
}

void FleetBriefing::OnReport(const SendFleetReport& report) {
    if (report.IsSuccess()) {
        // Whoever came from the galaxy goes on there, where only a sign tells of the fleet.
        SayAtOnce(*m_sendFleet, QString::fromStdString(WordTables::Text("SendFleet.Generic.FleetDispatched")));
        m_panelControl->Leave(Game_HomePlanet_SendFleet_ShipSelection);
    } else if (report.IsInsufficientResourcesError()) {
        m_toolTipController->ShowInfoForKey("SendFleet.Error.ResourcesUpdated");
    } else {
        ShowErrors(report.LocalizedError());
    }
}

void FleetBriefing::ShowErrors(const Localizable& text) {
    m_error->Localize(text);
    m_hasError = true;
    emit Changed();
}

void FleetBriefing::HideErrors() {
    m_hasError = false;
    emit Changed();
}

void FleetBriefing::RefreshSendButton() {
    m_sendFleet->SetInteractable(!IsSending() && !m_isAsking && !m_cargoBay->IsChecking.Value());
    emit Changed();
}

}  // namespace zorna

#include "moc_FleetBriefing.cpp"
