#include "ui/navigation/scenes/MainCanvasController.h"

#include "shell/lifecycle/GameManager.h"
#include "ui/navigation/scenes/GameCanvas.h"
#include "ui/navigation/scenes/MainCanvas.h"

namespace zorna {

void MainCanvasController::SetAllDataLoaded() const {
    m_gameManager.SetAllDataLoaded();
    m_onAllDataLoaded.OnNext({});
}

void MainCanvasController::UpdateMainBackgroundSprite(const std::string& newSprite) const {
    m_zornaCanvas.UpdateMainBackgroundSprite(QString::fromStdString(newSprite));
}

MainCanvas* MainCanvasController::GetMainCanvas() const { return qobject_cast<MainCanvas*>(&m_zornaCanvas); }
GameCanvas* MainCanvasController::GetGameCanvas() const { return qobject_cast<GameCanvas*>(&m_zornaCanvas); }

}  // namespace zorna
