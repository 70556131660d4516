#pragma once

#include <map>
#include <memory>
#include <optional>
#include <vector>

#include "core/results/Localizable.h"
#include "core/streams/Observable.h"
#include "core/time/Clock.h"
#include "planet/records/Cost.h"

namespace zorna {

enum class MissionTypes : std::uint8_t;
enum class ResourceType;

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

/// What has to be there before an action can be done comes first: a colony, ships and all that they are built with,
/// homes and food for the people who study.
class FirstThings final {
public:
    using Step = std::shared_ptr<const ImiAction>;
    /// Nobody knows the end of what waits for its own turn.
    struct Wait {
        Localizable For;
        std::optional<TimePoint> End;

        /// As the player reads it now.
        Localizable Word() const;
    };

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

    /// Now, and whenever something has come or is gone.
    Observable<Unit> OnChanged() const;
    /// What the player is to do now; nothing while he can only wait.
    Step StepFor(const Step& asked);
    /// What he waited for when he was last asked about.
    const std::optional<Wait>& Awaited() const { return m_awaited; }

private:
    Step Settle(const ImiAction& asked);
    Step Study(const Step& asked);
    Step Fly(const Step& asked);
    Step Search(const Step& asked);
    std::vector<FleetGroup> Fleets(bool (*isMeant)(const FleetGroup&, MissionTypes), MissionTypes mission) const;
    Step Await(const FleetGroup& fleet);
    /// With what comes each second.
    void Await(ResourceType resource, double missing, double rate);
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
    /// How many people a level of a technology needs. The server says it of the one that is looked at, and leaves it
    /// out when it tells of all.
    std::map<std::pair<std::int64_t, std::int64_t>, double> m_people;
    /// As the last system showed it that the player could look at.
    std::vector<Cost> m_priceOfSearch;
    std::optional<Wait> m_awaited;
};

}  // namespace zorna
