#pragma once

#include "ui/navigation/scenes/ZornaCanvas.h"

namespace zorna {

class ISceneBootstrapper;
class MainCanvasController;

/// The root of the lobby: it starts the loading of the lobby's data and opens the first screen when they are there.
class MainCanvas : public ZornaCanvas {
    Q_OBJECT
    QML_ELEMENT

public:
    using ZornaCanvas::ZornaCanvas;

    void InjectDependencies(ISceneBootstrapper& bootstrapper, const MainCanvasController& canvasController);

protected:
    void OnEnabled() override;

private:
    ISceneBootstrapper* m_mainSceneBootstrapper = nullptr;
    const MainCanvasController* m_mainCanvasController = nullptr;
};

}  // namespace zorna
