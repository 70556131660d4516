#include "fleet/screens/dispatch/SendFleetPanel.h"

#include <algorithm>
#include <array>

#include "account/models/SettingsModel.h"
#include "core/enums/panels/FleetPanels.h"
#include "core/formatting/Coordinates.h"
#include "core/formatting/Markup.h"
#include "core/results/IErrorToast.h"
#include "fleet/controllers/UnionController.h"
#include "fleet/controllers/UnionResponses.h"
#include "fleet/models/SendFleetViewModel.h"
#include "fleet/models/UnionModel.h"
#include "fleet/screens/dispatch/flight/FleetBriefing.h"
#include "fleet/screens/dispatch/ships/FleetSelection.h"
#include "fleet/screens/movements/FleetsAndExpeditionsHeader.h"
#include "planet/controllers/ResourceController.h"
#include "planet/controllers/ResourcesResponse.h"
#include "planet/models/PlanetModel.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {
namespace {

/// The player's plan stays while he is on these screens, also in the galaxy, where he may look for a target. On any
/// other screen it ends.
constexpr std::array kPlanning{Game_HomePlanet_SendFleet_ShipSelection, Game_HomePlanet_SendFleet_FleetPresets,
    Game_HomePlanet_SendFleet_FleetPresetsEdit, PanelEnum::Game_GalaxyOverview_Overview};

}  // namespace

void SendFleetPanel::UpdateHeader(BaseHeader& header) {
    ShowBasicHeader(header, {"FleetBriefing.Send"});
    if (const auto& planet = m_planet->CurrentSpaceObject().Value()) {
        header.DetailTextField()->SetText(EscapeMarkup(planet->Name) + " " + FormatWithBrackets(planet->Coordinates));
    }
}

void SendFleetPanel::ShowSelection(bool isShown) {
    m_selection->setVisible(isShown);
    m_briefing->setVisible(!isShown);
}

void SendFleetPanel::OnEnabled() {
    m_away.Dispose();
    m_resources->UpdateResources();
    m_fleetsHeader->EnableGridToggle(m_settings->SendFleetGridView);
    m_planet->CurrentSpaceObject().NotNull().Subscribe([this](const auto&) { RefreshHeader(); }).WhileEnabled(this);
    m_selection->CanProceed().Subscribe([this](Unit) { ShowSelection(false); }).WhileEnabled(this);
    m_briefing->OnBackClicked()
        .Subscribe([this](Unit) {
            EndSentPlan();
            ShowSelection(true);
        })
        .WhileEnabled(this);
    FollowUnions();
    ShowSelection(true);
}

void SendFleetPanel::FollowUnions() {
    if (m_unions->AreUnionsEnabled()) {
        // The list from before the answer may still lack the union that the player has come to join.
        m_unionController->UpdateUnions()
            .Subscribe([this](const auto&) {
                m_unions->Invitations()
                    .NotNull()
                    .Subscribe([this](const auto& invitations) { LeaveEndedUnion(*invitations); })
                    .WhileEnabled(this);
            })
            .WhileEnabled(this);
    }
}

void SendFleetPanel::LeaveEndedUnion(const UnionInvitations& invitations) {
    const auto& joined = m_fleet->UnionId.Value();
    const bool isThere = std::ranges::find(invitations, joined, &UnionInvitation::Id) != invitations.end();
    if (joined && !isThere && !m_briefing->IsSending()) {
        // The fleet would fly alone now, so the player looks at his plan again.
        m_fleet->LeaveUnion();
        IErrorToast::TellError({"Union.ResourceNotFound.ResourceNotFound"});
        m_briefing->OnNavigateBack();
    }
}

bool SendFleetPanel::EndSentPlan() {
    const bool isSent = m_briefing->IsSending();
    m_briefing->Leave();
    if (isSent) {
        m_fleet->Reset();
        m_selection->ScrollToStart();
    }
    return isSent;
}

void SendFleetPanel::OnDisabled() {
    m_selection->Reset();
    if (EndSentPlan()) {
        return;
    }
    // A player who has only gone to another screen for planning finds his plan again.
    m_away = Panels().CurrentSubPanelType().Subscribe([this](const PanelItem& shown) {
        if (std::ranges::none_of(kPlanning, [&](PanelEnum panel) { return shown.Contains(panel); })) {
            m_fleet->Reset();
            m_selection->ScrollToStart();
            m_away.Dispose();
        }
    });
}

}  // namespace zorna

#include "moc_SendFleetPanel.cpp"
