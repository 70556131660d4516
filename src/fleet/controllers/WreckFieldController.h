#pragma once

#include "api/requests/Controller.h"

namespace zorna {

class FleetEndpoints;
class PlanetController;
class PlanetModel;
class PlayerController;
struct SpaceObject;
struct WreckFieldResponse;

/// What the player does with the wreck field of the current planet or moon. Planet and player are fresh before the
/// result comes.
class WreckFieldController final : public Controller {
public:
    WreckFieldController(ICancellationTokenFactory& tokens, FleetEndpoints& api, PlayerController& players,
        PlanetController& planets, const PlanetModel& planet)
        : Controller(tokens)
        , m_api(api)
        , m_players(players)
        , m_planets(planets)
        , m_planet(planet) {}

    Observable<WreckFieldResponse> Repair();
    /// Gives the wrecks up, for good.
    Observable<WreckFieldResponse> Delete();
    /// Puts the repaired ships back into service.
    Observable<WreckFieldResponse> Claim();

private:
    /// `isDone` tells by the planet whether the command was carried out.
    RequestBuilder<WreckFieldResponse> Send(
        std::function<ApiTask(std::stop_token)> call, std::function<bool(const SpaceObject&)> isDone);
    RequestContinuation Refresh();

    FleetEndpoints& m_api;
    PlayerController& m_players;
    PlanetController& m_planets;
    const PlanetModel& m_planet;
};

}  // namespace zorna
