#include "account/screens/lobby/menu/LobbyBase.h"

#include <QClipboard>
#include <QGuiApplication>

#include "account/screens/support/SupportController.h"
#include "core/configuration/IConfigurationProvider.h"
#include "core/storage/IGameInstallationProvider.h"
#include "ui/kit/links/OpenLink.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/headers/LobbyHeader.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {

void LobbyBase::OnCreated() {
    if (const auto* header = qobject_cast<LobbyHeader*>(Header())) {
        header->LeftOptionButton()
            ->OnClickAsObservable()
            .Subscribe([this](Unit) { OnLeftSideMenuClicked(); })
            .AddTo(m_lifetime);
        header->RightOptionButton()
            ->OnClickAsObservable()
            .Subscribe([this](Unit) { OnSettingsClicked(); })
            .AddTo(m_lifetime);
    }
}

void LobbyBase::Leave(PanelEnum panel) {
    m_sideMenu->Close();
    Panels().GoTo(panel);
}

void LobbyBase::OnGameInstallationIdClicked() {
    m_sideMenu->Close();
    QGuiApplication::clipboard()->setText(QString::fromStdString(m_installation->InstallationId()));
    m_toolTips->ShowInfoForKey("General.GIID.Copied");
}

void LobbyBase::OnDiscordLinkClicked() { OpenLink(m_configuration->Config()->DiscordLink); }
void LobbyBase::OnYoutubeLinkClicked() { OpenLink(m_configuration->Config()->YoutubeLink); }
void LobbyBase::OnFacebookLinkClicked() { OpenLink(m_configuration->Config()->FacebookLink); }
void LobbyBase::OnForumsLinkClicked() { OpenLink(m_configuration->Config()->ForumsLink()); }
void LobbyBase::OnSupportLinkClicked() { m_support->OpenSupport(); }

}  // namespace zorna

#include "moc_LobbyBase.cpp"
