#include "account/screens/settings/GameDeveloperOptions.h"

#include "ui/kit/buttons/ToggleButton.h"
#include "ui/navigation/scenes/GameCanvas.h"
#include "ui/navigation/scenes/MainCanvasController.h"

namespace zorna {

void GameDeveloperOptions::UpdateHeader(BaseHeader& header) {
    ShowBasicHeader(header, {"LobbyOverview.SideBar.Setting"});
}

void GameDeveloperOptions::OnCreated() {
    using enum ToggleButtonState;
    const GameCanvas& canvas = *m_mainCanvasController->GetGameCanvas();
    m_debugOverlayToggle->OnStateChange()
        .Subscribe([&canvas](ToggleButtonState state) { canvas.ToggleDebugScreen(state == Active); })
        .AddTo(m_lifetime);
    QQuickItem* console = canvas.Console();
    m_debugConsoleToggle->OnStateChange()
        .Subscribe([console](ToggleButtonState state) { console->setVisible(state == Active); })
        .AddTo(m_lifetime);
    connect(console, &QQuickItem::visibleChanged, this,
        [this, console] { m_debugConsoleToggle->UpdateState(console->isVisible()); });
}

}  // namespace zorna

#include "moc_GameDeveloperOptions.cpp"
