#include "ui/navigation/scenes/MainCanvasController.h"

#include "shell/lifecycle/GameManager.h"

namespace zorna {

void MainCanvasController::SetAllDataLoaded() const {
    m_gameManager.SetAllDataLoaded();
    m_onAllDataLoaded.OnNext({});
}

}  // namespace zorna
