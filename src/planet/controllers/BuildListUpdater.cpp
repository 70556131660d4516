#include "planet/controllers/BuildListUpdater.h"

#include <algorithm>
#include <iterator>

#include "core/time/ServerDateTime.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"

namespace zorna {
namespace {

/// Queues that could not be read are asked for like those that should have changed, and so are orders without an end.
std::vector<TimePoint> EndsOf(const std::optional<BuildListEntries>& orders) {
    if (!orders) {
        return {ServerDateTime::UtcNow()};
    }
    std::vector<TimePoint> ends;
    std::ranges::transform(*orders, std::back_inserter(ends),
        [](const BuildListEntry& entry) { return entry.EndTime.value_or(ServerDateTime::UtcNow()); });
    return ends;
}

}  // namespace

BuildListUpdater::BuildListUpdater(SignalBus& signalBus, PlanetController& planets, const PlanetModel& planet)
    : m_nextOrder(signalBus, [&planets] { planets.UpdateBuildList(); }) {
    planet.Orders()
        .Subscribe([this](const auto& orders) { m_nextOrder.WaitForEach(EndsOf(orders)); })
        .AddTo(m_lifetime);
}

}  // namespace zorna
