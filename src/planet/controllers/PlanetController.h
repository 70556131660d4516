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

    /// Gives its result when all that belongs to the new planet is there. One switch at a time: others are refused.
    Observable<SuccessOrError<>> ChangeToPlanet(std::int64_t id);

    // Several at once. Without a connection nothing is sent.
    Observable<SuccessOrError<>> RefreshPlanetAndTechnologyData(BuildTypes types = {});
    Observable<Unit> RefreshPlanetData();

    // One by one: whether it worked. What went wrong is in the models, where screens read it.
    Observable<SuccessOrError<>> UpdateCurrentPlanet();
    /// The same for an order that has to know it first. It ends with the order, and no pause of the app takes it back.
    Observable<SuccessOrError<>> UpdateCurrentPlanetFor(std::stop_token order);
    /// The planet's own record comes first. `Unknown` is every type.
    Observable<SuccessOrError<>> UpdateTechnologies(BuildTypes types = {}, std::string subType = {});
    Observable<SuccessOrError<>> UpdateTechnologies(BuildPage page, std::string subType = {});
    /// What has been finished since the last time is read again, too, before the queues show that it is gone.
    Observable<SuccessOrError<>> UpdateBuildList();
    Observable<SuccessOrError<>> UpdateFleetOperations();

    // Details of one technology
    Observable<SuccessOrError<>> GetCurrentSpaceObjectTechnology(std::int64_t technologyId);
    Observable<SuccessOrError<>> GetSpaceObjectTechnology(std::int64_t spaceObjectId, std::int64_t technologyId);
    /// The table comes into `TechnologyModel::TechLevels`, beginning three levels below the current one.
    Observable<SuccessOrError<TechLevelItems>> UpdateTechnologyLevels(const Static::Technology& technology);
    Observable<SuccessOrError<TechnologyBonus>> UpdateTechnologyBonuses(std::int64_t technologyId);
    /// The price of what an upgrade still needs.
    Observable<BuildListCostResponse> GetTechnologyUpgradeCosts(std::int64_t technologyId);
    /// Of all ships and defences on the planet.
    Observable<CombatDetailsResponse> UpdateCombatTechnologies();

    /// The one that the player looks at.
    Observable<SuccessOrError<>> RenamePlanet(const std::string& name);
    /// Gives a planet or a moon up, for good.
    Observable<DeletePlanetResponse> DeletePlanet(std::int64_t id);

    /// Takes over what a command has brought back about the planet that it was sent to. It is newer than what is being
    /// fetched.
    void Keep(const BuildListSuccessResponse& answer, std::int64_t spaceObjectId);
    /// Takes over technologies alone.
    void Keep(std::vector<PlanetTechnology> technologies, std::int64_t spaceObjectId);

private:
    void Keep(const SpaceObject& planet);
    void EndSwitch();
    void ScheduledPlanetUpdate(const SpaceObject& planet);
    void ForgetQueues();
    void FetchTechnologies(std::int64_t spaceObjectId, BuildTypes types, const std::string& subType,
        RequestContinuation next, const Subject<SuccessOrError<>>& subject);
    Observable<SuccessOrError<>> ReadCurrentPlanet(
        std::function<ApiTask(std::stop_token)> ask, const Subject<SuccessOrError<>>& subject);
    /// A moon has no research and uses the dock of its planet, which is read once for each stay there.
    Observable<SuccessOrError<>> ReadPlanetOfMoon();
    /// By the number of the request that has brought them.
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
    std::int32_t m_planetFetches = 0;
    AnswersInOrder m_buildListAnswers;
    AnswersInOrder m_fleetAnswers;
    AnswersInOrder m_technologyRequests;
    /// Each technology of each planet has its own order: answers bring different ones.
    std::map<std::pair<std::int64_t, std::int64_t>, AnswersInOrder> m_technologyAnswers;
    Subscription m_scheduledPlanetUpdate;
    /// Whose technologies have been read from its moon, since the player is there and nothing was finished.
    std::int64_t m_planetOfMoon = 0;
};

}  // namespace zorna
