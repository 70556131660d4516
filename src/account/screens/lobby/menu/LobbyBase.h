#pragma once

#include "core/enums/panels/LobbyPanels.h"
#include "ui/navigation/drawer/Drawer.h"
#include "ui/navigation/panels/HeaderPanel.h"

namespace zorna {

class IConfigurationProvider;
class IGameInstallationProvider;
class SupportController;
class ToolTipController;

/// The frame around the lobby's screens, with the menu at its side.
class LobbyBase : public HeaderPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::Drawer* sideMenu MEMBER m_sideMenu)

public:
    /// The lobby's screens deal with their buttons themselves.
    bool SimpleButtonPressHandler(ButtonType) override { return false; }

    Q_INVOKABLE void OnLeftSideMenuClicked() { m_sideMenu->Open(); }
    // These close the menu
    Q_INVOKABLE void OnAccountSettingsClicked() { Leave(Lobby_AccountSettings); }
    Q_INVOKABLE void OnCreditsClicked() { Leave(Game_Credits); }
    Q_INVOKABLE void OnRulesClicked() { Leave(Game_Rules); }
    Q_INVOKABLE void OnLicencesClicked() { Leave(Game_Licences); }
    Q_INVOKABLE void OnGdprClicked() { Leave(Game_Gdpr); }
    Q_INVOKABLE void OnSettingsClicked() { Leave(Lobby_Settings_Overview); }
    Q_INVOKABLE void OnGameInstallationIdClicked();
    // These leave it open
    Q_INVOKABLE void OnDiscordLinkClicked();
    Q_INVOKABLE void OnYoutubeLinkClicked();
    Q_INVOKABLE void OnFacebookLinkClicked();
    Q_INVOKABLE void OnForumsLinkClicked();
    Q_INVOKABLE void OnSupportLinkClicked();

protected:
    void OnCreated() override;

private:
    void Leave(PanelEnum panel);

    Drawer* m_sideMenu = nullptr;
    Service<const IConfigurationProvider> m_configuration{this};
    Service<IGameInstallationProvider> m_installation{this};
    Service<SupportController> m_support{this};
    Service<ToolTipController> m_toolTips{this};
    Lifetime m_lifetime;
};

}  // namespace zorna
