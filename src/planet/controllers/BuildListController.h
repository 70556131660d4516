#pragma once

#include <map>
#include <tuple>

#include "api/requests/Controller.h"
#include "api/requests/OrdersAsShown.h"
#include "core/enums/BuildLists.h"
#include "core/enums/Technologies.h"
#include "core/values/BuildType.h"
#include "planet/controllers/QueueTraces.h"

namespace zorna {

class BuildListEndpoints;
class BuildListUpdater;
class IEventTrackingProvider;
class IPreferences;
class PlanetController;
class PlanetModel;
class PlayerController;
class SignalBus;
class TechnologyModel;
struct BuildListEntry;
struct BuildListSuccessResponse;
struct BuildListsResponse;
namespace Static {
struct Technology;
}

/// The player's commands to the six queues of the current planet. When a result comes, the models hold all that the
/// command has changed.
class BuildListController final : public Controller {
public:
    BuildListController(ICancellationTokenFactory& tokens, BuildListEndpoints& api, PlayerController& players,
        PlanetController& planets, const TechnologyModel& technologies, const PlanetModel& planet, SignalBus& signalBus,
        IEventTrackingProvider& events, IPreferences& preferences);
    ~BuildListController();

    // `darkMatterAmount` is the price at which the player buys what is missing; 0 buys nothing.
    /// Ships, defences or missiles. An equal order is refused while this one is under way: both would share one answer,
    /// and the player would believe that he gets twice as many.
    Observable<BuildListsResponse> BuildProductionItem(const Static::Technology& technology, std::int64_t amount,
        std::int64_t darkMatterAmount, ShipyardType shipyard);
    Observable<BuildListsResponse> BuildConstructionOrResearch(
        const Static::Technology& technology, std::int64_t darkMatterAmount, BuildListAction buildListAction);
    Observable<BuildListsResponse> DemolishBuilding(const Static::Technology& technology) {
        return BuildConstructionOrResearch(technology, 0, BuildListAction::Demolish);
    }
    /// Interceptors and interplanetary missiles.
    Observable<BuildListsResponse> DestroyRockets(std::int64_t abmToDestroy, std::int64_t ipmToDestroy);
    Observable<BuildListsResponse> DeleteBuildListEntry(BuildListType listType, const BuildListEntry& entry);
    /// Accelerates what runs in that list. The server takes whatever it finds there, so the list is read before. If
    /// another command is still under way then, which could change the list, this one is refused.
    Observable<BuildListsResponse> AccelerateBuildListEntry(BuildListType listType);

private:
    /// What an order is about.
    struct Ordered {
        std::int64_t TechnologyId;
        BuildTypes Types;
    };
    static constexpr Ordered kNothing{0, BuildTypes::Unknown};
    RequestContinuation UpdatePlayer();
    template <std::invocable<std::stop_token> F>
    Observable<BuildListsResponse> Send(F call, QueueTraces::Judge trace, std::int64_t successCode,
        RequestContinuation next, const Ordered& ordered = kNothing, const Subject<BuildListsResponse>& result = {});
    void Apply(const BuildListSuccessResponse& answer, std::int64_t spaceObjectId, const Ordered& ordered);
    /// Tells the attribution service when this was a first order of its kind.
    void CheckEventToFire(const BuildListSuccessResponse& answer, const Ordered& ordered);

    BuildListEndpoints& m_api;
    PlayerController& m_players;
    PlanetController& m_planets;
    const PlanetModel& m_planet;
    QueueTraces m_traces;
    OrdersAsShown m_orders;
    IEventTrackingProvider& m_events;
    IPreferences& m_preferences;
    std::unique_ptr<BuildListUpdater> m_buildListUpdater;
    /// Expires when the last command has ended.
    std::weak_ptr<const void> m_command;
    /// The same for orders of units, by planet, technology and amount.
    std::map<std::tuple<std::int64_t, std::int64_t, std::int64_t>, std::weak_ptr<const void>> m_units;
    /// The player is leaving the game: the models are empty and stay so.
    bool m_isClearing = false;
};

}  // namespace zorna
