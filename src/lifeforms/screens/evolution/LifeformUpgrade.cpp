#include "lifeforms/screens/evolution/LifeformUpgrade.h"

#include "api/staticdata/records/Technology.h"
#include "core/enums/panels/TechnologiesPanels.h"
#include "planet/models/PlanetModel.h"
#include "planet/records/PlanetTechnology.h"
#include "planet/screens/construction/actions/BuildButtonStateManager.h"
#include "planet/screens/construction/queues/TotalBuildTimeDisplay.h"
#include "ui/kit/texts/ToText.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {

void LifeformUpgrade::OnCreated() { m_updater.emplace(*m_planets, *m_planet, *this); }

void LifeformUpgrade::OnEnabled() {
    m_technologies->Technologies().Subscribe([this](const auto&) { ShowRecord(); }).WhileEnabled(this);
    m_planet->Orders()
        .Subscribe([this](const auto&) {
            const PlanetTechnologyPtr& shown = m_technologies->SelectedPlanetaryTechnology.Value();
            if (shown && m_updater->IsTaken(*shown, m_level)) {
                m_outdated = shown;
            }
            Renew();
            m_totalBuildTime->RefreshBuildQueueDisplay();
        })
        .WhileEnabled(this);
    m_updater->SetBuildableTechnologyPolling([this] {
        if (m_isLoading || m_buildButton->IsWaiting()) {
            Fetch();
        }
    });
}

void LifeformUpgrade::OnDisabled() {
    m_updater->Terminate();
    m_buildButton->ResetButton();
}

double LifeformUpgrade::TechnologyId() const { return m_technology ? static_cast<double>(m_technology->Id) : 0; }

void LifeformUpgrade::Show(const StaticTechnologyPtr& technology) {
    m_technologies->SetSelectedTechnology(BuildPage::LifeformResearch, technology);
    if (m_technology != technology) {
        m_technology = technology;
        m_name = ToText(technology->Name);
        m_description = ToText(technology->ShortDescription);
        ShowRecord();
        if (IsEnabledInHierarchy()) {
            Renew();
        }
    }
}

/// Shows what is known of the technology. The answers for a whole planet leave its details out, so those that are shown
/// stay until newer ones are there.
void LifeformUpgrade::ShowRecord() {
    const PlanetTechnologyPtr record =
        m_technology && IsEnabledInHierarchy() ? m_technologies->GetPlanetaryTechnology(m_technology->Id) : nullptr;
    if (!record) {
        return;
    }
    m_level = static_cast<int>(record->Level);
    const PlanetTechnologyPtr shown = m_technologies->SelectedPlanetaryTechnology.Value();
    const bool isBrief = TechnologyUpdater::ShouldFetch(*record);
    if (!isBrief || !shown || IdentityOf(*shown) != IdentityOf(*record)) {
        m_technologies->SelectedPlanetaryTechnology = record;
    }
    ShowLoading();
    if (isBrief) {
        Fetch();
    }
}

void LifeformUpgrade::Renew() {
    ShowLoading();
    m_updater->Renew();
    Fetch();
}

void LifeformUpgrade::Fetch() {
    if (m_technology) {
        const auto show = [this, id = m_technology->Id] {
            if (m_technology->Id == id) {
                m_outdated = nullptr;
            }
            ShowRecord();
        };
        m_updater->FetchTechnologyUpdate(*m_technology, show);
    }
}

void LifeformUpgrade::ShowLoading() {
    const PlanetTechnologyPtr& shown = m_technologies->SelectedPlanetaryTechnology.Value();
    // Until its own record has come, the technology that was shown before is still the one that would be ordered.
    const bool isOfAnother = shown && m_technology && shown->TechnologyId() != m_technology->Id;
    m_isLoading = !shown || isOfAnother || TechnologyUpdater::ShouldFetch(*shown) || shown == m_outdated;
    m_buildButton->SetLoading(m_isLoading);
    emit Changed();
}

void LifeformUpgrade::OpenBook() {
    m_technologies->SelectedTechBookTechnology = m_technology;
    m_panels->GoTo(Game_HomePlanet_Technology_Detail);
}

}  // namespace zorna

#include "moc_LifeformUpgrade.cpp"
