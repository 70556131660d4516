#include "ui/frame/menu/GameBottomButton.h"

#include "ui/frame/panels/GameScenePanelControl.h"
#include "ui/kit/components/Injects.h"

namespace zorna {
namespace {
const Injects<GameBottomButton> kInjects;
}

void GameBottomButton::OnCreated() {
    m_panelControl->PanelsInSight()
        .Subscribe([this](const PanelsInSight& panels) { SetInteractable(!panels.Contain(m_screen->Panel())); })
        .AddTo(m_lifetime);
}

}  // namespace zorna

#include "moc_GameBottomButton.cpp"
