#include "planet/controllers/BuildListUpdater.h"

#include <algorithm>

#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/time/ServerDateTime.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"

namespace zorna {

BuildListUpdater::BuildListUpdater(SignalBus& signalBus, PlanetController& planets, const PlanetModel& planet)
    : m_planet(planet)
    , m_next([&planets] { planets.UpdateBuildList(); }) {
    planet.BuildList.Subscribe([this](const auto&) { OnBuildListChanged(); }).AddTo(m_lifetime);
    signalBus.Subscribe<ApplicationResumedSignal>([this](const auto&) { OnBuildListChanged(); }).AddTo(m_lifetime);
    signalBus.Subscribe<ApplicationHaltSignal>([this](const auto&) { m_next.Stop(); }).AddTo(m_lifetime);
    signalBus.Subscribe<OnSceneLoading>([this](const auto&) { m_next.Stop(); }).AddTo(m_lifetime);
}

void BuildListUpdater::OnBuildListChanged() {
    const auto& lists = m_planet.BuildList.Value();
    const auto entries = lists ? lists->All() : std::vector<const BuildListEntry*>();
    const auto next = std::ranges::min_element(entries, {}, [](const BuildListEntry* entry) { return entry->EndTime; });
    m_next.WaitFor(next != entries.end() ? std::optional((*next)->EndTime.value_or(ServerDateTime::UtcNow()))
                                         : std::nullopt);
}

}  // namespace zorna
