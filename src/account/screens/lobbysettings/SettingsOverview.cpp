#include "account/screens/lobbysettings/SettingsOverview.h"

#include "core/enums/panels/LobbyPanels.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {

void SettingsOverview::OpenGeneral() { Panels().GoTo(Lobby_Settings_General); }
void SettingsOverview::OpenAccountDeletion() { Panels().GoTo(Lobby_Settings_AccountDeletion); }

}  // namespace zorna

#include "moc_SettingsOverview.cpp"
