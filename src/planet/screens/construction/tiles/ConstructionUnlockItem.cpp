#include "planet/screens/construction/tiles/ConstructionUnlockItem.h"

#include "api/staticdata/records/Technology.h"
#include "core/enums/BuildLists.h"
#include "core/enums/EnumTexts.h"
#include "core/streams/Combine.h"
#include "planet/models/PlanetModel.h"
#include "planet/records/PlanetTechnologyExtensions.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {

void ConstructionUnlockItem::SetRequirement(const Static::Requirement& requirement) {
    m_technology = m_technologyModel->GetStaticTechnology(requirement.TechnologyId);
    m_targetLevel = static_cast<int>(requirement.Level);
    m_sprite = m_technology ? QString::fromStdString(m_technology->GetSpriteName()) : QString();
    m_name = m_technology ? QString::fromStdString(m_technology->Name) : QString();
    Show();
}

double ConstructionUnlockItem::TechnologyId() const { return m_technology ? static_cast<double>(m_technology->Id) : 0; }

void ConstructionUnlockItem::OnEnabled() {
    // Research does not stand among the technologies of a moon, so all technologies are followed, too.
    WhenAny(m_technologyModel->Technologies(), m_technologyModel->AllTechnologies())
        .Subscribe([this](Unit) { Show(); })
        .WhileEnabled(this);
}

void ConstructionUnlockItem::Show() {
    m_level = m_technology ? static_cast<int>(m_technologyModel->CurrentTechLevelForPlanet(m_technology->Id)) : 0;
    const auto& place = m_planetModel->CurrentSpaceObject().Value();
    SetInteractable(m_technology && place && IsBuiltAt(*place, *m_technology));
    emit Changed();
}

void ConstructionUnlockItem::OnButtonClicked() {
    if (!m_technology || m_technology->BuildPages.empty()) {
        return;
    }
    const BuildPage page = m_technology->BuildPages.front();
    const PanelEnum panel = GetPanelEnum(page);
    m_technologyModel->SetSelectedTechnology(page, m_technology);
    if (m_panelControl->CurrentSubPanelType()->Contains(panel)) {
        m_technologyModel->SelectedPlanetaryTechnology = m_technologyModel->GetPlanetaryTechnology(m_technology->Id);
    } else {
        m_panelControl->GoTo(panel);
    }
}

}  // namespace zorna

#include "moc_ConstructionUnlockItem.cpp"
