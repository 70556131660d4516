#include "ui/navigation/scenes/MainCanvasController.h"

#include "shell/lifecycle/GameManager.h"
#include "ui/navigation/scenes/GameCanvas.h"

namespace zorna {

void MainCanvasController::SetAllDataLoaded() const {
    m_gameManager.SetAllDataLoaded();
    m_onAllDataLoaded.OnNext({});
}

GameCanvas* MainCanvasController::GetGameCanvas() const { return qobject_cast<GameCanvas*>(&m_zornaCanvas); }

}  // namespace zorna
