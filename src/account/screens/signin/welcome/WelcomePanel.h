#pragma once

#include "ui/kit/texts/LocalizedTextField.h"
#include "ui/navigation/panels/HeaderPanel.h"

namespace zorna {

class IConfigurationProvider;
class IGameInstallationProvider;
class INetworkProvider;
class MainCanvas;
class SignInOptions;

/// What a player sees who is not signed in.
class WelcomePanel : public HeaderPanel {
    Q_OBJECT
    QML_NAMED_ELEMENT(WelcomeBase)
    Q_PROPERTY(zorna::LocalizedTextField* statusText MEMBER m_statusText)
    Q_PROPERTY(QQuickItem* infoMessagePanel MEMBER m_infoMessagePanel)
    Q_PROPERTY(zorna::SignInOptions* signInOptions MEMBER m_signInOptionsPanel)
    Q_PROPERTY(zorna::LocalizedTextField* versionInformation MEMBER m_versionInformation)
    Q_PROPERTY(zorna::Pressable* copyInstallationIdButton MEMBER m_copyInstallationIdButton)

protected:
    void OnEnabled() override;

private:
    void Initialize();
    void ShowVersion();

    Service<SignalBus> m_signalBus{this};
    Service<INetworkProvider> m_network{this};
    Service<IConfigurationProvider> m_configuration{this};
    Service<IGameInstallationProvider> m_installation{this};
    Service<const MainCanvas> m_canvas{this};
    LocalizedTextField* m_statusText = nullptr;
    QQuickItem* m_infoMessagePanel = nullptr;
    SignInOptions* m_signInOptionsPanel = nullptr;
    LocalizedTextField* m_versionInformation = nullptr;
    Pressable* m_copyInstallationIdButton = nullptr;
};

}  // namespace zorna
