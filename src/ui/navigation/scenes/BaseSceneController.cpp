#include "ui/navigation/scenes/BaseSceneController.h"

#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "ui/kit/components/Injects.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {
namespace {
const Injects<BaseSceneController> kInjects;
}

void BaseSceneController::InjectDependencies(SignalBus& signalBus, IPanelControl& panelControl) {
    m_signalBus = &signalBus;
    m_panelControl = &panelControl;
}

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
