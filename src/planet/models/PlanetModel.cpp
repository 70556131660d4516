#include "planet/models/PlanetModel.h"

#include <algorithm>

#include "api/staticdata/records/Technology.h"
#include "core/enums/BuildLists.h"
#include "core/enums/BuildingTypes.h"
#include "core/enums/Lifeforms.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/Technologies.h"
#include "core/streams/Combine.h"
#include "core/time/ServerDateTime.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/BuildListAnswers.h"

namespace zorna {
namespace {

const BuildListEntries kNone;

bool Builds(const BuildListEntry& entry, std::int64_t technologyId) {
    return entry.Technology && entry.Technology->Id == technologyId;
}

template <class Predicate>
const BuildListEntry* FindEntry(const BuildListEntries& entries, Predicate predicate) {
    const auto found = std::ranges::find_if(entries, predicate);
    return found != entries.end() ? &*found : nullptr;
}

template <class T>
std::optional<T> Copy(const T* value) {
    return value != nullptr ? std::optional(*value) : std::nullopt;
}

/// The planet of a moon; 0 for what is no moon.
std::int64_t PlanetOf(const SpaceObject& moon) {
    const auto planet = std::ranges::find(moon.SiblingSpaceObjects, SpaceObjectType::Planet, &SiblingSpaceObject::Type);
    return moon.Type == SpaceObjectType::Moon && planet != moon.SiblingSpaceObjects.end()
               ? planet->Id
               : PlanetSwitchState::InvalidPlanetId;
}

}  // namespace

PlanetModel::PlanetModel(const TechnologyModel& technologies)
    : m_technologies(technologies) {
    CurrentPlanetResponse
        .Subscribe([this](const auto& response) {
            if (IsSuccess(response)) {
                m_currentSpaceObject = WithMove(response->Success());
            }
        })
        .AddTo(m_lifetime);
    m_currentSpaceObject
        .Subscribe([this](const std::optional<SpaceObject>& current) {
            m_lifeform = current ? current->Lifeform : std::nullopt;
            m_buffs = current ? current->Buffs : zorna::Buffs();
        })
        .AddTo(m_lifetime);
    WhenAny(ActiveTechnologyRequests, ActiveBuildListRequests, ActivePlanetRequests)
        .Subscribe([this](Unit) {
            m_activeRequests = RefreshStates{.Technology = ActiveTechnologyRequests.Value() > 0,
                .BuildList = ActiveBuildListRequests.Value() > 0,
                .Planet = ActivePlanetRequests.Value() > 0};
        })
        .AddTo(m_lifetime);
    FollowQueues();
}

/// Adds the planet's move to its moon, which moves along though the server does not tell that there.
SpaceObject PlanetModel::WithMove(SpaceObject place) {
    const std::int64_t planet = PlanetOf(place);
    if (planet == PlanetSwitchState::InvalidPlanetId) {
        m_moves[place.Id] = place.Relocation;
    } else if (const auto& move = m_moves[planet];
        !place.Relocation && move && move->ExecutionTime > ServerDateTime::UtcNow()) {
        place.Relocation = move;
    }
    return place;
}

void PlanetModel::FollowQueues() {
    BuildList
        .Subscribe([this](const std::optional<zorna::BuildList>& lists) {
            const zorna::BuildList queues = lists.value_or(zorna::BuildList());
            m_construction = queues.Construction;
            m_production = queues.Production;
            m_productionExtended = queues.ProductionExtended;
            m_research = queues.Research;
            m_lifeformBuilding = queues.LifeformBuilding;
            m_lifeformResearch = queues.LifeformResearch;
            BuildListEntries running;
            for (const BuildListEntry* entry : queues.All()) {
                if (entry->IsInProgress()) {
                    running.push_back(*entry);
                }
            }
            m_inProgressTechnologies = std::move(running);
            m_orders = lists ? std::optional(lists->Orders()) : std::nullopt;
        })
        .AddTo(m_lifetime);
    WhenAny(m_inProgressTechnologies, m_technologies.SelectedShipyard, m_technologies.CurrentBuildPage)
        .Subscribe([this](Unit) {
            // A single order is shown wherever its technology stands, also when the other shipyard is chosen.
            const BuildListEntries& running = m_inProgressTechnologies.Value();
            m_activeInProgressTechnology = Copy(FindEntry(
                running.size() < 2 ? running : GetBuildListForBuildPage(m_technologies.CurrentBuildPage.Value()),
                &BuildListEntry::IsInProgress));
        })
        .AddTo(m_lifetime);
}

std::int64_t PlanetModel::CurrentSpaceObjectId() const {
    const auto& current = m_currentSpaceObject.Value();
    return current ? current->Id : PlanetSwitchState::InvalidPlanetId;
}

std::int64_t PlanetModel::PlanetOfMoonId() const {
    const auto& current = m_currentSpaceObject.Value();
    return current ? PlanetOf(*current) : PlanetSwitchState::InvalidPlanetId;
}

std::int64_t PlanetModel::TargetSpaceObjectId() const {
    return IsSwitchingPlanets.Value() ? PlanetSwitchState.NextPlanetId : CurrentSpaceObjectId();
}

bool PlanetModel::HasTechnologies() const { return m_technologies.CurrentPlanetId() == TargetSpaceObjectId(); }

const ReactiveProperty<BuildListEntries>& PlanetModel::GetProductionQueueForShipyard(ShipyardType shipyard) const {
    return shipyard == ShipyardType::MechaShipyard ? m_productionExtended : m_production;
}

const ReactiveProperty<BuildListEntries>& PlanetModel::GetProductionQueueForSelectedShipyard() const {
    return GetProductionQueueForShipyard(m_technologies.SelectedShipyard.Value());
}

BuildTypes PlanetModel::TypeOn(BuildPage page) {
    switch (page) {
        case BuildPage::Defenses:
            return BuildTypes::Defense;
        case BuildPage::Facilities:
        case BuildPage::Supplies:
            return BuildTypes::Building;
        case BuildPage::Research:
            return BuildTypes::Research;
        case BuildPage::Shipyard:
            return BuildTypes::Ship;
        case BuildPage::LifeformBuildings:
            return BuildTypes::LifeformBuilding;
        case BuildPage::LifeformResearch:
            return BuildTypes::LifeformResearch;
        default:
            return BuildTypes::Unknown;
    }
}

const BuildListEntries& PlanetModel::GetBuildListForBuildPage(BuildPage page) const {
    return GetBuildListForBuildType(TypeOn(page));
}

const BuildListEntries& PlanetModel::GetBuildListForBuildType(BuildTypes type) const {
    switch (type) {
        case BuildTypes::Building:
            return m_construction.Value();
        case BuildTypes::Research:
            return m_research.Value();
        case BuildTypes::Ship:
        case BuildTypes::Defense:
        case BuildTypes::Missile:
            return GetProductionQueueForSelectedShipyard().Value();
        case BuildTypes::LifeformBuilding:
            return m_lifeformBuilding.Value();
        case BuildTypes::LifeformResearch:
            return m_lifeformResearch.Value();
        default:
            return kNone;
    }
}

BuildListType PlanetModel::GetBuildListTypeForEntry(const BuildListEntry& entry) {
    switch (entry.Types()) {
        case BuildTypes::Building:
            return BuildListType::Construction;
        case BuildTypes::Research:
            return BuildListType::Research;
        case BuildTypes::Ship:
        case BuildTypes::Defense:
        case BuildTypes::Missile:
            return entry.ShipyardType() == ShipyardType::MechaShipyard
                       ? BuildListType::ProductionExtended
                       : BuildListType::Production;
        case BuildTypes::LifeformBuilding:
            return BuildListType::LifeformConstruction;
        case BuildTypes::LifeformResearch:
            return BuildListType::LifeformResearch;
        default:
            return BuildListType::Unknown;
    }
}

bool PlanetModel::IsConstructionCurrentlyInProgress(BuildingTypes building) const {
    const BuildListEntries& queue = m_construction.Value();
    return !queue.empty() && queue.front().Technology && queue.front().Technology->BuildingType() == building;
}

bool PlanetModel::IsLifeFormConstructionInProgress(BuildTypes kind, std::int32_t slot) const {
    const auto& lifeform = m_lifeform.Value();
    return lifeform && FindEntry(m_lifeformBuilding.Value(),
                           [id = GetTechnologyIdForSlot(lifeform->Type, kind, slot)](const BuildListEntry& entry) {
                               return Builds(entry, id);
                           }) != nullptr;
}

bool PlanetModel::IsQueued(BuildTypes type) const {
    const BuildListEntries& queue = GetBuildListForBuildType(type);
    if (IsUnit(type)) {
        return queue.size() > 1;
    }
    return std::ranges::find(queue, BuildListState::Pending, &BuildListEntry::State) != queue.end();
}

std::int64_t PlanetModel::GetQueueOccupiedSlotCount(BuildTypes type) const {
    return std::ssize(GetBuildListForBuildType(type));
}

const BuildListEntry* PlanetModel::GetBuildListEntryForTechnology(
    BuildPage page, std::int64_t technologyId, bool onlyInProgress) const {
    const auto isIt = [&](const BuildListEntry& entry) {
        return Builds(entry, technologyId) && (!onlyInProgress || entry.IsInProgress());
    };
    const BuildListEntry* found = FindEntry(GetBuildListForBuildPage(page), isIt);
    // On these two pages there may also be satellites, which are built by the shipyard.
    if (found == nullptr && (page == BuildPage::Facilities || page == BuildPage::Supplies)) {
        found = FindEntry(GetProductionQueueForSelectedShipyard().Value(), isIt);
    }
    return found;
}

ShipyardType PlanetModel::GetNextFreeShipyard() const {
    const BuildListEntries& first = m_production.Value();
    const BuildListEntries& second = m_productionExtended.Value();
    if (first.empty() || !m_technologies.HasSecondShipyard()) {
        return ShipyardType::PrimaryShipyard;
    }
    return !second.empty() && first.back().EndTime < second.back().EndTime
               ? ShipyardType::PrimaryShipyard
               : ShipyardType::MechaShipyard;
}

void PlanetModel::UpdateCurrentPlanet(const BuildListSuccessResponse& answer) {
    if (!m_currentSpaceObject.Value()) {
        return;
    }
    m_currentSpaceObject.Change([&](std::optional<SpaceObject>& current) {
        if (answer.CurrentSpaceObject.Fields) {
            current->Fields = answer.CurrentSpaceObject.Fields;
        }
        return false;
    });
    CurrentPlanetResponse.SetValueAndNotify(SuccessOrError<SpaceObject>(*m_currentSpaceObject.Value()));
}

}  // namespace zorna
