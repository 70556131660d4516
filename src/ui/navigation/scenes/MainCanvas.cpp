#include "ui/navigation/scenes/MainCanvas.h"

#include "shell/connectivity/WhenConnected.h"
#include "ui/navigation/scenes/ISceneBootstrapper.h"
#include "ui/navigation/scenes/MainCanvasController.h"

namespace zorna {

void MainCanvas::OnEnabled() {
    m_mainCanvasController->OnAllDataLoaded()
        .SubscribeOnce([this](const Unit&) { OnAllDataLoaded(); })
        .WhileEnabled(this);
    m_mainSceneBootstrapper->FetchData();
}

void MainCanvas::OnAllDataLoaded() {
    ShowMainContent();
    if (m_networkProvider->IsConnected()) {
        m_mainSceneController->TransitionToNextPanel();
    } else {
        // This search shows the player how it goes, but ends after a while. The lobby waits on for the connection by
        // itself.
        m_networkProvider->WaitForConnection([] {});
        WhenConnected(*m_networkProvider)
            .SubscribeOnce([this](Unit) { m_mainSceneController->TransitionToNextPanel(); })
            .WhileEnabled(this);
    }
}

}  // namespace zorna

#include "moc_MainCanvas.cpp"
