#include "fleet/screens/dispatch/hub/NavigationAndStrategyHub.h"

#include <algorithm>

#include "core/streams/Combine.h"
#include "fleet/controllers/UnionController.h"
#include "fleet/controllers/UnionResponses.h"
#include "fleet/models/UnionModel.h"
#include "player/models/PlayerModel.h"

namespace zorna {

void NavigationAndStrategyHub::OnEnabled() {
    WhenAny(m_player->SpaceObjects(), m_player->CurrentSpaceObjectId(), m_player->IsNewbieProtected(),
        m_unionModel->Invitations())
        .Subscribe([this](Unit) { Refresh(); })
        .WhileEnabled(this);
    if (m_unionModel->AreUnionsEnabled()) {
        m_unionController->UpdateUnions();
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
