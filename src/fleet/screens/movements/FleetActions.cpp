#include "fleet/screens/movements/FleetActions.h"

#include "api/staticdata/StaticSettingsModel.h"
#include "core/enums/panels/FleetPanels.h"
#include "fleet/controllers/FleetController.h"
#include "fleet/controllers/FleetResponses.h"
#include "fleet/models/SendFleetViewModel.h"
#include "fleet/records/FleetOperation.h"
#include "fleet/screens/unions/UnionModal.h"
#include "player/models/PlayerModel.h"
#include "social/controllers/ConversationController.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {

using Action = FleetOperation::ActionType;

namespace {

/// The end of the journey that belongs to the other player.
const FleetOperation::Origin& OtherParty(const FleetOperation& fleet, const PlayerModel& player) {
    return fleet.Target.PlayerId == player.PlayerId().Value() ? fleet.Start : fleet.Target;
}

}  // namespace

void FleetActions::Recall(std::int64_t fleetId) { m_busy.Await(fleetId, Tell(m_fleets.Recall(fleetId))); }

void FleetActions::Spy(const FleetOperation& fleet) {
    const FleetOperation::Origin& other = OtherParty(fleet, m_player);
    m_spied.Await(fleet.FleetId, Tell(m_fleets.SendDefaultEspionageMission(other.Coordinates, other.Type),
                                     {"GalaxyOverview.Info.EspionageMissionSent"}));
}

void FleetActions::WriteMessage(const FleetOperation& fleet) {
    const FleetOperation::Origin& other = OtherParty(fleet, m_player);
    m_conversations.ShowConversation(other.PlayerId, other.PlayerName);
}

bool FleetActions::CanOpenUnion(const FleetOperation& fleet) const {
    const auto& settings = m_settings.Settings.Value();
    return settings && settings->Features.CanJoinUnionFromFleetDetails() &&
           (fleet.Offers(Action::CreateUnion) || fleet.Offers(Action::EditUnion) || fleet.Offers(Action::JoinUnion));
}

void FleetActions::OpenUnion(const FleetOperation& fleet) {
    if (!fleet.Offers(Action::CreateUnion) && !fleet.Offers(Action::EditUnion)) {
        m_sending.Reset();
        m_sending.JoinUnion(fleet.UnionId(), fleet.Target.Coordinates, fleet.Target.Type);
        m_panels.GoTo(Game_HomePlanet_SendFleet_ShipSelection);
    } else if (auto* modal = m_modals.Create<UnionModal>()) {
        modal->SetFleet(fleet.FleetId).SetUnion(fleet.UnionId()).Show();
    }
}

}  // namespace zorna
