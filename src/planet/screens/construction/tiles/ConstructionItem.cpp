#include "planet/screens/construction/tiles/ConstructionItem.h"

#include <algorithm>

#include "api/staticdata/records/Technology.h"
#include "core/enums/BuildLists.h"
#include "core/streams/Combine.h"
#include "core/time/EverySecond.h"
#include "core/time/TimerWithFocus.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"
#include "planet/records/PlanetTechnology.h"
#include "ui/kit/buttons/Pressable.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

/// When units are built faster than this, several of them are counted at once.
constexpr Milliseconds kMinimumUpdateInterval = 10s;

}  // namespace

void ConstructionItem::Initialize(std::int64_t technologyId) {
    m_technologyId = technologyId;
    if (m_isFollowing) {
        UpdateView();
    }
}

void ConstructionItem::OnCreated() {
    m_button->OnClickAsObservable().Subscribe([this](Unit) { OnItemClicked(); }).AddTo(m_lifetime);
}

void ConstructionItem::OnEnabled() {
    // All of these report their state one after another when they are followed. The tile shows it once, together.
    WhenAny(m_technologyModel->Technologies(), m_technologyModel->SelectedPlanetaryTechnology,
        m_technologyModel->SelectedShipyard, m_planetModel->ActiveInProgressTechnology(),
        m_planetModel->InProgressTechnologies())
        .Subscribe([this](Unit) {
            if (m_isFollowing) {
                UpdateView();
            }
        })
        .WhileEnabled(this);
    m_planetModel->ActiveRequests()
        .Subscribe([this](const RefreshStates& requests) { ShowRefreshing(requests.Technology || requests.BuildList); })
        .WhileEnabled(this);
    m_isFollowing = true;
    UpdateView();
}

void ConstructionItem::OnDisabled() {
    m_isFollowing = false;
    ShowRunning(std::nullopt);
    ShowRefreshing(false);
}

void ConstructionItem::ShowRefreshing(bool isRefreshing) {
    if (m_isRefreshing != isRefreshing) {
        m_isRefreshing = isRefreshing;
        emit RefreshingChanged();
    }
}

void ConstructionItem::UpdateView() {
    if (const PlanetTechnologyPtr technology = m_technologyModel->GetPlanetaryTechnology(m_technologyId);
        technology && technology != m_technology) {
        m_technology = technology;
        m_face = TechnologyFace(*technology);
    }
    const StaticTechnologyPtr& chosen =
        m_technologyModel->GetSelectedTechnology(m_technologyModel->CurrentBuildPage.Value());
    m_isChosen = chosen && chosen->Id == m_technologyId;
    const auto running = Running();
    m_otherShipyard = OtherShipyard();
    emit Changed();
    ShowRunning(running);
}

std::optional<BuildListEntry> ConstructionItem::Running() const {
    const auto& active = m_planetModel->ActiveInProgressTechnology().Value();
    if (active && active->Technology && active->Technology->Id == m_technologyId) {
        return active;
    }
    const BuildPage page = m_technologyModel->CurrentBuildPage.Value();
    if (page == BuildPage::Shipyard || page == BuildPage::Defenses) {
        return std::nullopt;
    }
    // The entry is searched in all queues: satellites stand among the supplies, whichever shipyard builds them.
    const BuildListEntries& all = m_planetModel->InProgressTechnologies().Value();
    const auto mine = std::ranges::find_if(all,
        [this](const BuildListEntry& entry) { return entry.Technology && entry.Technology->Id == m_technologyId; });
    return mine != all.end() ? std::optional(*mine) : std::nullopt;
}

int ConstructionItem::OtherShipyard() const {
    const bool isSecondChosen = m_technologyModel->SelectedShipyard.Value() == ShipyardType::MechaShipyard;
    const ShipyardType other = isSecondChosen ? ShipyardType::PrimaryShipyard : ShipyardType::MechaShipyard;
    const bool isBuilding =
        std::ranges::any_of(m_planetModel->InProgressTechnologies().Value(), [&](const BuildListEntry& entry) {
            return entry.Technology && entry.Technology->Id == m_technologyId && entry.ShipyardType() == other;
        });
    return isBuilding ? static_cast<int>(other) : 0;
}

void ConstructionItem::ShowRunning(const std::optional<BuildListEntry>& entry) {
    if (entry == m_running) {
        return;
    }
    m_running = entry;
    m_nextUnit.Dispose();
    m_seconds.Dispose();
    if (entry) {
        m_seconds = EverySecond().Subscribe([this](Unit) { RefreshProgress(); });
        if (entry->IsUnitOrder()) {
            RefreshUnits();
        }
    }
    RefreshProgress();
}

void ConstructionItem::RefreshProgress() {
    m_build = m_running ? BuildFace(*m_running) : BuildFace();
    emit Ticked();
}

/// Counts the units that are there: each is as soon as it is built, long before its order is done.
void ConstructionItem::RefreshUnits() {
    const Milliseconds interval = std::max(kMinimumUpdateInterval, Milliseconds(m_running->SecondsPerUnit * 1s));
    m_nextUnit = TimerWithFocus(interval, interval).Subscribe([this](std::int64_t) {
        m_planetController->GetCurrentSpaceObjectTechnology(m_technologyId);
        m_planetController->UpdateBuildList();
    });
}

void ConstructionItem::OnItemClicked() {
    const PlanetTechnologyPtr& shown = m_technologyModel->SelectedPlanetaryTechnology.Value();
    const bool isShown = m_isChosen && shown && shown->TechnologyId() == m_technologyId;
    if (isShown || !m_technology || !m_technology->Technology) {
        return;
    }
    m_technologyModel->SetSelectedTechnology(m_technologyModel->CurrentBuildPage.Value(), m_technology->Technology);
    m_technologyModel->SelectedPlanetaryTechnology = m_technology;
}

}  // namespace zorna

#include "moc_ConstructionItem.cpp"
