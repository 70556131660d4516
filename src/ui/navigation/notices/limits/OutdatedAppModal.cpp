#include "ui/navigation/notices/limits/OutdatedAppModal.h"

#include <QClipboard>
#include <QDesktopServices>
#include <QGuiApplication>
#include <QUrl>

#include "core/configuration/IConfigurationProvider.h"
#include "core/storage/IGameInstallationProvider.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {
namespace {

void Open(const std::string& address) { QDesktopServices::openUrl(QUrl(QString::fromStdString(address))); }

}  // namespace

void OutdatedAppModal::OnCreated() {
    m_updateButton->OnClickAsObservable().Subscribe([this](Unit) { OnUpdateClicked(); }).AddTo(Lasting());
    m_installationIdButton->OnClickAsObservable()
        .Subscribe([this](Unit) { OnGameInstallationIdClicked(); })
        .AddTo(Lasting());
    m_communityButton->OnClickAsObservable().Subscribe([this](Unit) { OnDiscordLinkClicked(); }).AddTo(Lasting());
}

void OutdatedAppModal::OnUpdateClicked() {
    const Configuration& configuration = *m_configurationProvider->Config();
#ifdef Q_OS_ANDROID
    Open(configuration.AndroidShopUrl);
#else
    Open(configuration.AppleShopUrl);
#endif
    Close();
}

void OutdatedAppModal::OnGameInstallationIdClicked() {
    QGuiApplication::clipboard()->setText(QString::fromStdString(m_gameInstallationProvider->InstallationId()));
    m_toolTipController->ShowInfoForKey("General.GIID.Copied");
}

void OutdatedAppModal::OnDiscordLinkClicked() { Open(m_configurationProvider->Config()->DiscordLink); }

}  // namespace zorna

#include "moc_OutdatedAppModal.cpp"
