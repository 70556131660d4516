#include "account/screens/lobby/LobbyBaseSubPanel.h"

#include "ui/navigation/control/IPanelControl.h"

namespace zorna {

LobbyHeader* LobbyBaseSubPanel::LobbyHeader() const { return qobject_cast<zorna::LobbyHeader*>(Panels().Header()); }

}  // namespace zorna

#include "moc_LobbyBaseSubPanel.cpp"
