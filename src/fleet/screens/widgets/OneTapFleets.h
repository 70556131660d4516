#pragma once

#include <memory>

#include "api/requests/RequestCollection.h"
#include "core/streams/Subject.h"
#include "fleet/models/ISendFleetViewModel.h"

namespace zorna {

enum class MissionTypes : std::uint8_t;

class FleetController;
class ICancellationTokenFactory;
class PlanetModel;
class ResourcesModel;
class ToolTipController;

/// Sends the fleets of widgets with one tap, when the server has said that they can do just what the player has set up.
/// It is asked first only if it has not said so yet, and until then the player has to stay at his planet. Sending goes
/// on when the home screen is left, and says how it went.
class OneTapFleets {
public:
    struct Order {
        /// The fleet with its ships and its target.
        std::shared_ptr<ISendFleetViewModel> Fleet;
        MissionTypes Mission{};
        /// In percent of full speed.
        std::int64_t Speed = 100;
        std::chrono::hours HoldingTime{};
        /// For a fleet of all ships: takes the ships that are there by now. False when it has them already.
        std::function<bool()> Gather;
        /// Loads the fleet, once its room is known. False when that is too little for all there is.
        std::function<bool()> Load;
    };

    OneTapFleets(const ICancellationTokenFactory& tokens, FleetController& fleets, const PlanetModel& planet,
        const ResourcesModel& resources, ToolTipController& toasts)
        : m_tokens(tokens)
        , m_fleets(fleets)
        , m_planet(planet)
        , m_resources(resources)
        , m_toasts(toasts) {}

    /// The speed that the last check of the fleet offers for the order; null when it offers none.
    static const FleetCheckResult::SpeedResponse* Offered(const Order& order);
    bool HasEnoughFuel(const FleetCheckResult::SpeedResponse& speed, std::chrono::hours holdingTime) const;

    /// Ends when there is nothing more to do, with a value when the server has answered the order, also with a refusal.
    /// The same order is given once, however often that is asked for meanwhile.
    Observable<Unit> Send(const Order& order);

private:
    void Check(const Order& order, const Subject<Unit>& ended);
    /// Sends the fleet, once the server has said what is possible, if that is what the player has set up.
    void Leave(const Order& order, const Subject<Unit>& ended);
    enum class Attempt { First, Second };
    void Dispatch(const Order& order, const Subject<Unit>& ended, Attempt attempt = Attempt::First);

    const ICancellationTokenFactory& m_tokens;
    FleetController& m_fleets;
    const PlanetModel& m_planet;
    const ResourcesModel& m_resources;
    ToolTipController& m_toasts;
    RequestCollection m_underWay;
    Lifetime m_lifetime;
};

}  // namespace zorna
