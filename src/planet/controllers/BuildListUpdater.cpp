#include "planet/controllers/BuildListUpdater.h"

#include <algorithm>
#include <iterator>

#include "core/time/ServerDateTime.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"

namespace zorna {
namespace {

/// Queues that could not be read are asked for like those that should have changed.
std::vector<TimePoint> EndsOf(const std::optional<BuildList>& lists) {
    if (!lists) {
        return {ServerDateTime::UtcNow()};
    }
    const auto entries = lists->All();
    std::vector<TimePoint> ends;
    std::ranges::transform(entries, std::back_inserter(ends),
        [](const BuildListEntry* entry) { return entry->EndTime.value_or(ServerDateTime::UtcNow()); });
    return ends;
}

}  // namespace

BuildListUpdater::BuildListUpdater(SignalBus& signalBus, PlanetController& planets, const PlanetModel& planet)
    : m_nextOrder(signalBus, [&planets] { planets.UpdateBuildList(); }) {
    planet.BuildList.Subscribe([this](const auto& lists) { m_nextOrder.WaitForEach(EndsOf(lists)); }).AddTo(m_lifetime);
}

}  // namespace zorna
