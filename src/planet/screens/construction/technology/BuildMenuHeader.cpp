#include "planet/screens/construction/technology/BuildMenuHeader.h"

#include "api/staticdata/StaticSettingsModel.h"
#include "api/staticdata/records/Technology.h"
#include "core/enums/Lifeforms.h"
#include "core/enums/Technologies.h"
#include "core/enums/panels/TechnologiesPanels.h"
#include "core/formatting/Markup.h"
#include "core/formatting/Numbers.h"
#include "planet/models/PlanetModel.h"
#include "planet/records/PlanetTechnology.h"
#include "planet/screens/construction/actions/TearDownButtonStateManager.h"
#include "planet/screens/construction/technology/WorkloadDisplay.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {

void BuildMenuHeader::OnCreated() {
    if (m_shipyardQueueButton != nullptr) {
        m_shipyardQueueButton->OnClickAsObservable()
            .Subscribe([this](Unit) { OnShipyardQueueButtonClicked(); })
            .AddTo(m_lifetime);
    }
}

void BuildMenuHeader::OnEnabled() {
    m_technologyModel->SelectedPlanetaryTechnology.NotNull()
        .Subscribe([this](const PlanetTechnologyPtr& technology) { Show(technology); })
        .WhileEnabled(this);
    m_technologyModel->SelectedShipyard
        .Subscribe([this](ShipyardType shipyard) {
            // While the player goes to another planet, no shipyard is chosen.
            if (shipyard != ShipyardType::None) {
                m_shipyard = static_cast<int>(shipyard);
                emit ShipyardChanged();
            }
        })
        .WhileEnabled(this);
}

void BuildMenuHeader::Show(const PlanetTechnologyPtr& technology) {
    m_planetTechnology = technology;
    if (technology->Technology) {
        m_sprite = QString::fromStdString(technology->Technology->GetSpriteName());
        m_technologyName = QString::fromStdString(technology->Technology->Name);
        m_technologyDescription = QString::fromStdString(technology->Technology->ShortDescription);
    }
    m_hasShipyards = CanShowShipyardQueueButton();
    m_isLocked = !technology->RequirementsMet;
    const bool hasLevel = technology->IsBuilding() || technology->IsResearch();
    m_levelText->Localize(hasLevel ? Localizable("BuildListDetail.Level", {technology->Level})
                                   : Localizable("BuildListDetail.Amount", {ToStringWithCulture(technology->Amount)}));
    if (m_workloadDisplay != nullptr) {
        m_workloadDisplay->SetWorkload(technology);
    }
    emit TechnologyChanged();
}

void BuildMenuHeader::ToggleLoadingScreen(bool isLoading) {
    if (isLoading) {
        m_tearDownButtonStateManager->ToggleButton(false);
    } else if (m_planetTechnology) {
        m_tearDownButtonStateManager->UpdateButtonState(*m_planetTechnology);
    }
}

void BuildMenuHeader::OnShowTechnologyDetailClicked() {
    if (m_planetTechnology && m_planetTechnology->Technology) {
        m_technologyModel->SelectedTechBookTechnology = m_planetTechnology->Technology;
        m_panelControl->GoTo(Game_HomePlanet_Technology_Detail);
    }
}

void BuildMenuHeader::OnShipyardQueueButtonClicked() {
    if (m_technologyModel->HasSecondShipyard()) {
        m_technologyModel->ToggleSelectedShipyard();
        return;
    }
    const StaticTechnologyPtr building = m_technologyModel->GetStaticTechnology(TechnologyModel::SecondShipyard);
    m_toolTipController->ShowInfo({"Lifeforms.ShipyardUnlockNotice",
        {building ? EscapeMarkup(building->Name) : "", TechnologyModel::SecondShipyardLevel}});
}

bool BuildMenuHeader::CanShowShipyardQueueButton() const {
    const auto& lifeform = m_planetModel->Lifeform().Value();
    return m_staticSettingsModel->IsLifeformEnabled().Value() && lifeform && lifeform->Type == LifeformTypes::Mechas &&
           m_planetTechnology && IsUnit(m_planetTechnology->Types);
}

}  // namespace zorna

#include "moc_BuildMenuHeader.cpp"
