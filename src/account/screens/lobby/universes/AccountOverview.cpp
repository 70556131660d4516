#include "account/screens/lobby/universes/AccountOverview.h"

#include "account/models/UserModel.h"
#include "core/enums/panels/LobbyPanels.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {

void AccountOverview::OnEnabled() {
    m_userModel->GameAccounts().Subscribe([this](const auto&) { Refresh(); }).WhileEnabled(this);
}

std::size_t AccountOverview::CountRows() { return m_userModel->NumberOfGameAccounts(); }

void AccountOverview::OnAddNewUniverseClicked() { Panels().GoTo(Lobby_UniverseOverview); }

}  // namespace zorna

#include "moc_AccountOverview.cpp"
