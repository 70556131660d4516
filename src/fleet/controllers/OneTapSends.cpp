#include <algorithm>

#include "api/endpoints/FleetEndpoints.h"
#include "api/staticdata/records/Technology.h"
#include "core/collections/Sequences.h"
#include "core/enums/IGameFacts.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/Technologies.h"
#include "core/enums/Units.h"
#include "core/enums/panels/FleetPanels.h"
#include "fleet/controllers/FleetController.h"
#include "fleet/controllers/FleetResponses.h"
#include "fleet/models/SendFleetViewModel.h"
#include "galaxy/controllers/GalaxyController.h"
#include "galaxy/records/GalaxyView.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnologyExtensions.h"
#include "player/models/PlayerModel.h"
#include "shell/dialogs/INavigation.h"

namespace zorna {
namespace {

SendFleetPostADT Order(SendFleetMode mode, const Coordinate& target, MissionTypes mission) {
    return {.Mode = mode,
        .Target = {.Coordinates = target},
        .MissionId = static_cast<std::int64_t>(mission),
        .Options = FleetSendOptions()};
}

SendFleetPostADT Order(
    const Coordinate& target, SpaceObjectType type, MissionTypes mission, ShipTypes ship, std::int64_t amount) {
    SendFleetPostADT order = Order(SendFleetMode::Normal, target, mission);
    order.Target.SpaceObjectType = type;
    order.Ships = {{static_cast<std::int64_t>(ship), amount}};
    return order;
}

/// The units that leave the planet. An order names missiles apart from its ships.
std::vector<Ship> ShipsOf(const SendFleetPostADT& order) {
    const auto missile = static_cast<std::int64_t>(MissileTypes::InterplanetaryMissile);
    return order.MissileAmount ? std::vector{Ship{missile, order.MissileAmount}}
                               : order.Ships.value_or(std::vector<Ship>());
}

}  // namespace

template <class R>
RequestBuilder<R> FleetController::Post(const SendFleetPostADT& order) {
    return Request<R>(
        [this, body = RequestBody(order)](std::stop_token ct) { return m_api.PostSendFleetAsync(body, ct); })
        .RecognisedBy([this] { return LookForFleets(); }, m_departures.Expect(order.Target.Coordinates, ShipsOf(order)))
        .StoreAt([this, target = order.Target.Coordinates](const R& result) {
            if (result.IsSuccess()) {
                m_departures.Count(target);
            }
        });
}

Observable<SendFleetReport> FleetController::IpmNukePlanet(
    const Coordinate& target, SpaceObjectType type, DefenseTypes primaryTarget, std::int64_t missileAmount) {
    SendFleetPostADT order{
        .Mode = SendFleetMode::MissileAttack, .Target = {target, type}, .MissileAmount = missileAmount};
    const auto defense = FirstOrDefault(m_technologies.StaticTechnologies().Value(),
        [primaryTarget](const auto& technology) { return technology->DefenseType() == primaryTarget; });
    if (defense && primaryTarget != DefenseTypes::Unknown) {
        order.PrimaryMissileTargetId = defense->Id;
    }
    return Post<SendFleetReport>(order)
        .WithResponse<SendFleetResult>(201, Then([this] { return m_planets.RefreshPlanetAndTechnologyData(); }))
        .WithResponse<SendFleet::GamePlayError>(409)
        .Execute();
}

Observable<SuccessOrError<>> FleetController::SpySystem(const Coordinate& system) {
    const SendFleetPostADT order{.Mode = SendFleetMode::SpySystem, .Target = {.Coordinates = system}};
    return Post<SuccessOrError<>>(order)
        .WithResponse<Success>(201, Then([this] { return m_planets.RefreshPlanetAndTechnologyData(BuildTypes::Ship); }))
        .Execute();
}

Observable<DefaultEspionageMissionReport> FleetController::SendDefaultEspionageMission(
    const Coordinate& target, SpaceObjectType type) {
    using Report = DefaultEspionageMissionReport;
    const auto isProbe = [](const PlanetTechnologyPtr& ship) { return ShipType(*ship) == ShipTypes::EspionageProbe; };
    const auto& player = m_player.Player().Value();
    if (!player || !std::ranges::any_of(m_technologies.ShipsOnPlanet(), isProbe)) {
        return AtEndOfFrame<Report>(General::Error("General.Error.EspionageProbeMissing"));
    }
    const SendFleetPostADT order = Order(
        target, type, MissionTypes::Espionage, ShipTypes::EspionageProbe, player->Settings.DefaultEspionageProbeAmount);
    return Post<Report>(order)
        .WithResponse<Success>(201, Then([this] { return m_planets.RefreshPlanetAndTechnologyData(); }))
        .WithResponse<SendFleet::GamePlayError>(409)
        .Execute();
}

Observable<RecycleDebrisResponse> FleetController::RecycleDebris(
    const Coordinate& debris, std::int64_t numberOfShipsRequired, ShipTypes shipType) {
    const PlanetTechnologyPtr ships = FirstOrDefault(m_technologies.ShipsOnPlanet(),
        [shipType](const PlanetTechnologyPtr& ship) { return ShipType(*ship) == shipType; });
    if (!ships) {
        m_sendFleet.Reset();
    }
    const std::int64_t amount = ships ? std::min(ships->Amount, numberOfShipsRequired) : 0;
    if (amount <= 0) {
        return AtEndOfFrame<RecycleDebrisResponse>(
            General::Error("Generic.NoTechOnCurrentPlanet", {GetStaticTechnologyName(shipType)}));
    }
    const SendFleetPostADT order = Order(debris, SpaceObjectType::Debris, MissionTypes::Recycle, shipType, amount);
    using Report = DefaultEspionageMissionReport;
    return Post<Report>(order)
        .WithResponse<Success>(
            kAnySuccess, Then([this] { return m_planets.RefreshPlanetAndTechnologyData(BuildTypes::Ship); }))
        .WithResponse<SendFleet::GamePlayError>(409)
        .WithConversionError("E_POST_FLEET_CONVERSION_ERROR")
        .Execute()
        .Map([amount](const Report& report) {
            return report.Resolve([amount](const Success&) { return RecycleDebrisResponse(amount); },
                [](const auto& error) { return RecycleDebrisResponse(error); });
        });
}

Observable<SendFleetReport> FleetController::DiscoverSystem(const Coordinate& system) {
    const SendFleetPostADT order = Order(SendFleetMode::DiscoverSystem, system, MissionTypes::LifeformDiscovery);
    return Post<SendFleetReport>(order)
        .WithResponse<SendFleetResult>(201,
            // Each search has its price, and there are only so many at a time.
            Then([this] { return m_planets.RefreshPlanetAndTechnologyData(BuildTypes::Ship); }))
        .WithResponse<SendFleet::GamePlayError>(409)
        .Execute();
}

Observable<SendFleetReport> FleetController::SendLifeformsDiscoveryMission(const Coordinate& target) {
    const SendFleetPostADT order = Order(SendFleetMode::Discover, target, MissionTypes::LifeformDiscovery);
    return Post<SendFleetReport>(order)
        .WithResponse<SendFleetResult>(201, Then([this, target] {
            return std::tuple(m_planets.RefreshPlanetAndTechnologyData(), m_galaxy.UpdateGalaxyView(target));
        }))
        .WithResponse<SendFleet::GamePlayError>(409)
        .Execute();
}

void FleetController::Plan(MissionTypes mission, const Coordinate& target, SpaceObjectType type,
    INavigation& navigation, PanelEnum backTargetPanel) {
    m_sendFleet.Reset();
    m_galaxy.SetFleetOrdersData(target, mission, type);
    navigation.GoTo(Game_HomePlanet_SendFleet_ShipSelection, backTargetPanel);
}

}  // namespace zorna
