#include "galaxy/controllers/GalaxyController.h"

#include <algorithm>

#include "account/controllers/SettingsController.h"
#include "account/records/GameSettings.h"
#include "api/endpoints/GalaxyEndpoints.h"
#include "core/enums/BuildingTypes.h"
#include "core/enums/Galaxy.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/Units.h"
#include "core/streams/Combine.h"
#include "core/streams/Just.h"
#include "fleet/models/SendFleetViewModel.h"
#include "galaxy/controllers/GalaxyResponses.h"
#include "galaxy/models/GalaxyModel.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"
#include "player/controllers/PlayerController.h"
#include "player/models/PlayerModel.h"

namespace zorna {
namespace {

GalaxyView AmendCoordinates(GalaxyView view, std::int64_t galaxy, std::int64_t system) {
    view.Galaxy = galaxy;
    view.System = system;
    for (SystemObject& position : view.Positions) {
        position.Coordinate = {galaxy, system, position.Position};
        for (SpaceObject& spaceObject : position.SpaceObjects) {
            spaceObject.Coordinates = position.Coordinate;
        }
    }
    return view;
}

/// Older servers can search whole systems for life, too, but do not say so.
void AddUntoldActions(GalaxyView& view) {
    if (view.Version < SemanticVersion{2, 0, 0}) {
        view.PossibleActions.push_back(SystemActionType::DiscoverSystem);
    }
}

/// Whether one of the player's planets is to move to this place.
bool IsReserved(const GalaxyView& view, const Coordinate& place) {
    return std::ranges::any_of(view.Positions,
        [&](const SystemObject& position) { return position.Position == place.Position && position.Relocation; });
}

}  // namespace

GalaxyController::GalaxyController(ICancellationTokenFactory& tokens, GalaxyEndpoints& api, GalaxyModel& model,
    PlanetController& planets, PlanetModel& planet, SettingsController& settings, const TechnologyModel& technologies,
    PlayerController& players, SendFleetViewModel& sendFleet)
    : Controller(tokens)
    , m_api(api)
    , m_model(model)
    , m_planets(planets)
    , m_planet(planet)
    , m_settings(settings)
    , m_technologies(technologies)
    , m_players(players)
    , m_sendFleet(sendFleet)
    , m_orders(
          tokens, [this] { m_players.UpdatePlayer(); }, [&technologies] { return technologies.CurrentPlanetId(); }) {}

bool GalaxyController::IsFree(const Coordinate& system) const {
    const auto& player = m_players.Model().Player().Value();
    const Player::SpaceObject* home = player ? player->CurrentPlanet() : nullptr;
    return player && (player->SwitchSystemCoordinatesDeuteriumCosts == 0 ||
                         (home != nullptr && home->Coordinates.Galaxy == system.Galaxy &&
                             home->Coordinates.System == system.System));
}

Observable<SuccessOrError<GalaxyView>> GalaxyController::UpdateGalaxyView(const Coordinate& place) {
    using Result = SuccessOrError<GalaxyView>;
    if (!place.IsValidSystem()) {
        return AtEndOfFrame<Result>(General::Error("E_INVALID_SYSTEM_COORDINATES"));
    }
    RequestOptions<GalaxyView> complete;
    complete.Map = [place](GalaxyView view) {
        AddUntoldActions(view);
        return AmendCoordinates(std::move(view), place.Galaxy, place.System);
    };
    return Request<Result>([this, place](std::stop_token ct) {
        return m_api.PostGalaxyViewAsync(place.Galaxy, place.System, IsFree(place), ct);
    })
        .WithResponse(200, std::move(complete))
        // Not stored: after a pause, a look that nobody waits for any more would be repeated, and could have its price.
        .OnDone(m_answers.Newest([this](const Result& view) { m_model.GalaxyResponse = view; }))
        .Execute();
}

/// Looks at a system only where that costs nothing. Elsewhere it comes empty.
Observable<SuccessOrError<GalaxyView>> GalaxyController::LookWhereFree(const Coordinate& system) {
    return IsFree(system) ? UpdateGalaxyView(system) : Just(SuccessOrError<GalaxyView>(GalaxyView()));
}

RequestContinuation GalaxyController::RefreshAfterMove(const Coordinate& target, bool isRefused) {
    return Then([this, target, isRefused] {
        return std::tuple(m_settings.UpdateGameSettings(), isRefused ? LookWhereFree(target) : UpdateGalaxyView(target),
            m_planets.UpdateCurrentPlanet(), m_players.UpdatePlayer());
    });
}

/// Reads what a move costs now: the settings say whether a free move is left, the system what the others cost.
Observable<SuccessOrError<GalaxyView>> GalaxyController::LookBeforeMove(const Coordinate& target) {
    return WhenAll(m_settings.ReadGameSettings(), LookWhereFree(target)).Map([](const auto& read) {
        const auto& [settings, view] = read;
        return settings.IsSuccess() ? view : SuccessOrError<GalaxyView>(settings.Error());
    });
}

Fate GalaxyController::FateOfMove(std::int64_t planetId, const Coordinate& target, bool isToMove) const {
    const auto& planet = m_planet.CurrentSpaceObject().Value();
    const bool isMoving = planet && planet->Relocation && planet->Relocation->TargetCoordinates == target;
    return planet && planet->Id == planetId ? DoneIf(isMoving == isToMove) : Fate::Unknown;
}

Observable<RelocatePlanetResponse> GalaxyController::RelocateCurrentPlanet(
    const Coordinate& toLocation, std::function<bool(const GalaxyView&)> isAsShown) {
    const auto move = [this, toLocation, id = m_planet.CurrentSpaceObjectId()](
                          const Subject<RelocatePlanetResponse>& result) {
        Request<RelocatePlanetResponse>(
            [this, toLocation](std::stop_token ct) { return m_api.PostRelocatePlanetAsync(toLocation, ct); })
            .WithResponse<Success>(201, RefreshAfterMove(toLocation))
            // Another device may have been faster, here and when a move is cancelled.
            .WithResponse<RelocationError>(409, RefreshAfterMove(toLocation, true))
            .RecognisedBy([this] { return m_planets.UpdateCurrentPlanet(); },
                [this, toLocation, id] { return FateOfMove(id, toLocation, true); })
            .Execute(result);
    };
    return m_orders.GiveHere<RelocatePlanetResponse>(
        "move", [this, toLocation] { return LookBeforeMove(toLocation); }, std::move(isAsShown), move);
}

Observable<CancelRelocationResponse> GalaxyController::CancelPlanetRelocation(
    std::int64_t spaceObjectId, const Coordinate& target) {
    auto request = Request<CancelRelocationResponse>(
        [this, spaceObjectId](std::stop_token ct) { return m_api.DeleteCancelRelocatePlanetAsync(spaceObjectId, ct); })
                       .WithResponse<Success>(204, RefreshAfterMove(target))
                       .WithResponse<RelocationNotFoundError>(404, RefreshAfterMove(target))
                       .StoreAt([this, spaceObjectId](const CancelRelocationResponse& answer) {
                           if (answer.IsSuccess() || answer.Get<RelocationNotFoundError>() != nullptr) {
                               m_planet.ForgetMove(spaceObjectId);
                           }
                       });
    // Only the planet that the player sees can be looked at for nothing, wherever it is to move.
    return (spaceObjectId == m_planet.CurrentSpaceObjectId()
                ? request.RecognisedBy([this] { return m_planets.UpdateCurrentPlanet(); },
                      [this, spaceObjectId, target] { return FateOfMove(spaceObjectId, target, false); })
                : request.RecognisedBy([this, target] { return UpdateGalaxyView(target); },
                      [target](const GalaxyView& view) { return !IsReserved(view, target); }))
        .Execute();
}

template <class Send>
Observable<CheckPhalanxResponse> GalaxyController::Scan(Send send) {
    return Request<CheckPhalanxResponse>(std::move(send))
        .OnDone([this](const CheckPhalanxResponse& seen) {
            // The player sees the result at once. What is left to pay further scans with is read afterwards.
            if (seen.IsSuccess()) {
                m_planets.UpdateCurrentPlanet();
            }
        })
        .Execute();
}

Observable<CheckPhalanxResponse> GalaxyController::FetchPlanetPhalanx(const Coordinate& planet) {
    return Scan([this, planet](std::stop_token ct) {
        return m_api.PostPlanetPhalanxAsync(planet.Galaxy, planet.System, planet.Position, SpaceObjectType::Planet, ct);
    });
}

Observable<CheckPhalanxResponse> GalaxyController::FetchSystemPhalanx(const Coordinate& system) {
    return Scan(
        [this, system](std::stop_token ct) { return m_api.PostSystemPhalanxAsync(system.Galaxy, system.System, ct); });
}

Observable<MissileAttackResponse> GalaxyController::CheckMissileAttack(const Coordinate& target) {
    const auto isInterplanetary = [](const PlanetTechnologyPtr& missile) {
        return missile->TechnologyId() == static_cast<std::int64_t>(MissileTypes::InterplanetaryMissile) &&
               missile->Amount > 0;
    };
    if (std::ranges::none_of(m_technologies.MissilesOnPlanet(), isInterplanetary)) {
        return AtEndOfFrame<MissileAttackResponse>(General::Error("GalaxyOverview.Error.MissilesMissing"));
    }
    return Request<MissileAttackResponse>([this, target](std::stop_token ct) {
        return m_api.GetMissileAttackCheckAsync(target, SpaceObjectType::Planet, ct);
    })
        .WithResponse<Galaxy::MissileAttack>(kAnySuccess)
        .Execute();
}

bool GalaxyController::HasMovableShips() const {
    return std::ranges::any_of(
        m_technologies.ShipsMovableOnPlanet(), [](const PlanetTechnologyPtr& ship) { return ship->Amount > 0; });
}

void GalaxyController::SetFleetOrdersData(const Coordinate& target, MissionTypes mission, SpaceObjectType type) {
    m_sendFleet.ChooseMission(mission);
    m_sendFleet.ToLocation = target;
    m_sendFleet.ToLocationType = type;
    m_sendFleet.ToPlanetId = 0;
}

bool GalaxyController::IsOccupiedByCurrentPlayer(const SystemObject& position) const {
    return position.Occupier && position.Occupier->OccupierId == m_players.Model().PlayerId().Value();
}

bool GalaxyController::CanUseSensorPhalanx() const {
    return m_technologies.CurrentTechLevelForPlanet(static_cast<std::int64_t>(BuildingTypes::SensorPhalanx)) > 0;
}

}  // namespace zorna
