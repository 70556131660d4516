#pragma once

#include <array>
#include <map>
#include <memory>

#include "core/collections/ValueList.h"
#include "core/results/Report.h"
#include "core/streams/ReactiveProperty.h"
#include "core/values/BuildType.h"

namespace zorna {

enum class BuildPage : std::uint8_t;
enum class BuildTypes : std::uint8_t;
enum class SpaceObjectType : std::uint8_t;

class PlayerModel;
class SignalBus;
class StaticData;
struct BuildListEntry;
struct PlanetTechnology;
struct SiblingSpaceObject;
struct TechLevelItems;
namespace Static {
struct Technology;
}

using StaticTechnologyPtr = std::shared_ptr<const Static::Technology>;
/// A record stays the same one for as long as the server tells the same, so that comparing pointers is enough.
using PlanetTechnologyPtr = std::shared_ptr<const PlanetTechnology>;
using PlanetTechnologies = ValueList<PlanetTechnologyPtr>;

/// What can be built and researched, how far the player's planets and moons are with it, and which technology the
/// player has chosen on each screen.
class TechnologyModel {
public:
    using TechLevelTables = std::map<std::int64_t, SuccessOrError<TechLevelItems>>;

    /// The building of the Mechas that adds a second shipyard, and the level from which on it does.
    static const std::int64_t SecondShipyard;
    static constexpr std::int64_t SecondShipyardLevel = 20;

    TechnologyModel(SignalBus& signalBus, const PlayerModel& player, const StaticData& staticData);

    // The catalogue
    const ReactiveProperty<std::vector<StaticTechnologyPtr>>& StaticTechnologies() const;
    StaticTechnologyPtr GetStaticTechnology(std::int64_t id) const;

    // Technologies on the player's planets and moons. What is not there gives nothing, or 0
    const ReactiveProperty<PlanetTechnologies>& AllTechnologies() const { return m_allTechnologies; }
    /// The technologies of the current planet or moon.
    const ReactiveProperty<PlanetTechnologies>& Technologies() const { return m_technologies; }
    std::int64_t CurrentPlanetId() const;
    PlanetTechnologyPtr GetPlanetaryTechnology(std::int64_t id) const;
    std::int64_t CurrentTechLevelForPlanet(std::int64_t id) const;
    bool HasSecondShipyard() const { return CurrentTechLevelForPlanet(SecondShipyard) >= SecondShipyardLevel; }

    /// The ships on all planets and moons.
    PlanetTechnologies Ships() const;
    PlanetTechnologies ShipsOnPlanet() const;
    PlanetTechnologies ShipsMovableOnPlanet() const;
    /// The ships that the player can send.
    PlanetTechnologies AsSelectableShip() const;
    PlanetTechnologies MissilesOnPlanet() const;
    /// Whether there is a repair dock. A moon uses that of its planet.
    template <class SpaceObject>
    bool HasRepairDock(const SpaceObject& spaceObject) const {
        return HasRepairDock(spaceObject.Id, spaceObject.Type, spaceObject.SiblingSpaceObjects);
    }

    /// Takes over what the server has told of some technologies; all others stay.
    void Replace(std::vector<PlanetTechnology> technologies);
    void Clear(std::initializer_list<BuildTypes> types = {});

    // What the player looks at
    ReactiveProperty<StaticTechnologyPtr> SelectedTechBookTechnology;
    ReactiveProperty<BuildPage> CurrentBuildPage{BuildPage{}};
    ReactiveProperty<PlanetTechnologyPtr> SelectedPlanetaryTechnology;
    ReactiveProperty<ShipyardType> SelectedShipyard{ShipyardType::PrimaryShipyard};
    /// The types that the technology book shows.
    BuildTypes TechnologyTypes{};

    const ReactiveProperty<StaticTechnologyPtr>& SelectedTechnology(BuildPage page) const;
    const StaticTechnologyPtr& GetSelectedTechnology(BuildPage page) const { return SelectedTechnology(page).Value(); }
    void SetSelectedTechnology(BuildPage page, StaticTechnologyPtr technology);
    void ToggleSelectedShipyard();
    /// Selects what an order builds and gives the page on which the player finds it, if there is one.
    BuildPage SelectOrdered(const BuildListEntry& order);

    // What the technology book has asked for, by the technology's id
    const ReactiveProperty<TechLevelTables>& TechLevels() const { return m_techLevels; }
    void SetTechLevels(std::int64_t id, SuccessOrError<TechLevelItems> levels);

private:
    bool HasRepairDock(std::int64_t id, SpaceObjectType type, const std::vector<SiblingSpaceObject>& siblings) const;
    void ShowCurrentPlanet();
    void Forget();

    const PlayerModel& m_player;
    const StaticData& m_staticData;
    ReactiveProperty<PlanetTechnologies> m_allTechnologies;
    ReactiveProperty<PlanetTechnologies> m_technologies;
    /// The place of each record in the list of all, by technology and planet.
    std::map<std::pair<std::int64_t, std::int64_t>, std::size_t> m_places;
    /// The chosen technology of each page; that of no page stays empty.
    std::array<ReactiveProperty<StaticTechnologyPtr>, 8> m_selected;
    ReactiveProperty<TechLevelTables> m_techLevels;
    Lifetime m_lifetime;
};

}  // namespace zorna
