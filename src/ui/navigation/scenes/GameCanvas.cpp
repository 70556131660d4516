#include "ui/navigation/scenes/GameCanvas.h"

#include "core/enums/Players.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "forthcoming/Controllers.h"
#include "player/models/PlayerModel.h"
#include "ui/kit/components/Injects.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/scenes/MainCanvasController.h"

namespace zorna {
namespace {
const Injects<GameCanvas> kInjects;
}

void GameCanvas::InjectDependencies(SignalBus& signalBus, const MainCanvasController& canvasController,
    const PlayerModel& playerModel, PlayerProfileController& playerProfileController, IPanelControl& panelControl) {
    m_signalBus = &signalBus;
    m_mainCanvasController = &canvasController;
    m_playerModel = &playerModel;
    m_playerProfileController = &playerProfileController;
    m_panelControl = &panelControl;
}

void GameCanvas::OnEnabled() {
    m_mainCanvasController->OnAllDataLoaded()
        .SubscribeOnce([this](const Unit&) { OnAllDataLoaded(); })
        .WhileEnabled(this);
}

void GameCanvas::OnAllDataLoaded() {
    m_playerProfileController->UpdatePlayerProfile(ProfileVisibilityType::Local);
    m_signalBus->Fire(AllDataLoaded{m_playerModel->PlayerId().Value()});
    ShowMainContent();
    ToggleLoadingScreen(false);
    m_panelControl->GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
}

}  // namespace zorna

#include "moc_GameCanvas.cpp"
