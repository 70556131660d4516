#include "planet/screens/construction/actions/TearDownButtonStateManager.h"

#include "core/streams/Combine.h"
#include "planet/models/PlanetModel.h"
#include "planet/records/PlanetTechnology.h"
#include "planet/screens/construction/ConstructionManager.h"
#include "planet/screens/construction/actions/BuildDecisions.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {

void TearDownButtonStateManager::OnCreated() {
    for (Pressable* button : Buttons()) {
        button->OnClickAsObservable().Subscribe([this](Unit) { OnTeardownClicked(); }).AddTo(m_lifetime);
    }
}

std::vector<Pressable*> TearDownButtonStateManager::Buttons() const {
    std::vector<Pressable*> buttons{m_cancelButton};
    if (m_tearDownButton != nullptr) {
        buttons.push_back(m_tearDownButton);
    }
    return buttons;
}

void TearDownButtonStateManager::OnEnabled() {
    WhenAny(m_technologyModel->SelectedPlanetaryTechnology, m_planetModel->BuildList)
        .Subscribe([this](Unit) {
            if (const PlanetTechnologyPtr& technology = m_technologyModel->SelectedPlanetaryTechnology.Value()) {
                UpdateButtonState(*technology);
            }
        })
        .WhileEnabled(this);
    m_planetModel->IsSwitchingPlanets.Subscribe([this](bool isSwitching) { SetButtonInteractable(!isSwitching); })
        .WhileEnabled(this);
}

void TearDownButtonStateManager::UpdateButtonState(const PlanetTechnology& technology) {
    m_state = m_decisions->TearDown(technology);
    ToggleButton(true);
}

void TearDownButtonStateManager::ToggleButton(bool isShown) {
    m_isShown = isShown;
    emit StateChanged();
}

void TearDownButtonStateManager::SetButtonInteractable(bool isInteractable) {
    for (Pressable* button : Buttons()) {
        button->SetInteractable(isInteractable);
    }
}

void TearDownButtonStateManager::OnTeardownClicked() {
    const PlanetTechnologyPtr technology = m_technologyModel->SelectedPlanetaryTechnology.Value();
    if (!technology) {
        return;
    }
    if (CanCancel()) {
        m_constructionManager->ShowCancelBuildListEntryDialog(*technology, m_technologyModel->CurrentBuildPage.Value());
    } else if (!CanTearDown() && m_decisions->IsQueueFull(technology->Types)) {
        m_toolTipController->ShowErrorForKey("BuildButton.BuildQueueFull");
    } else {
        m_constructionManager->ShowDemolishBuildingDialog(*technology);
    }
}

}  // namespace zorna

#include "moc_TearDownButtonStateManager.cpp"
