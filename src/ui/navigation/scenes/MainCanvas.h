#pragma once

#include "ui/navigation/scenes/MainSceneController.h"
#include "ui/navigation/scenes/ZornaCanvas.h"

namespace zorna {

class INetworkProvider;
class ISceneBootstrapper;
class MainCanvasController;
class MainSceneController;

/// The root of the lobby: it starts the loading of the lobby's data and opens the first screen when they are there.
class MainCanvas : public ZornaCanvas {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::MainSceneController* controller MEMBER m_mainSceneController)
    Q_PROPERTY(QQuickItem* sparkleEffect MEMBER m_sparkleEffect)

public:
    void ToggleSparkleEffect(bool isEffectShown) const { Toggle(m_sparkleEffect, isEffectShown); }

protected:
    void OnEnabled() override;

private:
    void OnAllDataLoaded();

    MainSceneController* m_mainSceneController = nullptr;
    QQuickItem* m_sparkleEffect = nullptr;
    Service<INetworkProvider> m_networkProvider{this};
    Service<ISceneBootstrapper> m_mainSceneBootstrapper{this};
    Service<const MainCanvasController> m_mainCanvasController{this};
};

}  // namespace zorna
