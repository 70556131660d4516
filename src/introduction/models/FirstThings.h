#pragma once

#include <map>
#include <memory>
#include <optional>
#include <vector>

#include "core/streams/Observable.h"
#include "planet/records/Cost.h"

namespace zorna {

enum class MissionTypes : std::uint8_t;

class FleetModel;
class GalaxyModel;
class LifeformsModel;
class PlanetModel;
class PlayerModel;
class ResourcesModel;
class TechnologyModel;
struct FleetGroup;
struct ImiAction;
namespace Static {
struct Technology;
}

/// Finds what has to be there before the player can do what the introduction asks for: a colony, ships and all that
/// they are built with, homes and food for the people who study.
class FirstThings final {
public:
    using Step = std::shared_ptr<const ImiAction>;

    FirstThings(const PlayerModel& player, const TechnologyModel& technologies, const PlanetModel& planet,
        const ResourcesModel& resources, const FleetModel& fleets, const LifeformsModel& lifeforms,
        const GalaxyModel& galaxy)
        : m_player(player)
        , m_technologies(technologies)
        , m_planet(planet)
        , m_resources(resources)
        , m_fleets(fleets)
        , m_lifeforms(lifeforms)
        , m_galaxy(galaxy) {}

    /// Tells at once, and whenever something has come or is gone that an action may need.
    Observable<Unit> OnChanged() const;
    /// What the player is to do now; nothing while he can only wait.
    Step StepFor(const Step& asked);

private:
    Step Settle(const ImiAction& asked);
    Step Study(const Step& asked);
    Step Fly(const Step& asked);
    Step Search(const Step& asked);
    std::vector<FleetGroup> Fleets(bool (*isMeant)(const FleetGroup&, MissionTypes), MissionTypes mission) const;
    std::int64_t ShipFor(MissionTypes mission) const;
    /// Leads to a technology, or to what it needs first.
    Step Build(const Step& asked, std::int64_t technology);
    /// The technology that another one waits for; 0 while people are being born for it.
    std::optional<std::int64_t> MissingFor(std::int64_t technology);
    std::optional<std::int64_t> MissingForPeople(double needed);
    double PeopleFor(std::int64_t technology);
    double PeopleForSlot(const ImiAction& asked) const;
    bool IsThere(const std::shared_ptr<const Static::Technology>& technology) const;

    const PlayerModel& m_player;
    const TechnologyModel& m_technologies;
    const PlanetModel& m_planet;
    const ResourcesModel& m_resources;
    const FleetModel& m_fleets;
    const LifeformsModel& m_lifeforms;
    const GalaxyModel& m_galaxy;
    /// How many people a level of a technology needs. The server tells it only of the technology that the player looks
    /// at, and leaves it out when it tells of all.
    std::map<std::pair<std::int64_t, std::int64_t>, double> m_people;
    /// The price of a search for life, as the last system showed it that the player could look at.
    std::vector<Cost> m_priceOfSearch;
};

}  // namespace zorna
