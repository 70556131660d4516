#include "planet/models/TechnologyModel.h"

#include <algorithm>

#include "api/records/spaceobjects/SpaceObject.h"
#include "api/staticdata/StaticData.h"
#include "core/collections/Sequences.h"
#include "core/enums/BuildLists.h"
#include "core/enums/BuildingTypes.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/Technologies.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "planet/records/BuildListEntry.h"
#include "planet/records/PlanetTechnology.h"
#include "planet/records/TechLevelItems.h"
#include "player/models/PlayerModel.h"

namespace zorna {
namespace {

template <class Predicate>
PlanetTechnologies Those(const PlanetTechnologies& technologies, Predicate predicate) {
    PlanetTechnologies selected;
    std::ranges::copy_if(technologies, std::back_inserter(selected),
        [&](const PlanetTechnologyPtr& technology) { return predicate(*technology); });
    return selected;
}

/// A technology can stand on several pages. Its orders are followed on the first of these.
BuildPage PageOfOrders(const Static::Technology& technology) {
    using enum BuildPage;
    for (const BuildPage page :
        {Shipyard, Defenses, Research, LifeformBuildings, LifeformResearch, Supplies, Facilities}) {
        if (ContainsAny(technology.BuildPages, page)) {
            return page;
        }
    }
    return Unknown;
}

bool IsOf(const PlanetTechnology& technology, TechnologySubType type) {
    return technology.Technology && ContainsAny(technology.Technology->SubTypes, type);
}

}  // namespace

const std::int64_t TechnologyModel::SecondShipyard = static_cast<std::int64_t>(BuildingTypes::Cargoboost);

TechnologyModel::TechnologyModel(SignalBus& signalBus, const PlayerModel& player, const StaticData& staticData)
    : m_player(player)
    , m_staticData(staticData) {
    player.CurrentSpaceObjectId()
        .Subscribe([this](std::int64_t) {
            ShowCurrentPlanet();
            // The tables tell what a technology does on one planet, so those of the last one are dropped.
            m_techLevels.SetValueAndNotify({});
        })
        .AddTo(m_lifetime);
    m_allTechnologies.Subscribe([this](const auto&) { ShowCurrentPlanet(); }).AddTo(m_lifetime);
    signalBus.Subscribe<SigningOut>([this](const auto&) { Forget(); }).AddTo(m_lifetime);
}

const ReactiveProperty<std::vector<StaticTechnologyPtr>>& TechnologyModel::StaticTechnologies() const {
    return m_staticData.StaticTechnologies;
}

StaticTechnologyPtr TechnologyModel::GetStaticTechnology(std::int64_t id) const {
    return m_staticData.FindTechnology(id);
}

std::int64_t TechnologyModel::CurrentPlanetId() const { return m_player.CurrentSpaceObjectId().Value(); }

PlanetTechnologyPtr TechnologyModel::GetPlanetaryTechnology(std::int64_t id) const {
    return FirstOrDefault(m_technologies.Value(),
        [id](const PlanetTechnologyPtr& technology) { return technology->TechnologyId() == id; });
}

std::int64_t TechnologyModel::CurrentTechLevelForPlanet(std::int64_t id) const {
    std::int64_t level = 0;
    const auto& all = m_allTechnologies.Value();
    for (auto place = m_places.lower_bound({id, 0}); place != m_places.end() && place->first.first == id; ++place) {
        // Research belongs to the player and never falls, so the highest record is the latest one. Moons have no
        // records of it.
        const PlanetTechnology& known = *all[place->second];
        if (known.PlanetId == CurrentPlanetId() || known.Types == BuildTypes::Research) {
            level = std::max(level, known.Level);
        }
    }
    return level;
}

PlanetTechnologies TechnologyModel::Ships() const {
    return Those(m_allTechnologies.Value(),
        [](const PlanetTechnology& technology) { return technology.Types == BuildTypes::Ship; });
}

PlanetTechnologies TechnologyModel::ShipsOnPlanet() const {
    return Those(m_technologies.Value(), [](const PlanetTechnology& technology) {
        return technology.Types == BuildTypes::Ship && technology.Amount != 0;
    });
}

PlanetTechnologies TechnologyModel::ShipsMovableOnPlanet() const {
    return Those(
        ShipsOnPlanet(), [](const PlanetTechnology& ship) { return !IsOf(ship, TechnologySubType::Stationary); });
}

PlanetTechnologies TechnologyModel::AsSelectableShip() const {
    return Those(
        ShipsMovableOnPlanet(), [](const PlanetTechnology& ship) { return !IsOf(ship, TechnologySubType::Npc); });
}

PlanetTechnologies TechnologyModel::MissilesOnPlanet() const {
    return Those(m_technologies.Value(), [](const PlanetTechnology& technology) {
        return technology.Types == BuildTypes::Missile && technology.Amount != 0;
    });
}

bool TechnologyModel::HasRepairDock(
    std::int64_t id, SpaceObjectType type, const std::vector<SiblingSpaceObject>& siblings) const {
    if (type == SpaceObjectType::Moon) {
        const auto planet = std::ranges::find(siblings, SpaceObjectType::Planet, &SiblingSpaceObject::Type);
        id = planet != siblings.end() ? planet->Id : -1;
    }
    const auto place = m_places.find({static_cast<std::int64_t>(BuildingTypes::RepairDock), id});
    return place != m_places.end() && m_allTechnologies.Value()[place->second]->Level > 0;
}

void TechnologyModel::Replace(std::vector<PlanetTechnology> technologies) {
    std::vector<std::int64_t> changed;
    m_allTechnologies.Change([&](PlanetTechnologies& all) {
        for (PlanetTechnology& technology : technologies) {
            const auto [place, isNew] = m_places.try_emplace(IdentityOf(technology), all.size());
            if (!isNew && *all[place->second] == technology) {
                continue;
            }
            changed.push_back(technology.TechnologyId());
            auto record = std::make_shared<const PlanetTechnology>(std::move(technology));
            if (isNew) {
                all.push_back(std::move(record));
            } else {
                all[place->second] = std::move(record);
            }
        }
        return !changed.empty();
    });
    m_techLevels.Change([&](TechLevelTables& tables) {
        return std::erase_if(tables, [&](const auto& table) { return ContainsAny(changed, table.first); }) > 0;
    });
}

void TechnologyModel::Clear(std::initializer_list<BuildTypes> types) {
    PlanetTechnologies kept = Those(m_allTechnologies.Value(),
        [&](const PlanetTechnology& technology) { return types.size() > 0 && !ContainsAny(types, technology.Types); });
    m_places.clear();
    for (std::size_t place = 0; place < kept.size(); ++place) {
        m_places[IdentityOf(*kept[place])] = place;
    }
    m_allTechnologies.SetValueAndNotify(std::move(kept));
}

const ReactiveProperty<StaticTechnologyPtr>& TechnologyModel::SelectedTechnology(BuildPage page) const {
    return m_selected[std::min<std::size_t>(static_cast<std::size_t>(page), m_selected.size() - 1)];
}

void TechnologyModel::SetSelectedTechnology(BuildPage page, StaticTechnologyPtr technology) {
    if (page < BuildPage::Unknown) {
        m_selected[static_cast<std::size_t>(page)] = std::move(technology);
    }
}

void TechnologyModel::ToggleSelectedShipyard() {
    SelectedShipyard = SelectedShipyard.Value() == ShipyardType::PrimaryShipyard
                           ? ShipyardType::MechaShipyard
                           : ShipyardType::PrimaryShipyard;
}

BuildPage TechnologyModel::SelectOrdered(const BuildListEntry& order) {
    const BuildPage page = order.Technology ? PageOfOrders(*order.Technology) : BuildPage::Unknown;
    if (page != BuildPage::Unknown && order.IsUnitOrder()) {
        SelectedShipyard = order.ShipyardType();
    }
    SetSelectedTechnology(page, order.Technology);
    return page;
}

/// Followers are always told: tables that begin with the same level count as equal, whatever else they say.
void TechnologyModel::SetTechLevels(std::int64_t id, SuccessOrError<TechLevelItems> levels) {
    m_techLevels.Change([&](TechLevelTables& tables) {
        tables.insert_or_assign(id, std::move(levels));
        return true;
    });
}

void TechnologyModel::ShowCurrentPlanet() {
    m_technologies = Those(m_allTechnologies.Value(),
        [id = CurrentPlanetId()](const PlanetTechnology& technology) { return technology.PlanetId == id; });
    if (SelectedShipyard.Value() == ShipyardType::MechaShipyard && !HasSecondShipyard()) {
        // The second shipyard is gone, with the people who had built it.
        SelectedShipyard = ShipyardType::PrimaryShipyard;
    }
}

/// Empties the model without telling the followers, as the screens are on their way out.
void TechnologyModel::Forget() {
    const auto empty = [](PlanetTechnologies& technologies) {
        technologies.clear();
        return false;
    };
    m_allTechnologies.Change(empty);
    m_technologies.Change(empty);
    m_places.clear();
}

}  // namespace zorna
