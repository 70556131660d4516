#include "ui/navigation/notices/maintenance/MaintenancePanel.h"

#include "shell/scenes/SceneManager.h"
#include "ui/kit/buttons/ReactiveButtonExtensions.h"

namespace zorna {

void MaintenancePanel::OnEnabled() {
    ShowGame(false);
    m_miniGame->OnGameOver().Subscribe([this](Unit) { ShowGame(false); }).WhileEnabled(this);
    m_closeButton->OnClickAsObservable().Subscribe([this](Unit) { m_sceneManager->QuitApp(); }).WhileEnabled(this);
    OnBurst(*m_button, [this] { ShowGame(true); }).WhileEnabled(this);
}

void MaintenancePanel::ShowGame(bool isShown) {
    m_miniGame->setVisible(isShown);
    m_button->ToggleVisibility(!isShown);
    m_closeButton->ToggleVisibility(!isShown);
}

}  // namespace zorna

#include "moc_MaintenancePanel.cpp"
