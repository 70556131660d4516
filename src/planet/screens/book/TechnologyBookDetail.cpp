#include "planet/screens/book/TechnologyBookDetail.h"

#include "api/staticdata/StaticSettingsModel.h"
#include "api/staticdata/records/Technology.h"
#include "core/enums/BuildLists.h"
#include "core/enums/EnumTexts.h"
#include "core/enums/ResearchTypes.h"
#include "core/enums/Technologies.h"
#include "core/localization/WordTables.h"
#include "core/streams/Combine.h"
#include "core/streams/FirstOrNone.h"
#include "introduction/controllers/TutorialController.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"
#include "planet/records/PlanetTechnologyExtensions.h"
#include "planet/records/TechLevelItems.h"
#include "planet/records/TechnologyBonus.h"
#include "planet/screens/book/BookEntries.h"
#include "planet/screens/book/tables/BookTable.h"
#include "ui/cells/places/WorldFace.h"
#include "ui/kit/spoken/Foothold.h"
#include "ui/layouts/GridView.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/scrolling/BoundedScrollRect.h"

namespace zorna {

void TechnologyBookDetail::OnEnabled() {
    m_planetModel->CurrentSpaceObject()
        .NotNull()
        .Subscribe([this](const std::optional<SpaceObject>& place) {
            m_planetLook = QString::fromStdString(LookOf(*place));
            emit PlanetChanged();
        })
        .WhileEnabled(this);
    // The levels are followed before the technology: otherwise the first ones would be asked for twice.
    m_technologyModel->TechLevels().Subscribe([this](const auto&) { ShowLevels(); }).WhileEnabled(this);
    m_technologyModel->SelectedTechBookTechnology.NotNull()
        .Subscribe([this](const StaticTechnologyPtr& technology) { ShowTechnology(technology); })
        .WhileEnabled(this);
    // Research does not stand among the technologies of a moon, so all technologies are followed, too.
    WhenAny(m_technologyModel->Technologies(), m_technologyModel->AllTechnologies())
        .Subscribe([this](Unit) { ShowRequirements(); })
        .WhileEnabled(this);
}

void TechnologyBookDetail::OnDisabled() {
    m_request.Dispose();
    m_technology = nullptr;
}

void TechnologyBookDetail::UpdateHeader(BaseHeader& header) {
    const auto& technology = m_technologyModel->SelectedTechBookTechnology.Value();
    const BuildTypes types = technology ? technology->BuildTypes() : BuildTypes::Unknown;
    ShowBasicHeader(header, types != BuildTypes::Unknown ? GetLocaKey(types) : "");
}

void TechnologyBookDetail::ShowTechnology(const StaticTechnologyPtr& technology) {
    if (m_technology != nullptr) {
        Foothold::GoOnIn(*this);
    }
    m_request.Dispose();
    m_technology = technology;
    m_applicationTechnologies = ApplicationsOf(technology->Id, *m_technologyModel);
    m_applicationTiles = BookTiles(m_applicationTechnologies);
    m_scroll->SetNormalizedPosition(1, 1);
    emit TechnologyChanged();
    emit PlanetChanged();
    ShowRequirements();
    OpenTab(FirstTab());
    RefreshHeader();
    ShowFigures(Loading);
    IsUnit() ? Load() : ShowLevels();
}

void TechnologyBookDetail::ShowRequirements() {
    QVariantList requirements;
    if (m_technology && !m_technology->Prerequisites.empty()) {
        for (const Static::Requirement& requirement : m_technology->Prerequisites.front().Requirements) {
            const StaticTechnologyPtr needed = m_technologyModel->GetStaticTechnology(requirement.TechnologyId);
            if (needed && !needed->HiddenInTechnologyTree) {
                BookRequirement row;
                row.Technology = needed;
                row.Sprite = QString::fromStdString(needed->GetSpriteName());
                row.Name = QString::fromStdString(needed->Name);
                row.Level = static_cast<int>(m_technologyModel->CurrentTechLevelForPlanet(needed->Id));
                row.TargetLevel = static_cast<int>(requirement.Level);
                requirements.append(QVariant::fromValue(row));
            }
        }
    }
    // Rows that still tell the same are not made anew, so that they stay under the player's finger.
    if (requirements != m_requirements) {
        m_requirements = requirements;
        emit RequirementsChanged();
    }
}

/// Shows the levels. The model drops a table when its technology has changed; then it is asked for again.
void TechnologyBookDetail::ShowLevels() {
    if (!m_technology) {
        return;
    }
    if (IsUnit()) {
        if (m_planetId != m_technologyModel->CurrentPlanetId()) {
            Load();
        }
        return;
    }
    const auto& tables = m_technologyModel->TechLevels().Value();
    const auto found = tables.find(m_technology->Id);
    if (found == tables.end() || (!found->second.IsSuccess() && m_request.IsDisposed())) {
        Load();
    } else if (found->second.IsSuccess()) {
        m_rapidFire.clear();
        m_planetId = m_technologyModel->CurrentPlanetId();
        Fill(TableOfLevels(found->second.Success(), m_technologyModel->CurrentTechLevelForPlanet(m_technology->Id),
            m_technology->ResearchType() == ResearchTypes::AstrophysicsTechnology, *m_resourcesModel, *m_staticData));
    }
}

void TechnologyBookDetail::Load() {
    if (!m_technology) {
        return;
    }
    if (!HasFigures()) {
        ShowFigures(None);
        return;
    }
    // The old table stays while a new one is loading, but only on the planet for which it is true.
    const std::int64_t planetId = m_technologyModel->CurrentPlanetId();
    if (std::exchange(m_planetId, planetId) != planetId || m_figures != Filled) {
        ShowFigures(Loading);
    }
    const auto end = [this](const auto& result) {
        if (!IsSuccess(result) && m_figures != Filled) {
            ShowFigures(Failed, result ? WordTables::Text(result->LocalizedError().Key) : "");
        }
        return IsSuccess(result);
    };
    if (IsUnit()) {
        m_request = FirstOrNone(m_planetController->UpdateTechnologyBonuses(m_technology->Id))
                        .Subscribe([this, end](const std::optional<SuccessOrError<TechnologyBonus>>& bonus) {
                            if (end(bonus)) {
                                ShowBonus(bonus->Success());
                            }
                        });
    } else {
        // The answer only says whether this has worked; the table itself comes through the model.
        m_request = FirstOrNone(m_planetController->UpdateTechnologyLevels(*m_technology)).Subscribe(end);
    }
}

void TechnologyBookDetail::ShowBonus(const TechnologyBonus& bonus) {
    m_rapidFire = QString::fromStdString(RapidFireOf(bonus));
    Fill(TableOfBonuses(bonus, m_staticSettingsModel->IsLifeformEnabled().Value()));
}

void TechnologyBookDetail::Fill(const BookTable& table) {
    if (table.Titles.size() < 2) {
        ShowFigures(None);
        return;
    }
    m_dataTable->SetColumns(table.Titles);
    for (const CellContent& cell : table.Cells) {
        m_dataTable->AddItem()->SetContent(cell);
    }
    ShowFigures(Filled);
}

void TechnologyBookDetail::ShowFigures(Figures figures, const std::string& problem) {
    m_figures = figures;
    m_problem = QString::fromStdString(problem);
    emit FiguresChanged();
}

void TechnologyBookDetail::OpenTab(Tab tab) {
    m_tab = tab;
    emit TabChanged();
    if (tab == Requirements && m_technology != nullptr && m_staticSettingsModel->IsTutorialSupported().Value()) {
        m_tutorial->MarkTechTreeOpenAsDone(*m_technology);
    }
}

void TechnologyBookDetail::OnRequirementClicked(int requirement) {
    m_technologyModel->SelectedTechBookTechnology = m_requirements.at(requirement).value<BookRequirement>().Technology;
}

void TechnologyBookDetail::OnApplicationClicked(int application) {
    m_technologyModel->SelectedTechBookTechnology = m_applicationTechnologies.at(static_cast<std::size_t>(application));
}

void TechnologyBookDetail::GoToPage() {
    if (!HasPage()) {
        return;
    }
    const BuildPage page = m_technology->BuildPages.front();
    m_technologyModel->SetSelectedTechnology(page, m_technology);
    m_technologyModel->SelectedPlanetaryTechnology = m_technologyModel->GetPlanetaryTechnology(m_technology->Id);
    Panels().GoTo(GetPanelEnum(page));
}

bool TechnologyBookDetail::HasPage() const {
    return m_technology && !m_technology->BuildPages.empty() &&
           m_screens->Find(GetPanelEnum(m_technology->BuildPages.front())) != nullptr;
}

bool TechnologyBookDetail::IsBuiltHere() const {
    return m_technology && m_planetModel->CurrentSpaceObject().Value() &&
           IsBuiltAt(*m_planetModel->CurrentSpaceObject().Value(), *m_technology);
}

TechnologyBookDetail::Tab TechnologyBookDetail::FirstTab() const {
    if (HasFigures() || (m_requirements.empty() && m_applicationTiles.empty())) {
        return Info;
    }
    return m_requirements.empty() ? Applications : Requirements;
}

bool TechnologyBookDetail::HasFigures() const {
    return IsUnit() || (m_technology && m_technology->IsSupportTechLevelAvailableForBuildType());
}

bool TechnologyBookDetail::IsUnit() const { return m_technology && zorna::IsUnit(m_technology->BuildTypes()); }

QString TechnologyBookDetail::Sprite() const {
    return m_technology ? QString::fromStdString(m_technology->GetSpriteName()) : QString();
}

double TechnologyBookDetail::TechnologyId() const { return m_technology ? static_cast<double>(m_technology->Id) : 0; }

QString TechnologyBookDetail::TechnologyName() const {
    return m_technology ? QString::fromStdString(m_technology->Name) : QString();
}

QString TechnologyBookDetail::Description() const {
    return m_technology ? QString::fromStdString(m_technology->ShortDescription) : QString();
}

}  // namespace zorna

#include "moc_TechnologyBookDetail.cpp"
