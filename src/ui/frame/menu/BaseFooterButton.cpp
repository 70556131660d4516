#include "ui/frame/menu/BaseFooterButton.h"

#include "ui/frame/menu/LockWhileOpen.h"
#include "ui/frame/panels/GameScenePanelControl.h"

namespace zorna {

void BaseFooterButton::OnEnabled() {
    m_panelControl->CurrentSubPanelType()
        .Subscribe([this](const PanelItem& panels) { LockWhileOpen(*this, panels.Contains(m_screen->Panel())); })
        .WhileEnabled(this);
    m_panelControl->PanelInFront()
        .Subscribe([this](PanelEnum panel) {
            m_isCurrent = panel == m_screen->Panel();
            emit CurrentChanged();
        })
        .WhileEnabled(this);
}

void BaseFooterButton::OnButtonClicked() { m_panelControl->GoTo(m_screen->Panel()); }

void BaseFooterButton::OnRefused() { m_panelControl->ToggleSheet(); }

}  // namespace zorna

#include "moc_BaseFooterButton.cpp"
