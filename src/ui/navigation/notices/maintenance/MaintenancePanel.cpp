#include "ui/navigation/notices/maintenance/MaintenancePanel.h"

#include "shell/scenes/SceneManager.h"
#include "ui/kit/components/Injects.h"

namespace zorna {
namespace {
const Injects<MaintenancePanel> kInjects;
}

void MaintenancePanel::OnEnabled() {
    ParentPanel::OnEnabled();
    m_closeButton->OnClickAsObservable().Subscribe([this](Unit) { m_sceneManager->QuitApp(); }).WhileEnabled(this);
}

}  // namespace zorna

#include "moc_MaintenancePanel.cpp"
