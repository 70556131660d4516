#include "ui/navigation/scenes/MainCanvas.h"

#include "ui/kit/components/Injects.h"
#include "ui/navigation/scenes/ISceneBootstrapper.h"
#include "ui/navigation/scenes/MainCanvasController.h"

namespace zorna {
namespace {
const Injects<MainCanvas> kInjects;
}

void MainCanvas::InjectDependencies(ISceneBootstrapper& bootstrapper, const MainCanvasController& canvasController) {
    m_mainSceneBootstrapper = &bootstrapper;
    m_mainCanvasController = &canvasController;
}

void MainCanvas::OnEnabled() {
    m_mainCanvasController->OnAllDataLoaded()
        .SubscribeOnce([this](const Unit&) { ShowMainContent(); })
        .WhileEnabled(this);
    m_mainSceneBootstrapper->FetchData();
}

}  // namespace zorna

#include "moc_MainCanvas.cpp"
