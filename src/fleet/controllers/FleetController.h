#pragma once

#include <map>

#include "api/requests/AnswersInOrder.h"
#include "api/requests/Controller.h"
#include "fleet/controllers/Departures.h"

namespace zorna {

enum class DefenseTypes;
enum class FleetPresetType;
enum class MissionTypes : std::uint8_t;
enum class ShipTypes;
enum class SpaceObjectType : std::uint8_t;

class FleetEndpoints;
class FleetPresetsModel;
class GalaxyController;
class INavigation;
class ISendFleetViewModel;
class PlanetController;
class PlayerModel;
class ResourcesModel;
class SendFleetViewModel;
class StaticSettingsModel;
class TechnologyModel;
enum class PanelEnum : std::int32_t;
struct CheckTargetResponse;
struct DefaultEspionageMissionReport;
struct FleetTemplate;
struct FleetTemplateResponse;
struct RecallFleetResponse;
struct RecycleDebrisResponse;
struct SendFleetPostADT;
struct SendFleetReport;
namespace SendFleet {
struct TacticalRetreat;
}

/// Every command for fleets.
class FleetController final : public Controller {
public:
    FleetController(ICancellationTokenFactory& tokens, FleetEndpoints& api, SendFleetViewModel& sendFleet,
        PlanetController& planets, GalaxyController& galaxy, const TechnologyModel& technologies,
        const PlayerModel& player, ResourcesModel& resources, FleetPresetsModel& presets,
        const StaticSettingsModel& settings, const FleetModel& fleets);

    /// What the fleet is when this is called counts, whatever becomes of it since.
    Observable<SendFleetReport> SendFleet(const ISendFleetViewModel& fleet);
    /// What the fleet could do at its target, however often the server has to be asked for an answer while somebody
    /// follows. The fleet itself learns it first.
    Observable<CheckTargetResponse> CheckTarget(ISendFleetViewModel& fleet);
    Observable<RecallFleetResponse> Recall(std::int64_t fleetId);
    Observable<SuccessOrError<>> UpdateFleetOperations();

    Observable<SuccessOrError<zorna::SendFleet::TacticalRetreat>> GetTacticalRetreat();
    Observable<SuccessOrError<>> SetTacticalRetreat(std::int32_t state);

    // Fleets that set off with one tap; in OneTapSends.cpp
    /// Without a primary target the server chooses.
    Observable<SendFleetReport> IpmNukePlanet(
        const Coordinate& target, SpaceObjectType type, DefenseTypes primaryTarget, std::int64_t missileAmount);
    Observable<SuccessOrError<>> SpySystem(const Coordinate& system);
    /// With as many probes as the player has set.
    Observable<DefaultEspionageMissionReport> SendDefaultEspionageMission(
        const Coordinate& target, SpaceObjectType type);
    /// As many ships as the field needs, or as there are.
    Observable<RecycleDebrisResponse> RecycleDebris(
        const Coordinate& debris, std::int64_t numberOfShipsRequired, ShipTypes shipType);
    Observable<SendFleetReport> DiscoverSystem(const Coordinate& system);
    Observable<SendFleetReport> SendLifeformsDiscoveryMission(const Coordinate& target);
    /// Sends nothing: leads to the screen where the player puts the fleet together. Of the plan before nothing is left.
    void Plan(MissionTypes mission, const Coordinate& target, SpaceObjectType type, INavigation& navigation,
        PanelEnum backTargetPanel = {});

    // Presets; the model has them first.
    Observable<SuccessOrError<std::vector<FleetTemplate>>> GetFleetTemplates(FleetPresetType type);
    /// A new one has no id yet. The result is the preset as it is kept.
    Observable<FleetTemplateResponse> PostFleetTemplate(const FleetTemplate& fleetTemplate);
    Observable<SuccessOrError<>> DeleteFleetTemplate(const FleetTemplate& fleetTemplate);

private:
    /// The command of a one-tap send.
    template <class R>
    RequestBuilder<R> Post(const SendFleetPostADT& order);
    /// What shows that a fleet has set off.
    Observable<std::tuple<SuccessOrError<>, SuccessOrError<>>> LookForFleets();

    ICancellationTokenFactory& m_tokens;
    FleetEndpoints& m_api;
    SendFleetViewModel& m_sendFleet;
    PlanetController& m_planets;
    GalaxyController& m_galaxy;
    const TechnologyModel& m_technologies;
    const PlayerModel& m_player;
    ResourcesModel& m_resources;
    FleetPresetsModel& m_presets;
    std::map<FleetPresetType, AnswersInOrder> m_presetAnswers;
    const StaticSettingsModel& m_settings;
    const FleetModel& m_fleets;
    Departures m_departures;
};

}  // namespace zorna
