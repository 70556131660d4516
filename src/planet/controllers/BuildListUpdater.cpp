#include "planet/controllers/BuildListUpdater.h"

#include <algorithm>

#include "core/time/ServerDateTime.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"

namespace zorna {
namespace {

std::optional<TimePoint> NextOrderOf(const std::optional<BuildList>& lists) {
    const auto entries = lists ? lists->All() : std::vector<const BuildListEntry*>();
    const auto next = std::ranges::min_element(entries, {}, [](const BuildListEntry* entry) { return entry->EndTime; });
    return next != entries.end() ? std::optional((*next)->EndTime.value_or(ServerDateTime::UtcNow())) : std::nullopt;
}

std::optional<TimePoint> NextEffectOf(const Buffs& buffs) {
    const auto next = std::ranges::min_element(buffs, {}, &Buff::EndTime);
    return next != buffs.end() ? next->EffectEndTime : std::nullopt;
}

}  // namespace

BuildListUpdater::BuildListUpdater(SignalBus& signalBus, PlanetController& planets, const PlanetModel& planet)
    : m_nextOrder(signalBus, [&planets] { planets.UpdateBuildList(); })
    , m_nextEffect(signalBus, [&planets] { planets.UpdateCurrentPlanet(); }) {
    planet.BuildList.Subscribe([this](const auto& lists) { m_nextOrder.WaitFor(NextOrderOf(lists)); })
        .AddTo(m_lifetime);
    planet.Buffs()
        .Subscribe([this](const Buffs& buffs) { m_nextEffect.WaitFor(NextEffectOf(buffs)); })
        .AddTo(m_lifetime);
}

}  // namespace zorna
