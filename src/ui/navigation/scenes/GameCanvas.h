#pragma once

#include "ui/navigation/scenes/ZornaCanvas.h"

namespace zorna {

class GameManager;
class IGamePlayer;
class MainCanvasController;
class SignalBus;

/// The root of the game: it stays covered until all data are there. The introduction of a first login comes earlier, in
/// front of the cover.
class GameCanvas : public ZornaCanvas {
    Q_OBJECT
    QML_ELEMENT

public:
    using ZornaCanvas::ZornaCanvas;

    void InjectDependencies(SignalBus& signalBus, const GameManager& gameManager,
        const MainCanvasController& canvasController, IGamePlayer& player);

protected:
    void OnEnabled() override;

private:
    void OnInitialDataLoaded();
    void OnAllDataLoaded();

    SignalBus* m_signalBus = nullptr;
    const GameManager* m_gameManager = nullptr;
    const MainCanvasController* m_mainCanvasController = nullptr;
    IGamePlayer* m_player = nullptr;
};

}  // namespace zorna
