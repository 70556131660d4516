#include "planet/screens/construction/ResourceConstructionPanel.h"

#include <algorithm>

#include "api/staticdata/StaticSettingsModel.h"
#include "api/staticdata/records/Technology.h"
#include "core/enums/Lifeforms.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/panels/LifeformsPanels.h"
#include "core/streams/Combine.h"
#include "core/streams/FirstOrNone.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"
#include "planet/records/PlanetTechnology.h"
#include "planet/screens/construction/BuildMenuFooter.h"
#include "planet/screens/construction/actions/BuildButtonStateManager.h"
#include "planet/screens/construction/queues/TotalBuildTimeDisplay.h"
#include "planet/screens/construction/technology/BuildMenuHeader.h"
#include "planet/screens/construction/technology/BuildMenuInfo.h"
#include "ui/cells/places/WorldFace.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {

void ResourceConstructionPanel::OnCreated() { m_technologyUpdater.emplace(*m_planetController, *m_planetModel, *this); }

BuildPage ResourceConstructionPanel::Page() const {
    for (int page = 0; page < static_cast<int>(BuildPage::Unknown); ++page) {
        if (GetPanelEnum(static_cast<BuildPage>(page)) == GetPanelType()) {
            return static_cast<BuildPage>(page);
        }
    }
    return BuildPage::Unknown;
}

void ResourceConstructionPanel::InitializeSubPanel() {
    m_technologyModel->CurrentBuildPage = Page();
    m_technologyModel->SelectedPlanetaryTechnology = nullptr;
}

void ResourceConstructionPanel::OnEnabled() {
    m_technologyModel->CurrentBuildPage = Page();
    WhenAny(m_staticSettingsModel->IsLifeformEnabled(), m_planetModel->CurrentSpaceObject())
        .Subscribe([this](Unit) {
            if (LeavesForLifeforms()) {
                Panels().GoOn({GetPanelType()}, Game_HomePlanet_Overview_Lifeforms);
            }
        })
        .WhileEnabled(this);
    m_planetModel->CurrentSpaceObject().Subscribe([this](const auto&) { ShowPlanet(); }).WhileEnabled(this);
    m_planetModel->IsSwitchingPlanets.Subscribe([this](bool isSwitching) { OnPlanetSwitch(isSwitching); })
        .WhileEnabled(this);
    // False while this follower hears the technologies that are there already, which have been shown by now.
    const auto isThere = std::make_shared<bool>(false);
    m_technologyModel->AllTechnologies()
        .Subscribe([this, isThere](const auto&) {
            if (*isThere) {
                Generate();
            }
        })
        .WhileEnabled(this);
    m_planetModel->Orders()
        .Subscribe([this, isThere](const auto&) {
            if (*isThere && !m_planetModel->IsSwitchingPlanets.Value()) {
                m_technologyModel->SelectedShipyard = m_planetModel->GetNextFreeShipyard();
                OutdateWhatIsTaken();
                m_technologyUpdater->Renew();
                ExecuteTechnologyUpdater();
            }
        })
        .WhileEnabled(this);
    m_technologyModel->SelectedPlanetaryTechnology
        .Subscribe([this, isThere](const PlanetTechnologyPtr& technology) {
            if (*isThere) {
                PopulateTechnologyPanel(technology);
            }
        })
        .WhileEnabled(this);
    *isThere = true;
}

void ResourceConstructionPanel::OnDisabled() {
    m_pageFetch.Dispose();
    m_technologyUpdater->Terminate();
    m_buildMenuFooter->BuildButton().ResetButton();
    m_askedTechnology = 0;
    ToggleLoadingScreen(false);
    m_technologyModel->SelectedShipyard = ShipyardType::None;
}

bool ResourceConstructionPanel::LeavesForLifeforms() const {
    const auto& place = m_planetModel->CurrentSpaceObject().Value();
    if (!place || Page() != BuildPage::LifeformBuildings) {
        return false;
    }
    const bool isToBeChosen = m_staticSettingsModel->IsLifeformEnabled().Value() && !place->IsInhabited();
    return place->Type == SpaceObjectType::Moon || isToBeChosen;
}

void ResourceConstructionPanel::ShowPlanet() {
    const auto& place = m_planetModel->CurrentSpaceObject().Value();
    if (!place) {
        return;
    }
    m_planetLook = QString::fromStdString(LookOf(*place));
    emit PlanetChanged();
}

void ResourceConstructionPanel::OnPlanetSwitch(bool isSwitching) {
    if (isSwitching) {
        m_pageFetch.Dispose();
        m_technologyUpdater->Terminate();
        m_askedTechnology = 0;
        ToggleLoadingScreen(true);
        // No shipyard is chosen on the way, as the next planet may lack the one that was.
        m_technologyModel->SelectedShipyard = ShipyardType::None;
        return;
    }
    if (m_technologyModel->SelectedShipyard.Value() == ShipyardType::None) {
        m_technologyModel->SelectedShipyard = m_planetModel->GetNextFreeShipyard();
    }
    m_technologyUpdater->SetBuildableTechnologyPolling([this] { OnNextTechnologyUpdatePoll(); });
    Generate();
}

void ResourceConstructionPanel::Generate() {
    if (m_planetModel->IsSwitchingPlanets.Value() || LeavesForLifeforms()) {
        return;
    }
    m_buildMenuFooter->RefreshLocalTechnologies();
    if (AreTechnologiesValid()) {
        ShowTiles();
    } else {
        FetchCurrentBuildPage();
    }
}

bool ResourceConstructionPanel::AreTechnologiesValid() const {
    const PlanetTechnologies& technologies = m_buildMenuFooter->Technologies();
    const auto& lifeform = m_planetModel->Lifeform().Value();
    const bool isOfLifeform =
        Page() != BuildPage::LifeformBuildings ||
        std::ranges::all_of(technologies, [&](const PlanetTechnologyPtr& technology) {
            return lifeform && technology->Technology->LifeformId == lifeform->Type;
        });
    return !technologies.empty() && isOfLifeform;
}

void ResourceConstructionPanel::FetchCurrentBuildPage() {
    if (!m_pageFetch.IsDisposed()) {
        return;
    }
    ToggleLoadingScreen(true);
    m_pageFetch = FirstOrNone(m_planetController->UpdateTechnologies(Page()))
                      .Subscribe([this](const std::optional<SuccessOrError<>>& answer) {
                          m_hasFailed = !answer || !answer->IsSuccess();
                          m_buildMenuFooter->RefreshLocalTechnologies();
                          ToggleLoadingScreen(false);
                          ShowTiles();
                      });
}

void ResourceConstructionPanel::ShowTiles() {
    m_buildMenuFooter->InitConstructionItems();
    const PlanetTechnologies& technologies = m_buildMenuFooter->Technologies();
    m_isEmpty = technologies.empty();
    emit PageChanged();
    if (m_isEmpty) {
        m_technologyModel->SelectedPlanetaryTechnology = nullptr;
        return;
    }
    const StaticTechnologyPtr& selected = m_technologyModel->GetSelectedTechnology(Page());
    PlanetTechnologyPtr shown = selected ? m_buildMenuFooter->Find(selected->Id) : nullptr;
    if (!shown) {
        shown = technologies.front();
        m_technologyModel->SetSelectedTechnology(Page(), shown->Technology);
    }
    PopulateTechnologyPanel(shown);
}

/// Shows the chosen technology. The answers for a whole planet leave its details out, so those that are shown stay
/// until newer ones are there.
void ResourceConstructionPanel::PopulateTechnologyPanel(const PlanetTechnologyPtr& technology) {
    if (!technology) {
        return;
    }
    const std::int64_t id = technology->TechnologyId();
    const bool isOther = std::exchange(m_askedTechnology, id) != id;
    if (isOther) {
        // Its details are fetched anew, but the button stays on meanwhile: the server refuses what is not possible any
        // more.
        m_technologyUpdater->Renew();
    }
    if (!TechnologyUpdater::ShouldFetch(*technology)) {
        m_technologyModel->SelectedPlanetaryTechnology = technology;
        ToggleLoadingScreen(false);
        if (isOther) {
            ExecuteTechnologyUpdater();
        }
        return;
    }
    const PlanetTechnologyPtr shown = m_technologyModel->SelectedPlanetaryTechnology.Value();
    const bool isShown = shown && shown != technology && IdentityOf(*shown) == IdentityOf(*technology);
    if (isShown) {
        OutdateWhatIsTaken();
    } else {
        ToggleLoadingScreen(true);
        m_technologyModel->SelectedPlanetaryTechnology = technology;
    }
    ExecuteTechnologyUpdater();
}

void ResourceConstructionPanel::OutdateWhatIsTaken() {
    const PlanetTechnologyPtr& shown = m_technologyModel->SelectedPlanetaryTechnology.Value();
    const PlanetTechnologyPtr now = shown ? m_technologyModel->GetPlanetaryTechnology(shown->TechnologyId()) : nullptr;
    if (now && m_technologyUpdater->IsTaken(*shown, now->Level)) {
        m_outdated = shown;
        m_buildMenuFooter->ToggleLoadingScreen(true);
    }
}

bool ResourceConstructionPanel::IsOutdated() const {
    return m_outdated && m_technologyModel->SelectedPlanetaryTechnology.Value() == m_outdated;
}

void ResourceConstructionPanel::ExecuteTechnologyUpdater() {
    if (const StaticTechnologyPtr& selected = m_technologyModel->GetSelectedTechnology(Page())) {
        const auto show = [this, id = selected->Id] {
            const StaticTechnologyPtr& chosen = m_technologyModel->GetSelectedTechnology(Page());
            const PlanetTechnologyPtr technology = m_technologyModel->GetPlanetaryTechnology(id);
            if (technology && chosen && chosen->Id == id) {
                m_technologyModel->SelectedPlanetaryTechnology = technology;
                m_outdated = nullptr;
                ToggleLoadingScreen(false);
            }
        };
        m_technologyUpdater->FetchTechnologyUpdate(*selected, show);
    }
}

void ResourceConstructionPanel::OnNextTechnologyUpdatePoll() {
    if (m_planetModel->IsSwitchingPlanets.Value()) {
        return;
    }
    if (m_buildMenuFooter->Technologies().empty()) {
        if (m_hasFailed) {
            FetchCurrentBuildPage();
        }
        return;
    }
    const bool isWaiting = m_buildMenuFooter->BuildButton().IsWaiting();
    const StaticTechnologyPtr& selected = m_technologyModel->GetSelectedTechnology(Page());
    const PlanetTechnologyPtr held = selected ? m_buildMenuFooter->Find(selected->Id) : nullptr;
    const bool isBrief = held && TechnologyUpdater::ShouldFetch(*held);
    if (isWaiting || isBrief || !m_buildMenuInfo->HasBuildInformation() || m_isLoading || IsOutdated()) {
        ExecuteTechnologyUpdater();
    }
}

void ResourceConstructionPanel::ToggleLoadingScreen(bool isLoading) {
    m_buildMenuHeader->ToggleLoadingScreen(isLoading);
    m_buildMenuFooter->ToggleLoadingScreen(isLoading || IsOutdated());
    if (m_isLoading != isLoading) {
        m_isLoading = isLoading;
        emit LoadingChanged();
    }
}

}  // namespace zorna

#include "moc_ResourceConstructionPanel.cpp"
