#pragma once

#include "ui/kit/buttons/Pressable.h"
#include "ui/navigation/scenes/ZornaCanvas.h"

namespace zorna {

class GameManager;
class IGamePlayer;
class MainCanvasController;
class SignalBus;

/// The root of the game, covered until all data are there. The introduction of a first login comes earlier, in front of
/// the cover. A player who waits too long can leave.
class GameCanvas : public ZornaCanvas {
    Q_OBJECT
    QML_ELEMENT
    Q_CLASSINFO("Optional", "leaveButton")
    Q_PROPERTY(zorna::Pressable* leaveButton MEMBER m_leaveButton)

protected:
    void OnEnabled() override;

private:
    void OnInitialDataLoaded();
    void OnAllDataLoaded();

    Service<SignalBus> m_signalBus{this};
    Pressable* m_leaveButton = nullptr;
    Service<GameManager> m_gameManager{this};
    Service<const MainCanvasController> m_mainCanvasController{this};
    Service<IGamePlayer> m_player{this};
};

}  // namespace zorna
