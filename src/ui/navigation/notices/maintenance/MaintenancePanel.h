#pragma once

#include "ui/navigation/notices/minigame/MiniGame.h"
#include "ui/navigation/panels/ParentPanel.h"

namespace zorna {

class SceneManager;

/// Stands in for the lobby while the lobby is being worked on. A burst of taps on its picture opens a small game.
class MaintenancePanel : public ParentPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::Pressable* closeButton MEMBER m_closeButton)
    Q_PROPERTY(zorna::Pressable* secretButton MEMBER m_button)
    Q_PROPERTY(zorna::MiniGame* miniGame MEMBER m_miniGame)

public:
    using ParentPanel::ParentPanel;

    void InjectDependencies(SceneManager& sceneManager) { m_sceneManager = &sceneManager; }
    PanelEnum GetPanelType() const override { return Configuration().Type; }

protected:
    void OnEnabled() override;

private:
    void OnSecretClicked();
    void ShowGame(bool isShown);

    SceneManager* m_sceneManager = nullptr;
    Pressable* m_closeButton = nullptr;
    Pressable* m_button = nullptr;
    MiniGame* m_miniGame = nullptr;
    int m_burst = 0;
    Subscription m_burstEnd;
};

}  // namespace zorna
