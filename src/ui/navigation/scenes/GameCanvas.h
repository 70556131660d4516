#pragma once

#include "ui/navigation/scenes/ZornaCanvas.h"

namespace zorna {

class IPanelControl;
class MainCanvasController;
class PlayerModel;
class PlayerProfileController;
class SignalBus;

/// The root of the game: a cover hides its screens until all data are there.
class GameCanvas : public ZornaCanvas {
    Q_OBJECT
    QML_ELEMENT

public:
    using ZornaCanvas::ZornaCanvas;

    void InjectDependencies(SignalBus& signalBus, const MainCanvasController& canvasController,
        const PlayerModel& playerModel, PlayerProfileController& playerProfileController, IPanelControl& panelControl);

protected:
    void OnEnabled() override;

private:
    void OnAllDataLoaded();

    SignalBus* m_signalBus = nullptr;
    const MainCanvasController* m_mainCanvasController = nullptr;
    const PlayerModel* m_playerModel = nullptr;
    PlayerProfileController* m_playerProfileController = nullptr;
    IPanelControl* m_panelControl = nullptr;
};

}  // namespace zorna
