#include "ui/navigation/panels/BasePanel.h"

#include "core/signals/Signals.h"
#include "shell/scenes/SceneManager.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {

bool BasePanel::SimpleButtonPressHandler(ButtonType type) {
    if (type != ButtonType::GH_BACK) {
        return false;
    }
    OnBackClicked();
    return true;
}

void BasePanel::HideIfActive() {
    if (IsEnabledInHierarchy()) {
        Hide();
    }
}

void BasePanel::OnBackClicked() { m_panelControl->GoBack(); }

void BasePanel::OnBaseEnabled() {
    if (m_signalBus == nullptr) {
        return;
    }
    m_return = {};
    m_signalBus
        ->Subscribe<OnSceneUnloading>([this](const auto&) {
            HideIfActive();
            m_return = m_signalBus->Subscribe<SceneLoadFailed>([this](const auto&) { Show(); });
        })
        .WhileEnabled(this);
    m_signalBus
        ->Subscribe<SimpleButtonPressed>([this](const SimpleButtonPressed& press) {
            // All panels in sight hear the back button, but one press is only one step back.
            if (!press.IsBackTaken) {
                const bool isHandled = SimpleButtonPressHandler(press.ButtonTypePressed);
                press.IsBackTaken = isHandled && press.ButtonTypePressed == ButtonType::GH_BACK;
            }
        })
        .WhileEnabled(this);
}

}  // namespace zorna

#include "moc_BasePanel.cpp"
