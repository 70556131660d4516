#pragma once

#include "ui/kit/buttons/Pressable.h"
#include "ui/navigation/panels/ParentPanel.h"

namespace zorna {

class SceneManager;

/// Stands in for the lobby while the lobby is being worked on. A burst of taps on the picture opens a small game.
class MaintenancePanel : public ParentPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::Pressable* closeButton MEMBER m_closeButton)

public:
    using ParentPanel::ParentPanel;

    void InjectDependencies(SceneManager& sceneManager) { m_sceneManager = &sceneManager; }
    PanelEnum GetPanelType() const override { return Configuration().Type; }

protected:
    void OnEnabled() override;

private:
    SceneManager* m_sceneManager = nullptr;
    Pressable* m_closeButton = nullptr;
};

}  // namespace zorna
