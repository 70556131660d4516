#pragma once

#include <map>

#include "api/requests/AnswersInOrder.h"
#include "api/requests/Controller.h"
#include "core/streams/ReactiveProperty.h"

namespace zorna {

enum class BuildPage : std::uint8_t;
enum class BuildTypes : std::uint8_t;

class BuildListEndpoints;
class FleetEndpoints;
class FleetModel;
class INetworkProvider;
class PlanetEndpoints;
class PlanetModel;
class PlayerController;
class PlayerEndpoints;
class RequestCollection;
class ResourcesModel;
class TechnologyModel;
class UserModel;
struct BuildList;
struct BuildListCostResponse;
struct BuildListEntry;
struct BuildListSuccessResponse;
struct CombatDetailsResponse;
struct DeletePlanetResponse;
struct PlanetTechnology;
struct SpaceObject;
struct TechLevelItems;
struct TechnologyBonus;
namespace Static {
struct Technology;
}

/// Keeps the current planet or moon fresh, and leads to others. Every feature that has changed something there calls it
/// afterwards. Equal fetches under way are shared; a slow answer never overwrites what is newer. Queues, fleets and
/// technologies stand in `PlanetBuildLists.cpp`, `PlanetFleets.cpp` and `PlanetTechnologies.cpp`.
class PlanetController final : public Controller {
public:
    PlanetController(ICancellationTokenFactory& tokens, INetworkProvider& network, const UserModel& users,
        PlanetEndpoints& api, BuildListEndpoints& buildListApi, FleetEndpoints& fleetApi, PlayerEndpoints& playerApi,
        PlayerController& players, TechnologyModel& technologies, PlanetModel& planet, ResourcesModel& resources,
        FleetModel& fleets, RequestCollection& requests);

    /// Switches to another planet or moon. The result comes when all that belongs to it is there. One switch at a time:
    /// others are refused.
    Observable<SuccessOrError<>> ChangeToPlanet(std::int64_t id);

    // Several things at once. Without a connection nothing is sent
    Observable<SuccessOrError<>> RefreshPlanetAndTechnologyData(BuildTypes types = {});
    Observable<Unit> RefreshPlanetData();

    // One thing at a time. The result says whether that worked; what went wrong is in the models, where screens read it
    Observable<SuccessOrError<>> UpdateCurrentPlanet();
    /// Reads the planet for an order that has to know it first. The request ends with the order, and no pause of the
    /// app takes it back. `onNotice` is called when a notice has told the player why the server gives no planet.
    Observable<SuccessOrError<>> UpdateCurrentPlanetFor(std::stop_token order, std::function<void()> onNotice);
    /// Reads the technologies of these types, and the planet with them; `Unknown` stands for all types.
    Observable<SuccessOrError<>> UpdateTechnologies(BuildTypes types = {}, std::string subType = {});
    Observable<SuccessOrError<>> UpdateTechnologies(BuildPage page, std::string subType = {});
    /// Reads the queues. What has been finished since the last time is read again, too, before the queues show that it
    /// is gone.
    Observable<SuccessOrError<>> UpdateBuildList();
    Observable<SuccessOrError<>> UpdateFleetOperations();

    // Details of one technology
    Observable<SuccessOrError<>> GetCurrentSpaceObjectTechnology(std::int64_t technologyId);
    Observable<SuccessOrError<>> GetSpaceObjectTechnology(std::int64_t spaceObjectId, std::int64_t technologyId);
    /// The table comes into `TechnologyModel::TechLevels`, beginning three levels below the current one.
    Observable<SuccessOrError<TechLevelItems>> UpdateTechnologyLevels(const Static::Technology& technology);
    Observable<SuccessOrError<TechnologyBonus>> UpdateTechnologyBonuses(std::int64_t technologyId);
    /// Asks for the price at which the player can buy what an upgrade still needs.
    Observable<BuildListCostResponse> GetTechnologyUpgradeCosts(std::int64_t technologyId);
    /// Reads what all ships and defences on the planet are worth in a fight.
    Observable<CombatDetailsResponse> UpdateCombatTechnologies();

    /// Gives the current planet or moon another name.
    Observable<SuccessOrError<>> RenamePlanet(const std::string& name);
    /// Gives a planet or a moon up, for good.
    Observable<DeletePlanetResponse> DeletePlanet(std::int64_t id);

    /// Takes over what a command has brought back about the planet that it was sent to. It is newer than what is being
    /// fetched.
    void Keep(const BuildListSuccessResponse& answer, std::int64_t spaceObjectId);
    /// Takes over technologies of a planet, without the planet itself.
    void Keep(std::vector<PlanetTechnology> technologies, std::int64_t spaceObjectId);

private:
    void Keep(const SpaceObject& planet);
    void EndSwitch();
    void ScheduledPlanetUpdate(const SpaceObject& planet);
    void ForgetQueues();
    void FetchTechnologies(std::int64_t spaceObjectId, BuildTypes types, const std::string& subType,
        RequestContinuation next, const Subject<SuccessOrError<>>& subject);
    /// Counts a request among the active ones until it has ended.
    void Count(const Subject<SuccessOrError<>>& request, ReactiveProperty<std::int32_t>& active);
    Observable<SuccessOrError<>> ReadCurrentPlanet(
        std::function<ApiTask(std::stop_token)> ask, const Subject<SuccessOrError<>>& subject);
    /// A moon has no research and uses the dock of its planet, which is read once for each stay there.
    Observable<SuccessOrError<>> ReadPlanetOfMoon();
    /// Takes over technologies by the number of the request that has brought them, so that no older answer replaces a
    /// newer one.
    void Keep(std::vector<PlanetTechnology> technologies, std::int64_t spaceObjectId, std::int64_t number);
    void TryUpdateFinishedTechnology(
        BuildList lists, std::function<void(const BuildList&)> keep, const Subject<SuccessOrError<>>& subject);
    RequestContinuation UpdateFinished(const std::vector<BuildListEntry>& finished);

    ICancellationTokenFactory& m_tokens;
    INetworkProvider& m_network;
    const UserModel& m_users;
    PlanetEndpoints& m_api;
    BuildListEndpoints& m_buildListApi;
    FleetEndpoints& m_fleetApi;
    PlayerEndpoints& m_playerApi;
    PlayerController& m_players;
    TechnologyModel& m_technologies;
    PlanetModel& m_planet;
    ResourcesModel& m_resources;
    FleetModel& m_fleets;
    RequestCollection& m_requests;
    AnswersInOrder m_planetAnswers;
    AnswersInOrder m_buildListAnswers;
    AnswersInOrder m_fleetAnswers;
    AnswersInOrder m_technologyRequests;
    /// Each technology of each planet has its own order: answers bring different ones.
    std::map<std::pair<std::int64_t, std::int64_t>, AnswersInOrder> m_technologyAnswers;
    Subscription m_scheduledPlanetUpdate;
    /// The planet whose technologies have been read while the player is at its moon; 0 when they have to be read again.
    std::int64_t m_planetOfMoon = 0;
};

}  // namespace zorna
