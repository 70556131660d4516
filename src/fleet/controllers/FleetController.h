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

    /// Sends the fleet as it is now, whatever is changed about it afterwards.
    Observable<SendFleetReport> SendFleet(const ISendFleetViewModel& fleet);
    /// Asks what the fleet could do at its target, until there is an answer or nobody follows. The fleet has it first.
    Observable<CheckTargetResponse> CheckTarget(ISendFleetViewModel& fleet);
    Observable<RecallFleetResponse> Recall(std::int64_t fleetId);
    Observable<SuccessOrError<>> UpdateFleetOperations();

    Observable<SuccessOrError<zorna::SendFleet::TacticalRetreat>> GetTacticalRetreat();
    Observable<SuccessOrError<>> SetTacticalRetreat(std::int32_t state);

    // Fleets that set off with one tap; in OneTapSends.cpp
    /// Without a primary target the server chooses one.
    Observable<SendFleetReport> IpmNukePlanet(
        const Coordinate& target, SpaceObjectType type, DefenseTypes primaryTarget, std::int64_t missileAmount);
    Observable<SuccessOrError<>> SpySystem(const Coordinate& system);
    /// Sends as many probes as the player has set.
    Observable<DefaultEspionageMissionReport> SendDefaultEspionageMission(
        const Coordinate& target, SpaceObjectType type);
    /// Sends as many ships as the field needs, or as there are.
    Observable<RecycleDebrisResponse> RecycleDebris(
        const Coordinate& debris, std::int64_t numberOfShipsRequired, ShipTypes shipType);
    Observable<SendFleetReport> DiscoverSystem(const Coordinate& system);
    Observable<SendFleetReport> SendLifeformsDiscoveryMission(const Coordinate& target);
    /// Opens the screen where the player puts the fleet together, with nothing chosen but this.
    void Plan(MissionTypes mission, const Coordinate& target, SpaceObjectType type, INavigation& navigation,
        PanelEnum backTargetPanel = {});

    // Presets; `FleetPresetsModel` has them before the result comes.
    Observable<SuccessOrError<std::vector<FleetTemplate>>> GetFleetTemplates(FleetPresetType type);
    /// A new preset has no id yet. The result is the preset as the server keeps it.
    Observable<FleetTemplateResponse> PostFleetTemplate(const FleetTemplate& fleetTemplate);
    Observable<SuccessOrError<>> DeleteFleetTemplate(const FleetTemplate& fleetTemplate);

private:
    /// The command of a one-tap send.
    template <class R>
    RequestBuilder<R> Post(const SendFleetPostADT& order);
    /// Reads what shows whether a fleet has set off: the fleets and the ships.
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
