#include "ui/frame/menu/BaseFooterButton.h"

#include "ui/frame/panels/GameScenePanelControl.h"
#include "ui/kit/components/Injects.h"
#include "ui/kit/components/TransformExtensions.h"

namespace zorna {
namespace {
const Injects<BaseFooterButton> kInjects;
}

void BaseFooterButton::OnCreated() { m_footer = TransformExtensions::GetComponentInRealParent<Footer>(*this, true); }

void BaseFooterButton::OnEnabled() {
    m_panelControl->CurrentSubPanelType()
        .Subscribe([this](const PanelItem& panels) { SetInteractable(!panels.Contains(m_screen->Panel())); })
        .WhileEnabled(this);
    m_panelControl->PanelsInSight()
        .Subscribe([this](const PanelsInSight& panels) {
            m_isCurrent = panels.Contain(m_screen->Panel());
            emit CurrentChanged();
        })
        .WhileEnabled(this);
}

void BaseFooterButton::OnButtonClicked() { m_panelControl->GoTo(m_screen->Panel()); }

void BaseFooterButton::OnRefused() {
    if (m_footer->State.Value() != ContainerState::Closed) {
        m_footer->State = ContainerState::Closed;
    } else {
        m_footer->State = RestingPlaceOf(m_panelControl->FooterOption());
    }
}

}  // namespace zorna

#include "moc_BaseFooterButton.cpp"
