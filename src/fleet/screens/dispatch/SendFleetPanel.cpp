#include "fleet/screens/dispatch/SendFleetPanel.h"

#include <algorithm>

#include "account/models/SettingsModel.h"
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

namespace zorna {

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

void SendFleetPanel::OnCreated() { m_fleetsHeader->EnableGridToggle(m_settings->SendFleetGridView); }

void SendFleetPanel::OnEnabled() {
    m_resources->UpdateResources();
    m_planet->CurrentSpaceObject().NotNull().Subscribe([this](const auto&) { RefreshHeader(); }).WhileEnabled(this);
    m_selection->CanProceed().Subscribe([this](Unit) { ShowSelection(false); }).WhileEnabled(this);
    m_briefing->OnBackClicked()
        .Subscribe([this](Unit) {
            m_briefing->Leave();
            ShowSelection(true);
        })
        .WhileEnabled(this);
    FollowUnions();
    ShowSelection(true);
}

void SendFleetPanel::FollowUnions() {
    if (!m_unions->AreUnionsEnabled()) {
        return;
    }
    const auto follow = [this] {
        m_unions->Invitations()
            .NotNull()
            .Subscribe([this](const auto& invitations) { LeaveEndedUnion(*invitations); })
            .WhileEnabled(this);
    };
    if (m_fleet->UnionId.Value()) {
        // The list may still lack the union that the player has come to join.
        m_unionController->UpdateUnions().Subscribe([follow](const auto&) { follow(); }).WhileEnabled(this);
    } else {
        follow();
    }
}

void SendFleetPanel::LeaveEndedUnion(const UnionInvitations& invitations) {
    const auto& joined = m_fleet->UnionId.Value();
    const bool isThere = std::ranges::find(invitations, joined, &UnionInvitation::Id) != invitations.end();
    if (joined && !isThere && !m_briefing->IsSending()) {
        // The fleet would fly alone now, so the player looks at his plan again.
        m_fleet->LeaveUnion();
        IErrorToast::TellError({"Union.ResourceNotFound.ResourceNotFound"});
        m_briefing->GoBack();
    }
}

void SendFleetPanel::OnDisabled() {
    m_briefing->Leave();
    m_selection->Reset();
    m_fleet->Reset();
}

}  // namespace zorna

#include "moc_SendFleetPanel.cpp"
