#pragma once

#include "ui/navigation/modals/BaseModalWindow.h"

namespace zorna {

class IConfigurationProvider;
class IGameInstallationProvider;
class ToolTipController;

/// Tells the player that the server no longer speaks with this version of the app, and that he needs a newer one.
class OutdatedAppModal : public BaseModalWindow<OutdatedAppModal> {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::Pressable* updateButton MEMBER m_updateButton)
    Q_PROPERTY(zorna::Pressable* installationIdButton MEMBER m_installationIdButton)
    Q_PROPERTY(zorna::Pressable* communityButton MEMBER m_communityButton)

public:
    bool NeedsAnswer() const override { return true; }

protected:
    void OnCreated() override;

private:
    void OnUpdateClicked();
    void OnGameInstallationIdClicked();
    void OnDiscordLinkClicked();

    Service<IConfigurationProvider> m_configurationProvider{this};
    Service<IGameInstallationProvider> m_gameInstallationProvider{this};
    Service<ToolTipController> m_toolTipController{this};
    Pressable* m_updateButton = nullptr;
    Pressable* m_installationIdButton = nullptr;
    Pressable* m_communityButton = nullptr;
};

}  // namespace zorna
