#include "fleet/controllers/ArrivalUpdater.h"

#include <algorithm>

#include "core/results/ResultStreams.h"
#include "fleet/models/FleetModel.h"
#include "messages/controllers/MessageController.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"
#include "player/controllers/PlayerController.h"

namespace zorna {
namespace {

std::int64_t EndOf(const FleetOperation& leg) {
    return (leg.Operation == FleetOperation::OperationType::Return ? leg.Start : leg.Target).Id;
}

}  // namespace

ArrivalUpdater::ArrivalUpdater(SignalBus& signalBus, const FleetModel& fleets, const PlanetModel& planet,
    PlanetController& planets, PlayerController& players, MessageController& messages)
    : m_planet(planet)
    , m_planets(planets)
    , m_players(players)
    , m_messages(messages)
    , m_nextArrival(signalBus, [&planets] { planets.UpdateFleetOperations(); }) {
    OnSucceeded(fleets.FleetOperationsResponse)
        .Subscribe([this](const FleetOperations& legs) { Follow(legs); })
        .AddTo(m_lifetime);
}

void ArrivalUpdater::Follow(FleetOperations legs) {
    FleetOperations ended = std::exchange(m_legs, std::move(legs));
    std::erase_if(ended, [this](const FleetOperation& leg) {
        return std::ranges::any_of(m_legs,
            [&](const FleetOperation& each) { return each.FleetId == leg.FleetId && each.Operation == leg.Operation; });
    });
    if (!ended.empty()) {
        m_players.UpdatePlayer();
        m_messages.UpdateMessageCategories();
    }
    if (std::ranges::find(ended, m_planet.CurrentSpaceObjectId(), EndOf) != ended.end()) {
        m_planets.UpdateTechnologies();
    }
    const auto next = std::ranges::min_element(m_legs, {}, &FleetOperation::OperationCompletionTime);
    m_nextArrival.WaitFor(next != m_legs.end() ? std::optional(next->OperationCompletionTime) : std::nullopt);
}

}  // namespace zorna
