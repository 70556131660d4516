#include "ui/frame/menu/DevelopmentFooterButton.h"

#include "core/enums/PanelEnum.h"
#include "ui/frame/menu/LockWhileOpen.h"
#include "ui/frame/panels/GameScenePanelControl.h"

namespace zorna {

void DevelopmentFooterButton::OnEnabled() {
    m_panelControl->PanelInFront()
        .Subscribe([this](PanelEnum panel) { LockWhileOpen(*this, panel == Type()); })
        .WhileEnabled(this);
}

void DevelopmentFooterButton::OnButtonClicked() { m_panelControl->GoTo(Type()); }

void DevelopmentFooterButton::OnRefused() { m_panelControl->GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld); }

}  // namespace zorna

#include "moc_DevelopmentFooterButton.cpp"
