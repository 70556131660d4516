#include "introduction/models/FirstThings.h"

#include <algorithm>
#include <span>
#include <utility>

#include "api/staticdata/records/Technology.h"
#include "core/enums/Lifeforms.h"
#include "core/enums/Missions.h"
#include "core/enums/Resources.h"
#include "core/enums/Technologies.h"
#include "core/enums/Units.h"
#include "core/streams/Combine.h"
#include "fleet/models/FleetModel.h"
#include "galaxy/models/GalaxyModel.h"
#include "introduction/records/ImiAction.h"
#include "lifeforms/models/LifeformsModel.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/ResourcesModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"
#include "player/models/PlayerModel.h"

namespace zorna {
namespace {

using Kind = ImmersivePlayerIntroduction::ActionType;

// The numbers of each lifeform's buildings
constexpr std::int64_t kHomes = 1;
constexpr std::int64_t kFarm = 2;
constexpr std::int64_t kPlaceToStudy = 3;

/// An action that comes before the one that was asked for, in the same task.
ImiAction StepOf(const ImiAction& asked, Kind type) {
    return {.Id = asked.Id,
        .Name = asked.Name,
        .Type = type,
        .SpaceObjectTarget = asked.SpaceObjectTarget,
        .TaskId = asked.TaskId,
        .ChapterId = asked.ChapterId};
}

bool IsUnderWay(const FleetGroup& fleet, MissionTypes mission) {
    return fleet.Current().OwnFleet && (mission == MissionTypes::None || fleet.Current().Type() == mission);
}
/// The fleet has not turned back yet.
bool IsOut(const FleetGroup& fleet, MissionTypes mission) {
    return IsUnderWay(fleet, mission) && fleet.Current().Operation != FleetOperation::OperationType::Return;
}

}  // namespace

Observable<Unit> FirstThings::OnChanged() const {
    return WhenAny(m_technologies.Technologies(), m_planet.BuildList, m_resources.LastResourcesUpdate(),
        m_fleets.Grouped(), m_player.Player(), m_lifeforms.LifeFormResearchTiers, m_galaxy.Galaxy());
}

FirstThings::Step FirstThings::StepFor(const Step& asked) {
    using enum ImmersivePlayerIntroduction::ActionType;
    const auto& own = m_player.Player().Value();
    if (asked == nullptr || !own) {
        return asked;
    }
    const bool isForColony = asked->SpaceObjectTarget == SpaceObjectTargetTypes::Colony;
    if (isForColony && m_player.PlanetCount().Value() == 1) {
        return Settle(*asked);
    }
    switch (asked->CountsOn(own->CurrentPlanetId, own->HomePlanetId) ? asked->Type : Unknown) {
        case BuildTechnology:
            return asked->TechnologyDetails != nullptr ? Build(asked, asked->TechnologyDetails->Id) : asked;
        case ModifyResourceSettings:
        case DemolishTechnology:
            return IsThere(asked->TechnologyDetails) ? asked : Build(asked, asked->TechnologyDetails->Id);
        case UnlockLifeformResearchSlot:
        case FillLifeformTechSlot:
        case ArtifactPurchase:
            return Study(asked);
        case SendFleet:
            return Fly(asked);
        case MissionResult: {
            const FleetGroups underWay = Fleets(IsUnderWay, asked->MissionType());
            const bool isSearch = asked->MissionType() == MissionTypes::LifeformDiscovery;
            const bool isRoomLeft = isSearch && std::cmp_less(underWay.size(), own->DiscoveryMissionsLimit);
            return underWay.empty() || isRoomLeft ? Fly(asked) : nullptr;
        }
        case RecallFleet: {
            ImiAction flight = StepOf(*asked, SendFleet);
            flight.Mission = asked->Mission != nullptr ? asked->Mission : asked->RequiredMission;
            return Fleets(IsOut, asked->MissionType()).empty() ? Fly(std::make_shared<const ImiAction>(flight)) : asked;
        }
        default:
            return asked;
    }
}

FirstThings::Step FirstThings::Settle(const ImiAction& asked) {
    if (!Fleets(IsOut, MissionTypes::Colonization).empty()) {
        return nullptr;
    }
    ImiAction flight = StepOf(asked, Kind::SendFleet);
    flight.SpaceObjectTarget = SpaceObjectTargetTypes::Any;
    flight.Mission = std::make_shared<const Static::Mission>(
        Static::Mission{.Id = static_cast<std::int64_t>(MissionTypes::Colonization)});
    return Fly(std::make_shared<const ImiAction>(std::move(flight)));
}

FirstThings::Step FirstThings::Study(const Step& asked) {
    const auto& living = m_planet.Lifeform().Value();
    // While nobody lives on the planet, the way to the research leads by the choice of who shall live there.
    if (!living || living->Type == LifeformTypes::Unknown) {
        return asked;
    }
    const std::int64_t place = GetTechnologyIdForSlot(living->Type, BuildTypes::Building, kPlaceToStudy);
    if (m_technologies.CurrentTechLevelForPlanet(place) == 0) {
        return Build(asked, place);
    }
    const auto missing = MissingForPeople(PeopleForSlot(*asked));
    return !missing ? asked : *missing == 0 ? nullptr : Build(asked, *missing);
}

FirstThings::Step FirstThings::Fly(const Step& asked) {
    const MissionTypes mission = asked->MissionType();
    if (mission == MissionTypes::LifeformDiscovery) {
        return Search(asked);
    }
    if (asked->RequiredTechnologies.empty()) {
        ImiAction flight = *asked;
        flight.RequiredTechnologies = {{m_technologies.GetStaticTechnology(ShipFor(mission)), 1}};
        return Fly(std::make_shared<const ImiAction>(std::move(flight)));
    }
    const auto missing = std::ranges::find_if(asked->RequiredTechnologies, [this](const RequiredTechnology& needed) {
        const auto ship = needed.TechnologyDetails != nullptr
                              ? m_technologies.GetPlanetaryTechnology(needed.TechnologyDetails->Id)
                              : nullptr;
        return ship != nullptr && ship->Amount < needed.Amount;
    });
    return missing != asked->RequiredTechnologies.end() ? Build(asked, missing->TechnologyDetails->Id) : asked;
}

/// The search for life needs no ships of the player, but it has its price, which is the same wherever it goes.
FirstThings::Step FirstThings::Search(const Step& asked) {
    const auto& seen = m_galaxy.Galaxy().Value();
    for (const SystemObject& position : seen ? std::span(seen->Positions) : std::span<const SystemObject>()) {
        if (const SystemAction* search = position.DiscoverAction()) {
            m_priceOfSearch = search->Costs;
        }
    }
    for (const Cost& cost : m_priceOfSearch) {
        if (m_resources.GetMissingAmount(cost.Resource, cost.Amount) > 0) {
            return nullptr;
        }
    }
    return asked;
}

FleetGroups FirstThings::Fleets(bool (*isMeant)(const FleetGroup&, MissionTypes), MissionTypes mission) const {
    FleetGroups meant;
    std::ranges::copy_if(m_fleets.Grouped().Value(), std::back_inserter(meant),
        [&](const FleetGroup& fleet) { return isMeant(fleet, mission); });
    return meant;
}

std::int64_t FirstThings::ShipFor(MissionTypes mission) const {
    const auto id = [](auto type) { return static_cast<std::int64_t>(type); };
    switch (mission) {
        case MissionTypes::Espionage:
            return id(ShipTypes::EspionageProbe);
        case MissionTypes::Colonization:
            return id(ShipTypes::ColonyShip);
        case MissionTypes::Recycle:
        case MissionTypes::Harvest:
            return id(ShipTypes::Recycler);
        case MissionTypes::MoonDestruction:
            return id(ShipTypes::Deathstar);
        case MissionTypes::MissileAttack:
            return id(MissileTypes::InterplanetaryMissile);
        default:
            break;
    }
    // For other missions any ship will do that has a crew.
    for (const PlanetTechnologyPtr& ship : m_technologies.AsSelectableShip()) {
        if (ship->TechnologyId() != id(ShipTypes::EspionageProbe)) {
            return ship->TechnologyId();
        }
    }
    return id(ShipTypes::SmallCargoShip);
}

FirstThings::Step FirstThings::Build(const Step& asked, std::int64_t technology) {
    // A server may let technologies wait for each other in a circle, so the search ends after so many steps.
    constexpr int kLongestWay = 50;
    for (int way = 0; way < kLongestWay; ++way) {
        const auto first = MissingFor(technology);
        if (first == 0) {
            return nullptr;
        }
        if (!first) {
            break;
        }
        technology = *first;
    }
    const StaticTechnologyPtr wanted = m_technologies.GetStaticTechnology(technology);
    if (wanted == nullptr) {
        return asked;
    }
    const bool isAsked = asked->Type == Kind::BuildTechnology && asked->TechnologyDetails == wanted;
    // Several levels can be ordered one after the other, so only an order for the wanted level counts.
    const std::int64_t level = isAsked && wanted->IsLevelTechnology() ? asked->Level : 0;
    const auto orders = m_planet.BuildList.Value().value_or(BuildList());
    const auto all = orders.All();
    const auto order = std::ranges::find_if(all, [&](const BuildListEntry* entry) {
        return entry->Technology != nullptr && entry->Technology->Id == technology && entry->Level >= level;
    });
    if (order != all.end()) {
        return nullptr;
    }
    const BuildListEntries& queue = m_planet.GetBuildListForBuildType(wanted->BuildTypes());
    if (wanted->IsLevelTechnology() && !queue.empty() &&
        std::cmp_greater_equal(queue.size(), m_player.Player().Value()->BuildListSlots)) {
        // The first order of a full queue has to make room.
        return nullptr;
    }
    ImiAction step = StepOf(*asked, Kind::BuildTechnology);
    step.TechnologyDetails = wanted;
    return isAsked ? asked : std::make_shared<const ImiAction>(std::move(step));
}

std::optional<std::int64_t> FirstThings::MissingFor(std::int64_t technology) {
    const StaticTechnologyPtr wanted = m_technologies.GetStaticTechnology(technology);
    if (wanted == nullptr) {
        return std::nullopt;
    }
    const std::int64_t next = m_technologies.CurrentTechLevelForPlanet(technology) + 1;
    for (const Static::Prerequisite& prerequisite : wanted->Prerequisites) {
        for (const Static::Requirement& needed : prerequisite.Requirements) {
            if (prerequisite.TargetLevel <= next &&
                m_technologies.CurrentTechLevelForPlanet(needed.TechnologyId) < needed.Level) {
                return needed.TechnologyId;
            }
        }
    }
    return MissingForPeople(PeopleFor(technology));
}

std::optional<std::int64_t> FirstThings::MissingForPeople(double needed) {
    const auto& people = m_resources.Population().Value();
    const auto& living = m_planet.Lifeform().Value();
    if (!people || !living || people->Amount >= needed) {
        return std::nullopt;
    }
    const auto isTooLittle = [&](const ResourceConsumable& food) { return food.SustainableAmount < needed; };
    const std::int64_t slot =
        people->StorageCapacity < needed ? kHomes
        : people->Growth && std::ranges::any_of(people->Growth->Consumables, isTooLittle)
            ? kFarm
            : 0;
    return slot != 0 ? GetTechnologyIdForSlot(living->Type, BuildTypes::Building, slot) : 0;
}

double FirstThings::PeopleFor(std::int64_t technology) {
    const auto known = m_technologies.GetPlanetaryTechnology(technology);
    if (known == nullptr) {
        return 0;
    }
    if (known->Upgrade && known->Upgrade->Costs) {
        for (const Cost& cost : *known->Upgrade->Costs) {
            if (cost.Resource == ResourceType::Population) {
                m_people[{technology, known->Upgrade->TargetLevel}] = static_cast<double>(cost.Amount);
            }
        }
    }
    const auto needed = m_people.find({technology, known->Level + 1});
    return needed != m_people.end() ? needed->second : 0;
}

/// How many people are needed for the first slot that is still empty.
double FirstThings::PeopleForSlot(const ImiAction& asked) const {
    const auto& answer = m_lifeforms.LifeFormResearchTiers.Value();
    if (IsSuccess(answer)) {
        for (const LifeformResearchTier& tier : answer->Success()) {
            for (const LifeformResearchTierSlot& slot : tier.Slots) {
                if (slot.Technology == nullptr && (asked.Type == Kind::ArtifactPurchase || slot.SlotId == asked.Slot)) {
                    return static_cast<double>(slot.SumRequiredPopulation());
                }
            }
        }
    }
    return 0;
}

bool FirstThings::IsThere(const StaticTechnologyPtr& technology) const {
    return technology == nullptr || m_technologies.CurrentTechLevelForPlanet(technology->Id) > 0;
}

}  // namespace zorna
