#include "ui/navigation/scenes/MainCanvas.h"

#include "shell/connectivity/INetworkProvider.h"
#include "ui/kit/components/Injects.h"
#include "ui/navigation/scenes/ISceneBootstrapper.h"
#include "ui/navigation/scenes/MainCanvasController.h"

namespace zorna {
namespace {
const Injects<MainCanvas> kInjects;
}

void MainCanvas::InjectDependencies(
    INetworkProvider& networkProvider, ISceneBootstrapper& bootstrapper, const MainCanvasController& canvasController) {
    m_networkProvider = &networkProvider;
    m_mainSceneBootstrapper = &bootstrapper;
    m_mainCanvasController = &canvasController;
}

void MainCanvas::OnEnabled() {
    m_mainCanvasController->OnAllDataLoaded()
        .SubscribeOnce([this](const Unit&) { OnAllDataLoaded(); })
        .WhileEnabled(this);
    m_mainSceneBootstrapper->FetchData();
}

void MainCanvas::OnAllDataLoaded() {
    ShowMainContent();
    if (m_networkProvider->IsConnected() || !m_mainSceneController->NeedsLobby()) {
        m_mainSceneController->TransitionToNextPanel();
    } else {
        m_networkProvider->WaitForConnection([this] { m_mainSceneController->TransitionToNextPanel(); });
    }
}

}  // namespace zorna

#include "moc_MainCanvas.cpp"
