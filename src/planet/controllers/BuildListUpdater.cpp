#include "planet/controllers/BuildListUpdater.h"

#include <algorithm>
#include <iterator>
#include <set>

#include "api/staticdata/records/Technology.h"
#include "core/enums/SpaceObjects.h"
#include "core/time/ServerDateTime.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"
#include "player/models/PlayerModel.h"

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

std::vector<TimePoint> EndsOf(const Buffs& buffs) {
    std::vector<TimePoint> ends;
    std::ranges::transform(buffs, std::back_inserter(ends), &Buff::EndTime);
    return ends;
}

/// By the player's record.
std::set<std::int64_t> BuildingAt(const Player::SpaceObject& place) {
    std::set<std::int64_t> ids;
    for (const Status& status : place.Status) {
        if (status.Type == PlanetStatusType::Construction && status.Technology) {
            ids.insert(status.Technology->Id);
        }
    }
    return ids;
}

/// By the queues.
std::set<std::int64_t> BuildingAt(const PlanetModel& planet) {
    std::set<std::int64_t> ids;
    for (const auto* queue : {&planet.Construction(), &planet.LifeformBuilding()}) {
        for (const BuildListEntry& entry : queue->Value()) {
            if (entry.IsInProgress() && entry.Technology) {
                ids.insert(entry.Technology->Id);
            }
        }
    }
    return ids;
}

}  // namespace

BuildListUpdater::BuildListUpdater(
    SignalBus& signalBus, PlanetController& planets, const PlanetModel& planet, const PlayerModel& player)
    : m_nextOrder(signalBus, [&planets] { planets.UpdateBuildList(); })
    , m_nextEffect(signalBus, [&planets] { planets.UpdateCurrentPlanet(); }) {
    planet.BuildList.Subscribe([this](const auto& lists) { m_nextOrder.WaitForEach(EndsOf(lists)); }).AddTo(m_lifetime);
    player.SpaceObjects()
        .Subscribe([&](const SpaceObjects& places) {
            const auto* here = Find(places, planet.CurrentSpaceObjectId());
            const bool isKnown = here != nullptr && planet.BuildList.Value() && !planet.IsSwitchingPlanets.Value();
            if (isKnown && BuildingAt(*here) != BuildingAt(planet)) {
                planets.UpdateBuildList();
            }
        })
        .AddTo(m_lifetime);
    planet.Buffs().Subscribe([this](const Buffs& buffs) { m_nextEffect.WaitForEach(EndsOf(buffs)); }).AddTo(m_lifetime);
}

}  // namespace zorna
