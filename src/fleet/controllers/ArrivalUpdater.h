#pragma once

#include <map>

#include "core/time/NextEnd.h"
#include "fleet/records/FleetOperation.h"

namespace zorna {

class FleetModel;
class MessageController;
class PlanetController;
class PlanetModel;
class PlayerController;

/// Reads the fleets again when the next one should have arrived, and after each arrival what it has changed: what the
/// player has, his messages, and the planet that he looks at if the fleet came there or from there.
class ArrivalUpdater {
public:
    ArrivalUpdater(SignalBus& signalBus, const FleetModel& fleets, const PlanetModel& planet, PlanetController& planets,
        PlayerController& players, MessageController& messages);

private:
    /// Where each leg of each fleet began and leads to.
    using Ends =
        std::map<std::pair<std::int64_t, FleetOperation::OperationType>, std::pair<std::int64_t, std::int64_t>>;
    void Follow(const FleetOperations& legs);

    const PlanetModel& m_planet;
    PlanetController& m_planets;
    PlayerController& m_players;
    MessageController& m_messages;
    /// The ends of the legs that the server has told of last.
    Ends m_ends;
    NextEnd m_nextArrival;
    Lifetime m_lifetime;
};

}  // namespace zorna
