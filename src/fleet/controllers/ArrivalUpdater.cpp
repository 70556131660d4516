#include "fleet/controllers/ArrivalUpdater.h"

#include <algorithm>
#include <iterator>

#include "core/enums/Missions.h"
#include "core/results/ResultStreams.h"
#include "fleet/models/FleetModel.h"
#include "messages/controllers/MessageController.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"
#include "player/controllers/PlayerController.h"

namespace zorna {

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

void ArrivalUpdater::Follow(const FleetOperations& legs) {
    Ends ends;
    // The player's record marks planets that are attacked, so it is read again for each new attack.
    bool isNewlyAttacked = false;
    for (const FleetOperation& leg : legs) {
        const std::pair id(leg.FleetId, leg.Operation);
        isNewlyAttacked |= leg.MissionType == FleetOperationType::Hostile && !m_ends.contains(id);
        ends.emplace(id, std::pair(leg.Start.Id, leg.Target.Id));
    }
    m_ends.swap(ends);
    std::erase_if(ends, [this](const auto& leg) { return m_ends.contains(leg.first); });
    if (!ends.empty() || isNewlyAttacked) {
        m_players.UpdatePlayer();
    }
    if (!ends.empty()) {
        m_messages.UpdateMessageCategories();
    }
    const std::int64_t here = m_planet.CurrentSpaceObjectId();
    if (std::ranges::any_of(ends, [here](const auto& leg) {
            // A fleet that began here counts, too: ships that it has lost elsewhere leave wrecks at home.
            return leg.second.first == here || leg.second.second == here;
        })) {
        m_planets.UpdateTechnologies();
    }
    std::vector<TimePoint> arrivals;
    std::ranges::transform(legs, std::back_inserter(arrivals), &FleetOperation::OperationCompletionTime);
    m_nextArrival.WaitForEach(std::move(arrivals));
}

}  // namespace zorna
