#pragma once

#include "ui/navigation/notices/minigame/MiniGame.h"
#include "ui/navigation/panels/BasePanel.h"

namespace zorna {

class SceneManager;

/// Stands in for the lobby while the lobby is being worked on. A burst of taps on its picture opens a small game.
class MaintenancePanel : public BasePanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::Pressable* closeButton MEMBER m_closeButton)
    Q_PROPERTY(zorna::Pressable* secretButton MEMBER m_button)
    Q_PROPERTY(zorna::MiniGame* miniGame MEMBER m_miniGame)

protected:
    void OnEnabled() override;

private:
    void ShowGame(bool isShown);

    Service<SceneManager> m_sceneManager{this};
    Pressable* m_closeButton = nullptr;
    Pressable* m_button = nullptr;
    MiniGame* m_miniGame = nullptr;
};

}  // namespace zorna
