#pragma once

#include <map>

#include "api/records/spaceobjects/SpaceObject.h"
#include "core/results/Report.h"
#include "core/streams/ReactiveProperty.h"
#include "planet/records/BuildList.h"

namespace zorna {

enum class BuildListType : std::uint8_t;
enum class BuildPage : std::uint8_t;

class TechnologyModel;
enum class BuildingTypes;
struct BuildListSuccessResponse;

/// The way from one planet or moon to another.
struct PlanetSwitchState {
    static constexpr std::int64_t InvalidPlanetId = 0;
    /// The planet to which the last successful switch has led, also one on another device.
    std::int64_t CurrentPlanetId = InvalidPlanetId;
    /// The planet to which the switch under way leads.
    std::int64_t NextPlanetId = InvalidPlanetId;
};

/// What is being read from the server.
struct RefreshStates {
    bool Technology = false;
    bool BuildList = false;
    bool Planet = false;
    bool operator==(const RefreshStates&) const = default;
};

/// The planet or moon that the player looks at, and what is being built there.
class PlanetModel {
public:
    explicit PlanetModel(const TechnologyModel& technologies);

    // What the server has answered last
    ReactiveProperty<std::optional<SuccessOrError<SpaceObject>>> CurrentPlanetResponse;
    ReactiveProperty<std::optional<zorna::BuildList>> BuildList;

    // What is under way
    ReactiveProperty<bool> IsSwitchingPlanets;
    zorna::PlanetSwitchState PlanetSwitchState;
    const ReactiveProperty<RefreshStates>& ActiveRequests() const { return m_activeRequests; }
    // How many requests for each are on their way
    ReactiveProperty<std::int32_t> ActiveTechnologyRequests;
    ReactiveProperty<std::int32_t> ActiveBuildListRequests;
    ReactiveProperty<std::int32_t> ActivePlanetRequests;

    /// The current planet or moon. It stays when a later fetch fails.
    const ReactiveProperty<std::optional<SpaceObject>>& CurrentSpaceObject() const { return m_currentSpaceObject; }
    /// The id of the current planet or moon; 0 before there is one.
    std::int64_t CurrentSpaceObjectId() const;
    /// The planet of the moon that the player looks at; 0 on a planet.
    std::int64_t PlanetOfMoonId() const;
    /// The planet to which requests go: the one that the player is on the way to, if any.
    std::int64_t TargetSpaceObjectId() const;
    /// Whether `TechnologyModel` tells of that planet. Until the player's record has come, its levels and units are
    /// those of the planet before, and nothing can be ordered that relies on them.
    bool HasTechnologies() const;
    const ReactiveProperty<std::optional<v2::Lifeform>>& Lifeform() const { return m_lifeform; }
    const ReactiveProperty<zorna::Buffs>& Buffs() const { return m_buffs; }

    // The six queues
    const ReactiveProperty<BuildListEntries>& Construction() const { return m_construction; }
    const ReactiveProperty<BuildListEntries>& Production() const { return m_production; }
    const ReactiveProperty<BuildListEntries>& ProductionExtended() const { return m_productionExtended; }
    const ReactiveProperty<BuildListEntries>& Research() const { return m_research; }
    const ReactiveProperty<BuildListEntries>& LifeformBuilding() const { return m_lifeformBuilding; }
    const ReactiveProperty<BuildListEntries>& LifeformResearch() const { return m_lifeformResearch; }
    /// What stands in all of them. Prices for hastening it, which fall by themselves, are no change here.
    const ReactiveProperty<std::optional<BuildListEntries>>& Orders() const { return m_orders; }
    const ReactiveProperty<BuildListEntries>& GetProductionQueueForShipyard(ShipyardType shipyard) const;
    const ReactiveProperty<BuildListEntries>& GetProductionQueueForSelectedShipyard() const;
    /// The type of what stands on a build page; among supplies there are also satellites.
    static BuildTypes TypeOn(BuildPage page);
    /// The queue of a build page; empty for a page without one.
    const BuildListEntries& GetBuildListForBuildPage(BuildPage page) const;
    const BuildListEntries& GetBuildListForBuildType(BuildTypes type) const;
    /// The list that holds such an entry.
    static BuildListType GetBuildListTypeForEntry(const BuildListEntry& entry);

    /// The entries that are being built now, of all queues.
    const ReactiveProperty<BuildListEntries>& InProgressTechnologies() const { return m_inProgressTechnologies; }
    /// The only entry that is being built now; of several, the one on the open build page.
    const ReactiveProperty<std::optional<BuildListEntry>>& ActiveInProgressTechnology() const {
        return m_activeInProgressTechnology;
    }

    bool IsResearchInProgress() const { return !m_research->empty(); }
    bool IsShipProductionInProgress() const { return !m_production->empty(); }
    bool IsConstructionInProgress() const { return !m_construction->empty(); }
    bool IsConstructionCurrentlyInProgress(BuildingTypes building) const;
    bool IsLifeFormConstructionInProgress(BuildTypes kind, std::int32_t slot) const;
    /// Whether something waits behind what is being built.
    bool IsQueued(BuildTypes type) const;
    std::int64_t GetQueueOccupiedSlotCount(BuildTypes type) const;
    /// The entry of a technology; nothing when it is neither being built nor waiting.
    const BuildListEntry* GetBuildListEntryForTechnology(
        BuildPage page, std::int64_t technologyId, bool onlyInProgress) const;
    /// The shipyard that is done with its orders first.
    ShipyardType GetNextFreeShipyard() const;

    /// Takes over the number of fields from a command's answer. Only `CurrentPlanetResponse` tells its followers.
    void UpdateCurrentPlanet(const BuildListSuccessResponse& answer);
    /// The planet no longer moves as it was last told to, and neither does its moon.
    void ForgetMove(std::int64_t planetId) { m_moves.erase(planetId); }

private:
    SpaceObject WithMove(SpaceObject place);
    void FollowQueues();

    const TechnologyModel& m_technologies;
    std::map<std::int64_t, std::optional<Relocation>> m_moves;
    ReactiveProperty<RefreshStates> m_activeRequests;
    ReactiveProperty<std::optional<SpaceObject>> m_currentSpaceObject;
    ReactiveProperty<std::optional<v2::Lifeform>> m_lifeform;
    ReactiveProperty<zorna::Buffs> m_buffs;
    ReactiveProperty<BuildListEntries> m_construction;
    ReactiveProperty<BuildListEntries> m_production;
    ReactiveProperty<BuildListEntries> m_productionExtended;
    ReactiveProperty<BuildListEntries> m_research;
    ReactiveProperty<BuildListEntries> m_lifeformBuilding;
    ReactiveProperty<BuildListEntries> m_lifeformResearch;
    ReactiveProperty<std::optional<BuildListEntries>> m_orders;
    ReactiveProperty<BuildListEntries> m_inProgressTechnologies;
    ReactiveProperty<std::optional<BuildListEntry>> m_activeInProgressTechnology;
    Lifetime m_lifetime;
};

}  // namespace zorna
