#include "account/screens/signin/welcome/WelcomePanel.h"

#include <fmt/format.h>

#include <QClipboard>
#include <QGuiApplication>

#include "account/screens/signin/welcome/SignInOptions.h"
#include "core/configuration/IConfigurationProvider.h"
#include "core/configuration/Pipeline.h"
#include "core/signals/Signals.h"
#include "core/storage/IGameInstallationProvider.h"
#include "shell/connectivity/INetworkProvider.h"
#include "ui/navigation/scenes/MainCanvas.h"

namespace zorna {

void WelcomePanel::OnEnabled() {
    m_signalBus
        ->Subscribe<ConnectivityChanged>([this](const ConnectivityChanged& change) {
            if (change.Connected) {
                Initialize();
            }
        })
        .WhileEnabled(this);
    m_signalBus->Subscribe<ConfigurationChangedSignal>([this](const auto&) { Initialize(); }).WhileEnabled(this);
    m_copyInstallationIdButton->OnClickAsObservable()
        .Subscribe([this](Unit) {
            QGuiApplication::clipboard()->setText(QString::fromStdString(m_installation->InstallationId()));
        })
        .WhileEnabled(this);
    Initialize();
}

void WelcomePanel::Initialize() {
    ShowVersion();
    const bool isConnected = m_network->IsConnected();
    m_infoMessagePanel->setVisible(!isConnected);
    m_statusText->Localize("WelcomePanel.NoInternet");
    if (isConnected) {
        // The buttons are hidden first, which drops attempts that a lost connection has left waiting.
        m_signInOptionsPanel->setVisible(false);
    }
    m_signInOptionsPanel->setVisible(true);
    m_canvas->ToggleLoadingScreen(false);
}

void WelcomePanel::ShowVersion() {
    const struct Configuration& config = *m_configuration->Config();
    std::string version = fmt::format("{} - {}", config.AppVersion, Pipeline::Id);
    if (config.Type != ConfigurationType::Production) {
        version += " " + ToEnumMemberString(config.Type);
    }
    m_versionInformation->SetText(version);
}

}  // namespace zorna

#include "moc_WelcomePanel.cpp"
