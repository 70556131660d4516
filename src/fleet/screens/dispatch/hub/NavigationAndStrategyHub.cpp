#include "fleet/screens/dispatch/hub/NavigationAndStrategyHub.h"

#include <algorithm>

#include "core/streams/Combine.h"
#include "fleet/controllers/UnionController.h"
#include "fleet/controllers/UnionResponses.h"
#include "fleet/models/SendFleetViewModel.h"
#include "fleet/models/UnionModel.h"
#include "player/models/PlayerModel.h"

namespace zorna {

void NavigationAndStrategyHub::OnEnabled() {
    WhenAny(m_player->SpaceObjects(), m_player->CurrentSpaceObjectId(), m_player->IsNewbieProtected(),
        m_unionModel->Invitations())
        .Subscribe([this](Unit) { Refresh(); })
        .WhileEnabled(this);
    if (m_unionModel->AreUnionsEnabled()) {
        // Before the answer the list may be older than the union that the player comes from.
        m_unionController->UpdateUnions()
            .Subscribe([this](const auto&) {
                m_unionModel->Invitations()
                    .NotNull()
                    .Subscribe([this](const auto& invitations) { LeaveEndedUnion(*invitations); })
                    .WhileEnabled(this);
            })
            .WhileEnabled(this);
    }
}

void NavigationAndStrategyHub::LeaveEndedUnion(const UnionInvitations& invitations) {
    const auto& joined = m_fleet->UnionId.Value();
    if (joined && std::ranges::find(invitations, joined, &UnionInvitation::Id) == invitations.end()) {
        m_fleet->LeaveUnion();
    }
}

void NavigationAndStrategyHub::Refresh() {
    const auto& invitations = m_unionModel->Invitations().Value();
    m_hasTacticalRetreat = m_player->IsNewbieProtected().Value();
    m_hasShortcuts = std::ranges::any_of(m_player->SpaceObjects().Value(),
        [here = m_player->CurrentSpaceObjectId().Value()](const auto& world) { return world.Id != here; });
    m_hasUnions = m_unionModel->AreUnionsEnabled() && invitations && !invitations->empty();
    emit Changed();
}

}  // namespace zorna

#include "moc_NavigationAndStrategyHub.cpp"
