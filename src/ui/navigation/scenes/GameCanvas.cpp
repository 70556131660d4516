#include "ui/navigation/scenes/GameCanvas.h"

#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "shell/lifecycle/GameManager.h"
#include "ui/navigation/scenes/IGamePlayer.h"
#include "ui/navigation/scenes/MainCanvasController.h"

namespace zorna {

void GameCanvas::OnEnabled() {
    if (m_leaveButton != nullptr) {
        m_leaveButton->OnClickAsObservable()
            .Subscribe([this](Unit) { m_gameManager->SignOutOfGame(); })
            .WhileEnabled(this);
    }
    m_mainCanvasController->OnInitialDataLoaded()
        .SubscribeOnce([this](const Unit&) { OnInitialDataLoaded(); })
        .WhileEnabled(this);
    m_mainCanvasController->OnAllDataLoaded()
        .SubscribeOnce([this](const Unit&) { OnAllDataLoaded(); })
        .WhileEnabled(this);
}

void GameCanvas::OnInitialDataLoaded() {
    if (!IsLoadingScreenShown() || !m_player->IsIntroductionDue()) {
        return;
    }
    if (EnableTrigger* introduction = m_player->ShowIntroduction()) {
        m_mainCanvasController->IsPlayerIntroductionShown
            .Subscribe(
                [this](bool isShown) { ToggleLoadingScreen(!isShown && !m_gameManager->IsAllDataLoaded().Value()); })
            .WhileEnabled(introduction);
    }
}

void GameCanvas::OnAllDataLoaded() {
    m_player->LoadGameContext();
    m_signalBus->Fire(AllDataLoaded{m_player->PlayerId()});
    ShowMainContent();
    ToggleLoadingScreen(false);
}

}  // namespace zorna

#include "moc_GameCanvas.cpp"
