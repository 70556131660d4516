#include "galaxy/screens/actions/GalaxyMissions.h"

#include <algorithm>

#include "account/models/GameModel.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "core/enums/Classes.h"
#include "core/enums/EnumTexts.h"
#include "core/enums/Galaxy.h"
#include "core/enums/IGameFacts.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/Resources.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/Units.h"
#include "core/enums/panels/FleetPanels.h"
#include "core/formatting/Dates.h"
#include "core/formatting/Numbers.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/streams/Just.h"
#include "core/time/DurationOf.h"
#include "core/time/ServerDateTime.h"
#include "fleet/controllers/FleetController.h"
#include "fleet/controllers/FleetResponses.h"
#include "fleet/models/ISendFleetViewModel.h"
#include "galaxy/controllers/GalaxyController.h"
#include "galaxy/controllers/GalaxyResponses.h"
#include "galaxy/controllers/SystemBrowser.h"
#include "galaxy/records/GalaxyView.h"
#include "galaxy/screens/dialogs/CostsModal.h"
#include "galaxy/screens/dialogs/MissileModal.h"
#include "galaxy/screens/dialogs/PhalanxModal.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/ResourcesModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnologyExtensions.h"
#include "player/models/PlayerModel.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {
namespace {

std::int64_t CostOf(const SystemAction& action, ResourceType resource) {
    const auto found = std::ranges::find(action.Costs, resource, &Cost::Resource);
    return found != action.Costs.end() ? found->Amount : 0;
}

/// The first reason that the server gives, in words.
std::optional<Localizable> FirstOf(const std::vector<Galaxy::NotPossibleReasons::Reason>& reasons) {
    return reasons.empty() ? std::nullopt : std::optional(reasons.front().GetLocalizable());
}

/// Why an action is not possible that the server does not offer, though it gives no reason.
std::optional<Localizable> ObstacleUnlessOffered(const GalaxyView& system, SystemActionType action) {
    return std::ranges::find(system.PossibleActions, action) != system.PossibleActions.end()
               ? std::nullopt
               : std::optional<Localizable>("Galaxy.Error.Unknown");
}

}  // namespace

GalaxyMissions::GalaxyMissions(GalaxyController& galaxy, SystemBrowser& browser, FleetController& fleets,
    PlanetController& planets, const TechnologyModel& technologies, const ResourcesModel& resources,
    const PlayerModel& player, const StaticSettingsModel& settings, const GameModel& game, IPanelControl& panels,
    ModalFactory& modals, ToolTipController& toasts)
    : ToldOperations(toasts)
    , m_galaxy(galaxy)
    , m_browser(browser)
    , m_fleets(fleets)
    , m_planets(planets)
    , m_technologies(technologies)
    , m_resources(resources)
    , m_player(player)
    , m_settings(settings)
    , m_game(game)
    , m_panels(panels)
    , m_modals(modals) {}

bool GalaxyMissions::HasShip(ShipTypes type) const {
    return std::ranges::any_of(m_technologies.ShipsOnPlanet(),
        [type](const PlanetTechnologyPtr& ship) { return ShipType(*ship) == type && ship->Amount > 0; });
}

bool GalaxyMissions::IsLifeformEnabled() const { return m_settings.IsLifeformEnabled().Value(); }

bool GalaxyMissions::IsAttackBlocked() const {
    const auto& version = m_game.GameVersion.Value();
    return version && version->IsAttackBlockActive;
}

bool GalaxyMissions::RefusesAttacks() const {
    if (IsAttackBlocked()) {
        m_toasts.ShowInfoForKey("GalaxyOverview.Error.AttackBlockActive");
    }
    return IsAttackBlocked();
}

Observable<Unit> GalaxyMissions::Plan(const Coordinate& target, SpaceObjectType type, MissionTypes mission) {
    if (IsAffectedByBashing(mission) && RefusesAttacks()) {
        return {};
    }
    if (mission != MissionTypes::Deployment && m_technologies.ShipsOnPlanet().empty()) {
        return Refuse({"GalaxyOverview.Error.ShipsMissing"});
    }
    m_fleets.Plan(mission, target, type, m_panels);
    return Just(Unit());
}

bool GalaxyMissions::CanSpy() const { return HasShip(ShipTypes::EspionageProbe); }

Observable<Unit> GalaxyMissions::Spy(const Coordinate& target, SpaceObjectType type) {
    if (!CanSpy()) {
        return Refuse({"GalaxyOverview.Error.EspionageProbeMissing"});
    }
    return Tell(m_fleets.SendDefaultEspionageMission(target, type), {"GalaxyOverview.Info.EspionageMissionSent"});
}

Observable<Unit> GalaxyMissions::FireMissiles(const Coordinate& target, SpaceObjectType type, const std::string& name) {
    if (RefusesAttacks()) {
        return {};
    }
    // If the player goes on before the answer, nobody follows this any more and no dialog opens.
    return m_galaxy.CheckMissileAttack(target)
        .Map([this, target, type, name](const MissileAttackResponse& check) {
            if (!check.IsSuccess()) {
                m_toasts.ShowError(check);
            } else if (auto* modal = m_modals.Create<MissileModal>()) {
                modal->SetTarget(target, type, name, DurationOf<std::chrono::seconds>(check.Success().FlightDuration))
                    .Show();
            }
            return check.IsSuccess();
        })
        .WhenTrue()
        .AsUnit();
}

Observable<Unit> GalaxyMissions::ScanPlanet(const Coordinate& planet) {
    if (auto* modal = m_modals.Create<PhalanxModal>()) {
        modal->SetTitle("Galaxy.Phalanx");
        modal->Scan([this, planet] { return m_galaxy.FetchPlanetPhalanx(planet); });
    }
    return Just(Unit());
}

Observable<Unit> GalaxyMissions::ScanSystem(const Coordinate& system) {
    if (auto* modal = m_modals.Create<PhalanxModal>()) {
        modal->SetTitle("LOCA_ALLIANCE_CLASS_BONUS_USE_PHALANX_SYSTEM_NAME");
        modal->Scan([this, system] { return m_galaxy.FetchSystemPhalanx(system); });
    }
    return Just(Unit());
}

Observable<Unit> GalaxyMissions::Harvest(const Coordinate& debris, ShipTypes ship, std::int64_t needed) {
    return Tell(m_fleets.RecycleDebris(debris, needed, ship), [this, ship](const RecycleDebrisResponse& sent) {
        m_toasts.ShowInfo({"GalaxyOverview.Info.SendShipsOnMission", {sent.Success(), GetStaticTechnologyName(ship)}});
    });
}

std::optional<Localizable> GalaxyMissions::ObstacleTo(const SystemAction& discovery, bool isFree) const {
    const auto* reason = discovery.NotPossibleReason();
    if (reason == nullptr) {
        return std::nullopt;
    }
    switch (reason->Reason) {
        case NotPossibleReasonType::MissionDiscoverNotUnlocked:
        case NotPossibleReasonType::FleetLimit:
        case NotPossibleReasonType::MissionDiscoverAlreadyUnderway:
        case NotPossibleReasonType::MissionDiscoverCapReached:
            return Localizable(GetLocaKey(reason->Reason));
        case NotPossibleReasonType::MissionDiscoverRecentlyScanned: {
            const Milliseconds left = GetDateTime(reason->Cooldown) - ServerDateTime::UtcNow();
            return left < Milliseconds::zero()
                       ? std::nullopt
                       : std::optional<Localizable>(
                             {"LOCA_LIFEFORM_DISCOVERY_SCANNED_RECENTLY", {FormatTimeSpan(left)}});
        }
        case NotPossibleReasonType::MissingResources: {
            if (m_resources.CanCoverCosts(discovery.Costs)) {
                // The resources have come since the player has looked at the system.
                return std::nullopt;
            }
            TextParameters costs;
            for (const ResourceType resource : {ResourceType::Metal, ResourceType::Crystal, ResourceType::Deuterium}) {
                costs.emplace_back(ToStringWithCulture(CostOf(discovery, resource)));
            }
            return Localizable("LOCA_LIFEFORM_SCAN_REQUIRED_RESOURCES", std::move(costs));
        }
        default:
            return isFree ? std::optional<Localizable>(GetLocaKey(reason->Reason)) : std::nullopt;
    }
}

Observable<Unit> GalaxyMissions::SendDiscovery(const Coordinate& target) {
    return Tell(m_fleets.SendLifeformsDiscoveryMission(target), {"Lifeforms.DiscoveryMissionStarted"});
}

Observable<Unit> GalaxyMissions::Discover(const SystemObject& position) {
    const SystemAction* action = position.DiscoverAction();
    if (action == nullptr) {
        return {};
    }
    if (const auto obstacle = ObstacleTo(*action, !position.Occupier)) {
        m_toasts.ShowInfo(*obstacle);
        return {};
    }
    const auto& player = m_player.Player().Value();
    const Coordinate target = position.Coordinate;
    if (!player || !player->Settings.ShowDiscoveryWarning) {
        return m_resources.CanCoverCosts(action->Costs)
                   ? SendDiscovery(target)
                   : Refuse({"BuildOption.NotPossible.MissingResources"});
    }
    if (auto* modal = m_modals.Create<CostsModal>(false)) {
        modal->SetCosts(action->Costs).SetContentLocaKey("Lifeforms.SendDiscoverConfirmation");
        modal->Ask([this, target] { return SendDiscovery(target); });
    }
    return Just(Unit());
}

Observable<Unit> GalaxyMissions::Colonise(const SystemObject& position) {
    if (!HasShip(ShipTypes::ColonyShip)) {
        return Refuse({"GalaxyOverview.Error.ColonyShipMissing"});
    }
    const auto& player = m_player.Player().Value();
    if (player && m_player.PlanetCount().Value() < player->PlanetSlots) {
        return Plan(position.Coordinate, SpaceObjectType::Planet, MissionTypes::Colonization);
    }
    if (auto* modal = m_modals.Create<GenericYesNoModal>()) {
        modal->SetContentLocaKey("Colonize.NoSlots");
        modal->Show([this](ButtonSimple&, IModal& question) {
            question.Close();
            m_panels.GoTo(Game_HomePlanet_SendFleet_ShipSelection);
        });
    }
    return Just(Unit());
}

Observable<Unit> GalaxyMissions::GoTo(std::int64_t spaceObjectId) {
    const auto open = m_panels.WhileHere([this] { m_panels.GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld); });
    return Tell(m_planets.ChangeToPlanet(spaceObjectId), [open](const auto&) { open(); });
}

void GalaxyMissions::Name(ShipTypes ship) { m_toasts.ShowInfo(Localizable::AsItStands(GetStaticTechnologyName(ship))); }

Observable<Unit> GalaxyMissions::Explain(NotPossibleReasonType reason) {
    m_toasts.ShowInfoForKey(GetLocaKey(reason));
    return {};
}

Observable<Unit> GalaxyMissions::Explore(const Coordinate& system) {
    return CanExplore() ? Plan(ExpeditionTarget(system), SpaceObjectType::Planet, MissionTypes::Expedition)
                        : Refuse({"GalaxyOverview.Error.ShipsMissing"});
}

bool GalaxyMissions::CanExplore() const { return m_galaxy.HasMovableShips(); }

std::optional<Localizable> GalaxyMissions::ObstacleToSpying(const GalaxyView& system) const {
    const auto& alliance = m_player.Alliance().Value();
    if (const auto reason = FirstOf(system.NotPossibleReasons.SpySystem)) {
        return reason;
    }
    return !alliance                                     ? std::optional<Localizable>("Alliance.NotAMember")
           : alliance->ClassId != AllianceClass::Warrior ? std::optional<Localizable>("Alliance.WrongClass")
           : !CanSpy() ? std::optional<Localizable>("GalaxyOverview.Error.EspionageProbeMissing")
                       : ObstacleUnlessOffered(system, SystemActionType::SpySystem);
}

std::optional<Localizable> GalaxyMissions::ObstacleToDiscovering(const GalaxyView& system) const {
    if (const auto reason = FirstOf(system.NotPossibleReasons.DiscoverSystem)) {
        return reason;
    }
    const bool isLocked = std::ranges::any_of(system.Positions, [](const SystemObject& position) {
        const SystemAction* action = position.DiscoverAction();
        return action != nullptr &&
               action->NotPossibleReasonType() == NotPossibleReasonType::MissionDiscoverNotUnlocked;
    });
    return isLocked ? std::optional<Localizable>("SendFleet.GamePlayError.MissionDiscoverNotUnlocked")
                    : ObstacleUnlessOffered(system, SystemActionType::DiscoverSystem);
}

Observable<Unit> GalaxyMissions::SpySystem(const GalaxyView& system) {
    if (const auto obstacle = ObstacleToSpying(system)) {
        return Refuse(*obstacle);
    }
    const auto sent = m_fleets.SpySystem({system.Galaxy, system.System});
    Tell(sent, {"GalaxyOverview.Info.SpySystemSent"});
    return sent.AsUnit();
}

Observable<Unit> GalaxyMissions::DiscoverSystem(const GalaxyView& system) {
    if (const auto obstacle = ObstacleToDiscovering(system)) {
        return Refuse(*obstacle);
    }
    const Coordinate place{system.Galaxy, system.System};
    return Tell(m_fleets.DiscoverSystem(place), [this, place](const SendFleetReport& report) {
        const std::int64_t sent = std::ssize(report.Success().Fleets);
        if (report.Success() == SendFleetResult()) {
            // The answer was lost, and the fleets under way do not tell how many of them it was about.
            m_toasts.ShowInfoForKey("Lifeforms.DiscoveryMissionStarted");
        } else if (sent > 0) {
            m_toasts.ShowInfo({"GalaxyOverview.DiscoverSystem.ShipsSent", {sent}});
        } else {
            m_toasts.ShowErrorForKey("GalaxyOverview.DiscoverSystem.NoShipsSent");
            return;
        }
        if (m_browser.Place().Value() == place) {
            m_browser.Refresh();
        }
    });
}

}  // namespace zorna
