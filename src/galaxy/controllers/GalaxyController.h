#pragma once

#include "api/requests/Controller.h"
#include "api/requests/OrdersAsShown.h"
#include "core/values/Coordinate.h"

namespace zorna {

enum class MissionTypes : std::uint8_t;
enum class SpaceObjectType : std::uint8_t;

class GalaxyEndpoints;
class GalaxyModel;
class PlanetController;
class PlanetModel;
class PlayerController;
class SendFleetViewModel;
class SettingsController;
class TechnologyModel;
struct CancelRelocationResponse;
struct CheckPhalanxResponse;
struct GalaxyView;
struct MissileAttackResponse;
struct RelocatePlanetResponse;
struct SystemObject;

/// What the player can learn and do in the galaxy, apart from sending fleets.
class GalaxyController final : public Controller {
public:
    GalaxyController(ICancellationTokenFactory& tokens, GalaxyEndpoints& api, GalaxyModel& model,
        PlanetController& planets, PlanetModel& planet, SettingsController& settings,
        const TechnologyModel& technologies, PlayerController& players, SendFleetViewModel& sendFleet);

    /// Whether the server lets the player look there for nothing.
    bool IsFree(const Coordinate& system) const;
    /// The solar system of a place. The model has it first.
    Observable<SuccessOrError<GalaxyView>> UpdateGalaxyView(const Coordinate& place);

    /// Moves the current planet, or takes that back. When a result comes, settings, planet, target and player are
    /// fresh; after a refused move the target only where a look costs nothing. `isAsShown` says whether the move still
    /// costs what the player has seen, by the settings and the system as they are now. The system is empty where
    /// another look at it has its price.
    Observable<RelocatePlanetResponse> RelocateCurrentPlanet(
        const Coordinate& toLocation, std::function<bool(const GalaxyView&)> isAsShown);
    Observable<CancelRelocationResponse> CancelPlanetRelocation(std::int64_t spaceObjectId, const Coordinate& target);

    // Every scan has its price, also one that was made before
    Observable<CheckPhalanxResponse> FetchPlanetPhalanx(const Coordinate& planet);
    Observable<CheckPhalanxResponse> FetchSystemPhalanx(const Coordinate& system);
    /// Whether and how long missiles would fly.
    Observable<MissileAttackResponse> CheckMissileAttack(const Coordinate& target);

    // What is done before a fleet is put together
    bool HasMovableShips() const;
    /// Gives target and mission to the fleet that is put together next. The ships that are chosen already stay.
    void SetFleetOrdersData(const Coordinate& target, MissionTypes mission, SpaceObjectType type);

    bool IsOccupiedByCurrentPlayer(const SystemObject& position) const;
    bool CanUseSensorPhalanx() const;

private:
    Observable<SuccessOrError<GalaxyView>> LookBeforeMove(const Coordinate& target);
    Observable<SuccessOrError<GalaxyView>> LookWhereFree(const Coordinate& system);
    RequestContinuation RefreshAfterMove(const Coordinate& target, bool isRefused = false);
    /// Whether a planet is to move to this place, or no longer is, as ordered; known of the one that the player sees.
    Fate FateOfMove(std::int64_t planetId, const Coordinate& target, bool isToMove) const;
    template <class Send>
    Observable<CheckPhalanxResponse> Scan(Send send);

    GalaxyEndpoints& m_api;
    GalaxyModel& m_model;
    PlanetController& m_planets;
    PlanetModel& m_planet;
    SettingsController& m_settings;
    const TechnologyModel& m_technologies;
    PlayerController& m_players;
    SendFleetViewModel& m_sendFleet;
    AnswersInOrder m_answers;
    OrdersAsShown m_orders;
};

}  // namespace zorna
