#include "ui/navigation/scenes/BaseSceneController.h"

#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {

void BaseSceneController::TransitionToPanel(PanelEnum target) const { m_panelControl->GoTo(target); }

void BaseSceneController::OnCreated() { m_backButtonHandler->setEnabled(false); }

void BaseSceneController::OnEnabled() {
    m_signalBus
        ->Subscribe<PanelOpened>([this](const PanelOpened& signal) {
            if (signal.IsFirstPanel) {
                OnFirstPanelOpened();
            }
        })
        .WhileEnabled(this);
}

void BaseSceneController::OnFirstPanelOpened() { m_backButtonHandler->setEnabled(true); }

}  // namespace zorna

#include "moc_BaseSceneController.cpp"
