#include "ui/frame/menu/DevelopmentButtonsManager.h"

#include "core/enums/panels/LifeformsPanels.h"
#include "core/enums/panels/PlanetPanels.h"
#include "ui/frame/header/IGameNews.h"
#include "ui/frame/menu/IPanelButton.h"
#include "ui/kit/components/TransformExtensions.h"

namespace zorna {

void DevelopmentButtonsManager::OnCreated() {
    for (IPanelButton* button : TransformExtensions::GetComponentsInRealChildren<IPanelButton>(*this, true)) {
        if (button->Type() == Game_HomePlanet_Overview_Lifeforms) {
            m_noLifeformPresentButtons.push_back(button);
        } else if (button->Type() == Game_HomePlanet_Overview_Lifeforms_Techtree ||
                   button->Type() == Game_HomePlanet_Overview_Lifeforms_ResourceConstruction) {
            m_lifeformPresentButtons.push_back(button);
        }
    }
}

void DevelopmentButtonsManager::OnEnabled() {
    m_news->LifeOnPlanet()
        .Subscribe([this](PlanetLife life) {
            for (IPanelButton* button : m_noLifeformPresentButtons) {
                button->SetActive(life == PlanetLife::NotChosen);
            }
            for (IPanelButton* button : m_lifeformPresentButtons) {
                button->SetActive(life == PlanetLife::Present);
            }
        })
        .WhileEnabled(this);
}

}  // namespace zorna

#include "moc_DevelopmentButtonsManager.cpp"
