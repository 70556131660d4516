#include "ui/frame/menu/DevelopmentFooterButton.h"

#include "core/signals/SignalBus.h"
#include "ui/kit/components/Injects.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/panels/PanelConfig.h"

namespace zorna {
namespace {
const Injects<DevelopmentFooterButton> kInjects;
}

void DevelopmentFooterButton::InjectDependencies(SignalBus& signalBus, IPanelControl& panelControl) {
    m_signalBus = &signalBus;
    m_panelControl = &panelControl;
}

void DevelopmentFooterButton::OnEnabled() {
    m_signalBus
        ->Subscribe<SubPanelOpened>([this](const SubPanelOpened& panel) {
            if (panel.Option == DisplayOption::Development || panel.Option == DisplayOption::FixedDevelopment) {
                SetInteractable(panel.Target != Type());
            }
        })
        .WhileEnabled(this);
}

void DevelopmentFooterButton::OnButtonClicked() { m_panelControl->GoTo(Type()); }

void DevelopmentFooterButton::OnRefused() { m_panelControl->GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld); }

}  // namespace zorna

#include "moc_DevelopmentFooterButton.cpp"
